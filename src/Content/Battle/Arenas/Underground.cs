/*
 * Fills a ground's outline with darker layers and scatters buried things in it. Fill shrinks the
 * outline once for each layer and once more for Bury, which throws random places into the bounding
 * box and keeps those that lie inside and far enough from each other. Clipper does the shrinking
 * and the inside test, so points are converted to its paths and back.
 */
using Clipper2Lib;

namespace Mirelo.Content;

/// <summary>The inside of a ground: layers that follow its surface, darker with depth, and what lies buried in them.</summary>
internal static class Underground
{
    private const string Layer = "Ground";
    private const float DepthOfTreasures = 1.2f;
    private const float Apart = 2.7f;
    private const float Roundness = 0.9f;
    private const int Tries = 260;

    private static readonly float[] s_layers = [0.9f, 2.1f, 3.9f];
    private static readonly string[] s_things = ["Stones", "Bone", "Crystal", "Stones", "Shell", "Skull", "Stones", "Bone"];

    /// <param name="ground">The object that carries the ground's own pictures.</param>
    public static void Fill(SceneObject ground, Landscape land, List<Vector2> outline)
    {
        // A shrunken outline may fall into several parts, or vanish where the ground is too thin;
        // then that layer is left out.
        foreach (var depth in s_layers)
            foreach (var layer in Shrink(outline, depth))
                new SceneObject("Layer", ground).Add<SplineShape>(shape =>
                {
                    (shape.Spline, shape.SortingLayer) = (Spline.Smooth(layer, roundness: 0), Layer);
                    // The layers lie over each other, so the colour adds up: 24 percent under the
                    // first, about 42 under two, about 56 under all three.
                    shape.FillColor = land.Depth.WithAlpha(0.24f);
                });
        // Seeded with the number of points, so an unchanged outline keeps its things in the same
        // places.
        Bury(ground, land, Shrink(outline, DepthOfTreasures), new SteadyRandom(outline.Count));
    }

    private static void Bury(SceneObject ground, Landscape land, List<List<Vector2>> inside, Random random)
    {
        // Aggregate throws on an empty sequence, so thin grounds have to leave here.
        if (inside.Count == 0)
            return;
        var (min, max) = (inside.SelectMany(part => part).Aggregate(Vector2.Min), inside.SelectMany(part => part).Aggregate(Vector2.Max));
        var regions = inside.ConvertAll(ToPath);
        var places = new List<Vector2>();
        for (var i = 0; i < Tries; i++)
        {
            var place = min + (max - min) * new Vector2(random.NextSingle(), random.NextSingle());
            // A refused place uses up its try, so the number of things varies with the ground's
            // shape, and the loop ends even when nothing more fits.
            if (places.Exists(other => Vector2.Distance(place, other) < Apart) || !regions.Exists(region => Contains(region, place)))
                continue;
            places.Add(place);
            // The place is already counted, so the first thing is s_things[1], a bone, and the
            // first entry comes eighth.
            AddThing(ground, land, s_things[places.Count % s_things.Length], place, random);
        }
    }

    private static void AddThing(SceneObject ground, Landscape land, string name, Vector2 place, Random random)
    {
        var thing = new SceneObject(name, ground) { LocalPosition = place, LocalScale = new Vector2(0.55f + random.NextSingle() * 0.35f) };
        // Crystals and stones tilt by up to 20 degrees either way, the rest by up to 75.
        thing.LocalRotation = (random.NextSingle() - 0.5f) * (name is "Crystal" or "Stones" ? 40 : 150);
        thing.AddPicture($"Pictures/Buried/{name}", Layer).Tint = name == "Crystal" ? land.Crystals : land.Buried;
    }

    // Too far in and back again, which rounds the corners.
    private static List<List<Vector2>> Shrink(List<Vector2> outline, float depth) =>
        Inflate(Inflate([ToPath(outline)], -depth - Roundness), Roundness)
            .ConvertAll(path => path.ConvertAll(point => new Vector2((float)point.x, (float)point.y)));

    /// <summary>
    /// A negative amount shrinks. For a depth of 1.2, Shrink goes in by 2.1 and out again by 0.9,
    /// so parts thinner than about 4.2 disappear.
    /// </summary>
    private static PathsD Inflate(PathsD paths, float by) => Clipper.InflatePaths(paths, by, JoinType.Round, EndType.Polygon, precision: 4, arcTolerance: 0.02);

    private static bool Contains(PathD region, Vector2 place) =>
        Clipper.PointInPolygon(new PointD(place.X, place.Y), region) == PointInPolygonResult.IsInside;

    private static PathD ToPath(List<Vector2> points) => new(points.Select(point => new PointD(point.X, point.Y)));
}
