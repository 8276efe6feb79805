using System.Collections;

namespace Mirelo;

/// <summary>Gives an island the colours, plants and inhabitants of its world. Where they stand follows from the island's seed.</summary>
public class HexMapIslandScenery : Component
{
    /// <summary>How far a shore lies from the cells it belongs to, at most.</summary>
    private const float NextToCell = 1.5f;

    private const float InhabitantSize = 78;

    /// <summary>So far from a cell's middle an inhabitant hides nothing of it.</summary>
    private const float BesideCell = 1.1f;

    /// <summary>Half as wide as the way over a bridge that nothing hides.</summary>
    private const float HalfWay = 0.45f;

    private static readonly Vector2 s_aboveShore = new(0, 0.2f);

    public HexMapVisualSettings m_hexMapVisualSettings = null!;
    public HexMapSettings m_hexMapSettings = null!;

    /// <summary>All that lies still.</summary>
    public StillPicture m_land = null!;

    /// <summary>They follow the coast, some way out.</summary>
    public List<(SplineShape Shape, float Outwards)> m_rings = [];
    public SplineShape m_ground = null!;
    public SplineShape m_shore = null!;
    public SplineShape m_cliff = null!;

    /// <summary>Behind and in front of the cells.</summary>
    public SceneObject m_backPlants = null!;
    public SceneObject m_frontPlants = null!;

    /// <summary>Part of the user interface, so that they can be pressed.</summary>
    public SceneObject m_inhabitants = null!;

    /// <summary>Above the land.</summary>
    public int m_plantsOrder;

    private List<Vector2> m_cells = [];
    private HexMapIslandConfig? m_shown;

    /// <param name="rim">The uneven outline below the land; the beach reaches as far as either.</param>
    public void Show(HexMapIslandConfig island, Spline land, Spline? rim)
    {
        if (island.cells.Count == 0)
            return;
        m_cells = [.. island.cells.Select(cell => m_hexMapSettings.GetCellWorldPosition(cell.position))];
        var look = m_hexMapVisualSettings.GetIslandLook(HexMapProgress.GetIslandWorldId(island.id));
        Run(Shape(island, land, rim ?? land, look));
        foreach (var part in (SceneObject[])[m_backPlants, m_frontPlants, m_inhabitants])
            part.DestroyChildren();
        if (look == null)
            return;
        (m_ground.FillColor, m_ground.BottomColor) = (look.ground, look.groundSouth);
        (m_shore.FillColor, m_cliff.FillColor) = (look.shore, look.cliff);
        var random = new SteadyRandom(island.randomSeed);
        var shore = Walk(land.Flatten(), random);
        shore.RemoveAll(place => IsOnBridge(place, island));
        PlaceLandmark(shore, look.landmark, random);
        PlaceInhabitants(shore, look, island, random);
        PlacePlants(shore, look, random);
        PlaceBetweenCells(look, random);
    }

    /// <summary>The first time an island comes near, it appears some frames after it was asked for.</summary>
    private IEnumerator Shape(HexMapIslandConfig island, Spline land, Spline rim, IslandLook? look)
    {
        m_shown = island;
        var lines = Coast.FindLines(island, land, rim, [.. m_rings.Select(ring => ring.Outwards)]);
        var pictures = Prepare(look);
        if (!lines.IsCompleted || !pictures.IsCompleted)
        {
            m_rings.ForEach(ring => ring.Shape.Spline = null);
            m_ground.Spline = null;
            SetVisible(false);
        }
        while (!lines.IsCompleted || !pictures.IsCompleted)
            yield return null;
        if (m_shown != island)
            yield break;
        m_ground.Spline = lines.Result[0];
        for (var i = 0; i < m_rings.Count; i++)
            m_rings[i].Shape.Spline = lines.Result[i + 1];
        m_land.Refresh();
        SetVisible(true);
    }

    private static Task Prepare(IslandLook? look) => look == null || Camera.Main is not { } camera
        ? Task.CompletedTask
        : Task.WhenAll(look.tallPlants.Concat(look.smallPlants).Append(look.landmark).OfType<Sprite>().Select(plant => plant.Prepare(camera)));

    /// <summary>The land with its plants, also those before the cells.</summary>
    private void SetVisible(bool visible)
    {
        var tint = visible ? Color.White : Color.Clear;
        m_land.Tint = tint;
        m_frontPlants.Get<StillPicture>()!.Tint = tint;
    }

    /// <summary>Points along the shore, a little inland.</summary>
    private List<Vector2> Walk(List<Vector2> outline, Random random)
    {
        var places = new List<Vector2>();
        var untilNext = 0f;
        for (var i = 0; i < outline.Count; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Count]);
            untilNext -= Vector2.Distance(from, to);
            if (untilNext > 0)
                continue;
            places.Add(Vector2.Lerp(to, NearestCell(to), 0.05f));
            untilNext = random.NextRange(0.45f, 0.85f);
        }
        return places;
    }

    /// <summary>On the northern shore, where it hides no cell; nothing grows right beside it.</summary>
    private void PlaceLandmark(List<Vector2> shore, Sprite? landmark, Random random)
    {
        var free = shore.Where(place => IsFreeTowards(place, 1)).ToList();
        if (landmark == null || free.Count == 0)
            return;
        var place = free.MaxBy(place => place.Y);
        Plant(m_backPlants, landmark, place, 1, random);
        shore.RemoveAll(other => Vector2.Distance(place, other) < landmark.WorldSize.X * 0.6f);
    }

    private void PlacePlants(List<Vector2> shore, IslandLook look, Random random)
    {
        // The southern ones lie in front.
        foreach (var place in shore.OrderByDescending(place => place.Y))
        {
            var isNorth = IsFreeTowards(place, 1);
            if (isNorth && random.NextFloat() < 0.75f)
                Plant(m_backPlants, Pick(look.tallPlants, random), place, random.NextRange(0.8f, 1.15f), random);
            else if (random.NextFloat() < 0.8f)
                Plant(isNorth ? m_backPlants : m_frontPlants, Pick(look.smallPlants, random), place, random.NextRange(0.75f, 1.05f), random);
        }
    }

    /// <summary>Little things in the corners where three cells meet.</summary>
    private void PlaceBetweenCells(IslandLook look, Random random)
    {
        foreach (var cell in m_cells)
        {
            var corner = cell + new Vector2(0, 1);
            if (m_cells.Count(other => Vector2.Distance(other, corner) < 1.2f) == 3 && random.NextFloat() < 0.55f)
                Plant(m_backPlants, Pick(look.smallPlants, random), corner - new Vector2(0, 0.12f), 0.6f, random);
        }
    }

    /// <summary>Nothing grows through them, and no pointer above a cell or a guard hangs before their faces.</summary>
    private void PlaceInhabitants(List<Vector2> shore, IslandLook look, HexMapIslandConfig island, Random random)
    {
        var free = shore.Where(place => IsFreeTowards(place, 1) && Vector2.Distance(place + s_aboveShore, NearestCell(place + s_aboveShore)) > BesideCell
            && !m_cells.Exists(cell => MathF.Abs(cell.X - place.X) < 0.5f && place.Y - cell.Y is > 0 and < NextToCell)
            && !IsOnBridge(place - new Vector2(0, 1), island)).ToList();
        for (var i = 0; i < look.inhabitants.Length && free.Count > 0; i++)
        {
            var place = free[random.Next(free.Count)];
            free.RemoveAll(other => Vector2.Distance(place, other) < 2);
            shore.RemoveAll(plant => Vector2.Distance(place, plant + s_aboveShore) < 0.9f);
            var (race, colors) = look.inhabitants[i];
            var home = m_inhabitants.AddRect(race.ToString()).Size(InhabitantSize, InhabitantSize);
            home.Object.Position = place + s_aboveShore;
            home.Object.Add<MapInhabitant>(made => (made.m_race, made.m_colors) = (race, colors));
        }
    }

    private void Plant(SceneObject parent, Sprite? sprite, Vector2 place, float size, Random random)
    {
        if (sprite == null)
            return;
        var plant = new SceneObject(sprite.Path, parent) { Position = place, LocalScale = new Vector2(random.NextCoinFlip() ? size : -size, size) };
        plant.Add<SpriteRenderer>(picture => (picture.Sprite, picture.Order) = (sprite, m_plantsOrder));
    }

    /// <summary>Whether no cell lies to the north (1) or south (-1).</summary>
    private bool IsFreeTowards(Vector2 place, int direction) => !m_cells.Exists(cell =>
        MathF.Abs(cell.X - place.X) < 1 && (cell.Y - place.Y) * direction is > 0 and < NextToCell);

    /// <summary>Whether something that grows here, about as high as a cell, would stand in the way to or from a bridge.</summary>
    private bool IsOnBridge(Vector2 place, HexMapIslandConfig island) => island.cells.Exists(cell => cell.connections.Exists(connection =>
    {
        var start = m_hexMapSettings.GetCellWorldPosition(cell.position);
        var way = m_hexMapSettings.GetCellWorldPosition(connection.otherCell.position) - start;
        return IsNear(place) || IsNear(place + new Vector2(0, 0.5f)) || IsNear(place + new Vector2(0, 1));

        bool IsNear(Vector2 point)
        {
            var share = Math.Clamp(Vector2.Dot(point - start, way) / way.LengthSquared(), 0, 1);
            return Vector2.Distance(point, start + way * share) < HalfWay;
        }
    }));

    private Vector2 NearestCell(Vector2 place) => m_cells.MinBy(cell => Vector2.DistanceSquared(cell, place));

    private static Sprite? Pick(Sprite[] sprites, Random random) => sprites.Length == 0 ? null : sprites[random.Next(sprites.Length)];
}
