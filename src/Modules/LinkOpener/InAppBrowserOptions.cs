using Engine;

namespace QModules.LinkOpener;

/// <summary>How a page is shown over the game.</summary>
public record struct InAppBrowserOptions()
{
    public enum TitleFormat
    {
        UseURL,
        Custom,
    }

    private static readonly Color m_quorGreen = Color.FromHex("#85C800");

    public static InAppBrowserOptions defaultOptions => new();

    /// <summary>Margins from the screen's edges in pixels.</summary>
    public int insetTop;
    public int insetBottom;
    public int insetLeft;
    public int insetRight;

    public TitleFormat titleFormat;
    public string customTitle = "";
    public Color titleColor = m_quorGreen;
    public Color loadingIndicatorColor = m_quorGreen;
    public bool enablePinchAndZoom = true;
    public bool enableMixedContentCompatibilityMode;
}
