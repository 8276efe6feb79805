namespace Engine;

/// <summary>What could not be drawn. It is switched off after the frame, so that everything else goes on.</summary>
internal static class FailedDrawings
{
    private static readonly List<Component> s_failed = [];

    public static void Add(Component component, Exception error)
    {
        Log.Error($"{component.GetType().Name} on '{component.Object.FullName}' can't be drawn and is switched off: {error}");
        s_failed.Add(component);
    }

    public static void SwitchOff()
    {
        foreach (var component in s_failed)
            component.Enabled = false;
        s_failed.Clear();
    }
}
