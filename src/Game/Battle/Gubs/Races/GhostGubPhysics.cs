namespace Mirelo;

/// <summary>
/// Fades into the void from time to time, where nobody can touch it but other ghosts. A bump, or a spell of its player,
/// brings it back.
/// </summary>
public class GhostGubPhysics : GubPhysics
{
    /// <summary>Seconds until it fades.</summary>
    public float m_timeAfterGoingToTheVoid = 6;

    /// <summary>Other ghosts bring it back too.</summary>
    public bool m_turnOpaqueOnAllCollisions = true;
    public float m_alpha = 0.5f;
    public float m_timeFading = 0.5f;
    public List<Renderer> m_spritesAffectedByVoid = [];

    private Tween? m_fade;
    private float m_lastTimeCollision;

    /// <summary>That of the void, or of those who came back from it; null for who was never there.</summary>
    private int? m_voidLayer;

    public override int HomeLayer => m_voidLayer ?? base.HomeLayer;

    private bool IsInTheVoid => m_voidLayer == BattleLayers.GhostGub;

    public override void PhysicsFixedUpdate()
    {
        m_lastTimeCollision -= Time.FixedDelta;
        if (m_lastTimeCollision <= 0)
            GoToVoid();
        base.PhysicsFixedUpdate();
    }

    public void GoToVoid()
    {
        if (!Object.Active || IsInTheVoid)
            return;
        m_voidLayer = BattleLayers.GhostGub;
        GoHome();
        PerformFadeTo(1, m_alpha);
    }

    public void ReturnFromVoid()
    {
        if (!Object.Active || !IsInTheVoid)
            return;
        LeaveVoid();
        PerformFadeTo(m_alpha, 1);
    }

    public void ReturnFromVoidAndStopFading()
    {
        LeaveVoid();
        m_fade?.Kill();
        SetAlpha(1);
    }

    // The base would end a jump here; a ghost keeps flying.
    public override void OnCollisionBegin(Collision collision)
    {
        if (m_turnOpaqueOnAllCollisions || collision.OtherObject.Get<GhostGubPhysics>() == null)
            ReturnFromVoid();
    }

    public override void OnSpellCasted() => ReturnFromVoid();

    public override void OnUnteamed()
    {
        base.OnUnteamed();
        ReturnFromVoidAndStopFading();
    }

    protected override void OnCreated() => m_lastTimeCollision = m_timeAfterGoingToTheVoid;

    private void LeaveVoid()
    {
        m_voidLayer = BattleLayers.GhostGubOpaque(PlayerIndex);
        GoHome();
        m_lastTimeCollision = m_timeAfterGoingToTheVoid;
    }

    /// <summary>Who flies to another place passes all others until it is there.</summary>
    private void GoHome()
    {
        if (!IsOnItsWay)
            Object.Layer = HomeLayer;
    }

    private void PerformFadeTo(float from, float to)
    {
        m_fade?.Kill();
        m_fade = Tween.Value(from, to, m_timeFading, SetAlpha, target: Object);
        m_fade.UsesRealTime = true;
    }

    private void SetAlpha(float alpha)
    {
        foreach (var sprite in m_spritesAffectedByVoid)
            sprite.Tint = sprite.Tint.WithAlpha(alpha);
    }
}
