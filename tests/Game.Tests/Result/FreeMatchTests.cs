/*
 * Plays through the menu where a free match is put together, with a scripted player who taps,
 * drags and presses keys. OpenMenu loads the scene on top of the built-in settings, and the
 * constructor marks the greeting as shown so that it doesn't cover the buttons.
 */
namespace Mirelo.Tests;

public class FreeMatchTests : GameTest
{
    public FreeMatchTests()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
    }

    [Fact]
    public void TheLastChoiceIsThereAgain()
    {
        var player = OpenMenu();
        player.Tap("Cactus");
        player.Tap("Drowning");
        player.Tap("Next arena");
        player.Tap("3 opponents");
        player.Tap("Play");
        player.WaitFor(() => GameManager.Instance != null, what: "the match");

        // A new FreeMatch is made to show that the choice is remembered outside the menu, and not
        // only by the object the menu used.
        var match = new FreeMatch();
        Assert.Equal((GubRaceID.Cactus, GameModeType.Drowning, 3), (match.Race, match.Mode, match.Opponents));
        Assert.Equal(match.Arenas[0], match.Arena);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WithoutEnergyThereIsNoMatch()
    {
        var player = OpenMenu();
        EnergyManager.Instance.SpendEnergy(EnergyManager.Instance.currentEnergy);
        player.Tap("Play");
        player.Run(0.5f);
        Assert.NotNull(Scenes.FindComponent<OutOfEnergyPopup>());
        Assert.Equal("StageSelectScene", Scenes.Current.Name);
    }

    [Fact]
    public void TheCarouselGoesRoundAndFollowsTheFinger()
    {
        var player = OpenMenu();
        var races = MetagameInfo.Instance.GubsData.GetGubsIDs().ToList();
        var carousel = Scenes.FindComponent<GubCarousel>()!;
        // One step left from the first race leads to the last one, and the step right returns to
        // the first. The drag by 660 to the left then moves on by two races.
        player.PressKey(Key.Left);
        Assert.Equal(races[^1], carousel.Race);
        player.PressKey(Key.Right);
        player.Run(1);
        player.Drag("Gubs", new Vector2(-660, 0));
        Assert.Equal(races[2], carousel.Race);

        // With the settings open, the key must not reach the carousel behind them.
        player.Tap("Settings");
        player.PressKey(Key.Right);
        Assert.Equal(races[2], carousel.Race);
    }

    private static ScriptedPlayer OpenMenu()
    {
        var player = new ScriptedPlayer();
        player.Load("StageSelectScene");
        player.Run(0.5f);
        return player;
    }
}
