using System.Reflection;

namespace Engine;

/// <summary>Finds the static methods that content marks with an attribute, so that no central list has to be kept.</summary>
public static class MarkedMethods
{
    public static IEnumerable<(MethodInfo Method, T Mark)> Find<T>(Assembly assembly) where T : Attribute =>
        from type in assembly.GetTypes()
        where type.IsClass
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        from mark in method.GetCustomAttributes<T>()
        select (method, mark);
}
