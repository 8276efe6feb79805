namespace Mirelo;

/// <summary>Reads the saved progress once more, beside the game's own copy, so that its loading can be watched alone.</summary>
public class PlayerProgressTest : Component
{
    protected override void OnStart() => new PlayerProgressManager().InitFromLocalData();
}
