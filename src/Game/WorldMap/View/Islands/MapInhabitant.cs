namespace Mirelo;

/// <summary>A Gub that lives on an island: it hops about on the spot, and is glad when it is pressed.</summary>
public class MapInhabitant : UiElement, IPointerClick
{
    public GubRaceID m_race;
    public GubColorPreset? m_colors;

    private MapTouch m_touch = null!;
    private GubIcon? m_icon;
    private float m_untilHop;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!m_touch.WasDragged)
            m_icon?.Answer();
    }

    protected override void OnCreated() => m_touch = Object.Add<MapTouch>();

    protected override void OnStart()
    {
        m_icon = GubFactory.CreateUIGub(m_race, Object, m_colors);
        m_untilHop = Rng.ForLooks.NextRange(1, 6);
    }

    protected override void OnFrame()
    {
        m_untilHop -= Time.Delta;
        if (m_untilHop > 0)
            return;
        m_icon?.PlayCelebration();
        m_untilHop = Rng.ForLooks.NextRange(5, 14);
    }
}
