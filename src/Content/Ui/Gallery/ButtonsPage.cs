namespace Mirelo.Content.Gallery;

internal static class ButtonsPage
{
    [Shot("UiButtons")]
    public static void Show(HeadlessScreen screen)
    {
        var page = GalleryPage.Open("Buttons");
        var grid = page.AddGrid(4, new Vector2(320, 120), new Vector2(40, 36)).At(Anchor.Top, 0, -150);
        grid.AddButton(ButtonStyles.Green, "Play");
        grid.AddButton(ButtonStyles.Gold, "Claim");
        grid.AddButton(ButtonStyles.Blue, "Информация");
        grid.AddButton(ButtonStyles.Red, "Delete");
        grid.AddButton(ButtonStyles.Purple, "Free", icon: "Pictures/Icons/Video");
        grid.AddButton(ButtonStyles.Pink, "Gifts", icon: "Pictures/Icons/Gift");
        grid.AddButton(ButtonStyles.White, "Later");
        grid.AddButton(ButtonStyles.Green, "<sprite=1> 250");

        var row = page.AddRow(28).At(Anchor.Center, 0, -60);
        foreach (var (candy, icon) in new[] { (Candy.Sky, "Settings"), (Candy.Gold, "Trophy"), (Candy.Leaf, "Shop"), (Candy.Grape, "Mission"), (Candy.Milk, "Info"), (Candy.Mint, "Community") })
            row.AddButton(ButtonStyles.Square(candy), icon: "Pictures/Icons/" + icon);
        row.AddButton(ButtonStyles.Close, icon: "Pictures/Icons/Close");

        var states = page.AddRow(60).At(Anchor.Bottom, 0, 130);
        states.AddButton(ButtonStyles.Gold, "Resting");
        var pressed = states.AddButton(ButtonStyles.Gold, "Pressed");
        states.AddButton(ButtonStyles.Gold, "Off").Interactable = false;
        screen.Run(0.5f);
        Input.FeedPointerDown(pressed.Object.Position);
        screen.Run(0.5f);
    }
}
