namespace Engine.Tests;

/// <summary>An application with an empty overlay canvas of 1920 x 1080 and a player at it.</summary>
public abstract class UiTest : IDisposable
{
    protected UiTest()
    {
        App.Reset();
        Player = new ScriptedPlayer();
        Canvas = new SceneObject("Canvas").Add<Canvas>();
    }

    protected ScriptedPlayer Player { get; }

    protected Canvas Canvas { get; }

    public void Dispose() => App.Reset();
}
