/*
 * Fills the welcome popup from top to bottom: a heading, two cards with a Gub for each way to win,
 * an animated card about casting, and the OK button. Fill calls AddWay for each way and AddCasting
 * for the animation, where Play starts one looping clip on the Gub and one on the hand. The two
 * clips know nothing of each other and fit together only by their times. Texts are translated
 * while the popup is being filled.
 */
using static QModules.Localization.Localization;

namespace Mirelo.Content;

/// <summary>Greets a new player with the two ways to win, and shows how a spell is cast.</summary>
internal static class GreetingPopup
{
    /// <summary>
    /// Both the distance the hand travels and that between spell and Gub, so the drag still ends at
    /// the Gub when this changes.
    /// </summary>
    private const float WayOfHand = 250;

    public static readonly Template<SimplePopup> Template = PopupTemplates.Make<SimplePopup>("MRL_STR_WELCOME_TO_MIRELO", 1180, 900, Fill, Candy.Gold);

    /// <summary>
    /// The hand presses down by 0.3, waits until 0.5, reaches the Gub at 1.3 and lifts from 1.4 to
    /// 1.6. It is invisible from 1.9 to the end at 2.2, which hides the jump back to the start.
    /// </summary>
    private static readonly Clip s_drags = new Clip("Drags", WrapMode.Loop)
        .Position("", Ease.InOutSine, (0, Vector2.Zero), (0.5f, Vector2.Zero), (1.3f, new(WayOfHand, 0)), (2.2f, new(WayOfHand, 0)))
        .Scale("", (0, 1.2f), (0.3f, 1), (1.4f, 1), (1.6f, 1.2f), (2.2f, 1.2f))
        .Alpha("", (0, 0), (0.2f, 1), (1.7f, 1), (1.9f, 0), (2.2f, 0));

    /// <summary>
    /// Must last 2.2 like s_drags, or the two drift apart. The Gub grows from 1.5, once the hand
    /// has arrived and is lifting, and shrinks back after 2.1, when the hand can't be seen.
    /// </summary>
    private static readonly Clip s_grows = new Clip("Grows", WrapMode.Loop)
        .Scale("", Ease.OutBack, (0, 0.8f), (1.5f, 0.8f), (1.8f, 1.15f), (2.1f, 1.15f), (2.2f, 0.8f));

    private static void Fill(SimplePopup popup, Plate sheet)
    {
        sheet.AddLabel(GetTranslation("MRL_STR_TUTORIAL_HOW_CAN_I_WIN_TIP_1"), TextStyles.InkHeading).At(Anchor.Top, 0, -84);
        var ways = sheet.AddRow(40).At(Anchor.Top, 0, -160);
        AddWay(ways, GubRaceID.Splitter, "MRL_STR_TUTORIAL_HOW_CAN_I_WIN_TIP_2");
        AddWay(ways, GubRaceID.Carnivorous, "MRL_STR_TUTORIAL_HOW_CAN_I_WIN_TIP_3");
        AddCasting(sheet);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, GetTranslation("MRL_STR_OK")).At(Anchor.Bottom, 0, 36).Named("OK");
    }

    /// <summary>
    /// The name of the race is part of the picture's path, so a folder of that name has to exist.
    /// </summary>
    private static void AddWay(RowLayout ways, GubRaceID race, string textId)
    {
        var card = ways.AddPlate(PlateStyles.Card).Size(500, 310);
        var gub = card.AddImage($"Pictures/Gubs/{race}/Icon").Size(180, 180).At(Anchor.Top, 0, -16);
        gub.KeepAspect = true;
        gub.Object.Add<Breathing>();
        card.AddLabel(GetTranslation(textId), TextStyles.Text with { Size = 38 }).Size(440, 100).At(Anchor.Bottom, 0, 14);
    }

    /// <summary>A hand drags a spell onto a Gub, which grows, again and again.</summary>
    private static void AddCasting(Plate sheet)
    {
        var card = sheet.AddPlate(PlateStyles.Card).Size(1040, 196).At(Anchor.Bottom, 0, 180).Named("Casting");
        var spell = card.AddImage("Pictures/Hud/SpellReady").Size(128, 134).At(Anchor.Left, 50, 4);
        spell.AddImage("Pictures/Spells/Grow", 94).Moved(0, 5);
        var gub = card.AddImage("Pictures/Gubs/Origin/Icon").Size(140, 140).At(Anchor.Left, 50 + WayOfHand, 4);
        gub.KeepAspect = true;
        Play(gub, s_grows);
        // The clip moves the hand from zero, so this empty rectangle sets where the drag begins.
        // It comes after the spell and the Gub so that the hand is drawn over them.
        var path = card.AddRect("Path").Size(0, 0).At(Anchor.Left, 128, -34);
        Play(path.AddImage("Pictures/Icons/Hand", 104).Named("Hand"), s_drags);
        card.AddLabel(GetTranslation("MRL_STR_TIP_DRAG_SPELLS"), TextStyles.Text with { Size = 36 }).Size(540, 170).At(Anchor.Right, -30, 4);
    }

    private static void Play(Image picture, Clip clip) => picture.Object.Add<ClipPlayer>(player => player.PlaysAutomatically = true).Add(clip);
}
