using Engine;

namespace QModules.LinkOpener;

/// <summary>Shows web pages without the player leaving the game for good. One page at a time.</summary>
public static class InAppBrowser
{
    private static readonly AppWide<State> s_state = new(() => new State());

    public static event Action? onOpened
    {
        add => s_state.Value.Opened += value;
        remove => s_state.Value.Opened -= value;
    }

    public static event Action? onClosed
    {
        add => s_state.Value.Closed += value;
        remove => s_state.Value.Closed -= value;
    }

    public static bool isOpen => false;

    public static InAppBrowserOptions defaultInAppBrowserOptions => InAppBrowserOptions.defaultOptions;

    public static void Initialize() => _ = s_state.Value;

    public static void Open(string url) => Open(url, defaultInAppBrowserOptions);

    public static void Open(string url, InAppBrowserOptions options)
    {
        s_state.Value.Opened?.Invoke();
        Desktop.Open(url.Trim());
        s_state.Value.Closed?.Invoke();
    }

    private sealed class State
    {
        public Action? Opened;
        public Action? Closed;
    }
}
