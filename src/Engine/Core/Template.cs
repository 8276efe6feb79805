using System.Numerics;

namespace Engine;

/// <summary>
/// A recipe for scene objects. Its build method adds children and components and sets their fields; when all is built,
/// the components are created and enabled inside the call to Instantiate, and start before their first frame.
/// </summary>
public class Template(string name, Action<SceneObject> build)
{
    public string Name { get; } = name;

    public SceneObject Instantiate(SceneObject? parent = null, Vector2? position = null, float rotation = 0)
    {
        SceneObject? made = null;
        try
        {
            Lifecycle.Build(() =>
            {
                made = new SceneObject(Name, parent);
                build(made);
                if (position != null)
                    made.Position = position.Value;
                if (rotation != 0)
                    made.Rotation = rotation;
            }, () => [made!]);
        }
        catch when (made != null)
        {
            // Else half a thing would stand there and wake with the next one that is built.
            Lifecycle.DestroyNow(made);
            throw;
        }
        return made!;
    }

    /// <summary>For a template that begins with all of this one.</summary>
    public void BuildOn(SceneObject root) => build(root);
}

/// <summary>A template whose instances carry a certain component on their root.</summary>
public sealed class Template<T>(string name, Action<SceneObject> build) : Template(name, build) where T : Component
{
    public new T Instantiate(SceneObject? parent = null, Vector2? position = null, float rotation = 0) =>
        base.Instantiate(parent, position, rotation).Get<T>()
        ?? throw new InvalidOperationException($"Template '{Name}' has no {typeof(T).Name}");
}
