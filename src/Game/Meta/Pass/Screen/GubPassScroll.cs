/*
 * Lays out the season's checkpoints and keeps the view on the player. Init builds the points from
 * the running config, fills them from the balance and scrolls; later changes go through
 * UpdateVisual, which fills the same points without moving the view. Positions are measured from
 * the left edge of the container, and the arrows and the scrolling share m_curerntProgressX and
 * m_fullWidth. Each scroll updates the arrows and the culling, while presses on rewards are passed
 * on to the scene.
 */
using static Mirelo.GubPassConfig;

namespace Mirelo;

/// <summary>The track of the running season, from the left to the right, with the checkpoint at its end that comes again and again.</summary>
public partial class GubPassScroll : Component
{
    public ScrollView m_scrollRect = null!;
    public UiRect m_scrollArea = null!;
    public UiRect m_pointsContainer = null!;
    public Template<GubPassCheckPoint> m_firstPoint = null!;
    public Template<GubPassCheckPoint> m_regularPoint = null!;
    public Template<GubPassCheckPoint> m_repeatedPoint = null!;

    /// <summary>Stands before the repeated checkpoint.</summary>
    public UiRect m_separator = null!;

    public float m_leftSpacing;
    public float m_pointSpacing;
    public float m_rightSpacing;
    public Label m_statusText = null!;

    /// <summary>They lead back to where the player is.</summary>
    public Button m_leftArrrow = null!;
    public Button m_rightArrrow = null!;

    public GubPassScene m_gubPassScene = null!;

    private readonly List<GubPassCheckPoint> m_points = [];
    /// <summary>
    /// Kept apart from m_points, so neither the culling nor the index of GetCheckpointVisualObject
    /// reaches it.
    /// </summary>
    private GubPassCheckPoint? m_repeatingPoint;
    private GubPassConfig? m_config;
    private float m_fullWidth;
    /// <summary>
    /// The points that the last regular checkpoint takes in all; the repeated rounds count from
    /// here.
    /// </summary>
    private int m_fullBar;
    /// <summary>
    /// Where the player stands, from 0 at the left edge up to m_fullWidth.
    /// </summary>
    private float m_curerntProgressX;

    private static int Balance => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint);

    public void Init()
    {
        m_pointsContainer.Object.DestroyChildren();
        m_points.Clear();
        m_config = GubPassSeasonManager.GetCurrentPassConfig();
        // Without a config the track stays empty, and the filling methods return early on the same
        // field.
        if (m_config == null)
            return;
        CreatePoints(m_config.GetCheckpoints());
        FillPoints(scrolls: true);
        // Comes after the filling, whose scrolling may have switched the arrows through OnScroll;
        // they stay hidden until the next scroll decides.
        m_leftArrrow.Object.SetActive(false);
        m_rightArrrow.Object.SetActive(false);
        ApplyCulling();
    }

    /// <summary>By now the player can use other rewards than at first.</summary>
    public void Reconsider()
    {
        // Rewards not yet collected are released first, so that the filling after it can choose
        // anew what they show.
        m_pointsContainer.Object.GetAllInChildren<GubPassReward>().ForEach(reward => reward.Reconsider());
        UpdateVisual();
    }

    public void UpdateVisual() => FillPoints(scrolls: false);

    public void UpdateRepeated() => UpdateRepeatedVisuals(Balance);

    /// <summary>To where the player is.</summary>
    public void OnScrollToCentre()
    {
        // Before the points are created the width is 0, and there is nothing to divide by.
        if (m_fullWidth > 0)
            ScrollToProgress(m_curerntProgressX / m_fullWidth);
    }

    public void ScrollToProgress(float progress) => m_scrollRect.NormalizedPosition = new Vector2(progress, 0);

    public void SetStatusText(int have, int max) => m_statusText.Text = $"<sprite=9> {have}/{max}";

    /// <summary>What the tutorial points at.</summary>
    public SceneObject? GetCheckpointVisualObject(int index, bool isFree)
    {
        if (index >= 0 && index < m_points.Count)
            return m_points[index].GetRewardObject(isFree);
        QDebug.LogError($"Invalid index for scroll checkpoint! index: {index}");
        return null;
    }

    public bool CanCollectRewards() => m_gubPassScene.CanCollectRewards();

    public void OnLockedRewardPressed() => m_gubPassScene.OnLockedRewardPressed();

    public void OnActiveRewardPressed(Reward reward, bool isFree) => m_gubPassScene.OnActiveRewardPressed(reward, isFree);

    protected override void OnCreated()
    {
        m_scrollRect.Changed += _ => OnScroll();
        m_leftArrrow.Clicked += OnScrollToCentre;
        m_rightArrrow.Clicked += OnScrollToCentre;
    }

    /// <summary>To the first reward that waits, however far behind the player, or else to where the player is.</summary>
    private void ScrollToWaiting()
    {
        // The player's place is the fallback when no reward waits or the whole track fits the
        // view.
        OnScrollToCentre();
        var hidden = m_fullWidth - m_scrollArea.Rect.Width;
        // Aims half a gap before the waiting checkpoint, as a share of the hidden width. With a
        // left spacing of 100, gaps of 200, first at 3 and 2000 hidden, that is (100 + 500) / 2000
        // = 0.3. The smaller value wins, so the view does not go past the player's own place.
        if (hidden > 0 && GubPassManager.GetFirstUnclaimedCheckpoint() is { } first)
            ScrollToProgress(Math.Min(m_curerntProgressX / m_fullWidth, (m_leftSpacing + m_pointSpacing * (first - 0.5f)) / hidden));
    }

    private void OnScroll()
    {
        UpdateArrows();
        ApplyCulling();
    }

    private void CreatePoints(List<GubPassCheckpointConfig> checkpoints)
    {
        for (var i = 0; i < checkpoints.Count; i++)
            m_points.Add(CreatePoint(i == 0 ? m_firstPoint : m_regularPoint, m_leftSpacing + m_pointSpacing * i));
        // Five checkpoints with a left spacing of 100, gaps of 200 and a right spacing of 150
        // stand at 100 to 900, and the repeated one at 1050. Its own width is added to get
        // m_fullWidth.
        var end = m_leftSpacing + m_pointSpacing * (checkpoints.Count - 1) + m_rightSpacing;
        m_repeatingPoint = CreatePoint(m_repeatedPoint, end);
        m_fullWidth = end + m_repeatingPoint.GetWidth();
        m_separator.AnchoredPosition = m_separator.AnchoredPosition with { X = end };
        // The scroll content has to be as wide as the container, or the end of the track could not
        // be scrolled to.
        foreach (var wide in new[] { m_pointsContainer, m_scrollRect.Content! })
            wide.Size = wide.Size with { X = m_fullWidth };
    }

    private GubPassCheckPoint CreatePoint(Template<GubPassCheckPoint> template, float x)
    {
        var point = template.Instantiate(m_pointsContainer.Object);
        point.Object.UiRect!.AnchoredPosition = new Vector2(x, 0);
        return point;
    }

    /// <summary>Far from the view nothing is drawn.</summary>
    private void ApplyCulling()
    {
        var view = LayouterHelper.GetBox(m_scrollArea);
        foreach (var point in m_points)
            if (LayouterHelper.AreIntersecting(LayouterHelper.GetBox(point.m_container), view))
                point.CullingShow();
            else
                point.CullingHide();
    }

    private void UpdateArrows()
    {
        // At both ends of the track the player stands on the very edge of the view.
        const float slack = 1;
        // Brings the player's place into the coordinates of the view, where it can be compared
        // with the edges. For a view from -500 to 500, a place at -502 shows the left arrow, while
        // -500.5 is within the slack and shows none.
        var progress = m_scrollArea.Object.ToLocal(m_pointsContainer.Object.ToWorld(new Vector2(m_pointsContainer.Rect.Min.X + m_curerntProgressX, 0))).X;
        m_leftArrrow.Object.SetActive(progress < m_scrollArea.Rect.Min.X - slack);
        m_rightArrrow.Object.SetActive(progress > m_scrollArea.Rect.Max.X + slack);
    }
}
