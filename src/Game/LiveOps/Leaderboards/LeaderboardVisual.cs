/*
 * Builds the list from a LeaderboardState whose entries must already be sorted, since top plates
 * and rows are filled by index. The player's row is only an empty plate, while a floating plate
 * under m_parentContainer shows the data. OnStart fills the list, and UpdatePlayerPlatePos then
 * follows the empty row on each scroll and late frame. Init can run again, as it clears the old
 * rows first.
 */
namespace Mirelo;

/// <summary>
/// The list of the standings. The first three have places of their own above it. The player's plate rides along with its row, and
/// stays at the edge when the row is scrolled out of view.
/// </summary>
public class LeaderboardVisual : Component
{
    public Template<LeaderboardEntry> m_plate = null!;

    /// <summary>Keeps the player's row free.</summary>
    public Template<LeaderboardEntry> m_emptyPlate = null!;
    public Template<LeaderboardEntry> m_floatingPlate = null!;
    public List<LeaderboardEntry> m_topPlates = [];

    public UiRect m_container = null!;
    public ScrollView m_scrollRect = null!;
    public SceneObject m_parentContainer = null!;

    private float m_itemHeight;
    private LeaderboardEntry? m_playerPlate;
    private LeaderboardEntry? m_targetPlate;
    private bool m_targetMoves;

    public void Init(LeaderboardManager.LeaderboardState state)
    {
        var entries = state.data ?? [];
        ShowTop(entries);
        m_container.Object.DestroyChildren();
        m_targetPlate = null;
        // With three top plates and ten entries, rows are made for indexes 3 to 9. A player at
        // index 0 to 2 gets no empty plate, so m_targetPlate stays null and the floating plate is
        // removed below.
        foreach (var entry in entries.Skip(m_topPlates.Count))
            AddPlate(entry);
        m_itemHeight = m_targetPlate?.GetHeight() ?? 0;
        m_targetMoves = m_targetPlate != null;
        if (!m_targetMoves)
        {
            m_playerPlate.OrNull()?.Object.Destroy();
            return;
        }
        // The position counts from the top of the whole list, top plates included, so it indexes
        // entries and not the rows.
        GetPlayerPlate().Init(entries[state.playerPosition]);
        // Fresh rows have no final places until the layout is rebuilt, and scrolling to the
        // player's row depends on them.
        Layout.Rebuild(m_scrollRect.Object);
        m_scrollRect.ShowInMiddle(m_targetPlate!.Object);
        UpdatePlayerPlatePos();
    }

    public void OnLeaderboardScroll(Vector2 position) => UpdatePlayerPlatePos();

    protected override void OnStart()
    {
        m_scrollRect.Changed += OnLeaderboardScroll;
        Init(LeaderboardManager.Instance.GetCurrentLeaderboardState());
    }

    /// <summary>The list may still be gliding, or the popup be growing.</summary>
    protected override void OnLateFrame() => UpdatePlayerPlatePos();

    private void ShowTop(List<LeaderboardManager.LeaderboardEntryData> entries)
    {
        for (var i = 0; i < m_topPlates.Count; i++)
        {
            m_topPlates[i].Object.SetActive(i < entries.Count);
            if (i < entries.Count)
                m_topPlates[i].Init(entries[i]);
        }
    }

    private void AddPlate(LeaderboardManager.LeaderboardEntryData entry)
    {
        if (entry.isPlayer)
            m_targetPlate = m_emptyPlate.Instantiate(m_container.Object);
        else
            m_plate.Instantiate(m_container.Object).Init(entry);
    }

    private LeaderboardEntry GetPlayerPlate() =>
        m_playerPlate.IsAlive() ? m_playerPlate : m_playerPlate = m_floatingPlate.Instantiate(m_parentContainer);

    private void UpdatePlayerPlatePos()
    {
        if (!m_targetMoves || !m_playerPlate.IsAlive() || !m_targetPlate.IsAlive())
            return;
        var view = m_scrollRect.UiRect;
        var row = view.Object.ToLocal(m_targetPlate.Object.ToWorld(m_targetPlate.Object.UiRect!.Rect.Center));
        // Half a row is kept free at each edge: in a view from 0 to 600 with rows of 80, a centre
        // at 700 becomes 560. Math.Clamp throws when the lower bound exceeds the upper, so the
        // view must be at least one row high.
        var y = Math.Clamp(row.Y, view.Rect.Min.Y + m_itemHeight / 2, view.Rect.Max.Y - m_itemHeight / 2);
        m_playerPlate.Object.Position = view.Object.ToWorld(new Vector2(view.Rect.Center.X, y));
    }
}
