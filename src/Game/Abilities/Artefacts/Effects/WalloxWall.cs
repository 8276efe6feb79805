namespace Mirelo;

/// <summary>A wall that stands for a while; without its collider it is only the picture of one. Its object is its foot.</summary>
public class WalloxWall : Component
{
    private const string AlwaysIdleProperty = "AlwaysIdle";
    private const string DisappearProperty = "Disappear";
    private const float PreviewAlpha = 0.5f;

    /// <summary>So far its stone reaches into the ground: then the shortest way out for whoever stood there leads aside, not down.</summary>
    private const float Foundation = 1.5f;

    /// <summary>Drawn at a given size, from the ground upwards.</summary>
    public SpriteRenderer m_spriteRenderer = null!;
    public BoxCollider m_collider = null!;
    public StateAnimator m_animator = null!;
    public SceneObject m_bambooElement = null!;
    public SceneObject m_grassElement = null!;

    private List<Renderer> m_renderers = [];
    private float m_height;
    private bool m_colliderEnabled = true;
    private float? m_destroyAfterSeconds;

    public void SetColliderEnabled(bool enabled)
    {
        m_colliderEnabled = enabled;
        m_collider.Enabled = enabled;
        m_animator.SetBool(AlwaysIdleProperty, !enabled);
        foreach (var renderer in m_renderers)
            renderer.Tint = renderer.Tint.WithAlpha(enabled ? 1 : PreviewAlpha);
    }

    public void SetSettings(float height)
    {
        m_height = height;
        ReachTheGround();
        m_collider.Size = m_collider.Size with { Y = height + Foundation };
        m_collider.Offset = new Vector2(0, (height - Foundation) / 2);
        m_bambooElement.LocalPosition = new Vector2(0, height / 2);
        m_grassElement.LocalPosition = new Vector2(0, height);
    }

    public void DestroyAfter(float seconds) => m_destroyAfterSeconds = seconds;

    protected override void OnEnabled()
    {
        m_renderers = Object.GetAllInChildren<Renderer>(includeInactive: true);
        SetColliderEnabled(m_colliderEnabled);
    }

    protected override void OnFrame()
    {
        // Only the preview goes elsewhere.
        if (!m_colliderEnabled)
            ReachTheGround();
        if (m_destroyAfterSeconds == null)
            return;
        m_destroyAfterSeconds -= Time.Delta;
        if (m_destroyAfterSeconds > 0)
            return;
        m_destroyAfterSeconds = null;
        m_animator.SetBool(DisappearProperty, true);
    }

    /// <summary>
    /// On a slope one side of its foot would hang in the air, so its picture goes on down to the ground. Beyond an edge there is none. The
    /// picture is a little wider than the stone, which is ground itself.
    /// </summary>
    private void ReachTheGround()
    {
        var width = m_spriteRenderer.LocalBounds.Width;
        var side = new Vector2(width / 2, 0);
        var depth = MathF.Max(FindDrop(Object.Position - side), FindDrop(Object.Position + side));
        m_spriteRenderer.Object.LocalPosition = new Vector2(0, -depth);
        m_spriteRenderer.Size = new Vector2(width, m_height + depth);
    }

    private static float FindDrop(Vector2 place) =>
        Physics.CastRay(place, -Vector2.UnitY, Foundation, 1 << BattleLayers.Terrain)?.Distance ?? 0;
}
