/*
 * Tries out text in three shots: styles and markup, typing into a text area, and a speech bubble
 * beside a cut-out. Show and ShowTyping build pages of their own on GalleryPage. ShowCutOut
 * instead runs PopupPage.Show and lays its overlay on the scene that this leaves, so it depends on
 * the names used there.
 */
namespace Mirelo.Content.Gallery;

internal static class TextPage
{
    [Shot("UiText")]
    public static void Show(HeadlessScreen screen)
    {
        var page = GalleryPage.Open("Text — Текст");
        var left = page.AddPlate(PlateStyles.Popup).Size(860, 800).At(Anchor.Left, 70, -60);
        var column = left.AddColumn(18).At(Anchor.Top, 0, -36);
        column.AddLabel("Ink heading", TextStyles.InkHeading);
        column.AddLabel("A paragraph wraps at its width. <b>Bold words</b>, <color=#E0672C>coloured ones</color>, <size=44>large</size> and <size=70%>small</size>, <u>underlined</u>, and all of it <color=#7E3DE8><b>nested <u>within</u> others</b></color>.", TextStyles.Text).Width(720);
        column.AddLabel("Съешь же ещё этих мягких французских булок да выпей чаю.", TextStyles.Text).Width(720);
        column.AddLabel("By playing you accept our <link><color=#2A6DD0><u>terms</u></color></link> and <link><color=#2A6DD0><u>privacy policy</u></color></link>.", TextStyles.SmallPrint).Width(720);
        // The second argument of Range is a count, not an end: the two lines hold sprites 0 to 15
        // and 16 to 31.
        column.AddLabel(string.Concat(Enumerable.Range(0, 16).Select(i => $"<sprite={i}> ")) + "\n" + string.Concat(Enumerable.Range(16, 16).Select(i => $"<sprite={i}> ")), TextStyles.Text with { Size = 32, LineHeight = 1.4f });
        var box = left.AddPlate(PlateStyles.Inset).Size(720, 150).At(Anchor.Bottom, 0, 40);
        // The margin of 20 leaves 680 by 110 for the text, and AutoSizes lets the label find a
        // size for that room in place of the style's own.
        box.AddLabel("This text has chosen its size by itself, so that it fills the box it was given.", TextStyles.InkHeading).Fill(20).With(label => label.AutoSizes = true);

        var right = page.AddColumn(24).At(Anchor.Right, -110, -60);
        right.AddLabel("Title 72", TextStyles.Title);
        right.AddLabel("Heading 48", TextStyles.Heading);
        right.AddLabel("Button 42", TextStyles.Button);
        right.AddLabel("Number 1 234 567", TextStyles.Number);
        right.AddLabel("Caption 28", TextStyles.Caption);
        // The array's type turns each string into a VerticalGradient made of two colours.
        foreach (var face in new VerticalGradient[] { "#FFF7B8 #FFC421", "#E6FFB0 #58D040", "#FFD0DA #FF4A78", "#C8F4FF #3AA4FF" })
            right.AddLabel("VICTORY!", TextStyles.Title with { Face = face, Size = 88 });
        screen.Run(0.3f);
    }

    [Shot("UiTyping")]
    public static void ShowTyping(HeadlessScreen screen)
    {
        var page = GalleryPage.Open("Typing");
        var sheet = page.AddPopupSheet("Tell us", 900, 640, Candy.Sky, () => { }).Moved(0, -60);
        var field = sheet.AddTextArea("What do you like?", 740, 250).Moved(0, 84);
        sheet.AddTextField("Your name", 740).At(Anchor.Bottom, 0, 180);
        sheet.AddButton(ButtonStyles.Green, "Send").At(Anchor.Bottom, 0, 36);
        screen.Run(0.2f);
        // The focus goes to the text area before any input, because neither the text nor the keys
        // below say which field they are meant for.
        Focus.Set(field);
        Input.FeedText("The Gubs are so round! My favourite is the frog, because it jumps on the others.\nПривет всем, кто это читает. More arenas, please, and a hat for each of them.");
        screen.Run(0.1f);
        // Shift goes down before Up and is released after it, so the arrow is pressed with Shift
        // held, which in text editing extends the selection by a line and does not just move the
        // caret.
        Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Shift));
        Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Up));
        Input.Feed(new InputEvent(InputKind.KeyUp, Key: Key.Shift));
        screen.Run(0.1f);
    }

    [Shot("UiCutOut")]
    public static void ShowCutOut(HeadlessScreen screen)
    {
        PopupPage.Show(screen);
        var canvas = Scenes.FindComponent<Canvas>()!;
        // Added last, so it covers the whole popup. The bubble follows it and therefore lies above
        // the overlay.
        var overlay = canvas.AddChild<CutOutOverlay>().Fill();
        // "Great!" is the caption of the button in PopupPage. If that caption changes, this lookup
        // finds nothing and the shot breaks.
        overlay.Add(Scenes.FindObject("Great!")!);
        var bubble = canvas.AddBubble("Tap here to go on. Every level makes your Gubs <color=#E0672C>stronger</color>!", Anchor.Bottom, 460);
        bubble.Moved(0, -30);
        screen.Run(0.5f);
    }
}
