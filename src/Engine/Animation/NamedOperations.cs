using System.Reflection;

namespace Engine;

/// <summary>Calls methods of components by their names, for clips and other authored data.</summary>
internal static class NamedOperations
{
    private static readonly Dictionary<(Type, string), MethodInfo?> s_methods = [];

    /// <summary>Calls it on every component of the object that has it, with the argument if it takes one.</summary>
    public static void Call(SceneObject target, string operation, object? argument)
    {
        var isHeard = false;
        foreach (var component in target.Components.ToArray())
        {
            if (component.IsDestroyed || Find(component.GetType(), operation) is not { } method)
                continue;
            isHeard = true;
            Call(component, method, argument);
        }
        if (!isHeard)
            Log.Warning($"Nothing on '{target.FullName}' has the operation '{operation}'");
    }

    private static void Call(Component component, MethodInfo method, object? argument)
    {
        try
        {
            method.Invoke(component, method.GetParameters().Length == 0 ? null : [argument]);
        }
        catch (Exception error)
        {
            Log.Error($"{component.GetType().Name}.{method.Name} on '{component.Object.FullName}' failed: {error.InnerException ?? error}");
        }
    }

    private static MethodInfo? Find(Type type, string operation)
    {
        if (s_methods.TryGetValue((type, operation), out var known))
            return known;
        MethodInfo? found = null;
        // Private methods of a base class are not inherited, so every class is asked itself.
        for (var at = type; at != null && found == null; at = at.BaseType)
            found = at.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .FirstOrDefault(method => method.Name == operation && method.GetParameters().Length <= 1);
        return s_methods[(type, operation)] = found;
    }
}
