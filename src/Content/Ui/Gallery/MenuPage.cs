/*
 * Puts together a mock main menu from fixed sample data: counters and settings at the top right,
 * the player's plate at the top left, side buttons, a row of Gub cards and the large buttons at
 * the bottom. Show builds it from the background forward and then runs the screen for half a
 * second. Nothing here reads a real player's state.
 */
namespace Mirelo.Content.Gallery;

/// <summary>Everything together, as a screen of the game would use it.</summary>
internal static class MenuPage
{
    /// <summary>
    /// Icon is both the file name under Pictures/Icons and the key by which Show picks the button
    /// that gets a badge; Name is just the caption.
    /// </summary>
    private static readonly (string Icon, string Name, Candy Candy)[] s_left =
        [("Mission", "Missions", Candy.Sky), ("Gift", "Free chest", Candy.Pink), ("Crown", "Season", Candy.Grape)];

    [Shot("UiMenu")]
    public static void Show(HeadlessScreen screen)
    {
        var page = new SceneObject("Menu").Add<Canvas>();
        page.AddImage("Pictures/Scenes/Menu").Fill();

        var top = page.AddRow(70).At(Anchor.TopRight, -140, -26);
        top.AddCounter("Pictures/Icons/Energy", "12/15", () => { });
        top.AddCounter("Pictures/Icons/Coins", "12 480", () => { });
        top.AddCounter("Pictures/Icons/Gems", "1 250", () => { });
        page.AddButton(ButtonStyles.Square(Candy.Sky, 92), icon: "Pictures/Icons/Settings").At(Anchor.TopRight, -26, -14);

        var name = page.AddPlate(PlateStyles.Glass).Size(420, 96).At(Anchor.TopLeft, 26, -14);
        name.AddImage("Pictures/Icons/Trophy", 84).At(Anchor.Left, 12, 0);
        name.AddLabel("Мария", TextStyles.Number).At(Anchor.TopLeft, 112, -8);
        // Caption and fill are set separately, so a change to one has to be made to the other by
        // hand.
        name.AddBar(Candy.Gold, 280, 34, "1 240 / 1 500").At(Anchor.BottomLeft, 108, 10).Value = 0.8f;

        var left = page.AddColumn(56).At(Anchor.Left, 36, -10);
        foreach (var (icon, text, candy) in s_left)
        {
            var button = left.AddButton(ButtonStyles.Square(candy, 124), icon: "Pictures/Icons/" + icon);
            button.AddLabel(text, TextStyles.Caption).At(Anchor.Bottom, 0, -26);
            if (icon == "Gift")
                button.AddBadge("!");
        }

        var cards = page.AddRow(26).Moved(40, 30);
        // The first string serves as object name, label and GubRaceID at once. It must match a
        // member of the enum to the letter, or Enum.Parse throws.
        foreach (var (gub, rarity, level) in new[] { ("Origin", GubRarity.Common, 4), ("Frog", GubRarity.Rare, 7), ("Ghost", GubRarity.Epic, 2), ("Flame", GubRarity.Legendary, 11) })
        {
            var card = cards.AddPlate(PlateStyles.Framed(rarity)).Size(270, 360).Named(gub);
            GubFactory.CreateUIGub(Enum.Parse<GubRaceID>(gub), card.AddRect("Gub").Size(170, 170).Object);
            card.AddLabel(gub, TextStyles.Number).At(Anchor.Top, 0, -24);
            // The f matters: 4 / 12f fills a third of the bar, whereas division of whole numbers
            // would give 0 for each of these levels.
            card.AddBar(Candy.Leaf, 210, 40, $"{level}/12").At(Anchor.Bottom, 0, 34).Value = level / 12f;
        }

        // Aligned at the bottom, so that PLAY, 150 high, stands on the same line as its neighbours
        // of 124 and rises above them.
        var bottom = page.AddRow(24).At(Anchor.BottomRight, -40, 36).With(row => row.Align = Anchor.Bottom);
        bottom.AddButton(ButtonStyles.Blue with { Size = new Vector2(250, 124) }, "Gubs", icon: "Pictures/Icons/Gub");
        bottom.AddButton(ButtonStyles.Purple with { Size = new Vector2(270, 124) }, "Relics", icon: "Pictures/Icons/Artefact");
        var play = bottom.AddButton(ButtonStyles.Gold with { Size = new Vector2(400, 150), Text = TextStyles.Title }, "PLAY");
        play.Object.Add<Breathing>();
        screen.Run(0.5f);
    }
}
