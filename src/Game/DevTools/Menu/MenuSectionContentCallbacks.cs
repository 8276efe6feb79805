namespace Mirelo;

/// <summary>Tells a page when its section shows, and steps it meanwhile.</summary>
public class MenuSectionContentCallbacks : Component
{
    /// <summary>Null for the root and for sections within pages.</summary>
    public ADebugMenu? debugMenu;

    protected override void OnEnabled()
    {
        debugMenu?.OnEnable();
        debugMenu?.OnEnabledChanged(true);
    }

    protected override void OnFrame() => debugMenu?.Update();

    protected override void OnDisabled()
    {
        debugMenu?.OnEnabledChanged(false);
        debugMenu?.OnDisable();
    }
}
