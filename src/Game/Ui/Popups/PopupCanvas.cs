namespace Mirelo;

/// <summary>Marks where a scene's popups hang; its object is called "PopupCanvas".</summary>
public class PopupCanvas : Component
{
    private static readonly AppWide<PopupCanvas> s_instance = new();

    /// <summary>Where a popup hangs that anybody opens now: on the front scene's canvas. Null when no scene has one.</summary>
    public static SceneObject? Front => Scenes.FindObject("PopupCanvas");

    public static PopupCanvas? Instance => s_instance.Current;

    protected override void OnCreated()
    {
        if (s_instance.Current == null)
        {
            s_instance.Current = this;
            return;
        }
        Log.Error("Fins few components of PopupCanvas type. Destroying one");
        Destroy();
    }
}
