using System.Collections;
using System.Numerics;

namespace Engine;

/// <summary>
/// A named node of a scene with a place in the world, children and components. Its transform (position, rotation in
/// degrees counter-clockwise, scale, y up) stands in SceneObject.Transform.cs.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    private readonly List<SceneObject> m_children = [];
    private readonly List<Component> m_components = [];
    private readonly int m_number = ++Made;

    /// <summary>Makes an object under a parent, or at the root of the active scene.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        if (parent != null)
            Attach(parent);
        else
            MoveToScene(Scenes.Current);
        RefreshActive();
    }

    internal SceneObject(string name, Scene scene)
    {
        Name = name;
        MoveToScene(scene);
        RefreshActive();
    }

    /// <summary>How many there have been so far.</summary>
    internal static int Made { get; private set; }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Scene Scene { get; private set; } = null!;

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => m_children;

    public IReadOnlyList<Component> Components => m_components;

    /// <summary>Its own switch; <see cref="Active"/> also asks its ancestors.</summary>
    public bool ActiveSelf { get; private set; } = true;

    public bool Active { get; private set; }

    public string FullName => Parent == null ? Name : $"{Parent.FullName}/{Name}";

    /// <summary>Whether it is younger than the first so many.</summary>
    internal bool CameAfter(int made) => m_number > made;

    /// <summary>Switches the object on or off at once, with all below it.</summary>
    public void SetActive(bool active)
    {
        if (ActiveSelf == active)
            return;
        ActiveSelf = active;
        RefreshActive();
    }

    public T Add<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var component = new T { Object = this };
        setUp?.Invoke(component);
        Adopt(component);
        return component;
    }

    /// <summary>The first component of a class or interface on this object, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in m_components)
            if (component is T found && !component.IsDestroyed)
                return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first one on this object or below it, in hierarchy order.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !Active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in m_children)
            if (child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>A child by name, or further down by a path like "Panel/Title".</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var part in path.Split('/'))
        {
            at = at.m_children.Find(child => child.Name == part && !child.IsDestroyed);
            if (at == null)
                return null;
        }
        return at;
    }

    /// <summary>Hangs the object under another one (null: at the root of its scene), keeping its world place if asked.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (parent == Parent)
            return;
        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        var scene = Scene;
        Detach();
        if (parent != null)
            Attach(parent);
        else
            MoveToScene(scene);
        InvalidateTransform();
        if (keepWorldPlace)
        {
            WorldScale = scale;
            Rotation = rotation;
            Position = position;
        }
        RefreshActive();
    }

    /// <summary>Its place among its siblings, which is also the drawing order of UI elements.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Scene.HierarchyVersion++;
        }
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    /// <summary>Lets this object (moved to the root) live on when scenes are replaced.</summary>
    public void KeepAcrossScenes()
    {
        Detach();
        MoveToScene(Scenes.Kept);
        InvalidateTransform();
        RefreshActive();
    }

    /// <summary>Destroys the object, all below it and their components at the end of the frame.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    public void DestroyAfter(float seconds)
    {
        RoutineRunner.StartFree($"end of '{Name}'", Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(seconds);
            Destroy();
        }
    }

    public void DestroyChildren()
    {
        foreach (var child in m_children)
            child.Destroy();
    }

    public override string ToString() => FullName;

    internal void Forget(Component component) => m_components.Remove(component);

    internal void Detach()
    {
        Siblings.Remove(this);
        Parent = null;
        Scene.HierarchyVersion++;
    }

    private List<SceneObject> Siblings => Parent?.m_children ?? Scene.RootList;

    private void Adopt(Component component)
    {
        m_components.Add(component);
        Scene.HierarchyVersion++;
        if (component is UiRect rect)
        {
            UiRect = rect;
            // What stood in the world already keeps its place.
            if (m_localPosition != Vector2.Zero)
                rect.LocalPosition = m_localPosition;
            InvalidateTransform();
        }
        Lifecycle.Refresh(component);
    }

    private void Attach(SceneObject parent)
    {
        Parent = parent;
        parent.m_children.Add(this);
        SetScene(parent.Scene);
    }

    private void MoveToScene(Scene scene)
    {
        scene.RootList.Add(this);
        SetScene(scene);
    }

    private void SetScene(Scene scene)
    {
        Scene = scene;
        scene.HierarchyVersion++;
        foreach (var child in m_children)
            child.SetScene(scene);
    }

    private void RefreshActive()
    {
        var active = ActiveSelf && (Parent?.Active ?? true);
        if (active == Active)
            return;
        Active = active;
        Scene.HierarchyVersion++;
        // Callbacks may add or remove children and components, so walk over what was there.
        foreach (var component in m_components.ToArray())
            Lifecycle.Refresh(component);
        foreach (var child in m_children.ToArray())
            child.RefreshActive();
    }

    private void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !Active)
            return;
        foreach (var component in m_components)
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        foreach (var child in m_children)
            child.Collect(found, includeInactive);
    }
}
