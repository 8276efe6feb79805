/*
 * Builds a clickable menu entry through chained calls and keeps its title up to date. A title
 * getter is asked at start and on each frame, while a fixed title is written once, at start. A
 * click runs the button's own action first and the closing action after it.
 */
namespace Mirelo;

public interface IButton
{
    IButton OnClick(Action action);

    /// <summary>Closes the menu after the action.</summary>
    IButton HideMenuOnClick();
}

public class DefaultButton : Component, IButton
{
    public Label m_titleText = null!;

    private string m_title = "";
    private Func<string?>? m_titleGetter;
    private Action? m_onClick;
    private Action? m_onCloseDebugMenu;
    private bool m_closeDebugMenu;

    public DefaultButton Title(string title)
    {
        m_title = title;
        return this;
    }

    public DefaultButton Title(Func<string?> titleGetter)
    {
        m_titleGetter = titleGetter;
        return this;
    }

    public DefaultButton SetHideMenuOnClickAction(Action action)
    {
        m_onCloseDebugMenu = action;
        return this;
    }

    public IButton OnClick(Action action)
    {
        m_onClick = action;
        return this;
    }

    public IButton HideMenuOnClick()
    {
        m_closeDebugMenu = true;
        return this;
    }

    public void OnButtonClicked()
    {
        m_onClick?.Invoke();
        // Closing takes both the flag from HideMenuOnClick and an action from
        // SetHideMenuOnClickAction; with only one of them nothing closes.
        if (m_closeDebugMenu)
            m_onCloseDebugMenu?.Invoke();
    }

    protected override void OnStart() => m_titleText.Text = m_titleGetter?.Invoke() ?? m_title;

    protected override void OnFrame()
    {
        // A null from the getter leaves the shown title alone.
        if (m_titleGetter?.Invoke() is { } title && title != m_titleText.Text)
            m_titleText.Text = title;
    }
}
