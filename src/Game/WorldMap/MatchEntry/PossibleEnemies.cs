namespace Mirelo;

/// <summary>Everybody who may be met in a cell, in rows that can be scrolled when there are many, and how strong they may be.</summary>
public class PossibleEnemies : Component
{
    private const float DefaultEnemySize = 100;

    public EnemiesDisplaySettings m_enemyDisplaySettings = null!;
    public ScrollView m_scrollRect = null!;
    public ColumnLayout m_rows = null!;
    public Label m_power = null!;

    public void Show(List<GubRaceID> races, string power)
    {
        m_power.Text = power;
        if (races.Count == 0 || m_enemyDisplaySettings.GetDisplaySettings(races.Count) is not { } layout)
            return;
        m_scrollRect.Vertical = layout.displayMode == EnemiesDisplaySettings.DisplayMode.SmallIconsWithScrollPanel;
        m_scrollRect.VerticalBar?.Object.SetActive(m_scrollRect.Vertical);
        m_rows.At(m_scrollRect.Vertical ? Anchor.Top : Anchor.Center);
        var size = DefaultEnemySize * layout.enemyContainerScale;
        m_rows.Spacing = layout.spacing;
        var shown = 0;
        foreach (var count in ChooseRows(races.Count))
        {
            var row = m_rows.AddRow(layout.spacing);
            foreach (var race in races.Skip(shown).Take(count))
                GubFactory.CreateUIGub(race, row.AddRect(race.ToString()).Size(size, size).Object, GubLoadingInfo.GetEnemyColorPreset(race));
            shown += count;
        }
    }

    /// <summary>As few rows as possible, and rather of four than of five.</summary>
    public static List<int> ChooseRows(int enemies)
    {
        var (byFive, byFour) = (GetRowsDistribution(5, enemies), GetRowsDistribution(4, enemies));
        return byFive.Count < byFour.Count ? byFive : byFour;
    }

    private static List<int> GetRowsDistribution(int longest, int enemies) =>
        [.. Enumerable.Range(0, Math.Max(0, enemies)).Chunk(longest).Select(row => row.Length)];
}
