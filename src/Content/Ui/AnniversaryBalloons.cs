/*
 * Makes the birthday balloons from one template: a swarm for the main menu, a bunch for the
 * contest's popup and single ones for things on the map. The first two are hidden until an
 * AnniversaryUIController on their parent activates them. TieBalloon has no such check, so its
 * caller must decide when a balloon belongs there.
 */
namespace Mirelo.Content;

/// <summary>What the game's birthday adds to its screens.</summary>
internal static class AnniversaryBalloons
{
    /// <summary>
    /// The order counts, as the methods below choose colours by index.
    /// </summary>
    private static readonly List<Color> s_colors = [.. new[] { Candy.Berry, Candy.Gold, Candy.Sky, Candy.Grape, Candy.Leaf, Candy.Pink }.Select(candy => candy.Full)];

    private static readonly Template<AnniversaryUIBalloon> s_balloon = new("Balloon", root =>
    {
        root.Add<UiRect>().Size = new Vector2(128, 160);
        // ToList makes the ropes at once, before the body. Left lazy, they would be made only when
        // the last lines go through them, and come after the body and its shine.
        var ropes = Enumerable.Range(1, 3).Select(i => root.AddImage($"Pictures/Widgets/Rope{i}").At(Anchor.Bottom, 0, -164)).ToList();
        var body = root.AddImage("Pictures/Widgets/Balloon");
        root.AddImage("Pictures/Widgets/BalloonShine");
        root.Add<AnniversaryUIBalloon>(balloon => (balloon.image, balloon.ropes) = (body, [.. ropes.Select(rope => rope.Object)]));
    });

    /// <summary>Balloons rise behind the buttons of the main menu when it opens.</summary>
    public static void AddRisingBalloons(this Canvas canvas)
    {
        var sky = canvas.AddRect("Balloons").Fill();
        // Balloons start out of sight, between 200 and 900 below the lower edge and anywhere from
        // the left corner to the right.
        sky.Object.Add<AnniversaryBalloonController>(balloons =>
        {
            (balloons.balloonTemplate, balloons.colors, balloons.balloonsCount) = (s_balloon, s_colors, 16);
            (balloons.minSpeed, balloons.maxSpeed) = (120, 320);
            (balloons.minSpawnPosition, balloons.maxSpawnPosition) = (sky.AddRect("Low").Size(0, 0).At(Anchor.BottomLeft, 0, -900), sky.AddRect("High").Size(0, 0).At(Anchor.BottomRight, 0, -200));
        });
        ShowOnAnniversary(sky, AnniversaryUIController.Type.HexMap);
    }

    /// <summary>A bunch that is tied to a corner of the contest's popup.</summary>
    public static void AddBunch(this Plate sheet)
    {
        // A point without size serves as the knot, and the balloons are placed around it.
        var bunch = sheet.AddRect("Balloons").Size(0, 0).At(Anchor.TopLeft, 26, -110);
        var balloons = new List<SceneObject>();
        foreach (var (x, y, angle) in ((float, float, float)[])[(-70, 60, 18), (60, 80, -14), (-6, 130, 2)])
        {
            var balloon = s_balloon.Instantiate(bunch.Object);
            // The count before adding is the balloon's index, so the three become Berry, Gold and
            // Sky.
            balloon.SetColor(s_colors[balloons.Count]);
            balloon.Moved(x, y).Turned(angle);
            balloons.Add(balloon.Object);
        }
        bunch.Object.Add<BalloonManager>(manager => (manager.balloons, manager.randomPositionOffset) = (balloons, new Vector2(12, 12)));
        ShowOnAnniversary(bunch, AnniversaryUIController.Type.Leaderboard);
    }

    /// <summary>A small one that floats above a thing of the map.</summary>
    public static void TieBalloon(this SceneObject thing, float height)
    {
        var balloon = s_balloon.Instantiate(thing);
        // The height picks the colour, so the same height always gives the same one: 130 % 6 is 4,
        // which is Leaf. A negative height could give a negative index and throw.
        balloon.SetColor(s_colors[(int)height % s_colors.Count]);
        balloon.Moved(0, height).Scaled(0.42f);
        // Puts the balloon before the thing's other children, so that it is drawn behind them.
        balloon.Object.SiblingIndex = 0;
    }

    /// <summary>
    /// The controller goes on the parent, because the things themselves are switched off and could
    /// not wake themselves. They must therefore have a parent already.
    /// </summary>
    private static void ShowOnAnniversary(UiRect things, AnniversaryUIController.Type place)
    {
        things.Object.SetActive(false);
        things.Object.Parent!.Add<AnniversaryUIController>(controller => (controller.objectsToActivate, controller.type) = ([things.Object], place));
    }
}
