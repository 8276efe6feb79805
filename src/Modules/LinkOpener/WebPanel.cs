using Engine;

namespace QModules.LinkOpener;

/// <summary>
/// Stands over the game while a page is open in the player's own browser, and goes when he comes back or presses its button
/// or the back key. The game is paused meanwhile.
/// </summary>
public class WebPanel : Component
{
    /// <summary>Keeps the margins that a page asks for.</summary>
    public UiRect m_area = null!;
    public Label m_title = null!;

    /// <summary>In place of what stands there while a page is open.</summary>
    public Label m_message = null!;
    public string m_failureId = "";

    public Button m_closeButton = null!;

    private IDisposable? m_pause;
    private bool m_hasLeft;

    public event Action? Closed;

    public void Open(string address, InAppBrowserOptions options)
    {
        m_area.Stretch(options.insetLeft, options.insetBottom, options.insetRight, options.insetTop);
        var hasOwnTitle = options.titleFormat == InAppBrowserOptions.TitleFormat.Custom && !string.IsNullOrWhiteSpace(options.customTitle);
        m_title.IsPlain = true;
        m_title.Text = hasOwnTitle ? options.customTitle : address;
        m_title.Face = options.titleColor;
        m_closeButton.Clicked += Object.Destroy;
        m_pause = App.Pause();
        App.FocusChanged += NoteFocus;
        if (Desktop.Open(address))
            return;
        LinkOpenerDebug.LogError($"'{address}' could not be opened");
        m_message.Say(m_failureId);
    }

    protected override void OnFrame()
    {
        if (!Input.Back)
            return;
        Input.UseUpBack();
        Object.Destroy();
    }

    protected override void OnDestroyed()
    {
        App.FocusChanged -= NoteFocus;
        m_pause?.Dispose();
        Closed?.Invoke();
    }

    private void NoteFocus(bool hasFocus)
    {
        if (hasFocus && m_hasLeft)
            Object.Destroy();
        m_hasLeft |= !hasFocus;
    }
}

internal static class LinkOpenerDebug
{
    public static void LogError(string message) => Log.Error("<color=#5FB5CC>[Link Opener] </color>" + message);
}
