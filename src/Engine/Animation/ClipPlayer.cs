namespace Engine;

/// <summary>
/// Plays clips on its object and the children, one at a time, after all frame callbacks and in game time. A clip shows its
/// first moment at once when it is played. Stopping leaves the looks as they are, and so does switching the object off.
/// </summary>
public sealed class ClipPlayer : Component
{
    private readonly List<Clip> m_clips = [];
    private readonly List<Clip> m_queue = [];
    private SceneObject?[] m_targets = [];
    private long m_beganIn;
    private float m_time;
    private float m_raisedUntil;
    private int m_run;

    public IReadOnlyList<Clip> Clips => m_clips;

    /// <summary>Played by Play without a name; the first one if nothing else is set.</summary>
    public Clip? DefaultClip { get; set; }

    /// <summary>Whether the default clip plays whenever the object is switched on.</summary>
    public bool PlaysAutomatically { get; set; }

    /// <summary>1 normal, 0 standing still while still playing.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The clip that plays, or null.</summary>
    public Clip? Current { get; private set; }

    public bool IsPlaying => Current != null;

    public ClipPlayer Add(params ReadOnlySpan<Clip> clips)
    {
        foreach (var clip in clips)
            m_clips.Add(clip);
        return this;
    }

    public Clip? Find(string name) => m_clips.Find(clip => clip.Name == name);

    public bool IsPlayingClip(string name) => Current?.Name == name;

    /// <summary>Whether the clip that plays has still to come to an event with this operation.</summary>
    public bool IsGoingToCall(string operation) => Current?.Events.Any(happening => happening.Operation == operation && happening.Time > m_raisedUntil) == true;

    public bool Play() => Play(DefaultClip ?? m_clips.FirstOrDefault());

    /// <summary>Plays a clip in place of the current one, from a share of its length (0 to 1); false when there is none.</summary>
    public bool Play(string name, float from = 0) => Play(Find(name), from);

    public bool Play(Clip? clip, float from = 0)
    {
        if (clip == null || !Object.Active)
            return false;
        m_queue.Clear();
        Begin(clip, from * clip.Length);
        return true;
    }

    /// <summary>Plays a clip when the current one ends, a repeating one at the end of its round; at once when none plays.</summary>
    public bool Queue(Clip? clip)
    {
        if (!IsPlaying)
            return Play(clip);
        if (clip != null)
            m_queue.Add(clip);
        return clip != null;
    }

    public void Stop()
    {
        m_run++;
        Current = null;
        m_queue.Clear();
    }

    /// <summary>Stops this clip, if it is the one that plays.</summary>
    public void Stop(string name)
    {
        if (IsPlayingClip(name))
            Stop();
    }

    protected override void OnEnabled()
    {
        if (PlaysAutomatically)
            Play();
    }

    protected override void OnDisabled() => Stop();

    protected override void OnLateFrame()
    {
        if (Current == null)
            return;
        // The frame in which it began has shown its first moment already.
        Advance(m_beganIn == Time.FrameCount ? 0 : Time.Delta * Speed);
    }

    private void Begin(Clip clip, float time)
    {
        m_run++;
        Current = clip;
        m_time = time;
        m_raisedUntil = time > 0 ? time : -1;
        m_beganIn = Time.FrameCount;
        m_targets = [.. clip.Tracks.Select(track => track.Path == "" ? Object : Object.Find(track.Path))];
        Show(clip, time);
    }

    private void Show(Clip clip, float time)
    {
        for (var i = 0; i < m_targets.Length; i++)
            if (m_targets[i].IsAlive())
                clip.Tracks[i].Show(m_targets[i]!, time);
    }

    private void Advance(float seconds)
    {
        var (clip, run) = (Current!, m_run);
        var round = clip.Wrap == WrapMode.PingPong ? clip.Length * 2 : clip.Length;
        m_time += seconds;
        while (m_time >= round)
        {
            var rest = m_time - round;
            if (m_queue.Count > 0 || clip.Wrap is WrapMode.Once or WrapMode.HoldLast || round <= 0)
            {
                End(clip, rest);
                return;
            }
            RaiseEvents(clip, round);
            if (m_run != run)
                return;
            (m_time, m_raisedUntil) = (rest, -1);
        }
        Show(clip, m_time > clip.Length ? round - m_time : m_time);
        RaiseEvents(clip, m_time);
    }

    private void End(Clip clip, float rest)
    {
        var run = m_run;
        m_time = clip.Length;
        Show(clip, clip.Wrap == WrapMode.PingPong ? 0 : clip.Length);
        RaiseEvents(clip, clip.Length);
        if (m_run != run)
            return;
        if (m_queue.Count > 0)
        {
            var next = m_queue[0];
            m_queue.RemoveAt(0);
            Begin(next, 0);
            Advance(rest);
        }
        else if (clip.Wrap != WrapMode.HoldLast)
        {
            Stop();
        }
    }

    /// <summary>Raises all that lie between the last frame and this one, however long it took, until a handler plays something else.</summary>
    private void RaiseEvents(Clip clip, float until)
    {
        var (from, run) = (m_raisedUntil, m_run);
        m_raisedUntil = until;
        foreach (var happening in clip.Events)
        {
            if (happening.Time <= from || happening.Time > until)
                continue;
            NamedOperations.Call(Object, happening.Operation, happening.Argument);
            if (m_run != run)
                return;
        }
    }
}
