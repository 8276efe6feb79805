using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Engine;

/// <summary>Marks a static method <c>void Name(Scene scene)</c> of the content that fills the scene of this name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SceneSetupAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>The scenes that can be loaded, found in the content assemblies.</summary>
public static class SceneSetups
{
    private static readonly Dictionary<string, Action<Scene>> s_setups = [];

    public static IReadOnlyCollection<string> Names => s_setups.Keys;

    public static void Register(string name, Action<Scene> setUp) => s_setups[name] = setUp;

    public static bool TryFind(string name, [NotNullWhen(true)] out Action<Scene>? setUp) =>
        s_setups.TryGetValue(name, out setUp);

    internal static void Read(Assembly assembly)
    {
        foreach (var (method, mark) in MarkedMethods.Find<SceneSetupAttribute>(assembly))
            Register(mark.Name, method.CreateDelegate<Action<Scene>>());
    }
}
