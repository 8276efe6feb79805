using Clipper2Lib;

namespace Mirelo;

/// <summary>
/// Points from the rim of the free part of the screen to the cell in which the player goes on, while that is out of sight.
/// It stands on a canvas that the map's camera carries along.
/// </summary>
public class HexMapHomeButton : UiElement
{
    private const int PolygonUnits = 100;

    public SceneObject m_pointer = null!;
    public SceneObject m_visualsParent = null!;
    public UiRect m_includeArea = null!;
    public List<UiRect> m_excludeAreas = [];

    private int m_framesToSkip = 1;

    public event Action? OnHomeButtonPressed;

    public void OnButtonPressed() => OnHomeButtonPressed?.Invoke();

    public void SetVisible(bool visible) => m_visualsParent.SetActive(visible);

    public void UpdateVisibility(HexMapCell? selectedCell)
    {
        if (m_framesToSkip > 0)
        {
            SetVisible(false);
            m_framesToSkip--;
            return;
        }
        if (!selectedCell.IsAlive())
            return;
        var target = selectedCell.Object.Position;
        var place = FindPlace(target);
        SetVisible(place != null);
        if (place == null)
            return;
        Object.Position = place.Value;
        var direction = target - m_pointer.Position;
        m_pointer.Rotation = MathF.Atan2(direction.Y, direction.X).ToDegrees() - 90;
    }

    protected override void OnEnabled() => m_framesToSkip = 1;

    /// <summary>Where the line from the middle of the free area to the cell leaves it; null when the cell lies inside.</summary>
    private Vector2? FindPlace(Vector2 target)
    {
        if (FindValidPolygon() is not { } polygon)
            return null;
        var corners = polygon.Select(point => new Vector2(point.X, point.Y) / PolygonUnits).ToList();
        var middle = (corners.Aggregate(Vector2.Min) + corners.Aggregate(Vector2.Max)) / 2;
        for (var i = 0; i < corners.Count; i++)
        {
            if (GeometryHelper.IntersectLineSegments(corners[i], corners[(i + 1) % corners.Count], middle, target, out var place))
                return place;
        }
        return null;
    }

    private Path64? FindValidPolygon()
    {
        var half = LayouterHelper.GetBox(UiRect).Size / 2;
        var free = Clipper.Difference([Outline(m_includeArea, -half)], [.. m_excludeAreas.Select(area => Outline(area, half))], FillRule.NonZero);
        if (free.Count > 1)
            Log.Error("More than one polygon!");
        else if (free.Count == 0)
            Log.Error("No polygons at all!");
        return free.FirstOrDefault();
    }

    private static Path64 Outline(UiRect area, Vector2 grownBy)
    {
        var world = LayouterHelper.GetBox(area);
        var (min, max) = ((world.Min - grownBy) * PolygonUnits, (world.Max + grownBy) * PolygonUnits);
        return
        [
            new Point64((long)min.X, (long)min.Y), new Point64((long)min.X, (long)max.Y),
            new Point64((long)max.X, (long)max.Y), new Point64((long)max.X, (long)min.Y),
        ];
    }
}
