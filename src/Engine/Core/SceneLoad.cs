namespace Engine;

/// <summary>A scene load under way; a routine may yield it to wait for its end.</summary>
public sealed class SceneLoad(string name, bool additive)
{
    private Action<SceneLoad>? m_completed;

    public string Name { get; } = name;
    public bool Additive { get; } = additive;
    public bool IsDone { get; private set; }

    /// <summary>The loaded scene, or null while it loads, when there is none of that name and when it was unloaded before it came.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>Runs after the new scene's components were created and before they start; at once when it is done.</summary>
    public event Action<SceneLoad> Completed
    {
        add
        {
            if (IsDone)
                value(this);
            else
                m_completed += value;
        }
        remove => m_completed -= value;
    }

    internal void Finish(Scene? scene)
    {
        Scene = scene;
        IsDone = true;
        Listeners.Tell(m_completed, handler => handler(this), $"the load of '{Name}'");
    }
}
