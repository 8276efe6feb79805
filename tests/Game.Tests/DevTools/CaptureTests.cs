/*
 * Checks two scenes for developers: the one for marketing captures, driven through its settings
 * asset, and the one that reads the saved progress again. Each scene is loaded and given a frame
 * before anything in it is examined.
 */
namespace Mirelo.Tests;

public class CaptureTests : GameTest
{
    [Fact]
    public void TheCaptureSceneShowsOneGubAsItsSettingsAsk()
    {
        Settings.LoadBuiltIn();
        var settings = Resources.Require<MarketingSettings>("Settings/MarketingSettings");
        // No gub exists yet, so this must simply pass without an exception.
        settings.PlayCelebration();
        Scenes.Load("MarketingScene");
        Frame();
        settings.AddGub();
        // The second AddGub replaces the first gub, so a single icon is found below.
        settings.gub = GubRaceID.Frog;
        settings.AddGub();
        (settings.zoom, settings.backgroundColor) = (3, Color.White);
        // Zoom and background were changed after the gub was added and still reach it and the
        // camera within a frame.
        Frame();
        Assert.Equal(3, Assert.Single(Scenes.FindComponents<GubIcon>()).Object.Parent!.LocalScale.X);
        Assert.Equal(Color.White, Camera.Main!.Background);
        Scenes.Load("Loading");
        Frame();
        Assert.False(settings.HasGub());
        // Outside the capture scene these calls do nothing: no gub appears and nothing throws.
        settings.PlayIdle();
        settings.AddGub();
        Assert.False(settings.HasGub());
    }
    [Fact]
    public void ReadingTheSavedProgressOnceMoreLosesNothing()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.Soft, 5, "", "", "");
        Frame();
        var coins = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft);
        Scenes.Load("PlayerProgressTestScene");
        Frame();
        Assert.NotNull(Scenes.FindComponent<PlayerProgressTest>());
        // Reading again replaces what is in memory, so the 5 coins remain only if they had been
        // saved.
        MetagameInfo.Instance.LoadPlayerProgress();
        Assert.Equal(coins, MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft));
    }
}
