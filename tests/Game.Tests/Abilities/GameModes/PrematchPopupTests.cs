/*
 * Checks that a match stays unstarted while the prematch popup is on screen, whether the popup
 * leaves by itself or by its button. The arena is put into MetagameInfo before GameplayScene
 * loads, then frames are counted until the popup's scene is gone.
 */
namespace Mirelo.Tests;

public class PrematchPopupTests : GameTest
{
    [Theory]
    [InlineData(false, 4.5f, 8)]
    [InlineData(true, 0.2f, 2)]
    public void TheMatchWaitsUntilThePopupHasGone(bool pressed, float atLeast, float atMost)
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
        GameModeManager.Instance.CurrentGameMode = GameModeType.Drowning;
        MetagameInfo.Instance.arena = GameModeManager.Instance.LoadCurrentRandomArena(WorldID.Undefined)!.CreateArena();
        Scenes.Load("GameplayScene");
        Run(1);
        var popup = Scenes.FindComponent<GameModePrematchPopup>()!;
        Assert.Equal(QModules.Localization.Localization.GetTranslation("MRL_STR_DROWNING"), popup.m_titleText.Text);
        // The sudden death clock must not lose time behind the popup, even after its first second.
        Assert.Equal(SuddenDeathTimer.Instance!.secondsTotal, SuddenDeathTimer.Instance.secondsLeft);

        if (pressed)
            popup.m_hideButton.Click();
        var seconds = 0f;
        // Counts 0.02 seconds a frame from after that first second: 4.5 to 8 when left alone, 0.2
        // to 2 when pressed.
        for (; Scenes.IsLoaded(GameModePrematchPopup.SCENE_NAME); seconds += 0.02f)
        {
            Assert.False(GameManager.Instance!.GameHasStarted);
            Assert.True(seconds < atMost);
            Frame();
        }
        Assert.True(seconds > atLeast);
        Assert.Empty(Errors);
        // They stand beside bushes all the while.
        Assert.All(GameManager.Instance!.GetPlayerManagerList(), player => Assert.Equal(0, Assert.Single(player.GetAliveGubs()).currentHP));
    }
}
