namespace Mirelo;

/// <summary>
/// A bright rim around the player's own Gubs. It lies behind all bodies, so that a heap gets one rim around it.
/// </summary>
public class GubHalo : Renderer
{
    private const float Rim = 0.08f;

    public GubRig m_rig = null!;

    public override Rect LocalBounds => m_rig.LocalBounds;

    public override void Draw(Painter painter) => m_rig.DrawSilhouette(painter, Rim, Tint);
}
