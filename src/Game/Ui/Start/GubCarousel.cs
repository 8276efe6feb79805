/*
 * Draws figures around a ring by their distance from m_place, a running position that may pass
 * either end of the list. Choose changes only the chosen index and tells the listeners; OnFrame
 * then lets m_place glide there, unless a drag is setting it directly. Whole indexes go through
 * Wrap and distances through Distance, so the ring has no end. Init has to be called with at least
 * one race before the first frame, since both divide by the number of figures.
 */
namespace Mirelo;

/// <summary>All Gubs in a ring, the chosen one large in front. Drag it, turn the wheel, press the arrows or one of them.</summary>
public class GubCarousel : UiElement, IDragChooser, IWheel, IPointerClick
{
    /// <summary>
    /// In places from the front. Figures are active below 3.5 places and fade from full at 2.5 to
    /// nothing at 3.5.
    /// </summary>
    private const float ShownToEachSide = 3;
    /// <summary>
    /// Spacing of neighbours before the narrowing in Place, and also the length of a drag that
    /// turns the ring by one figure.
    /// </summary>
    private const float Gap = 330;
    /// <summary>
    /// Share of the remaining way covered per second; see OnFrame.
    /// </summary>
    private const float TurnRate = 11;

    private static readonly Color s_shade = Color.FromHex("#2F6B3FA0");

    private readonly List<Figure> m_figures = [];
    /// <summary>
    /// Counted in figures: 2.5 lies halfway between indexes 2 and 3.
    /// </summary>
    private float m_place;
    private float m_placeAtPress;
    private float m_pointerAtPress;
    /// <summary>
    /// No index is -1, so the first Arrange always sorts the drawing order.
    /// </summary>
    private int m_front = -1;
    private int m_chosen;
    private bool m_isDragged;

    /// <summary>The size of the one in front.</summary>
    public float m_size = 330;

    public Sprite? m_shadow;

    /// <summary>Called for every new choice.</summary>
    public event Action<GubRaceID>? Chosen;

    public GubRaceID Race => m_figures[m_chosen].Race;

    public void Init(IEnumerable<GubRaceID> races, GubRaceID first)
    {
        foreach (var race in races)
        {
            var holder = this.AddRect(race + " figure").Size(m_size, m_size);
            // Place scales the holder around its pivot; at the bottom, the figure shrinks towards
            // its feet and stays on its ground.
            holder.SetPivot(Anchor.Bottom);
            holder.AddImage(m_shadow).Size(m_size * 1.1f, m_size * 0.26f).At(Anchor.Bottom).Named("Shadow")
                .With(shadow => (shadow.Color, shadow.UiRect.Pivot) = (s_shade, Anchor.Center));
            var icon = GubFactory.CreateUIGub(race, holder.Object);
            icon.OrNull()?.Moved(0, m_size * (icon!.FeetDepth - 0.5f));
            m_figures.Add(new Figure(race, holder, holder.Object.Add<CanvasGroup>(), icon));
        }
        // The first race has to be among the given ones, as IndexOf gives -1 for others. The ring
        // starts there without gliding, and Chosen isn't raised.
        m_place = m_chosen = IndexOf(first);
        Arrange();
    }

    public void Choose(GubRaceID race) => Choose(IndexOf(race));

    public void Step(int by) => Choose(Wrap(m_chosen + by));

    public bool WantsDrag(Vector2 movement) => true;

    public void OnDragPossible(PointerEvent pointer) { }

    public void OnBeginDrag(PointerEvent pointer)
    {
        m_isDragged = true;
        (m_placeAtPress, m_pointerAtPress) = (m_place, pointer.PositionIn(Object).X);
    }

    public void OnDrag(PointerEvent pointer)
    {
        // Reckoned from the press and not from the last event, so no error adds up. Dragging 330
        // to the left adds 1.
        m_place = m_placeAtPress + (m_pointerAtPress - pointer.PositionIn(Object).X) / Gap;
        // The choice follows the drag, so Chosen is raised for each new figure that comes nearest
        // on the way.
        Choose(Wrap((int)MathF.Round(m_place)));
    }

    /// <summary>
    /// From the next frame on, OnFrame lets the ring settle on the chosen figure.
    /// </summary>
    public void OnEndDrag(PointerEvent pointer) => m_isDragged = false;

    /// <summary>
    /// Only the sign counts: one figure per event, however far the wheel turned, and a positive
    /// value steps back.
    /// </summary>
    public void OnWheel(PointerEvent pointer) => Step(-Math.Sign(pointer.Wheel));

    public void OnPointerClick(PointerEvent pointer)
    {
        // A click that arrives while the drag still lasts belongs to the drag.
        if (m_isDragged)
            return;
        var x = pointer.PositionIn(Object).X;
        // Only the horizontal distance counts, so a press between two figures takes the nearer
        // one.
        var pressed = m_figures.Where(figure => figure.Holder.Object.Active).MinBy(figure => MathF.Abs(figure.Holder.AnchoredPosition.X - x))!;
        // Choose ignores the figure that is already chosen, so its celebration has to start here.
        if (pressed.Race == Race)
            pressed.Icon?.PlayCelebration();
        Choose(pressed.Race);
    }

    protected override void OnFrame()
    {
        var step = (Input.IsKeyDown(Key.Right) ? 1 : 0) - (Input.IsKeyDown(Key.Left) ? 1 : 0);
        // Keys pressed while a popup is open are not meant for what lies behind it.
        if (step != 0 && Scenes.FindComponent<SimplePopup>() == null)
            Step(step);
        // At 0.02 seconds a frame this covers 0.22 of the rest. The limit of 1 keeps a long frame
        // from overshooting, and unscaled time keeps the ring turning when the game's time is
        // slowed or stopped.
        if (!m_isDragged)
            m_place += Distance(m_chosen) * MathF.Min(1, Time.UnscaledDelta * TurnRate);
        Arrange();
    }

    private void Choose(int index)
    {
        // Drags call this again and again with the same index; only a change celebrates and raises
        // Chosen.
        if (index == m_chosen)
            return;
        m_chosen = index;
        m_figures[index].Icon?.PlayCelebration();
        Chosen?.Invoke(Race);
    }

    private int IndexOf(GubRaceID race) => m_figures.FindIndex(figure => figure.Race == race);

    private void Arrange()
    {
        for (var i = 0; i < m_figures.Count; i++)
            Place(m_figures[i], Distance(i));
        var front = Wrap((int)MathF.Round(m_place));
        if (front == m_front)
            return;
        m_front = front;
        // Farthest first, each moved in front of those before it, so the nearest ends on top. Done
        // only when another figure has become the nearest.
        foreach (var index in Enumerable.Range(0, m_figures.Count).OrderByDescending(index => MathF.Abs(Distance(index))))
            m_figures[index].Holder.Object.MoveToFront();
    }

    /// <summary>
    /// One place away a figure stands about 307 to the side and 60 higher, two places away about
    /// 568 and 85.
    /// </summary>
    private void Place(Figure figure, float distance)
    {
        var (away, rect) = (MathF.Abs(distance), figure.Holder);
        rect.Object.SetActive(away < ShownToEachSide + 0.5f);
        // Further away they stand closer together, smaller and higher.
        rect.AnchoredPosition = new Vector2(MathF.Sign(distance) * Gap * (away - 0.07f * away * away), 60 * MathF.Sqrt(away) - m_size / 2);
        // Full size in front, about 0.62 one place away and 0.56 two places away.
        rect.Object.LocalScale = new Vector2(1 / (1 + 0.62f * MathF.Min(away, 1) + 0.16f * MathF.Max(0, away - 1)));
        figure.Group.Alpha = Math.Clamp(ShownToEachSide + 0.5f - away, 0, 1);
    }

    /// <summary>From the front to a figure, the shorter way round.</summary>
    private float Distance(int index)
    {
        // The remainder first drops whole rounds. With 8 figures and m_place at 7, index 0 gives
        // -7, which is below -4 and becomes 1: one step to the right.
        var distance = (index - m_place) % m_figures.Count;
        var half = m_figures.Count / 2f;
        return distance > half ? distance - m_figures.Count : distance < -half ? distance + m_figures.Count : distance;
    }

    /// <summary>
    /// A remainder in C# keeps the sign of the dividend, so with 8 figures -1 stays -1; adding 8
    /// and taking the remainder again gives 7.
    /// </summary>
    private int Wrap(int index) => ((index % m_figures.Count) + m_figures.Count) % m_figures.Count;

    private sealed record Figure(GubRaceID Race, UiRect Holder, CanvasGroup Group, GubIcon? Icon);
}
