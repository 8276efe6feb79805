namespace Mirelo.Content;

internal static class WorldUnlockedTemplate
{
    private static readonly Clip s_rises = new Clip("Rises")
        .Position("", Ease.OutBack, (0, new(0, -240)), (0.2f, new(0, -240)), (0.8f, Vector2.Zero))
        .Scale("", Ease.OutBack, (0, 0.2f), (0.2f, 0.2f), (0.8f, 1));

    private static readonly Clip s_floats = new Clip("Floats", WrapMode.Loop)
        .Position("", Ease.InOutSine, (0, Vector2.Zero), (1.5f, new(0, 16)), (3, Vector2.Zero));

    [Asset("Popups/PopupWorldUnlock")]
    public static Template<WorldUnlockedPopup> Template() => PopupTemplates.Make<WorldUnlockedPopup>("", 980, 800, Fill, Candy.Gold);

    private static void Fill(WorldUnlockedPopup popup, Plate sheet)
    {
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/LevelUp", 0));
        popup.m_title = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        var window = sheet.AddPlate(new PlateStyle { Radius = 36, Face = "#8FE3FF #3FA9F0", Outline = Palette.Outline, OutlineWidth = 6 }).Size(860, 540).At(Anchor.Top, 0, -88).Named("Window");
        var view = window.AddRect("View").Fill(6);
        view.Object.Add<Mask>();
        view.AddRays(Color.White.WithAlpha(0.55f), 1100);
        var place = view.AddRect("Rising").Size(600, 460);
        place.Object.PlayAtOnce(s_rises);
        popup.m_worldImage = place.AddChild<Image>(image => image.KeepAspect = true, "World").Fill();
        popup.m_worldImage.Object.PlayAtOnce(s_floats);
        view.AddChild<FallingPaper>(name: "Confetti").Fill();
        popup.m_settings = [.. MetagameInfo.Instance.WorldsData.GetWorldsIds()
            .Select(world => new WorldUnlockedPopup.WorldSpriteSetting(world, Resources.Require<Sprite>($"Pictures/Worlds/{world}")))];
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 36).Named("OK");
    }
}
