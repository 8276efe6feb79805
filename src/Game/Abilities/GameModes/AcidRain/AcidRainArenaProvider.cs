/*
 * Gives the acid rain the arena's open and covered areas as rectangles, along with the pool of
 * shrink effects. The rectangles are worked out at the first reading and kept, so call Clear once
 * areas have moved or changed.
 */
namespace Mirelo;

public class AcidRainArenaProvider : Component, IAcidRainArenaProvider
{
    public List<BoxCollider> _listOpenAreaColliders = [];

    /// <summary>Each is a rectangle around its place, as wide and high as its scale.</summary>
    public List<SceneObject> m_listCoveredAreas = [];
    public AcidRainMonoPoolShrinkVFX m_monoPoolAcidRainShrinkVFX = null!;

    private List<Rect>? m_listBoundsCoveredAreas;
    private List<Rect>? m_listBoundsOpenedAreas;

    public List<Rect> ListOpenedAreas => m_listBoundsOpenedAreas ??= [.. _listOpenAreaColliders.Select(area => area.Bounds)];

    /// <summary>
    /// A place at (3, 2) with a scale of (4, 2) covers (1, 1) to (5, 3).
    /// </summary>
    public List<Rect> ListCoveredAreas => m_listBoundsCoveredAreas ??= [.. m_listCoveredAreas.Select(area => Rect.Around(area.Position, area.LocalScale))];

    public AcidRainMonoPoolShrinkVFX AcidRainMonoPoolShrinkVFX => m_monoPoolAcidRainShrinkVFX;

    public void Clear() => m_listBoundsCoveredAreas = m_listBoundsOpenedAreas = null;
}
