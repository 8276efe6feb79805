namespace Mirelo;

/// <summary>Throws all Gubs that lie on it into the air whenever another one lands.</summary>
public class Trampoline : InteractiveElement
{
    private const float IMMEDIATE_FORCE = 10;
    private const string EjectionState = "TrampolineEjection";
    private const string ejectionTrigger = "Ejection";

    public StateAnimator? m_animator;
    public List<ParticleSystem> m_ejectionParticles = [];

    /// <summary>Since the last step. Pushes add up, and those of a few that land together would carry them out of the world.</summary>
    private readonly HashSet<GubPhysics> m_thrown = [];

    public override void OnGubTouched(GubCollision? gubCollision)
    {
        if (gubCollision == null)
            return;
        base.OnGubTouched(gubCollision);
        if (GameManager.IsWaitingForStart)
            return;
        ShowEjection();
        foreach (var gub in m_touchingGubs)
            if (gub.IsAlive() && gub.physics is { } physics && m_thrown.Add(physics))
                Throw(physics);
    }

    public override void InteractiveElementFixedUpdate() => m_thrown.Clear();

    private void ShowEjection()
    {
        if (m_animator == null || m_animator.CurrentState == EjectionState)
            return;
        m_animator.SetTrigger(ejectionTrigger);
        foreach (var particles in m_ejectionParticles)
            particles.Play();
    }

    private static void Throw(GubPhysics physics)
    {
        var sideways = physics.Body.Velocity.X;
        physics.Freeze();
        physics.SetVelocity(new Vector2(sideways, 0));
        physics.QueueAddForce(new Vector2(0, IMMEDIATE_FORCE), relative: false);
    }
}
