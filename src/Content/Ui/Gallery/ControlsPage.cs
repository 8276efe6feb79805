/*
 * Builds a page of input controls and brings it into a state worth a picture: sliders, switches,
 * bars, a text field and a dropdown on the left, a scrolling list on the right. Show lays out the
 * page, lets the screen run, then feeds focus, text and a scroll position and runs once more so
 * that these take effect. ShowOpenDropdown starts from the scene that Show leaves behind and opens
 * the dropdown in it.
 */
namespace Mirelo.Content.Gallery;

internal static class ControlsPage
{
    [Shot("UiControls")]
    public static void Show(HeadlessScreen screen)
    {
        var page = GalleryPage.Open("Controls");
        var left = page.AddPlate(PlateStyles.Popup).Size(860, 860).At(Anchor.Left, 70, -60);
        var list = left.AddColumn(20).At(Anchor.Top, 0, -44);
        list.AddSlider(Candy.Sky, 640).Value = 0.65f;
        list.AddSlider(Candy.Pink, 640).Value = 0;
        var switches = list.AddRow(50);
        switches.AddSwitch(true);
        switches.AddSwitch(false);
        // The caption is worked out from the same value as the fill, so 0.02 reads "2%" and the
        // two cannot drift apart. The values run from a full bar down to a sliver.
        foreach (var (candy, value) in new[] { (Candy.Leaf, 1f), (Candy.Sky, 0.5f), (Candy.Gold, 0.1f), (Candy.Berry, 0.02f) })
            list.AddBar(candy, 640, text: $"{value * 100:0}%").Value = value;
        var field = list.AddTextField("Your name", 640, maxLength: 20);
        list.AddDropdown(["English", "Deutsch", "Русский", "Español", "Français", "Italiano", "Polski", "Türkçe"], 2, 640);

        var tabs = page.AddRow(8).At(Anchor.Right, -110, 356);
        foreach (var (text, isOpen) in new[] { ("Spells", true), ("Gubs", false), ("Relics", false) })
            tabs.AddTab(text, isOpen);
        var right = page.AddPlate(PlateStyles.Popup).Size(820, 780).At(Anchor.Right, -70, -80);
        var slot = right.AddPlate(PlateStyles.Inset).Fill(36, 36, 36, 36);
        var scroll = slot.AddScrollView().Fill(12, 8, 38, 8);
        slot.AddScrollBar(scroll);
        var lines = scroll.AddContentColumn(12);
        lines.Padding = new Border(4, 8, 4, 8);
        // Seven rows of 124 with gaps of 12 need 940, while the slot leaves 780 - 72 - 16 = 692,
        // so the list really has something to scroll.
        foreach (var (icon, name) in new[] { ("Trophy", "Champion"), ("Gift", "Daily gift"), ("Chest", "Golden chest"), ("Star", "Rising star"), ("Mission", "Missions"), ("Community", "Friends"), ("Crown", "Season pass") })
        {
            var line = lines.AddPlate(PlateStyles.Card).Height(124);
            var picture = line.AddImage("Pictures/Icons/" + icon, 84).At(Anchor.Left, 22, 0);
            line.AddLabel(name, TextStyles.InkNumber).At(Anchor.Left, 126, 16);
            line.AddLabel("Ends in <sprite=3> 2 d 4 h", TextStyles.SmallPrint).At(Anchor.Left, 126, -24);
            line.AddButton(ButtonStyles.Green with { Size = new Vector2(150, 80) }, "Go").At(Anchor.Right, -18, 0);
            if (icon == "Gift")
                picture.AddBadge("3");
        }
        screen.Run(0.3f);
        // FeedText names no target, so the field must hold the focus before the text is fed. The
        // nine characters stay below its limit of 20.
        Focus.Set(field);
        Input.FeedText("Мария Gub");
        scroll.NormalizedPosition = new Vector2(0, 0.8f);
        screen.Run(0.2f);
    }

    [Shot("UiDropdown")]
    public static void ShowOpenDropdown(HeadlessScreen screen)
    {
        Show(screen);
        // Show returns nothing, so the dropdown is looked up in the scene, which works only after
        // Show has run.
        Scenes.FindComponent<Dropdown>()!.Open();
        screen.Run(0.2f);
    }
}
