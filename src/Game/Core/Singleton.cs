namespace Mirelo;

/// <summary>
/// Base of the managers that live from their first use to the end of the process, through all scenes:
/// <c>class EnergyManager : Singleton&lt;EnergyManager&gt;</c>. One that was placed in a scene by hand is never returned.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static readonly Lock m_lock = new();
    private static T? m_instance;

    static Singleton() => App.OnReset(() => m_instance = null);

    public static T Instance
    {
        get
        {
            if (m_instance != null)
                return m_instance;
            lock (m_lock)
            {
                if (m_instance != null)
                    return m_instance;
                var holder = new SceneObject(typeof(T).FullName!);
                m_instance = holder.Add<T>();
                holder.KeepAcrossScenes();
                return m_instance;
            }
        }
    }
}
