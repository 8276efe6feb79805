/*
 * Opens a page in a panel made from the template in the settings. The settings, the current panel
 * and the event handlers share one app-wide state, made at first use or by Initialize. Open raises
 * onOpened and shows the panel, whose own Closed event later leads to onClosed.
 */
using Engine;

namespace QModules.LinkOpener;

/// <summary>Shows web pages without the player leaving the game for good. One page at a time; a second one is ignored.</summary>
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

    /// <summary>
    /// Panel is not reset when it closes, so the answer rests on IsAlive alone.
    /// </summary>
    public static bool isOpen => s_state.Value.Panel.IsAlive();

    public static InAppBrowserOptions defaultInAppBrowserOptions => s_state.Value.Settings.m_defaultInAppBrowserOptions;

    public static void Initialize() => _ = s_state.Value;

    public static void Open(string url) => Open(url, defaultInAppBrowserOptions);

    public static void Open(string url, InAppBrowserOptions options)
    {
        var state = s_state.Value;
        if (isOpen)
            return;
        state.Opened?.Invoke();
        // Without a panel nothing would tell when the player is back, so onClosed follows at once
        // and listeners still get the pair.
        if (state.Settings.m_panel == null)
        {
            Desktop.Open(url.Trim());
            state.Closed?.Invoke();
            return;
        }
        var panel = state.Settings.m_panel.Instantiate();
        panel.Object.KeepAcrossScenes();
        // Connected before the panel opens, so an early close is reported too. The handlers are
        // looked up at closing time, which includes those added meanwhile.
        panel.Closed += () => state.Closed?.Invoke();
        state.Panel = panel;
        panel.Open(url.Trim(), options);
    }

    private sealed class State
    {
        /// <summary>
        /// The replacement settings have no panel, which sends Open to the desktop browser.
        /// </summary>
        public readonly LinkOpenerSettings Settings = Resources.Load<LinkOpenerSettings>(LinkOpenerSettings.PATH) ?? Missing();
        public WebPanel? Panel;
        public Action? Opened;
        public Action? Closed;

        private static LinkOpenerSettings Missing()
        {
            LinkOpenerDebug.LogError("There are no settings; pages open in the usual way");
            return new LinkOpenerSettings();
        }
    }
}
