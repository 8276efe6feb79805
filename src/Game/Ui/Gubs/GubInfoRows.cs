namespace Mirelo;

/// <summary>
/// What the levels of a Gub bring, a row for each, from the first level downwards. A cover lies over those that it hasn't
/// reached yet.
/// </summary>
public class GubInfoRows : Component
{
    public UiRect m_container = null!;
    public Template<UpgradeInfoItem> m_rowTemplate = null!;
    public Template m_lockedUpgradesTemplate = null!;
    public float m_rowHeight;
    public float m_commonSpacing;
    public float m_additionalPadding = 10;

    private readonly List<int> m_levels = [];
    private UiRect? m_cover;

    public void Fill(IEnumerable<LevelUpgradeEntry> entries, Func<UpgradeID, bool> isShown, int gubLevel)
    {
        foreach (var entry in entries)
            foreach (var id in entry.upgradesIds.Where(isShown))
            {
                var row = m_rowTemplate.Instantiate(m_container.Object);
                row.Setup(id);
                Hang(row.Object.UiRect!, HeightOf(m_levels.Count) + (m_levels.Count > 0 ? m_commonSpacing : 0));
                m_levels.Add(entry.level);
            }
        m_container.Size = m_container.Size with { Y = HeightOf(m_levels.Count) + m_additionalPadding };
        Refresh(gubLevel);
    }

    /// <summary>Moves the cover down by what the Gub has reached since.</summary>
    public void Refresh(int gubLevel)
    {
        var firstLocked = m_levels.FindIndex(level => level > gubLevel);
        if (firstLocked < 0)
        {
            m_cover?.Object.Destroy();
            m_cover = null;
            return;
        }
        m_cover ??= m_lockedUpgradesTemplate.Instantiate(m_container.Object).UiRect!;
        Hang(m_cover, firstLocked * (m_rowHeight + m_commonSpacing) - m_additionalPadding);
        m_cover.Size = m_cover.Size with { Y = HeightOf(m_levels.Count - firstLocked) + 2 * m_additionalPadding };
    }

    private float HeightOf(int rows) => rows == 0 ? 0 : rows * (m_rowHeight + m_commonSpacing) - m_commonSpacing;

    private static void Hang(UiRect element, float depth)
    {
        element.AnchorMin = element.AnchorMax = element.Pivot = Anchor.Top;
        element.AnchoredPosition = new Vector2(0, -depth);
    }
}
