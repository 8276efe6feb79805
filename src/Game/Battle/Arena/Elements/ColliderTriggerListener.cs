namespace Mirelo;

/// <summary>Tells an element of the arena what enters and leaves a trigger, which may lie on another object than the element.</summary>
public class ColliderTriggerListener : Component, ICollisionListener
{
    private CollisionTriggerData m_data = new();

    public void Initialize(CollisionTriggerData data) => m_data = data;

    public void OnTriggerEnter(Collider own, Collider other) => m_data.TriggerEnterAction?.Invoke(other);

    public void OnTriggerExit(Collider own, Collider other) => m_data.TriggerExitAction?.Invoke(other);
}

public class CollisionTriggerData
{
    public Action<Collider>? TriggerEnterAction;
    public Action<Collider>? TriggerExitAction;
}
