using System.Runtime.CompilerServices;

namespace QModules.EventsManager;

/// <summary>The names of events: while it is delivered an event may have one of its own, else it has that of its type.</summary>
public static class IEventExtensions
{
    private static readonly ConditionalWeakTable<IEvent, string> m_eventNames = [];

    public static string GetDefaultName(this IEvent sent) => sent.GetType().FullName!;

    public static void SetName(this IEvent sent, string name) => m_eventNames.AddOrUpdate(sent, name);

    public static void RemoveName(this IEvent sent) => m_eventNames.Remove(sent);

    public static string GetName(this IEvent sent) => m_eventNames.TryGetValue(sent, out var name) ? name : sent.GetDefaultName();

    /// <summary>Under which a database counts it.</summary>
    public static string GetMetaDataName(string typeName, string? eventName) => string.IsNullOrWhiteSpace(eventName) ? typeName : $"{typeName} {eventName}";
}
