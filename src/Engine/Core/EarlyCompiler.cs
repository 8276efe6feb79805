using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Compiles a program's methods on idle processors while it opens its window. Else each would be compiled when it is first
/// called, which holds up the start and the first seconds of every screen.
/// </summary>
public static class EarlyCompiler
{
    private const BindingFlags OwnMethods =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <param name="assemblies">What is needed first comes first.</param>
    public static void Begin(params Assembly[] assemblies)
    {
        // The main thread is busy itself.
        var threads = Math.Min(4, Environment.ProcessorCount - 1);
        if (threads > 0)
            Task.Run(() => Parallel.ForEach(assemblies.SelectMany(assembly => assembly.GetTypes()), new ParallelOptions { MaxDegreeOfParallelism = threads }, Compile));
    }

    private static void Compile(Type type)
    {
        if (type.ContainsGenericParameters)
            return;
        foreach (var method in type.GetMethods(OwnMethods))
            if (!method.IsAbstract && !method.ContainsGenericParameters)
                Compile(method);
    }

    private static void Compile(MethodInfo method)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception)
        {
            // Whoever calls it will hear why.
        }
    }
}
