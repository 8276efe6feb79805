using Engine;

namespace QModules.SafeArea;

/// <summary>
/// Base of elements that keep clear of what covers the screen. Each side that takes part is inset by what covers it, but at
/// least by its smallest margin, and then by its additional one. Sizes are in units of the canvas.
/// </summary>
public abstract class ASafeArea : Component
{
    public bool m_hasLeftSafeArea;
    public float m_minLeftMargin;
    public float m_addLeftMargin;
    public bool m_hasRightSafeArea;
    public float m_minRightMargin;
    public float m_addRightMargin;
    public bool m_hasBottomSafeArea;
    public float m_minBottomMargin;
    public float m_addBottomMargin;
    public bool m_hasTopSafeArea;
    public float m_minTopMargin;
    public float m_addTopMargin;

    private protected SafeAreaOffsets m_offset;

    private Canvas? m_rootCanvas;
    private CanvasChangeDetector? m_changeDetector;
    private bool m_isDirty;

    public void SetDirty() => m_isDirty = true;

    public void UpdateLayout()
    {
        if (!IsActiveAndEnabled || !m_rootCanvas.IsAlive())
            return;
        var covered = Utils.GetScaledSafeAreaOffsets(m_rootCanvas, Object);
        var offset = new SafeAreaOffsets(
            Inset(m_hasLeftSafeArea, m_minLeftMargin, covered.left, m_addLeftMargin),
            Inset(m_hasRightSafeArea, m_minRightMargin, covered.right, m_addRightMargin),
            Inset(m_hasBottomSafeArea, m_minBottomMargin, covered.bottom, m_addBottomMargin),
            Inset(m_hasTopSafeArea, m_minTopMargin, covered.top, m_addTopMargin));
        if (offset.IsValid)
            m_offset = offset;
        UpdateAnchors();
    }

    protected abstract void Prepare();

    protected abstract void UpdateAnchors();

    protected override void OnCreated() => FindCanvas();

    protected override void OnEnabled()
    {
        if (m_changeDetector == null)
            return;
        m_changeDetector.OnChanged += SetDirty;
        Prepare();
        UpdateLayout();
    }

    protected override void OnDisabled()
    {
        if (m_changeDetector != null)
            m_changeDetector.OnChanged -= SetDirty;
    }

    protected override void OnFrame()
    {
        if (m_isDirty)
            UpdateLayout();
        m_isDirty = false;
        // One that was made alone may be hung on a canvas later.
        if (m_rootCanvas == null && FindCanvas())
            OnEnabled();
    }

    private bool FindCanvas()
    {
        m_rootCanvas = GetInParents<Canvas>()?.Root;
        if (m_rootCanvas == null)
            return false;
        m_changeDetector = CanvasChangeDetector.GetDetector(m_rootCanvas);
        return m_isDirty = true;
    }

    private static float Inset(bool takesPart, float least, float covered, float additional) => takesPart ? MathF.Max(least, covered) + additional : 0;
}
