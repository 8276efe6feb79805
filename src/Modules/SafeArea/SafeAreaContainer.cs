using Engine;

namespace QModules.SafeArea;

/// <summary>Fills its parent but for the covered borders of the screen.</summary>
public class SafeAreaContainer : ASafeArea
{
    protected override void Prepare() => Object.GetOrAdd<UiRect>().Stretch();

    protected override void UpdateAnchors() => Object.UiRect!.Stretch(m_offset.left, m_offset.bottom, m_offset.right, m_offset.top);
}
