namespace Mirelo;

/// <summary>Changes between screens that hand something over: the next one is loaded on top, set up before it starts, and takes the lead.</summary>
public static class ScreenChange
{
    public static SceneLoad GoTo(string sceneName, Scene from, Action setUp)
    {
        var load = Scenes.Load(sceneName, additive: true);
        load.Completed += _ =>
        {
            if (load.Scene == null)
                return;
            Scenes.SetCurrent(load.Scene);
            Scenes.Unload(from.Name);
            setUp();
        };
        return load;
    }
}
