namespace Mirelo;

/// <summary>Gives all its texts the largest size at which each of them fits.</summary>
public class TextSizeGroup : Component
{
    private readonly List<TextResizer> m_resizers = [];
    private bool m_needUpdate;

    public void Register(TextResizer resizer)
    {
        m_resizers.Add(resizer);
        m_needUpdate = true;
    }

    public void Unregister(TextResizer resizer)
    {
        m_resizers.Remove(resizer);
        m_needUpdate = true;
    }

    /// <summary>Once, when all the frame's work is done.</summary>
    public void TryUpdateSizesDeferred() => m_needUpdate = true;

    protected override void OnLateFrame()
    {
        if (!m_needUpdate || m_resizers.Count == 0)
            return;
        m_needUpdate = false;
        var size = m_resizers.Min(resizer => resizer.GetAvailableSize());
        foreach (var resizer in m_resizers)
            resizer.SetSize(size);
    }
}
