using System.Collections;

namespace Engine;

/// <summary>
/// A piece of behaviour on a scene object. Its life, in this order:
/// <list type="number">
/// <item><see cref="OnCreated"/>: once, inside the call that adds it. In a template or scene it runs after the whole
/// template is built, so authored fields and sibling components are there. It waits while the object is inactive.</item>
/// <item><see cref="OnEnabled"/>: right after, and each time the object or the component is switched on again.</item>
/// <item><see cref="OnStart"/>: once, before it is drawn and before its first frame; whoever instantiated it has called its Init by then.</item>
/// <item><see cref="OnFixedStep"/>: 0 to n times a frame, every 0.02 s of scaled time, before the physics step.</item>
/// <item><see cref="OnFrame"/>, routines, <see cref="OnLateFrame"/>, drawing, <see cref="OnEndOfFrame"/>.</item>
/// <item><see cref="OnDisabled"/>: at once when the object or the component is switched off.</item>
/// <item><see cref="OnDestroyed"/>: at the end of the frame in which it was destroyed.</item>
/// </list>
/// An error in a callback is logged with its place; the frame goes on.
/// </summary>
public abstract class Component : EngineObject
{
    private bool m_enabled = true;

    internal LifeStage Stage;
    internal bool IsSwitchedOn;
    internal List<Routine>? Routines;

    private List<Action>? m_whenDisabled;
    private List<Action>? m_whenDestroyed;

    public SceneObject Object { get; internal set; } = null!;

    public string Name => Object.Name;

    /// <summary>Its own switch. It only acts while its object is active too: <see cref="IsActiveAndEnabled"/>.</summary>
    public bool Enabled
    {
        get => m_enabled;
        set
        {
            if (m_enabled == value)
                return;
            m_enabled = value;
            Lifecycle.Refresh(this);
        }
    }

    public bool IsActiveAndEnabled => IsSwitchedOn && !IsDestroyed;

    /// <summary>Components with a lower number get their frame callbacks first; equal ones in order of creation.</summary>
    public virtual int FrameOrder => 0;

    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnStart() { }
    protected virtual void OnFixedStep() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnEndOfFrame() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }

    public T? Get<T>() where T : class => Object.Get<T>();

    public T? GetInChildren<T>(bool includeInactive = false) where T : class => Object.GetInChildren<T>(includeInactive);

    public T? GetInParents<T>() where T : class => Object.GetInParents<T>();

    /// <summary>
    /// Runs a routine that lives as long as this component's object is active. Its first step runs inside this call;
    /// null is returned when it already ended there or when the object is not active.
    /// What it may yield stands at <see cref="Wait"/>.
    /// </summary>
    public Routine? Run(IEnumerator steps) => RoutineRunner.Start(this, steps);

    public void StopAllRoutines() => RoutineRunner.StopAll(this);

    /// <summary>Undoes something that was begun in <see cref="OnEnabled"/>: runs once, after the next <see cref="OnDisabled"/>.</summary>
    public void WhenDisabled(Action undo) => (m_whenDisabled ??= []).Add(undo);

    /// <summary>The same for what lasts as long as the component: runs after <see cref="OnDestroyed"/>.</summary>
    public void WhenDestroyed(Action undo) => (m_whenDestroyed ??= []).Add(undo);

    /// <summary>Removes this component alone at the end of the frame.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    /// <summary>For the engine's own kinds that keep lists of what is switched on; runs before OnEnabled and OnDisabled.</summary>
    internal virtual void OnSwitched(bool on) { }

    internal void Call(Callback callback)
    {
        try
        {
            switch (callback)
            {
                case Callback.Created: OnCreated(); break;
                case Callback.Enabled: OnEnabled(); break;
                case Callback.Start: OnStart(); break;
                case Callback.FixedStep: OnFixedStep(); break;
                case Callback.Frame: OnFrame(); break;
                case Callback.LateFrame: OnLateFrame(); break;
                case Callback.EndOfFrame: OnEndOfFrame(); break;
                case Callback.Disabled: OnDisabled(); break;
                case Callback.Destroyed: OnDestroyed(); break;
            }
        }
        catch (Exception error)
        {
            Log.Error($"{GetType().Name}.On{callback} on '{Object.FullName}' failed: {error}");
        }
        if (callback == Callback.Disabled)
            Undo(ref m_whenDisabled);
        else if (callback == Callback.Destroyed)
            Undo(ref m_whenDestroyed);
    }

    private void Undo(ref List<Action>? list)
    {
        var undoes = list;
        list = null;
        foreach (var undo in undoes ?? [])
        {
            try
            {
                undo();
            }
            catch (Exception error)
            {
                Log.Error($"{GetType().Name} on '{Object.FullName}' can't undo something: {error}");
            }
        }
    }
}

internal enum LifeStage { New, Created, Started }

internal enum Callback { Created, Enabled, Start, FixedStep, Frame, LateFrame, EndOfFrame, Disabled, Destroyed }
