/*
 * Makes the one tab template that ShopScene uses for its whole navigation bar. The parts are white
 * so that ButtonTab can tint them with the idle or selected colours stored at the end.
 */
namespace Mirelo.Content;

/// <summary>A button of a tab bar: white parts that take the colours of being selected or not.</summary>
internal static class ShopTabs
{
    private static readonly Vector2 s_size = new(290, 84);
    private static readonly PlateStyle s_frame = new() { Radius = 28, Face = Palette.Outline };
    private static readonly PlateStyle s_part = new() { Radius = 22, Face = Color.White };

    public static readonly Template<ButtonTab> Tab = new("Tab", root =>
    {
        root.GetOrAdd<UiRect>().Size = s_size;
        var tab = root.Add<ButtonTab>();
        var frame = root.AddPlate(s_frame).Fill(5, 0, 5, 0);
        // Fills the whole frame and must be added before the back, which covers all of it but a
        // strip.
        tab.m_bottomEdge = frame.AddPlate(s_part).Fill(6);
        // One side is inset by 14 instead of 6, so 8 of the edge beneath stay visible as a lip.
        tab.m_back = frame.AddPlate(s_part).Fill(6, 14, 6, 6);
        tab.m_topEdge = frame.AddPlate(s_part with { Face = "#FFFFFF #FFFFFF00", Shine = 0.9f }).Fill(6, 14, 6, 6);
        tab.m_text = frame.AddLabel("", TextStyles.Number).Moved(0, 4).With(label => label.MaxWidth = s_size.X - 50);
        // The button sits on the frame, not on the root with the ButtonTab.
        tab.m_button = frame.Object.Add<Button>();
        (tab.m_selectedColorBack, tab.m_selectedColorTopEdge, tab.m_selectedColorBottomEdge) = (Candy.Gold.Full, Candy.Gold.Light, Candy.Gold.Lip);
        (tab.m_idleColorBack, tab.m_idleColorTopEdge, tab.m_idleColorBottomEdge) = (Candy.Grape.Full, Candy.Grape.Light, Candy.Grape.Lip);
    });
}
