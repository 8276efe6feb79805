/*
 * Checks that the pictures shipped with the game match the code and the configuration that ask for
 * them. Names are derived from enums, from the missions and from the rig files and then looked up
 * in Resources, so a new enum value or mission without its picture fails here and not in the game.
 * The last test loads and draws all of them once on a small screen without a window.
 */
using System.Text.Json;

namespace Mirelo.Tests;

public class PicturesTests : GameTest
{
    [Fact]
    public void EverythingWithAnIdHasItsPicture()
    {
        // Undefined is no race to be shown, so it needs no rig. The text sprites are numbered from
        // 0 to 31.
        var wanted = Enum.GetNames<GubRaceID>().Where(id => id != nameof(GubRaceID.Undefined)).Select(id => $"Gubs/{id}/Rig")
            .Concat(Enum.GetNames<SpellID>().Select(id => $"Spells/{id}"))
            .Concat(Enum.GetNames<GameModeType>().Select(id => $"Modes/{id}"))
            .Concat(Enumerable.Range(0, 32).Select(index => $"TextSprites/{index}"));

        Assert.All(wanted, name => Assert.True(Resources.Exists($"Pictures/{name}"), name));
    }

    [Fact]
    public void EveryMissionHasItsPicture()
    {
        Settings.LoadBuiltIn();
        var pictures = Content.MissionPlates.Make(660).Instantiate().m_missionIcons;

        Assert.All(Settings.data.missionsData, mission => Assert.Contains(Enum.Parse<DailyMissionsSettings.DailyMissionId>(mission.id), pictures));
    }

    [Fact]
    public void EveryRigNamesPicturesThatAreThereAndHasAFace()
    {
        foreach (var path in Resources.PathsIn("Pictures/Gubs").Where(path => path.EndsWith("/Rig", StringComparison.Ordinal)))
        {
            using var rig = JsonDocument.Parse(Resources.LoadText(path)!);
            var parts = rig.RootElement.GetProperty("parts").EnumerateArray().ToList();
            // Cutting off "/Rig" leaves the folder of the race, where the pictures of its parts
            // lie.
            var folder = path[..^"/Rig".Length];

            // Fewer loaded parts than listed ones would mean that the loader dropped some.
            Assert.Equal(parts.Count, GubBodyPart.Load(folder).Length);
            Assert.All(parts, part => Assert.NotNull(Resources.Load<Sprite>($"{folder}/{part.GetProperty("picture").GetString()}")));
            // The named roles are the least a face needs; a rig may have more.
            Assert.Superset(new HashSet<string?> { "body", "eye", "iris", "eyelid", "mouth", "mouthOpen" },
                parts.Select(part => part.GetProperty("role").GetString()).ToHashSet());
        }
    }

    [Fact]
    public void AllLandsCanHaveTheSamePicturesSoThatArenasCanSwapThem()
    {
        // A path such as Pictures/Scenery/Meadow/x is split so that part 2 is the land and part 3
        // the picture.
        var lands = Resources.PathsIn("Pictures/Scenery").Select(path => path.Split('/')).GroupBy(path => path[2], path => path[3]).ToList();
        var all = lands.Single(land => land.Key == "Meadow").ToHashSet();

        Assert.Equal(Enum.GetValues<WorldID>().Length - 2, lands.Count); // the first two have no land of their own
        // Meadow sets the full range of names. Other lands may lack some, but a name unknown to
        // Meadow fails.
        Assert.All(lands, land => Assert.Subset(all, land.ToHashSet()));
    }

    [Fact]
    public void EveryPictureCanBeRead()
    {
        using var screen = new HeadlessScreen(8, 8);
        var pictures = new EveryPicture();
        Screen.Add(pictures);
        screen.Draw().Dispose();
        Screen.Remove(pictures);

        // Pictures that can't be read show up in the log, so the errors are joined into the
        // message to name them all at once.
        Assert.True(!Errors.Any(), string.Join('\n', Errors));
    }

    private sealed class EveryPicture : IScreenPicture
    {
        public int ScreenOrder => 0;

        public void DrawOnScreen(Painter painter)
        {
            // Loads each path as a plain object, since the folder also holds things that are no
            // sprites, such as the rigs; those are passed over.
            foreach (var path in Resources.PathsIn("Pictures"))
                if (Resources.Load<object>(path) is Sprite sprite)
                    painter.Draw(sprite, new Rect(0, 0, 8, 8), Color.White);
        }
    }
}
