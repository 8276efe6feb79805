namespace Mirelo;

/// <summary>
/// Leads the player through one stage of the tutorial. Whoever creates it calls <see cref="Init"/> right after;
/// a stage starts its script in <see cref="BootTutorial"/>.
/// </summary>
public class BaseTutorialProcessor : Component
{
    public virtual void Init() => BootTutorial();

    public virtual void BootTutorial() { }

    public void Deinitialize() => StopAllRoutines();
}
