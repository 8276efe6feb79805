/*
 * Holds a font size range that stays in order: both setters pass through Set, so the minimum is at
 * least 0 and the maximum at least the minimum.
 */
namespace Mirelo;

/// <summary>The sizes between which the texts may choose that name it.</summary>
public class TextSizeLimiter : Component
{
    private float m_preferredMinFontSize;
    private float m_preferredMaxFontSize = 75;

    public float preferredMinFontSize
    {
        get => m_preferredMinFontSize;
        set => Set(value, m_preferredMaxFontSize);
    }

    public float preferredMaxFontSize
    {
        get => m_preferredMaxFontSize;
        set => Set(m_preferredMinFontSize, value);
    }

    private void Set(float min, float max)
    {
        // The minimum comes first because the maximum is measured against it: a minimum of 80 over
        // a maximum of 75 gives 80 and 80.
        m_preferredMinFontSize = MathF.Max(0, min);
        m_preferredMaxFontSize = MathF.Max(m_preferredMinFontSize, max);
    }
}
