namespace Mirelo;

/// <summary>Marks where a scene's popups hang; its object is called "PopupCanvas".</summary>
public class PopupCanvas : Component
{
    /// <summary>Where a popup hangs that anybody opens now: on the front scene's canvas. Null when no scene has one.</summary>
    public static SceneObject? Front => Scenes.FindObject("PopupCanvas");

    /// <summary>The front scene's; the scene that is about to go doesn't count once another leads.</summary>
    public static PopupCanvas? Instance => Scenes.FindComponent<PopupCanvas>();

    /// <summary>Popups show themselves and don't wait for each other, so none is ever shown by the canvas.</summary>
    public bool IsAnyPopupsShown => false;

    protected override void OnCreated()
    {
        if (Scenes.FindComponents<PopupCanvas>().TrueForAll(other => other == this || other.Object.Scene != Object.Scene))
            return;
        Log.Error("Fins few components of PopupCanvas type. Destroying one");
        Destroy();
    }
}
