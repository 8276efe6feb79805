namespace Mirelo.Content;

/// <summary>
/// At the screen's edge: the picture of what an artefact does out of sight, with an arrow towards the place. It goes when the
/// place comes into view or is gone, or when its time is over.
/// </summary>
internal sealed class FarMark : Component
{
    private const float Size = 108;
    private const float ArrowDistance = 74;
    private const float SecondsToAppear = 0.2f;

    // The battle's display stands above and below, and the fruit mode's own arrows a little below the middle.
    private static readonly Vector2 s_marginBelow = new(104, 550);
    private static readonly Vector2 s_marginAbove = new(104, 340);

    private Func<Vector2?> m_findPlace = null!;
    private UiRect m_sign = null!;
    private UiRect m_arrow = null!;
    private float m_secondsLeft;
    private float m_size;

    /// <param name="findPlace">Null when there is nothing to see any more.</param>
    public static void Show(string artefactId, Func<Vector2?> findPlace, float seconds)
    {
        var root = new SceneObject("Far Mark");
        root.Add<Canvas>().Order = CanvasOrder.BehindDisplay;
        root.Add<InvisibleUI>();
        var sign = root.AddRect("Sign").Size(Size, Size);
        sign.Object.LocalScale = Vector2.Zero;
        var arrow = sign.AddImage("Pictures/Icons/Forward", 58).Named("Arrow");
        var plate = sign.AddPlate(PlateStyles.Card with { Radius = Size / 2 }).Fill();
        plate.AddImage($"Pictures/Artefacts/{artefactId}", 88);
        plate.CatchesPointer = false;
        root.Add<FarMark>(mark => (mark.m_findPlace, mark.m_secondsLeft, mark.m_sign, mark.m_arrow) = (findPlace, seconds, sign, arrow.UiRect));
    }

    protected override void OnLateFrame()
    {
        m_secondsLeft -= Time.Delta;
        var place = m_secondsLeft > 0 ? m_findPlace() : null;
        var isFar = place != null && Camera.Main?.View.Contains(place.Value) == false;
        m_size = Math.Clamp(m_size + (isFar ? 1 : -1) * Time.Delta / SecondsToAppear, 0, 1);
        m_sign.Object.LocalScale = new Vector2(Ease.OutBack(m_size));
        if (isFar)
            Point(Camera.Main!.WorldToScreen(place!.Value));
        else if (place == null && m_size == 0)
            Object.Destroy();
    }

    private void Point(Vector2 goal)
    {
        var (area, scale) = (Screen.SafeArea, Get<Canvas>()!.ScaleFactor);
        var place = Vector2.Clamp(goal, area.Min + s_marginBelow * scale, area.Max - s_marginAbove * scale);
        m_sign.Object.Position = place;
        var way = (goal - place).Normalized();
        m_arrow.AnchoredPosition = way * ArrowDistance;
        m_arrow.Object.Rotation = MathF.Atan2(way.Y, way.X).ToDegrees();
    }
}

/// <summary>On what an artefact makes in the arena: it is pointed at while nobody sees it.</summary>
internal sealed class SeenFromAfar : Component
{
    public string ArtefactId { get; set; } = "";

    public float Seconds { get; set; }

    protected override void OnStart() => FarMark.Show(ArtefactId, () => Object.IsAlive() && Object.Active ? Object.Position : null, Seconds);
}
