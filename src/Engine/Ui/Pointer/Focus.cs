namespace Engine;

/// <summary>A component that can have the keyboard.</summary>
public interface IFocusable
{
    void OnFocused();
    void OnUnfocused();
}

/// <summary>Which component has the keyboard. A press anywhere else takes it away.</summary>
public static class Focus
{
    private static IFocusable? s_current;

    static Focus() => App.OnReset(() => s_current = null);

    public static IFocusable? Current => s_current is Component { IsActiveAndEnabled: false } ? null : s_current;

    public static void Set(IFocusable? target)
    {
        if (target == s_current)
            return;
        var before = s_current;
        s_current = target;
        before?.OnUnfocused();
        target?.OnFocused();
    }

    /// <summary>Takes the keyboard from a component that goes away.</summary>
    internal static void Release(IFocusable target)
    {
        if (s_current == target)
            Set(null);
    }

    internal static void OnPressed(SceneObject? pressed)
    {
        if (s_current != null && pressed?.GetInParents<IFocusable>() != s_current)
            Set(null);
    }
}
