namespace Mirelo;

/// <summary>
/// Base of the managers that live from their first use to the end of the process, through all scenes:
/// <c>class EnergyManager : Singleton&lt;EnergyManager&gt;</c>. One that was placed in a scene by hand is never returned.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static readonly AppWide<T> m_instance = new(Make);

    public static T Instance => m_instance.Value;

    /// <summary>Asks without making it.</summary>
    public static bool HasInstance => m_instance.Exists;

    private static T Make()
    {
        var holder = new SceneObject(typeof(T).FullName!);
        var made = holder.Add<T>();
        holder.KeepAcrossScenes();
        return made;
    }
}
