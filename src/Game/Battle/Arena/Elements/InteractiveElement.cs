namespace Mirelo;

/// <summary>
/// Something in the arena that Gubs use by touching it. It keeps the Gubs that touch its trigger, and the arena gives it a
/// step after each of theirs.
/// </summary>
public abstract class InteractiveElement : Component
{
    /// <summary>What disappears when the element is used up.</summary>
    public SceneObject? m_root;
    public ColliderTriggerListener? m_colliderTriggerListener;

    /// <summary>In order of arrival.</summary>
    protected readonly List<GubCollision> m_touchingGubs = [];

    public virtual void OnGubTouched(GubCollision? gubCollision)
    {
        if (gubCollision != null)
            m_touchingGubs.Add(gubCollision);
    }

    public virtual void Destruction()
    {
        if (m_root.IsAlive())
            m_root.Destroy();
    }

    public virtual void InteractiveElementFixedUpdate()
    {
    }

    protected override void OnCreated() => m_colliderTriggerListener?.Initialize(new CollisionTriggerData
    {
        TriggerEnterAction = OnEnter,
        TriggerExitAction = OnExit,
    });

    protected override void OnDestroyed() => AnnounceDestruction();

    protected void AnnounceDestruction() =>
        EventManager.Instance.Raise(new InteractiveElementDestruction { interactiveElement = this });

    private void OnEnter(Collider other)
    {
        if (FindGub(other) is { } gub)
            OnGubTouched(gub);
    }

    private void OnExit(Collider other)
    {
        if (FindGub(other) is { } gub)
            m_touchingGubs.Remove(gub);
    }

    private static GubCollision? FindGub(Collider other) =>
        other.Object.Tag == GubCollision.BOX_TAG ? other.Object.Get<GubCollision>() : null;
}
