/*
 * Draws the battle progress of one cell from a state that Setup stores in full: it picks the ring
 * image and the glow list for the number of battles, then works out the next segment, the colors
 * and the glow. The later setters change one value and repeat only some of these steps, so a
 * caller that passes updateColorState as false, or calls SetSegmentsCompleted, has to call
 * UpdateColorState and GlowNextSegmentToComplete itself when the picture is to follow.
 * SetSelected, SetAvailable and SetNewState take effect only after Show(true), while Setup works
 * in either state.
 */
namespace Mirelo;

/// <summary>The side from which the ground of a cell fills with each won battle.</summary>
public enum HexMapCellSegmentFillOrigin
{
    Bottom,
    Right,
    Top,
    Left,
}

/// <summary>How a ring of so many segments fills and glows.</summary>
public class HexMapCellSegmentProgress
{
    public HexMapCellSegmentFillOrigin fillOrigin;
    /// <summary>
    /// One unit for each segment, in the order in which the battles are won; the index of the next
    /// segment picks the unit.
    /// </summary>
    public List<HexMapCellSegmentProgressUnit> listProgressUnits = [];
}

public class HexMapCellSegmentProgressUnit
{
    public required Clip glowingAnimationClip;
}

/// <summary>The won battles of a cell: a ring with a segment for each battle, and a ground that fills. The next segment glows.</summary>
public class HexMapCellSegments : Component
{
    private const int MAX_SEGMENTS_SUPPORTED = 6;

    public SceneObject m_root = null!;
    public Color m_lockedSegmentColor;
    public Color m_unlockedSegmentColor;
    public Color m_newSegmentColor;
    public Color m_selectedSegmentColor;
    public Color m_hexCompletedSegmentColor;

    /// <summary>The first has two segments.</summary>
    public List<Image> m_listSegments = [];

    public Color m_lockedProgressStageColor;
    public Color m_newProgressStageColor;
    public Color m_unlockedCompletedProgressColor;
    public Color m_selectedCompletedProgressColor;
    public Color m_hexCompletedProgressColor;
    public Image m_hexBackgroundFill = null!;
    public ClipPlayer m_glowAnimation = null!;

    /// <summary>The first is for cells of one battle.</summary>
    public List<HexMapCellSegmentProgress> m_listSegmentProgression = [];

    private bool m_enableSegments;
    private int m_totalSegments;
    private int m_segmentsCompleted;
    private bool m_available;
    private bool m_selected;
    private bool m_newState;
    /// <summary>
    /// Zero-based, or -1 when no segment should glow.
    /// </summary>
    private int m_indexNextSegmentToComplete = -1;
    private Image? m_currentSegmentImage;
    /// <summary>
    /// Filled by Setup. Until then the total is 0, so no segment can be next and the glow never
    /// reads this.
    /// </summary>
    private HexMapCellSegmentProgress m_currentSegmentProgress = null!;
    private Clip? m_currentGlowAnimationClip;

    public bool IsShown => m_enableSegments;
    public bool IsAvailable => m_available;
    public int NextSegment => m_indexNextSegmentToComplete;

    public void Setup(int totalSegments, int segmentsCompleted, bool available, bool selected, bool newState)
    {
        if (totalSegments > MAX_SEGMENTS_SUPPORTED)
            Log.Error($"[HexMapCellSegments] Setup: totalSegments={totalSegments} more than currently supported = {MAX_SEGMENTS_SUPPORTED}");
        m_totalSegments = Math.Min(totalSegments, MAX_SEGMENTS_SUPPORTED);
        (m_segmentsCompleted, m_available, m_selected, m_newState) = (segmentsCompleted, available, selected, newState);
        // Entry i is the ring with i + 2 segments: three battles switch on entry 1. A cell with a
        // single battle gets no ring, only the ground.
        for (var i = 0; i < m_listSegments.Count; i++)
            m_listSegments[i].Object.SetActive(totalSegments == i + 2);
        m_currentSegmentImage = m_totalSegments >= 2 ? m_listSegments[m_totalSegments - 2] : null;
        // This list starts one earlier than the rings: a total of 4 reads entry 3 here but ring 2
        // above. Max keeps a total of 0 on entry 0.
        m_currentSegmentProgress = m_listSegmentProgression[Math.Max(0, m_totalSegments - 1)];
        m_hexBackgroundFill.FillFrom = m_currentSegmentProgress.fillOrigin switch
        {
            HexMapCellSegmentFillOrigin.Right => FillFrom.Right,
            HexMapCellSegmentFillOrigin.Top => FillFrom.Top,
            HexMapCellSegmentFillOrigin.Left => FillFrom.Left,
            _ => FillFrom.Bottom,
        };
        // The index has to come before the glow, which reads it to choose its clip.
        UpdateNextSegmentIndexToComplete();
        UpdateColorState();
        GlowNextSegmentToComplete();
    }

    public void Show(bool enableSegments)
    {
        m_enableSegments = enableSegments;
        m_root.SetActive(enableSegments);
    }

    /// <summary>
    /// The amount is not derived from the won battles; the caller gives it as a share, and 1.2
    /// counts as 1. Setup sets only the side from which the ground fills.
    /// </summary>
    public void FillHexProgress(float value) => m_hexBackgroundFill.FillAmount = Math.Clamp(value, 0, 1);

    public void SetSelected(bool selected, bool updateColorState)
    {
        if (!Change(ref m_selected, selected))
            return;
        UpdateNextSegmentIndexToComplete();
        if (updateColorState)
            UpdateColorState();
        GlowNextSegmentToComplete();
    }

    public void SetAvailable(bool available, bool updateColorState)
    {
        if (!Change(ref m_available, available))
            return;
        // Availability can make a segment next or take it away, but the glow stays as it is until
        // GlowNextSegmentToComplete runs.
        UpdateNextSegmentIndexToComplete();
        if (updateColorState)
            UpdateColorState();
    }

    public void SetNewState(bool newState, bool updateColorState)
    {
        // Change stands first, so the value is stored even when the colors are left for later. The
        // new state has no part in the choice of the next segment.
        if (Change(ref m_newState, newState) && updateColorState)
            UpdateColorState();
    }

    public void SetSegmentsCompleted(int segmentsCompleted)
    {
        // Stored even while the segments are hidden. Colors and glow keep showing the old count
        // until their own methods are called.
        m_segmentsCompleted = segmentsCompleted;
        UpdateNextSegmentIndexToComplete();
    }

    /// <summary>
    /// The number of won battles is also the index of the next one: with 2 of 5 won it is 2, the
    /// third segment. A cell that is locked, not selected or complete gives -1.
    /// </summary>
    public void UpdateNextSegmentIndexToComplete() =>
        m_indexNextSegmentToComplete = m_available && m_selected && m_segmentsCompleted < m_totalSegments ? m_segmentsCompleted : -1;

    public void UpdateColorState()
    {
        var (ring, ground) = ChooseColors();
        if (m_currentSegmentImage != null)
            m_currentSegmentImage.Color = ring;
        m_hexBackgroundFill.Color = ground;
    }

    public void GlowNextSegmentToComplete()
    {
        // The old clip is stopped and forgotten first, so that the player keeps no default clip
        // when no segment is next.
        if (m_currentGlowAnimationClip != null)
        {
            m_glowAnimation.Stop(m_currentGlowAnimationClip.Name);
            m_glowAnimation.DefaultClip = m_currentGlowAnimationClip = null;
        }
        // The player plays only while its object is on.
        m_glowAnimation.Object.SetActive(m_indexNextSegmentToComplete >= 0);
        if (m_indexNextSegmentToComplete < 0)
            return;
        m_currentGlowAnimationClip = m_currentSegmentProgress.listProgressUnits[m_indexNextSegmentToComplete].glowingAnimationClip;
        m_glowAnimation.DefaultClip = m_currentGlowAnimationClip;
        m_glowAnimation.Play(m_currentGlowAnimationClip);
    }

    /// <summary>
    /// Tells whether the value was taken. While the segments are hidden it is dropped, not kept for
    /// later, so Show(true) has to come before the setters.
    /// </summary>
    private bool Change(ref bool field, bool value)
    {
        if (!m_enableSegments || field == value)
            return false;
        field = value;
        return true;
    }

    /// <summary>
    /// The first match wins: locked, then complete, then selected, then new. A complete cell
    /// therefore keeps its completed colors when it is selected, and a new one shows the selected
    /// colors until it is deselected.
    /// </summary>
    private (Color Ring, Color Ground) ChooseColors()
    {
        if (!m_available)
            return (m_lockedSegmentColor, m_lockedProgressStageColor);
        if (m_segmentsCompleted >= m_totalSegments)
            return (m_hexCompletedSegmentColor, m_hexCompletedProgressColor);
        if (m_selected)
            return (m_selectedSegmentColor, m_selectedCompletedProgressColor);
        return m_newState ? (m_newSegmentColor, m_newProgressStageColor) : (m_unlockedSegmentColor, m_unlockedCompletedProgressColor);
    }
}
