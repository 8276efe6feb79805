namespace Mirelo;

/// <summary>
/// A page of the developers' menu. Any public class below this one that can be made without arguments becomes a page by itself.
/// It describes its widgets once; from then on they follow the getters that they were given. A page is displayed while its
/// section is open and the menu is shown. Each is told once that it isn't, before it ever was.
/// </summary>
public abstract class ADebugMenu
{
    public abstract void Construct(IContainer container);

    /// <summary>Its title, by which the pages are sorted too.</summary>
    public abstract string Name();

    /// <summary>In each frame while it is displayed.</summary>
    public virtual void Update() { }

    public virtual void OnEnable() { }

    public virtual void OnDisable() { }

    /// <summary>Right after <see cref="OnEnable"/> and right before <see cref="OnDisable"/>.</summary>
    public virtual void OnEnabledChanged(bool enabled) { }
}
