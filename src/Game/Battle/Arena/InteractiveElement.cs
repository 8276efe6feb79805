namespace Mirelo;

/// <summary>
/// Something in the arena that Gubs use by touching it. It sits on a trigger collider, keeps the Gubs that touch it, and the
/// arena gives it a step after each of theirs.
/// </summary>
public abstract class InteractiveElement : Component, ICollisionListener
{
    /// <summary>What disappears when the element is used up.</summary>
    public SceneObject? m_root;

    /// <summary>In order of arrival.</summary>
    protected readonly List<GubCollision> m_touchingGubs = [];

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (FindGub(other) is { } gub)
            OnGubTouched(gub);
    }

    public void OnTriggerExit(Collider own, Collider other)
    {
        if (FindGub(other) is { } gub)
            m_touchingGubs.Remove(gub);
    }

    public virtual void OnGubTouched(GubCollision gubCollision) => m_touchingGubs.Add(gubCollision);

    public virtual void Destruction()
    {
        if (m_root.IsAlive())
            m_root.Destroy();
    }

    public virtual void InteractiveElementFixedUpdate()
    {
    }

    protected override void OnDestroyed() => EventManager.Instance.Raise(new InteractiveElementDestruction { interactiveElement = this });

    private static GubCollision? FindGub(Collider other) =>
        other.Object.Tag == GubCollision.BOX_TAG ? other.Object.Get<GubCollision>() : null;
}
