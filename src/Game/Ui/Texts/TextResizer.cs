/*
 * Looks in every frame for a change of the limits, the text or the box, and works out a size only
 * when there is one. Without a living group, SetSize gives the label its range up to the largest
 * allowed size, and the label's automatic sizing picks the fit. With a group, the request goes to
 * the group instead, which can use GetAvailableSize and SetSize on its texts.
 */
namespace Mirelo;

/// <summary>Keeps a text within its box in every language: as large as its limits and its group allow.</summary>
public class TextResizer : UiElement
{
    private const float LargestSize = 1000;

    public Label m_text = null!;

    /// <summary>Texts that belong together and show in one size.</summary>
    public TextSizeGroup? m_group;

    public TextSizeLimiter[] m_limits = [];

    private string? m_previousString;
    private Vector2 m_previousBox;
    private float m_cachedMinFontSize;
    private float m_cachedMaxFontSize = LargestSize;
    private float m_cachedGroupMax;
    private TextSizeLimiter? m_minFontReason;
    private TextSizeLimiter? m_maxFontReason;

    /// <summary>Who decided what, for looking into a text that came out too small.</summary>
    public (float Min, TextSizeLimiter? MinReason, float Max, TextSizeLimiter? MaxReason, float GroupMax, float Now) GetCachedSizesWithReasons() =>
        (m_cachedMinFontSize, m_minFontReason, m_cachedMaxFontSize, m_maxFontReason, m_cachedGroupMax, m_text.ChosenFontSize);

    public void DoChecks()
    {
        // The limits come first, so that an update for the text or the box already uses the new
        // range.
        CheckLimits();
        // Comparing references spares reading the text in every frame; an equal text in a new
        // string merely costs one more update.
        if (!ReferenceEquals(m_text.Text, m_previousString))
            UpdateString(m_text.Text);
        if (UiRect.Size == m_previousBox)
            return;
        m_previousBox = UiRect.Size;
        TryUpdateSize();
    }

    public void UpdateString(string text)
    {
        m_previousString = text;
        TryUpdateSize();
    }

    public void TryUpdateSize()
    {
        if (m_group.IsAlive())
            m_group.TryUpdateSizesDeferred();
        else
            SetSize(m_cachedMaxFontSize);
    }

    /// <summary>The largest size at which its text fits. An empty one doesn't hold the others back.</summary>
    internal float GetAvailableSize()
    {
        if (m_text.Text.Length == 0)
            return m_cachedMaxFontSize;
        // This changes the label itself: it keeps the wide range until SetSize narrows it again.
        SetRange(m_cachedMaxFontSize);
        return m_text.ChosenFontSize;
    }

    internal void SetSize(float value)
    {
        // The text's own limits win over the group: 20 from the group becomes 24 under limits of
        // 24 to 60. Clamp needs the smaller bound first, which CheckLimits ensures.
        m_cachedGroupMax = Math.Clamp(value, m_cachedMinFontSize, m_cachedMaxFontSize);
        SetRange(m_cachedGroupMax);
    }

    protected override void OnEnabled()
    {
        // Registered before the first check, so that the group already knows this text when the
        // check asks it for a size.
        m_group?.Register(this);
        DoChecks();
    }

    /// <summary>
    /// The group may have been destroyed before this text.
    /// </summary>
    protected override void OnDisabled() => m_group.OrNull()?.Unregister(this);

    protected override void OnFrame() => DoChecks();

    private void CheckLimits()
    {
        var (min, max) = (0f, LargestSize);
        foreach (var limit in m_limits)
        {
            // The strictest limits win: 10 to 40 and 20 to 30 give 20 to 30. Among equal ones the
            // last is noted as the reason.
            if (limit.preferredMinFontSize >= min)
                (min, m_minFontReason) = (limit.preferredMinFontSize, limit);
            if (limit.preferredMaxFontSize <= max)
                (max, m_maxFontReason) = (limit.preferredMaxFontSize, limit);
        }
        // When limits contradict each other the minimum wins: a minimum of 30 and a maximum of 20
        // give 30 for both.
        max = MathF.Max(min, max);
        if (min == m_cachedMinFontSize && max == m_cachedMaxFontSize)
            return;
        (m_cachedMinFontSize, m_cachedMaxFontSize) = (min, max);
        TryUpdateSize();
    }

    private void SetRange(float largest) => (m_text.AutoSizes, m_text.MinFontSize, m_text.MaxFontSize) = (true, m_cachedMinFontSize, largest);
}
