/*
 * Scrolls the shop's row and works out which tab to mark. ScrollToRect either jumps or stores a
 * glide that OnFrame carries on through Animate. After that, in each frame, the section nearest to
 * the scroll position is marked, so the tabs follow the player's own scrolling too.
 */
namespace Mirelo;

// The row glides to a chosen block, and the tab bar shows which section is in the middle.
public partial class TabController
{
    /// <summary>Ways for each second.</summary>
    public float m_animationSpeed = 3;

    private bool m_animating;
    private float m_originX;
    private float m_targetX;
    private float m_animationTimer;

    /// <summary>Decides between sections that are equally near, as at the ends.</summary>
    private Shop.Section? m_preferredSelectedSection;

    public float GetNormalizedPositionForContent(UiRect block) => m_scrollRect.GetScrollNormalizedPosition(block, axis: 0);

    public void ScrollToRect(UiRect block, bool animate)
    {
        var target = GetNormalizedPositionForContent(block);
        var position = m_scrollRect.NormalizedPosition.X;
        // A way too short to see is treated as a jump, which also ends a glide that is under way.
        m_animating = animate && MathF.Abs(target - position) >= 0.0001f;
        if (m_animating)
        {
            (m_originX, m_targetX, m_animationTimer) = (position, target, 0);
            return;
        }
        Scroll(target);
        // Several sections can be equally near at this place; this makes the chosen one win.
        m_preferredSelectedSection = m_selectedSectionId;
    }

    protected override void OnFrame()
    {
        if (m_animating)
            Animate();
        // The cards take no presses until the rest that OnShopLack sets is over.
        m_cards.Interactable = Time.Now >= m_cardsRestUntil;
        UpdateHighlightedButton();
    }

    private void Animate()
    {
        var t = Math.Clamp(m_animationTimer, 0, 1);
        // Eases in and out: at t = 0.25 the row has gone 0.0625 * 2.5, about 0.16 of the way, at
        // 0.5 just half.
        Scroll(m_originX + (m_targetX - m_originX) * t * t * (3 - 2 * t));
        // At speed 3 the timer reaches 1 after a third of a second.
        m_animationTimer += Time.Delta * m_animationSpeed;
        if (m_animationTimer < 1)
            return;
        m_animating = false;
        Scroll(m_targetX);
        m_preferredSelectedSection = m_selectedSectionId;
    }

    private void Scroll(float position) => m_scrollRect.NormalizedPosition = m_scrollRect.NormalizedPosition with { X = position };

    private void UpdateHighlightedButton()
    {
        // Without a width there are no distances to compare, so the first tab is marked.
        if (m_container.UiRect.Size.X < 0.001f)
        {
            m_navigationTab.SelectButtonTab(0);
            return;
        }
        if (m_tabsContent.Count == 0)
            return;
        var best = FindNearestSection();
        // Once the row rests, another section being nearest means it was moved away from the
        // chosen one, so the preference ends. During a glide the row passes other sections and it
        // must stay.
        if (!m_animating && best != m_preferredSelectedSection)
            m_preferredSelectedSection = null;
        m_navigationTab.SelectButtonTab(m_tabsContent.IndexOf(best));
    }

    private Shop.Section FindNearestSection()
    {
        var position = m_scrollRect.NormalizedPosition.X;
        var best = m_tabsContent.GetAt(0).Key;
        var bestDistance = float.MaxValue;
        foreach (var (section, blocks) in m_tabsContent)
            foreach (var block in blocks.Values)
            {
                // Targets are kept within 0 to 1, so blocks close to an end can share one: if the
                // last two sections both have target 1, each is at distance 0 when the row is at
                // 1.
                var distance = MathF.Abs(GetNormalizedPositionForContent(block) - position);
                var isEqual = MathF.Abs(distance - bestDistance) < 1e-5f;
                // Of equals the preferred one, else the outermost: at the left end the first, elsewhere the last.
                if (isEqual ? section == m_preferredSelectedSection || best != m_preferredSelectedSection && position > 0.001f : distance < bestDistance)
                    (best, bestDistance) = (section, distance);
            }
        return best;
    }
}
