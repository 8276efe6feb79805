namespace Engine;

/// <summary>
/// Plays the clip of one state out of several and goes from state to state by switches: booleans, which stay as they are
/// set, and triggers, which stay set until a way uses them up.
/// <code>
/// animator.State("Idle", idle).State("Open", open)
///     .Way("Idle", "Open", "opened").Way("Open", "Idle", "opened", false)
///     .Way(null, "Gone", "finished")
/// </code>
/// The first state is the one it starts in. A way is taken at once when its switch is set.
/// </summary>
public sealed class StateAnimator : Component
{
    private sealed record PossibleWay(string? From, string To, string? Switch, bool Value);

    private readonly Dictionary<string, Clip?> m_states = [];
    private readonly List<PossibleWay> m_ways = [];
    private readonly HashSet<string> m_switches = [];
    private readonly HashSet<string> m_triggers = [];
    private string m_first = "";
    private bool m_isGoing;

    /// <summary>The name of the present state; empty before the object is switched on for the first time.</summary>
    public string CurrentState { get; private set; } = "";

    /// <summary>Adds a state; without a clip it keeps the looks of the one before.</summary>
    public StateAnimator State(string name, Clip? clip = null)
    {
        if (m_states.Count == 0)
            m_first = name;
        m_states[name] = clip;
        return this;
    }

    /// <summary>
    /// Adds a way between two states (null: from any other) that opens when a boolean has this value or a trigger is set.
    /// Without a switch it opens when the state's clip has ended. Of several open ways the first one counts.
    /// </summary>
    public StateAnimator Way(string? from, string to, string? when = null, bool value = true)
    {
        m_ways.Add(new PossibleWay(from, to, when, value));
        return this;
    }

    public bool GetBool(string name) => m_switches.Contains(name);

    public void SetBool(string name, bool value)
    {
        if (value ? m_switches.Add(name) : m_switches.Remove(name))
            Go();
    }

    public void SetTrigger(string name)
    {
        m_triggers.Add(name);
        Go();
    }

    protected override void OnEnabled()
    {
        Enter(CurrentState == "" ? m_first : CurrentState);
        Go();
    }

    protected override void OnFrame() => Go();

    private void Go()
    {
        if (!IsActiveAndEnabled || m_isGoing)
            return;
        m_isGoing = true;
        // Ways that lead in a circle go round once a frame at most.
        for (var i = 0; i < m_states.Count && FindOpenWay() is { } way; i++)
        {
            if (way.Switch != null)
                m_triggers.Remove(way.Switch);
            Enter(way.To);
        }
        m_isGoing = false;
    }

    private PossibleWay? FindOpenWay()
    {
        foreach (var way in m_ways)
            if (IsOpen(way))
                return way;
        return null;
    }

    private bool IsOpen(PossibleWay way)
    {
        if (way.From == null ? way.To == CurrentState : way.From != CurrentState)
            return false;
        if (way.Switch == null)
            return Player.Current != m_states.GetValueOrDefault(CurrentState) || !Player.IsPlaying;
        return way.Value ? m_switches.Contains(way.Switch) || m_triggers.Contains(way.Switch) : !m_switches.Contains(way.Switch);
    }

    private void Enter(string state)
    {
        CurrentState = state;
        if (m_states.GetValueOrDefault(state) is { } clip)
            Player.Play(clip);
        else
            Player.Stop();
    }

    private ClipPlayer Player => Object.GetOrAdd<ClipPlayer>();
}
