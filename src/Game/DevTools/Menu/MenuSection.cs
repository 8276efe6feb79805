namespace Mirelo;

/// <summary>What opens and closes as one: the menu itself, a page, or a section within a page.</summary>
public class MenuSection : Component
{
    /// <summary>Its own widgets, among them the toggles of the sections within it.</summary>
    public SceneObject content = null!;

    /// <summary>The panels of the sections within it.</summary>
    public SceneObject subSections = null!;
    public MenuSectionContentCallbacks contentCallbacks = null!;
}
