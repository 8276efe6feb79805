/*
 * Stamps out Gubs from one template into one container.
 */
namespace Mirelo;

/// <summary>Makes the Gubs of one player.</summary>
public class GameGubFactory(Template template, SceneObject container)
{
    public Gub Create(Vector2 position)
    {
        var gub = template.Instantiate(container, position).Get<Gub>()
            ?? throw new InvalidOperationException($"Template '{template.Name}' has no Gub");
        // Once the Gub is destroyed, its whole scene object goes with it.
        gub.Destroyed += gub.Object.Destroy;
        return gub;
    }
}
