/*
 * Builds a row of tabs from a list of labels and marks one as selected. RefreshItems replaces
 * every tab and hooks each button to mark its own tab. SelectButtonTab only sets marks and reports
 * nothing, so whoever wants to react to a press adds a handler through GetButton, and must add it
 * again after each refresh.
 */
namespace Mirelo;

/// <summary>A bar of tabs of which one is selected.</summary>
public class NavigationTab : Component
{
    public Template<ButtonTab> m_leftTabPrefab = null!;
    public Template<ButtonTab> m_rightTabPrefab = null!;
    public Template<ButtonTab> m_middleTabPrefab = null!;
    public RowLayout m_horizontalLayout = null!;

    private readonly List<ButtonTab> m_tabs = [];

    /// <summary>Puts a tab for each label in the place of the old ones.</summary>
    public void RefreshItems(IReadOnlyList<string> labels)
    {
        foreach (var tab in m_tabs)
        {
            // Taken out of the row first, so that the old tabs aren't children of the layout while
            // the new ones are added.
            tab.Object.SetParent(null);
            tab.Object.Destroy();
        }
        m_tabs.Clear();
        for (var i = 0; i < labels.Count; i++)
        {
            // The first test wins, so a single label gets the left template; three labels get
            // left, middle, right.
            var template = i == 0 ? m_leftTabPrefab : i == labels.Count - 1 ? m_rightTabPrefab : m_middleTabPrefab;
            var tab = template.Instantiate(m_horizontalLayout.Object);
            tab.SetText(labels[i]);
            tab.isSelected = false;
            tab.GetButton().Clicked += () => SelectButtonTab(tab);
            m_tabs.Add(tab);
        }
        if (m_tabs.Count > 0)
            m_horizontalLayout.UiRect.Size = new Vector2(m_tabs.Sum(tab => tab.Object.UiRect!.Size.X), m_tabs[0].Object.UiRect!.Size.Y);
    }

    /// <summary>None when that tab is gone.</summary>
    public Button? GetButton(int index) => m_tabs.ElementAtOrDefault(index) is { } tab && tab.IsAlive() ? tab.GetButton() : null;

    public void SelectButtonTab(int index)
    {
        // An index outside the list, such as the -1 of a failed search, leaves the marks as they
        // are.
        if (index >= 0 && index < m_tabs.Count)
            SelectButtonTab(m_tabs[index]);
    }

    public void SelectButtonTab(ButtonTab selected) => m_tabs.ForEach(tab => tab.isSelected = tab == selected);
}
