/*
 * Turns life-cycle callbacks into text such as "a:start" in one static list, so the order across
 * several objects can be compared as a single string. Take returns the list and empties it.
 */
namespace Engine.Tests.Core;

/// <summary>Writes down its callbacks, together with those of all others.</summary>
public class Recorder : Component
{
    public static List<string> Heard { get; } = [];

    /// <summary>
    /// Hooks let a test act from inside a callback; left null they do nothing.
    /// </summary>
    public Action? Created { get; set; }
    public Action? Started { get; set; }
    public Action? Framed { get; set; }
    public Action? Destroyed { get; set; }

    public static string Take()
    {
        var heard = string.Join(' ', Heard);
        Heard.Clear();
        return heard;
    }

    protected override void OnCreated()
    {
        // The note comes before the hook, so it stays in the list if the hook throws, and whatever
        // the hook causes is listed after it.
        Note("created");
        Created?.Invoke();
    }

    protected override void OnEnabled() => Note("enabled");

    protected override void OnStart()
    {
        Note("start");
        Started?.Invoke();
    }

    protected override void OnFixedStep() => Note("fixed");

    protected override void OnFrame()
    {
        Note("frame");
        Framed?.Invoke();
    }

    protected override void OnLateFrame() => Note("late");

    protected override void OnEndOfFrame() => Note("end");

    protected override void OnDisabled() => Note("disabled");

    protected override void OnDestroyed()
    {
        Note("destroyed");
        Destroyed?.Invoke();
    }

    private void Note(string callback) => Heard.Add($"{Name}:{callback}");
}
