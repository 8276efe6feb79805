using System.Numerics;

namespace Engine;

/// <summary>What happens at the end of a clip. After Once and HoldLast the looks stay as they are; HoldLast still counts as playing.</summary>
public enum WrapMode { Once, Loop, PingPong, HoldLast }

/// <summary>At a time of a clip, a method of any component on the player's object is called by its name.</summary>
public readonly record struct ClipEvent(float Time, string Operation, object? Argument = null);

/// <summary>
/// A short piece of animation: values over time for an object and its children, and events. It is written like a score:
/// <code>
/// new Clip("Appear")
///     .Scale("", Ease.OutBack, (0, 0), (0.3f, 1))
///     .Rotation("Body/Hand", (0, -10), (0.2f, 15), (0.4f, -10))
///     .Event(0.3f, nameof(Popup.OnAppeared))
/// </code>
/// A path leads from the player's object to a child; "" is the object itself. Between keys the value goes softly from one to
/// the next, or by the ease that is given. One clip may serve many players.
/// </summary>
public sealed class Clip(string name, WrapMode wrap = WrapMode.Once)
{
    private readonly List<ClipTrack> m_tracks = [];
    private readonly List<ClipEvent> m_events = [];
    private float m_end;
    private float? m_length;

    public string Name { get; } = name;

    public WrapMode Wrap { get; } = wrap;

    /// <summary>In seconds: as it was set, or up to the last key or event.</summary>
    public float Length => m_length ?? m_end;

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<ClipEvent> Events => m_events;

    internal IReadOnlyList<ClipTrack> Tracks => m_tracks;

    public Clip Lasts(float seconds)
    {
        m_length = seconds;
        return this;
    }

    public Clip Event(float time, string operation, object? argument = null)
    {
        var index = m_events.FindIndex(other => other.Time > time);
        m_events.Insert(index < 0 ? m_events.Count : index, new ClipEvent(time, operation, argument));
        m_end = MathF.Max(m_end, time);
        return this;
    }

    /// <summary>The local position; for an element of the user interface the anchored one.</summary>
    public Clip Position(string path, params (float Time, Vector2 Value)[] keys) => Position(path, Ease.InOutSine, keys);

    public Clip Position(string path, Func<float, float> ease, params (float Time, Vector2 Value)[] keys) =>
        Add(path, ease, keys, Vector2.Lerp, SetPosition);

    /// <summary>The same scale in both directions.</summary>
    public Clip Scale(string path, params (float Time, float Value)[] keys) => Scale(path, Ease.InOutSine, keys);

    public Clip Scale(string path, Func<float, float> ease, params (float Time, float Value)[] keys) =>
        Add(path, ease, keys, float.Lerp, static (target, scale) => target.LocalScale = new Vector2(scale));

    /// <summary>Width and height on their own, to squash and stretch.</summary>
    public Clip Stretch(string path, params (float Time, Vector2 Value)[] keys) => Stretch(path, Ease.InOutSine, keys);

    public Clip Stretch(string path, Func<float, float> ease, params (float Time, Vector2 Value)[] keys) =>
        Add(path, ease, keys, Vector2.Lerp, static (target, scale) => target.LocalScale = scale);

    public Clip Rotation(string path, params (float Time, float Value)[] keys) => Rotation(path, Ease.InOutSine, keys);

    public Clip Rotation(string path, Func<float, float> ease, params (float Time, float Value)[] keys) =>
        Add(path, ease, keys, float.Lerp, static (target, rotation) => target.LocalRotation = rotation);

    public Clip Tint(string path, params (float Time, Color Value)[] keys) =>
        Add(path, Ease.Linear, keys, Color.Lerp, Looks.SetTint);

    public Clip Alpha(string path, params (float Time, float Value)[] keys) =>
        Add(path, Ease.Linear, keys, float.Lerp, Looks.SetAlpha);

    public Clip Active(string path, params (float Time, bool Value)[] keys) =>
        Add(path, Ease.Linear, keys, static (from, _, _) => from, static (target, active) => target.SetActive(active));

    private Clip Add<T>(string path, Func<float, float> ease, (float, T)[] keys, Func<T, T, float, T> between, Action<SceneObject, T> set)
    {
        var track = new ClipTrack<T>(path, ease, keys, between, set);
        m_tracks.Add(track);
        m_end = MathF.Max(m_end, track.Length);
        return this;
    }

    private static void SetPosition(SceneObject target, Vector2 position)
    {
        if (target.UiRect is { } rect)
            rect.AnchoredPosition = position;
        else
            target.LocalPosition = position;
    }
}
