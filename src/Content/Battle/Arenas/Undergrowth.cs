/*
 * Scatters plants over the arena's surfaces by walking along x in random strides and planting at
 * each height where a surface lies that is not too steep. Plants are gathered under patches, one
 * for each square cell of the plane, made when the first plant falls into the cell. Each patch
 * carries one camera check for all its plants, and the table of patches lives only as long as one
 * call of Grow.
 */
namespace Mirelo.Content;

/// <summary>Grass, flowers and stones that only look good.</summary>
internal static class Undergrowth
{
    private const float SteepestSlope = 32;

    /// <summary>
    /// Plants of one patch are hidden together when its middle is well outside the picture. So it must be small enough for
    /// the closest view.
    /// </summary>
    private const float PatchWidth = 1.6f;

    /// <summary>
    /// Drawn evenly, so the repeats are weights: of twelve entries seven are grass, three are
    /// flowers and two are stones.
    /// </summary>
    private static readonly string[] s_plants =
        ["Grass1", "Grass2", "Grass3", "Grass1", "Grass2", "Grass3", "Grass1", "Flower1", "Flower2", "Flower3", "Stone1", "Stone2"];

    public static void Grow(SceneObject root, Landscape land, Surfaces surfaces, Random random)
    {
        var bounds = surfaces.Bounds;
        var patches = new Dictionary<(int, int), SceneObject>();
        // Strides run from 0.7 to 2.3, and one unit stays bare at both ends.
        for (var x = bounds.Min.X + 1; x < bounds.Max.X - 1; x += 0.7f + random.NextSingle() * 1.6f)
            foreach (var (point, slope) in surfaces.AllAt(x))
                if (MathF.Abs(slope) < SteepestSlope)
                    Plant(PatchAt(point), land, s_plants[random.Next(s_plants.Length)], point, slope, 0.45f + random.NextSingle() * 0.25f);

        SceneObject PatchAt(Vector2 point)
        {
            // Floor and not a plain cast, which rounds towards zero: x = -0.5 must fall into cell
            // -1, or the cells beside zero would merge into one of double width.
            var place = ((int)MathF.Floor(point.X / PatchWidth), (int)MathF.Floor(point.Y / PatchWidth));
            if (!patches.TryGetValue(place, out var patch))
                patches[place] = patch = MakePatch(root, new Vector2(place.Item1 + 0.5f, place.Item2 + 0.5f) * PatchWidth);
            return patch;
        }
    }

    /// <summary>
    /// Returns the inner "Plants" object, which is what gets hidden; the hider itself sits on the
    /// patch above it. Only the mark is moved to the middle, so plants can be placed in the
    /// coordinates of the root.
    /// </summary>
    private static SceneObject MakePatch(SceneObject root, Vector2 middle)
    {
        var patch = new SceneObject("Undergrowth", root);
        var mark = new SceneObject("Middle", patch) { LocalPosition = middle };
        var plants = new SceneObject("Plants", patch);
        var provider = patch.Add<TransformRenderingPositionProvider>(provider => provider.m_positionTransform = mark);
        patch.Add<DisableOutOfCameraView>(hider => (hider.m_renderingPositionProvider, hider.m_parentRoot) = (provider, plants));
        return plants;
    }

    private static void Plant(SceneObject parent, Landscape land, string name, Vector2 foot, float slope, float size)
    {
        var sprite = land.Picture(name);
        // Leans with the ground, but less: a slope of 30 turns the plant by 18.
        var plant = new SceneObject(name, parent) { LocalPosition = foot, LocalScale = new Vector2(size), LocalRotation = slope * 0.6f };
        // Lifted by half its height less 0.14, so that the foot sinks in a little: a picture 1
        // high is raised by 0.36, before the plant's scale.
        var picture = new SceneObject("Picture", plant) { LocalPosition = new Vector2(0, sprite.WorldSize.Y / 2 - 0.14f) };
        picture.AddPicture(sprite, "Scenery");
    }
}
