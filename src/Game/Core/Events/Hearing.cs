namespace Mirelo;

public static class Hearing
{
    /// <summary>Listens from now until the component is disabled. For its OnEnabled.</summary>
    public static void Hear<T>(this Component component, EventManager.EventDelegate<T> listener) where T : GameEvent
    {
        EventManager.Instance.AddListener(listener);
        component.WhenDisabled(() => EventManager.Instance.RemoveListener(listener));
    }
}
