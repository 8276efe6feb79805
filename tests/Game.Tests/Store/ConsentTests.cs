/*
 * Tests the questions about legal terms and personalized ads, and what follows from their answers:
 * whether a question comes again, what the ad network is told, and which advertising identifier is
 * stored. A test opens a question without awaiting it, lets frames run, and answers through the
 * Answer helper or the back key. The task that ShowPopupAsync returned then shows whether the
 * question is settled.
 */
using QModules.Outside;
using QModules.UserConsent;

namespace Mirelo.Tests;

public class ConsentTests : StoreTest
{
    [Theory]
    [InlineData("Accept", true, true)]
    [InlineData("Deny", false, false)]
    public void TheTermsAreAskedForOnceAStartUntilTheyAreAccepted(string button, bool isAccepted, bool isDoneForEver)
    {
        Frame();
        var question = UserConsentModule.legalTerms.ShowPopupAsync();
        Answer(button);
        Assert.Equal((true, isAccepted), (question.IsCompletedSuccessfully, UserConsentModule.legalTerms.consent));
        // Within the same start the question is settled by either answer, so even after Deny a
        // second call completes at once.
        Assert.True(UserConsentModule.legalTerms.ShowPopupAsync().IsCompleted);

        // Key and answer are read before the game ends and written back after the new start, so
        // that the second start knows just this stored answer. A stored Deny has to bring the
        // question up again.
        var (key, answer) = (UserConsentModule.legalTerms.playerPrefsKey, Preferences.GetInt(UserConsentModule.legalTerms.playerPrefsKey));
        EndGame();
        StartGame();
        Preferences.SetInt(key, answer);
        Assert.Equal(isDoneForEver, UserConsentModule.legalTerms.ShowPopupAsync().IsCompleted);
    }

    [Fact]
    public void TheBackKeyAsksWhetherToLeaveInsteadOfAnsweringTheTerms()
    {
        var player = new ScriptedPlayer();
        Frame();
        var question = UserConsentModule.legalTerms.ShowPopupAsync();
        player.Run(0.5f);
        player.PressKey(Key.Escape);
        player.Run(0.5f);
        Assert.NotNull(Scenes.FindComponent<ExitAppPopup>());
        // The second press closes the question about leaving, and the terms below are still
        // unanswered.
        player.PressKey(Key.Escape);
        player.Run(0.5f);
        Assert.Equal((false, false), (Scenes.FindComponent<ExitAppPopup>() != null, question.IsCompleted));
    }

    [Fact]
    public void TheNetworksHearWhatThePlayerAllows()
    {
        var ads = new ScriptedAds();
        OutsideWorld.Ads = ads;
        Frame();
        _ = AdsManager.instance;
        Assert.Equal("false", ads.MetaData["DO_NOT_SELL"]);
        _ = UserConsentModule.personalizedAds.ShowPopupAsync();
        Answer("Deny");
        // The flag is the reverse of the consent: a denial turns DO_NOT_SELL from false to true.
        Assert.Equal("true", ads.MetaData["DO_NOT_SELL"]);
        Assert.Equal(["POPUP_SCREEN_SHOWN", "POPUP_SCREEN_CLICKED"], Tracked);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheBackKeyLeavesTheQuestionForAdvertisementsAsItWasAnswered(bool isAllowed)
    {
        var player = new ScriptedPlayer();
        Frame();
        // An answer is already there when the question opens. Unlike with the terms, the back key
        // settles this question, and the earlier answer has to survive for both values.
        UserConsentModule.personalizedAds.consent = isAllowed;
        var question = UserConsentModule.personalizedAds.ShowPopupAsync();
        player.Run(0.5f);
        player.PressKey(Key.Escape);
        player.Run(1);
        Assert.Equal((true, isAllowed), (question.IsCompletedSuccessfully, UserConsentModule.personalizedAds.consent));
        Assert.Null(Scenes.FindObject("User Consent Canvas"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task TheIdentifierIsKeptUnlessTrackingIsLimited(bool isLimited)
    {
        OutsideWorld.Options = isLimited ? [OutsideOption.LimitedTracking] : [];
        var identifier = await UserConsentModule.advertisingIdentifier.GetAsync();
        Assert.Equal(!isLimited, AAdvertisingIdentifier.IsValid(identifier));
        // What is returned is also what is stored, even when the identifier isn't a valid one.
        Assert.Equal(identifier, Preferences.GetString(AAdvertisingIdentifier.PLAYER_PREFS_KEY));
    }

    private static void Answer(string button)
    {
        // The waits give the popup time to open before the tap and to go away after it. The last
        // check catches a canvas that would stay over the game.
        var player = new ScriptedPlayer();
        player.Run(0.5f);
        player.Tap(button);
        player.Run(1);
        Assert.Null(Scenes.FindObject("User Consent Canvas"));
    }
}
