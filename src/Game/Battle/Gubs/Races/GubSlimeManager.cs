namespace Mirelo;

/// <summary>All slime of a battle.</summary>
public class GubSlimeManager : Component
{
    /// <param name="grounds">Points along the surface of each ground.</param>
    /// <param name="playerColors">By player index.</param>
    public static GubSlimeManager Create(GubSlime.Settings settings, List<List<Vector2>> grounds, List<Color> playerColors) =>
        new SceneObject(nameof(GubSlimeManager)).Add<GubSlimeManager>();
}
