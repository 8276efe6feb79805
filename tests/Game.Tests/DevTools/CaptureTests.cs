namespace Mirelo.Tests;

public class CaptureTests : GameTest
{
    [Fact]
    public void TheCaptureSceneShowsOneGubAsItsSettingsAsk()
    {
        Settings.LoadBuiltIn();
        var settings = Resources.Require<MarketingSettings>("Settings/MarketingSettings");
        settings.PlayCelebration();
        Scenes.Load("MarketingScene");
        Frame();
        settings.AddGub();
        settings.gub = GubRaceID.Frog;
        settings.AddGub();
        (settings.zoom, settings.backgroundColor) = (3, Color.White);
        Frame();
        Assert.Equal(3, Assert.Single(Scenes.FindComponents<GubIcon>()).Object.Parent!.LocalScale.X);
        Assert.Equal(Color.White, Camera.Main!.Background);
        Scenes.Load("Loading");
        Frame();
        Assert.False(settings.HasGub());
        settings.PlayIdle();
        settings.AddGub();
        Assert.False(settings.HasGub());
    }
}
