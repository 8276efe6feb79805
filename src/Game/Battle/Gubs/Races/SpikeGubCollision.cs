namespace Mirelo;

/// <summary>Sticks to the first ground it touches until a spell frees it.</summary>
public class SpikeGubCollision : GubCollision
{
    public float m_timeAfterSticking = 0.5f;
    public bool m_stickedToTerrain;

    private float m_stickTimer;
    private Vector2 m_stickedPosition;
    private Collider? m_ground;

    public override void OnCollisionBegin(Collision collision)
    {
        base.OnCollisionBegin(collision);
        if (m_stickTimer > 0 || m_isUnderTerrain || m_stickedToTerrain || collision.OtherObject.Layer != BattleLayers.Terrain)
            return;
        m_physics.Body.Kind = BodyKind.Kinematic;
        m_stickedPosition = Object.Position;
        m_ground = collision.Other;
        m_stickedToTerrain = true;
    }

    public override void CollisionFixedUpdate()
    {
        m_stickTimer -= Time.FixedDelta;
        base.CollisionFixedUpdate();
        // A wall doesn't stand forever.
        if (m_stickedToTerrain && m_ground is not { IsActiveAndEnabled: true })
            OnSpellCasted();
        if (!m_stickedToTerrain)
            return;
        var body = m_physics.Body;
        body.Velocity = Vector2.Zero;
        body.AngularDrag = 0;
        body.LinearDrag = 0;
        body.FreezeRotation = true;
        Object.Position = m_stickedPosition;
    }

    public override void OnSpellCasted()
    {
        m_stickedToTerrain = false;
        m_stickTimer = m_timeAfterSticking;
        var body = m_physics.Body;
        body.Velocity = Vector2.Zero;
        body.AngularVelocity = 0;
        m_physics.LetGo();
        m_underTerrainCheckTimer = 0.1f;
        SetNotTerrainTrappedState(force: true);
    }

    protected override void OnStart() => m_stickTimer = m_timeAfterSticking;
}
