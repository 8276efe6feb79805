namespace Engine;

/// <summary>Tweens and calls on one time line. It runs, pauses and dies as a whole; it can start over, but not run backwards.</summary>
public sealed class TweenSequence(SceneObject? target = null) : Tween(target, 0)
{
    private readonly List<(float At, Tween? Tween, Action? Call)> m_parts = [];
    private float m_reached = -1;

    /// <summary>Adds a tween at a time of the sequence. It runs once there, after its own delay.</summary>
    public TweenSequence Insert(float at, Tween tween)
    {
        TweenRunner.Remove(tween);
        return Add(at + tween.Delay, tween, null, tween.Duration);
    }

    public TweenSequence Call(float at, Action action) => Add(at, null, action, 0);

    internal override void ShowAt(float time)
    {
        var from = m_reached;
        m_reached = time;
        foreach (var (at, tween, call) in m_parts)
        {
            if (at > time || !IsAlive)
                return;
            if (at > from)
                call?.Invoke();
            // One that has reached its end before leaves the field to others.
            if (tween == null || tween.Target is { IsDestroyed: true } || from >= at + tween.Duration)
                continue;
            tween.ShowAt(MathF.Min(time - at, tween.Duration));
            if (time >= at + tween.Duration)
                tween.TellEnd();
        }
    }

    private protected override void BeginRound() => m_reached = -1;

    private TweenSequence Add(float at, Tween? tween, Action? call, float duration)
    {
        var index = m_parts.FindIndex(part => part.At > at);
        m_parts.Insert(index < 0 ? m_parts.Count : index, (at, tween, call));
        Duration = MathF.Max(Duration, at + duration);
        return this;
    }
}
