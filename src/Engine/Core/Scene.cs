namespace Engine;

/// <summary>A loaded scene: a name and its root objects.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name { get; } = name;

    public IReadOnlyList<SceneObject> Roots => RootList;

    public bool IsLoaded { get; internal set; } = true;

    /// <summary>Grows with every change of the hierarchy and its components, so that drawing may keep sorted lists.</summary>
    public int HierarchyVersion { get; internal set; }

    /// <summary>Makes a root object in this scene.</summary>
    public SceneObject Add(string objectName) => new(objectName, this);

    public override string ToString() => Name;
}
