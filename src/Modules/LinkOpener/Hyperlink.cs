using Engine;

namespace QModules.LinkOpener;

/// <summary>A link that a screen offers, and how it opens.</summary>
public class Hyperlink
{
    public string url = "";
    public bool useInAppBrowser = true;

    /// <summary>Uses the options below in place of everybody's.</summary>
    public bool overrideDefaultOptions;
    public InAppBrowserOptions options = InAppBrowserOptions.defaultOptions;

    public void Open()
    {
        if (!useInAppBrowser)
            Desktop.Open(url);
        else
            InAppBrowser.Open(url, overrideDefaultOptions ? options : InAppBrowser.defaultInAppBrowserOptions);
    }
}
