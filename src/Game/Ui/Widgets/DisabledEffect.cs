namespace Mirelo;

/// <summary>
/// Greys an element with all that lies on it at its start, wholly or up to a part that grows in one direction. Colours are first
/// blended towards the colouring, then tinted with the impurity.
/// </summary>
public class DisabledEffect : Component
{
    public enum Direction { BottomToTop, TopToBottom, LeftToRight, RightToLeft }

    public float m_coloringStrength;
    public Color m_coloringColor = Color.White;
    public float m_impurityStrength;
    public Color m_impurityColor = Color.White;
    public Direction m_fillDirection = Direction.TopToBottom;

    /// <summary>Of whose area <see cref="Set"/> covers a part.</summary>
    public UiRect? m_fillReference;

    private readonly UiMaterial m_material = new();
    private bool m_useBoundsCheck;
    private float m_currentFillRate = 1;

    private ColorEffect Configured => new(m_coloringColor, m_coloringStrength, m_impurityColor, m_impurityStrength);

    public void On() => Apply(Configured, isPart: false);

    public void Off() => Apply(default, isPart: false);

    /// <param name="fillRate">From 0 to 1.</param>
    public void Set(float fillRate)
    {
        m_currentFillRate = fillRate;
        Apply(Configured, isPart: true);
    }

    public static Rect GetScreenRect(UiRect element) => LayouterHelper.GetBox(element);

    protected override void OnStart()
    {
        foreach (var graphic in Object.GetAllInChildren<Graphic>(includeInactive: true))
            graphic.Material = m_material;
    }

    /// <summary>The part follows its area.</summary>
    protected override void OnLateFrame()
    {
        if (m_useBoundsCheck)
            m_material.Bounds = ComputeBounds();
    }

    private void Apply(ColorEffect effect, bool isPart)
    {
        if (isPart && m_fillReference == null)
            QDebug.LogError("Can't use custom filling without reference!");
        m_useBoundsCheck = isPart && m_fillReference != null;
        m_material.Effect = effect;
        m_material.Bounds = m_useBoundsCheck ? ComputeBounds() : null;
    }

    /// <summary>In parts of the canvas.</summary>
    private Rect ComputeBounds()
    {
        var canvas = GetScreenRect(m_fillReference!.GetInParents<Canvas>()!.Root.UiRect);
        var area = GetScreenRect(m_fillReference!);
        var (min, max) = ((area.Min - canvas.Min) / canvas.Size, (area.Max - canvas.Min) / canvas.Size);
        var end = Vector2.Lerp(min, max, m_currentFillRate);
        var start = Vector2.Lerp(max, min, m_currentFillRate);
        return m_fillDirection switch
        {
            Direction.BottomToTop => new Rect(min, max with { Y = end.Y }),
            Direction.TopToBottom => new Rect(min with { Y = start.Y }, max),
            Direction.LeftToRight => new Rect(min, max with { X = end.X }),
            _ => new Rect(min with { X = start.X }, max),
        };
    }
}
