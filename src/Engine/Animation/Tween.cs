namespace Engine;

/// <summary>
/// Brings something from one value to another over time, without a component. It starts by itself in the next frame and
/// dies with its object. The ready ones are in Tween.Make.cs; several on one time line make a <see cref="TweenSequence"/>.
/// </summary>
public abstract partial class Tween
{
    private Action? m_ended;
    private float m_time;
    private int m_round;

    private protected Tween(SceneObject? target, float duration)
    {
        Target = target;
        Duration = MathF.Max(duration, 0);
        TweenRunner.Add(this);
    }

    public SceneObject? Target { get; }

    /// <summary>Seconds of one round.</summary>
    public float Duration { get; private protected set; }

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; set; }

    /// <summary>How often it runs; -1 for ever.</summary>
    public int Rounds { get; set; } = 1;

    /// <summary>Every second round runs backwards.</summary>
    public bool GoesBack { get; set; }

    /// <summary>Runs on while game time stands still.</summary>
    public bool UsesRealTime { get; set; }

    public bool IsPaused { get; private set; }

    /// <summary>False once it ran to its end or was killed.</summary>
    public bool IsAlive { get; private set; } = true;

    public void Pause() => IsPaused = true;

    public void Play() => IsPaused = false;

    /// <summary>Ends it where it stands, without telling.</summary>
    public void Kill() => IsAlive = false;

    /// <summary>Goes to its end at once, and tells.</summary>
    public void Finish()
    {
        if (!IsAlive)
            return;
        ShowAt(GoesBack && Rounds % 2 == 0 ? 0 : Duration);
        End();
    }

    /// <summary>Calls this when it has run to its end.</summary>
    public Tween OnEnd(Action ended)
    {
        m_ended += ended;
        return this;
    }

    internal void Advance(float seconds)
    {
        if (Target is { IsDestroyed: true })
            Kill();
        if (!IsAlive || IsPaused)
            return;
        m_time += seconds;
        while (IsAlive && m_time >= Delay + Duration)
        {
            ShowInRound(Duration);
            m_round++;
            if (m_round == Rounds || Duration == 0)
            {
                End();
                return;
            }
            m_time -= Duration;
            BeginRound();
        }
        if (IsAlive && m_time >= Delay)
            ShowInRound(m_time - Delay);
    }

    /// <summary>Shows the looks of a moment, from 0 to the duration.</summary>
    internal abstract void ShowAt(float time);

    internal void TellEnd() => m_ended?.Invoke();

    private protected virtual void BeginRound() { }

    private void ShowInRound(float time) => ShowAt(GoesBack && m_round % 2 == 1 ? Duration - time : time);

    private void End()
    {
        if (!IsAlive)
            return;
        IsAlive = false;
        TellEnd();
    }
}
