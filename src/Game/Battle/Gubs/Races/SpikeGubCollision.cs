namespace Mirelo;

/// <summary>Sticks to the first ground it touches until a spell frees it.</summary>
public class SpikeGubCollision : GubCollision
{
    /// <summary>Long after a spell, so that the last one of a large group still leaps.</summary>
    private const float RestBeforeSticking = 2;
    private const float AtRest = 0.05f;

    public float m_timeAfterSticking = 0.5f;
    public bool m_stickedToTerrain;

    private float m_stickTimer;
    private Vector2 m_stickedPosition;
    private float m_stickedSize;
    private Vector2 m_awayFromGround;
    private Collider? m_ground;

    /// <summary>A wall doesn't stand forever, who was pressed into the ground has to come out, and who swims has to get up to the air.</summary>
    private bool HasLostItsHold => m_isUnderTerrain || m_gub.isFloating || m_ground is not { IsActiveAndEnabled: true };

    /// <summary>Who has lain there since its birth or a spell would tremble forever between those that hold fast.</summary>
    private bool LiesStill =>
        isGrounded && !m_isUnderTerrain && m_stickTimer < -RestBeforeSticking && m_physics.Body.Velocity.Length() < AtRest;

    public override void OnCollisionBegin(Collision collision)
    {
        base.OnCollisionBegin(collision);
        if (m_stickedToTerrain || collision.OtherObject.Layer != BattleLayers.Terrain)
            return;
        m_ground = collision.Other;
        if (m_stickTimer <= 0 && !m_isUnderTerrain)
            Stick(collision.Normal);
    }

    public override void CollisionFixedUpdate()
    {
        m_stickTimer -= Time.FixedDelta;
        base.CollisionFixedUpdate();
        if (m_stickedToTerrain && HasLostItsHold)
            OnSpellCasted();
        else if (!m_stickedToTerrain && LiesStill)
            Stick(Vector2.UnitY);
        if (!m_stickedToTerrain)
            return;
        var body = m_physics.Body;
        body.Velocity = Vector2.Zero;
        body.AngularDrag = 0;
        body.LinearDrag = 0;
        body.FreezeRotation = true;
        // Who grows would sink into the ground to its eyes.
        Object.Position = m_stickedPosition + m_awayFromGround * ((m_gub.sizeFactor - m_stickedSize) * m_gub.BoxSize.Y / 2);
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
        SetNotTerrainTrappedState();
    }

    protected override void OnStart() => m_stickTimer = m_timeAfterSticking;

    private void Stick(Vector2 awayFromGround)
    {
        m_physics.Body.Kind = BodyKind.Kinematic;
        m_stickedPosition = Object.Position;
        m_stickedSize = m_gub.sizeFactor;
        m_awayFromGround = awayFromGround;
        m_stickedToTerrain = true;
    }
}
