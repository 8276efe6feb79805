namespace Mirelo;

/// <summary>How a component listens to messages. It leaves by itself.</summary>
public static class Hearing
{
    /// <summary>Listens from now until the component is disabled. For its OnEnabled.</summary>
    public static void Hear<T>(this Component component, EventManager.EventDelegate<T> listener) where T : GameEvent
    {
        EventManager.Instance.AddListener(listener);
        component.WhenDisabled(() => EventManager.Instance.RemoveListener(listener));
    }

    /// <summary>Listens from now until the component is destroyed, also while it is disabled.</summary>
    public static void HearAlways<T>(this Component component, EventManager.EventDelegate<T> listener) where T : GameEvent
    {
        EventManager.Instance.AddListener(listener);
        component.WhenDestroyed(() => EventManager.Instance.RemoveListener(listener));
    }
}
