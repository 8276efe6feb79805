/*
 * Stops the map's replay when it is created and, if asked to, starts it again when it is
 * destroyed. Without a handler both calls do nothing.
 */
namespace Mirelo;

/// <summary>On popups and screens that hold the map's replay back while they are open.</summary>
public class HexMapManualAutoSelectionComponent : Component
{
    public bool m_stopAutoSelectionOnComponentCreation = true;
    public bool m_playAutoSelectionOnComponentDestroy;

    /// <summary>The scene's map unless set.</summary>
    public IHexMapAutoSelectionHandler? m_hexMapAutoSelectionHandler;

    public void StopHexMapAutoSelection() => m_hexMapAutoSelectionHandler?.StopAutoSelectionAnimation();

    public void PlayHexMapAutoSelection() => m_hexMapAutoSelectionHandler?.PlayAutoSelectionAnimation();

    protected override void OnCreated()
    {
        // A handler that is already set is kept, and the scene isn't searched.
        m_hexMapAutoSelectionHandler ??= Scenes.FindComponent<HexMap>();
        if (m_stopAutoSelectionOnComponentCreation)
            StopHexMapAutoSelection();
    }

    protected override void OnDestroyed()
    {
        // The pattern also rejects null and handlers that aren't a Component, so those are not
        // started again here.
        if (m_playAutoSelectionOnComponentDestroy && m_hexMapAutoSelectionHandler is Component { IsDestroyed: false })
            PlayHexMapAutoSelection();
    }
}
