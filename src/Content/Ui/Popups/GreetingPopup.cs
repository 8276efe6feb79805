
namespace Mirelo.Content;

/// <summary>Greets a new player with the two ways to win, and shows how a spell is cast.</summary>
internal static class GreetingPopup
{
    private const float WayOfHand = 250;

    public static readonly Template<SimplePopup> Template = PopupTemplates.Make<SimplePopup>("MRL_STR_WELCOME_TO_MIRELO", 1180, 900, Fill, Candy.Gold);

    private static readonly Clip s_drags = new Clip("Drags", WrapMode.Loop)
        .Position("", Ease.InOutSine, (0, Vector2.Zero), (0.5f, Vector2.Zero), (1.3f, new(WayOfHand, 0)), (2.2f, new(WayOfHand, 0)))
        .Scale("", (0, 1.2f), (0.3f, 1), (1.4f, 1), (1.6f, 1.2f), (2.2f, 1.2f))
        .Alpha("", (0, 0), (0.2f, 1), (1.7f, 1), (1.9f, 0), (2.2f, 0));

    private static readonly Clip s_grows = new Clip("Grows", WrapMode.Loop)
        .Scale("", Ease.OutBack, (0, 0.8f), (1.5f, 0.8f), (1.8f, 1.15f), (2.1f, 1.15f), (2.2f, 0.8f));

    private static readonly Clip s_eats = new Clip("Eats", WrapMode.Loop)
        .Position("", Ease.InOutSine, (0, Vector2.Zero), (0.7f, Vector2.Zero), (1.1f, new(190, 0)), (1.7f, new(190, 0)), (2.1f, Vector2.Zero), (2.2f, Vector2.Zero))
        .Stretch("", (0, Vector2.One), (0.6f, new(1.08f, 0.92f)), (0.9f, new(0.96f, 1.06f)), (1.1f, new(1.2f, 0.86f)), (1.35f, new(1.08f, 1.1f)), (1.6f, new(1.12f, 1.12f)), (2.1f, Vector2.One), (2.2f, Vector2.One));

    private static readonly Clip s_isEaten = new Clip("Is eaten", WrapMode.Loop)
        .Scale("", Ease.OutBack, (0, 0), (0.25f, 1), (0.95f, 1), (1.1f, 0), (2.2f, 0));

    private static void Fill(SimplePopup popup, Plate sheet)
    {
        sheet.AddLabel("MRL_STR_TUTORIAL_HOW_CAN_I_WIN_TIP_1", TextStyles.InkHeading).At(Anchor.Top, 0, -84);
        var ways = sheet.AddRow(40).At(Anchor.Top, 0, -160);
        AddCrowd(AddWay(ways, "MRL_STR_TUTORIAL_HOW_CAN_I_WIN_TIP_2"));
        AddMeal(AddWay(ways, "MRL_STR_TUTORIAL_HOW_CAN_I_WIN_TIP_3"));
        AddCasting(sheet);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 36).Named("OK");
    }

    /// <returns>Where its picture stands, from the lower edge up.</returns>
    private static UiRect AddWay(RowLayout ways, string textId)
    {
        var card = ways.AddPlate(PlateStyles.Card).Size(500, 310);
        card.AddLabel(textId, TextStyles.Text with { Size = 38 }).Size(410, 104).At(Anchor.Bottom, 0, 16);
        return card.AddRect("Picture").Size(460, 170).At(Anchor.Top, 0, -16);
    }

    /// <summary>One's own Gubs become more and more beside a lonely enemy.</summary>
    public static void AddCrowd(UiRect picture)
    {
        AddGub(picture, 96, 160, isEnemy: true).IsSad = true;
        (float X, float Y)[] crowd = [(-150, 0), (-58, 0), (34, 0), (-104, 60), (-12, 60)];
        for (var i = 0; i < crowd.Length; i++)
        {
            var gub = AddGub(picture, 88, crowd[i].X);
            gub.Moved(0, crowd[i].Y);
            if (i > 0)
                gub.Object.PlayAtOnce(AppearsAt(0.45f * i));
        }
    }

    /// <summary>A large one swallows a small enemy.</summary>
    private static void AddMeal(UiRect picture)
    {
        AddGub(picture, 74, 120, isEnemy: true).Object.PlayAtOnce(s_isEaten);
        AddGub(picture, 130, -110).Object.PlayAtOnce(s_eats);
    }

    private static GubIcon AddGub(UiRect picture, float size, float x, bool isEnemy = false)
    {
        var colors = GubLooks.PlayerColors[isEnemy ? 1 : 0];
        var holder = picture.AddRect(isEnemy ? "Enemy" : "Own").Size(size, size).At(Anchor.Bottom, x, 0);
        return GubFactory.CreateUIGub(GubRaceID.Origin, holder.Object, colors)!;
    }

    private static Clip AppearsAt(float time) => new Clip("Appears", WrapMode.Loop)
        .Scale("", Ease.OutBack, (0, 0), (time, 0), (time + 0.3f, 1), (4, 1));

    /// <summary>A hand drags a spell onto a Gub, which grows, again and again.</summary>
    private static void AddCasting(Plate sheet)
    {
        var card = sheet.AddPlate(PlateStyles.Card).Size(1040, 196).At(Anchor.Bottom, 0, 180).Named("Casting");
        var spell = card.AddImage("Pictures/Hud/SpellReady").Size(128, 134).At(Anchor.Left, 50, 4);
        spell.AddImage("Pictures/Spells/Grow", 94).Moved(0, 5);
        var gub = card.AddImage("Pictures/Gubs/Origin/Icon").Size(140, 140).At(Anchor.Left, 50 + WayOfHand, 4);
        gub.KeepAspect = true;
        gub.Object.PlayAtOnce(s_grows);
        var path = card.AddRect("Path").Size(0, 0).At(Anchor.Left, 128, -34);
        path.AddImage("Pictures/Icons/Hand", 104).Named("Hand").Object.PlayAtOnce(s_drags);
        card.AddLabel("MRL_STR_TIP_DRAG_SPELLS", TextStyles.Text with { Size = 36 }).Size(540, 170).At(Anchor.Right, -30, 4);
    }
}
