namespace Mirelo.Content;

/// <summary>A button of a tab bar: white parts that take the colours of being selected or not.</summary>
internal static class ShopTabs
{
    private static readonly Vector2 s_size = new(290, 84);
    private static readonly PlateStyle s_back = new() { Radius = 30, Face = "#FFFFFF #E6D9EE", Outline = Palette.Outline, OutlineWidth = 6 };

    public static readonly Template<ButtonTab> Tab = new("Tab", root =>
    {
        root.GetOrAdd<UiRect>().Size = s_size;
        var tab = root.Add<ButtonTab>();
        var back = root.AddPlate(s_back).Fill(5, 0, 5, 0);
        tab.m_back = back;
        tab.m_topEdge = back.AddPlate(new PlateStyle { Radius = 4, Face = Color.White }).FillWidth(Anchor.Top, 8, margin: 30, y: -13);
        tab.m_bottomEdge = back.AddPlate(new PlateStyle { Radius = 4, Face = Color.White }).FillWidth(Anchor.Bottom, 8, margin: 30, y: 12);
        tab.m_text = root.AddLabel("", TextStyles.Number).With(label => label.MaxWidth = s_size.X - 50);
        tab.m_button = back.Object.Add<Button>();
        (tab.m_selectedColorBack, tab.m_selectedColorTopEdge, tab.m_selectedColorBottomEdge) = (Candy.Gold.Full, Candy.Gold.Light, Candy.Gold.Lip);
        (tab.m_idleColorBack, tab.m_idleColorTopEdge, tab.m_idleColorBottomEdge) = (Candy.Grape.Full, Candy.Grape.Light, Candy.Grape.Lip);
    });
}
