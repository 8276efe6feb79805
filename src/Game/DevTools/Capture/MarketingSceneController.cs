/*
 * Registers itself with the settings, which call AddGub through that reference, and reapplies zoom
 * and background each frame, so edits to them show without adding the Gub again.
 */
namespace Mirelo;

/// <summary>Shows in the capture scene what its settings ask for.</summary>
public class MarketingSceneController : Component
{
    public Camera canvasCamera = null!;
    public UiRect container = null!;
    public MarketingSettings settings = null!;

    public GubIcon? AddGub()
    {
        // Walks a copy, because detaching changes the children.
        foreach (var child in container.Object.Children.ToArray())
        {
            child.SetParent(null);
            child.Destroy();
        }
        return GubFactory.CreateUIGub(settings.gub, container.Object);
    }

    protected override void OnCreated() => settings.SetController(this);

    protected override void OnFrame()
    {
        container.Object.LocalScale = new Vector2(settings.zoom);
        canvasCamera.Background = settings.backgroundColor;
    }

    protected override void OnDestroyed()
    {
        // Leaves the settings no reference into the departed scene.
        settings.SetGub(null);
        settings.SetController(null);
    }
}
