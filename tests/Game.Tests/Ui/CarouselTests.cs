/*
 * Checks the row of items that the player turns by dragging, by the wheel or by code, and that
 * comes to rest with one item in the middle. The constructor builds a view 1000 wide with nine
 * items and a tenth place for what is coming soon, and starts at index 2. Each selection is noted
 * in m_selected. Since movement takes time, tests let seconds pass before they look at the index
 * or the position.
 */
namespace Mirelo.Tests;

public class CarouselTests : GameTest
{
    private readonly List<(int Index, bool ComingSoon)> m_selected = [];
    private readonly Carousel m_carousel;

    public CarouselTests()
    {
        Settings.LoadBuiltIn();
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var view = canvas.AddScrollView(vertical: false, horizontal: true).Size(1000, 400);
        // The view itself sets no bounds, so it is up to the carousel to stop at both ends of the
        // row.
        view.Limit = ScrollLimit.None;
        var content = view.AddRect("Content").Size(100, 400);
        (content.Pivot, view.Content) = (Anchor.Left, content);
        m_carousel = view.Object.Add<Carousel>(made =>
        {
            (made.m_content, made.m_viewport, made.m_originItemSize, made.m_padding) = (content, view.UiRect, new Vector2(200, 400), 50);
            (made.m_baseItemScale, made.m_selectedItemScale) = (0.8f, 1);
            made.m_itemHolder = new Template("Holder", holder =>
            {
                holder.Add<UiRect>();
                holder.Add<Button>();
                var group = holder.Add<CanvasGroup>();
                holder.Add<CarouselItemContainer>(container => container.m_canvasGroup = group);
            });
            made.m_itemTemplate = new Template("Item", item => item.Add<Item>());
        });
        // This must come before Setup, which already selects index 2; the tests expect that
        // selection as the first entry.
        m_carousel.Subscribe((index, comingSoon) => m_selected.Add((index, comingSoon)));
        m_carousel.Setup(9, new Template("Soon", _ => { }), 2);
    }

    [Fact]
    public void ItStandsOnTheChosenItemAndHidesWhatIsOutOfView()
    {
        Assert.Equal([(2, false)], m_selected);
        Assert.Equal(9, m_carousel.items.Count(item => item != null));
        Frame();
        Assert.Equal(1, m_carousel.itemContainers[2].Object.LocalScale.X, 0.01f);
        Assert.Equal(0.8f, m_carousel.itemContainers[3].Object.LocalScale.X, 0.01f);
        // With index 2 in the middle, places 0 to 4 reach into the view. The others, the tenth
        // place included, are made transparent.
        Assert.Equal([true, true, true, true, true, false, false, false, false, false], m_carousel.itemContainers.Select(container => container.m_canvasGroup.Alpha > 0));
    }

    [Fact]
    public void AnAnimatedSelectionTellsOfEachItemOnTheWayOnce()
    {
        m_carousel.SelectItem(9, animated: true);
        Run(3);
        Assert.True(m_carousel.IsInIdle);
        // The first entry comes from Setup. Index 9 is the place after the nine items, so it alone
        // is told as coming soon.
        Assert.Equal([(2, false), (3, false), (4, false), (5, false), (6, false), (7, false), (8, false), (9, true)], m_selected);
    }

    [Fact]
    public void ADragComesToRestOnAnItem()
    {
        var player = new ScriptedPlayer();
        player.Drag(Screen.Size / 2, Screen.Size / 2 - new Vector2(310, 0));
        Run(3);
        Assert.True(m_carousel.IsInIdle);
        // How far the row glides after the drag isn't fixed, so a range is allowed. The place of
        // rest is exact: the content must stand where the selected item belongs.
        Assert.InRange(m_carousel.GetSelectedIndex(), 3, 5);
        Assert.Equal(m_carousel.GetPosForIndex(m_carousel.GetSelectedIndex()), m_carousel.m_content.Object.LocalPosition.X, 0.01f);
    }

    [Fact]
    public void ANotchOfTheWheelIsAnItemAlsoWhenATouchpadTellsOfItInParts()
    {
        Input.FeedPointerMove(Screen.Size / 2);
        Frame();
        // 19 parts of 0.125 make 2.375 notches. Only whole ones turn the row, from index 2 to 4;
        // the sideways notch below then takes it back to 3.
        for (var i = 0; i < 19; i++)
            Input.FeedWheel(-0.125f);
        Run(3);
        Assert.Equal(4, m_carousel.GetSelectedIndex());
        Input.FeedWheel(0, toTheRight: -1);
        Run(3);
        Assert.Equal(3, m_carousel.GetSelectedIndex());
    }

    [Fact]
    public void BesideTheFirstItemTheWheelTurnsTheRowToo()
    {
        m_carousel.SelectItem(0, animated: false);
        // To the left of the first item the view is empty, yet the wheel must work there as well.
        Input.FeedPointerMove(Screen.Size / 2 - new Vector2(300, 0));
        Frame();
        // Nine notches towards the start can't move the row past its first item.
        Input.FeedWheel(9);
        Run(3);
        Assert.Equal(m_carousel.GetPosForIndex(0), m_carousel.m_content.Object.LocalPosition.X);
        Input.FeedWheel(-1);
        Run(3);
        Assert.Equal(1, m_carousel.GetSelectedIndex());
    }

    /// <summary>
    /// Both cases pull the row beyond its end: the first item to the right, the last place to the
    /// left. It must come back within a second and never leave the view empty on the way.
    /// </summary>
    [Theory]
    [InlineData(0, 450)]
    [InlineData(9, -450)]
    public void AFlingEndsWithTheRow(int from, float way)
    {
        m_carousel.SelectItem(from, animated: false);
        var player = new ScriptedPlayer();
        player.AfterFrame += () => Assert.Contains(m_carousel.itemContainers, container => container.m_canvasGroup.Alpha > 0);
        player.Drag(Screen.Size / 2, Screen.Size / 2 + new Vector2(way, 0), 0.1f);
        player.WaitFor(() => m_carousel.IsInIdle, atMost: 1, "its rest");
        Assert.Equal(from, m_carousel.GetSelectedIndex());
    }

    [Fact]
    public void ANotchOfTheWheelCountsAlsoWhileItStillGlides()
    {
        new ScriptedPlayer().Drag(Screen.Size / 2, Screen.Size / 2 - new Vector2(310, 0), 0.1f);
        Assert.False(m_carousel.IsInIdle);
        // The row is still gliding, so the notch counts from the item that is passing now and not
        // from where the glide would have ended.
        var passing = m_carousel.GetSelectedIndex();
        Input.FeedWheel(-1);
        Run(3);
        Assert.Equal((passing + 1, true), (m_carousel.GetSelectedIndex(), m_carousel.IsInIdle));
    }

    private class Item : CarouselItem
    {
        public override void OnAddedToCarousel(Carousel carousel) { }

        public override void OnAnimationFinishedSelected() { }
    }
}
