namespace Mirelo;

/// <summary>The plain match: nothing but the common rules.</summary>
public class ClassicGameModeController : GameModeController
{
    protected override void Run()
    {
    }

    protected override void Clear()
    {
    }
}
