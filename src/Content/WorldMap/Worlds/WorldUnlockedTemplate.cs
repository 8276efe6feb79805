/*
 * Builds the popup that celebrates a new world. Fill lays out the window, the confetti and the
 * button, and prepares one island template for each entry of MapLands; Build makes such an island
 * from its look, with Plant setting pictures on the ground. The island starts below the window,
 * rises by a clip and stands behind a strip of sea. The mask, the sibling order and the clip work
 * together here, so change them with each other in mind.
 */
namespace Mirelo.Content;

/// <summary>A new island rises out of its sea, with all that grows and lives there.</summary>
internal static class WorldUnlockedTemplate
{
    /// <summary>
    /// Canvas units for each unit of a picture's height: a picture 100 high is drawn at 170, and as
    /// a landmark with its 1.25 at 212.5.
    /// </summary>
    private const float PlantScale = 1.7f;

    /// <summary>
    /// Two equal keys keep the island 520 below its place for the first quarter second. It then
    /// rises until 1, going a little too far before it settles, with the splash on the way at 0.5.
    /// </summary>
    private static readonly Clip s_rises = new Clip("Rises")
        .Position("", Ease.OutBack, (0, new(0, -520)), (0.25f, new(0, -520)), (1, Vector2.Zero))
        .Event(0.5f, nameof(SoundCue.PlaySound), "Battle/Splash");

    [Asset("Popups/StageSelection/PopupWorldUnlock")]
    public static Template<WorldUnlockedPopup> Template() => PopupTemplates.Make<WorldUnlockedPopup>("", 980, 800, Fill, Candy.Gold);

    private static void Fill(WorldUnlockedPopup popup, Plate sheet)
    {
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/LevelUp", 0));
        // The map shows what has opened when the player looks at it again.
        popup.Object.Add<HexMapManualAutoSelectionComponent>(replay => replay.m_playAutoSelectionOnComponentDestroy = true);
        // The ribbon must already be on the sheet when this runs; the lookup does not allow for a
        // missing one.
        popup.m_title = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        var window = sheet.AddPlate(new PlateStyle { Radius = 36, Face = "#8FE3FF #D9F6FF", Outline = Palette.Outline, OutlineWidth = 6 }).Size(860, 540).At(Anchor.Top, 0, -88).Named("Window");
        var view = window.AddRect("View").Fill(6);
        // Cuts off the rays, which are wider than the window, and the island while it waits
        // underneath. The view is 540 - 2 × 6 = 528 high, against a start 520 below.
        view.Object.Add<Mask>();
        view.AddRays(Color.White.WithAlpha(0.6f), 1200).Moved(0, 60);
        popup.m_worldImage = view.AddRect("World").Fill().Object;
        view.AddChild<FallingPaper>(name: "Confetti").Fill();
        // Each template keeps its own look, so the popup can pick the island by the world's ID.
        popup.m_settings = [.. MapLands.All.Select(look => new WorldUnlockedPopup.WorldSpriteSetting(look.worldId, new Template($"Island of {look.worldId}", root => Build(root, look))))];
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 36).Named("OK");
    }

    private static void Build(SceneObject root, IslandLook look)
    {
        root.Add<UiRect>().Stretch();
        var island = root.AddRect("Island").Fill();
        // Must be on the same object as the rising clip, whose splash calls PlaySound by name.
        island.Object.Add<SoundCue>();
        island.Object.PlayAtOnce(s_rises);
        var shore = island.AddPlate(new PlateStyle { Radius = 105, Face = look.shore, Lip = 44, LipColor = look.cliff, Outline = Palette.Outline, OutlineWidth = 7 })
            .Size(700, 236).At(Anchor.Bottom, 0, 26);
        var ground = shore.AddPlate(new PlateStyle { Radius = 70, Face = new VerticalGradient(look.ground, look.groundSouth) }).Size(630, 140).Moved(0, 24).Named("Ground");

        // From the back to the front; each stands on its feet.
        Plant(ground, look.tallPlants[0], -220, 96);
        // Counted from the end: with a single tall plant the same picture stands on both sides,
        // and an empty list would throw. The small plants follow the same rule.
        Plant(ground, look.tallPlants[^1], 226, 92);
        Plant(ground, look.landmark!, 0, 74, scale: 1.25f);
        Plant(ground, look.smallPlants[0], -268, 40);
        Plant(ground, look.smallPlants[^1], 262, 36);
        // There are places for two: the first inhabitant stands on the left at -148, the next on
        // the right at 152. One for which no gub is made is left out.
        for (var i = 0; i < look.inhabitants.Length; i++)
        {
            var (race, colors) = look.inhabitants[i];
            if (GubFactory.CreateUIGub(race, ground.AddRect("Inhabitant").Size(120, 120).At(Anchor.Bottom, i == 0 ? -148 : 152, 12).Object, colors) is { } gub)
                gub.Celebrates = true;
        }
        // Keeps the island first among its siblings, so the sea is drawn over it. The sea is 74
        // high and the shore begins at 26, so the lowest 48 units of the shore are under water.
        island.Object.SiblingIndex = 0;
        var sea = root.AddPlate(new PlateStyle { Face = new VerticalGradient(Color.Lerp(look.sea, Color.White, 0.25f), look.sea) }).FillWidth(Anchor.Bottom, 74).Named("Sea");
        sea.AddImage("Pictures/Map/Waves", 40).At(Anchor.Center, -300, 4);
        sea.AddImage("Pictures/Map/Waves", 40).At(Anchor.Center, 290, -8);
        // Gives the ID of the name's text, and throws if the database has no such world.
        var name = Resources.Require<WorldsDatabase>("Settings/Worlds/WorldsDatabase").allWorlds.First(world => world.worldID == look.worldId).stageNameStrId;
        sea.AddLabel(name, TextStyles.Heading).With(label => label.MaxWidth = 520);
    }

    /// <summary>
    /// The image takes over the picture's own pivot, so x and y say where that point stands on the
    /// ground, not where the middle of the picture is.
    /// </summary>
    private static void Plant(Plate ground, Sprite picture, float x, float y, float scale = 1)
    {
        var image = ground.AddImage(picture, picture.Size.Y * PlantScale * scale).At(Anchor.Bottom, x, y);
        image.UiRect.Pivot = picture.Pivot;
    }
}
