/*
 * Works the popups and counters as a player would and checks what they do to energy, gems and
 * events. The constructor makes a canvas and goes online; Open puts a popup on that canvas and
 * runs a frame before the test presses anything. Videos are played by ScriptedAds, which leaves
 * their end to the test. Presses often take effect later, so most checks come after Frame or Run.
 */
using QModules.Analytics;
using QModules.Outside;

namespace Mirelo.Tests;

public class PopupsOfProgressTests : ProgressTest
{
    private readonly SceneObject m_canvas;

    public PopupsOfProgressTests()
    {
        m_canvas = new SceneObject("PopupCanvas").Add<Canvas>().Object;
        m_canvas.Add<PopupCanvas>();
        // Online is the usual case here; tests about a missing network switch it off themselves.
        Desktop.IsOnline = true;
    }

    /// <summary>The search for opponents ends by itself and takes along what lies over it.</summary>
    [Fact]
    public void TheWordThatNothingIsSavedComesAgainUntilItWasRead()
    {
        // GetTempFileName creates a real file. Using its path as a folder makes writing the
        // preferences below it fail with an IOException.
        var fileForAFolder = Path.GetTempFileName();
        Preferences.Open(Path.Combine(fileForAFolder, "Preferences.json"));
        // Gives Flush a change to write; the next line makes sure that writing really fails before
        // the popup is expected.
        Preferences.SetInt("a", 1);
        Assert.ThrowsAny<IOException>(Preferences.Flush);
        _ = Hub;
        Run(8);
        // Destroying the popup is no answer, so the message has to come back. Closing it through
        // its own button counts as read and keeps it away.
        Assert.Single(Scenes.FindComponents<SimpleTextPopup>()).Object.Destroy();
        Run(1);
        Assert.Single(Scenes.FindComponents<SimpleTextPopup>()).CloseOrOkClicked();
        Run(1);
        Assert.Empty(Scenes.FindComponents<SimpleTextPopup>());
        App.Reset();
        File.Delete(fileForAFolder);
    }

    [Fact]
    public void EmptyEnergyIsFilledForGemsOrAVideo()
    {
        Frame();
        // The configured maximum is 5, so this empties the store.
        EnergyManager.Instance.SpendEnergy(5);
        var popup = Open<OutOfEnergyPopup>("Popups/OutOfEnergy");
        Assert.Equal("<sprite=1> 30", popup.m_refillPriceText.Text);

        // A reward for another placement must not be taken for this popup's video, so the energy
        // stays at 0.
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.FreeChest });
        Assert.Equal(0, EnergyManager.Instance.currentEnergy);
        // There are no gems yet. The press brings up a text popup and leaves this one open, ready
        // for the video below.
        popup.OnRefillButtonPressed();
        Frame();
        Assert.True(popup.IsAlive());
        Assert.NotNull(Scenes.FindComponent<SimpleTextPopup>());

        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.Energy });
        Frame();
        // The configured video reward is 3, and getting it closes the popup.
        Assert.Equal((3, false), (EnergyManager.Instance.currentEnergy, popup.IsAlive()));

        Wallet.IncreaseBalance(CurrencyType.Hard, 30, "", "", "");
        // The refill costs the 30 gems and fills up to the maximum, so 3 becomes 5 and not 8.
        Open<OutOfEnergyPopup>("Popups/OutOfEnergy").OnRefillButtonPressed();
        Frame();
        Assert.Equal((5, 0), (EnergyManager.Instance.currentEnergy, Wallet.GetStoredAmount(CurrencyType.Hard)));
    }

    [Fact]
    public void WhoHasWaitedForEnergyIsNoLongerToldOfTheLack()
    {
        Frame();
        EnergyManager.Instance.SpendEnergy(5);
        var popup = Open<OutOfEnergyPopup>("Popups/OutOfEnergy");
        // Ending the timer gives one energy in the next frame. That is the price of a match, so
        // the popup closes without a press.
        TimersManager.Instance.SetupTimer(TimerId.Energy, 0);
        Frame();
        Assert.Equal((1, false), (EnergyManager.Instance.currentEnergy, popup.IsAlive()));
    }

    /// <summary>
    /// Watching to the end gives 3 energy and leaves the 30 gems alone. Closing the video early
    /// gives nothing, so the later refill costs 30 gems and fills up to 5.
    /// </summary>
    [Theory]
    [InlineData(true, 3, 30)]
    [InlineData(false, 5, 0)]
    public void WhoWatchesForEnergyPaysNothingMeanwhile(bool watchesToTheEnd, int energy, int gems)
    {
        var ads = new ScriptedAds();
        OutsideWorld.Ads = ads;
        Frame();
        EnergyManager.Instance.SpendEnergy(5);
        Wallet.IncreaseBalance(CurrencyType.Hard, 30, "", "", "");
        var popup = Open<OutOfEnergyPopup>("Popups/OutOfEnergy");
        popup.OnAdsButtonPressed();
        // While the video runs, neither the refill nor the close button may act. Otherwise the
        // gems would be gone at the check below, or the popup would be missing when the video
        // ends.
        popup.OnRefillButtonPressed();
        popup.CloseOrOkClicked();
        Run(1);
        Assert.Equal(30, Wallet.GetStoredAmount(CurrencyType.Hard));

        if (watchesToTheEnd)
            ads.End(isRewardFirst: true);
        else
            ads.Close();
        Frame();
        // After a video without a reward the same popup has to accept the refill again.
        if (!watchesToTheEnd)
            popup.OnRefillButtonPressed();
        Assert.Equal((energy, gems), (EnergyManager.Instance.currentEnergy, Wallet.GetStoredAmount(CurrencyType.Hard)));
    }

    [Theory]
    [InlineData("skipped")]
    [InlineData("failed")]
    [InlineData("offline")]
    public void AListenerThatFailsKeepsNoPopupOpenAfterItsVideo(string video)
    {
        var ads = new ScriptedAds();
        OutsideWorld.Ads = ads;
        Desktop.IsOnline = video != "offline";
        // The three listeners throw, so the popup has to end its wait for the video even when an
        // event breaks on its way. The listener for the start may already fail inside the press.
        EventManager.Instance.AddListener<RewardedVideoStarted>(start => Fail(start));
        EventManager.Instance.AddListener<RewardedVideoFinished>(end => Fail(end));
        EventManager.Instance.AddListener<RewardedVideoFailed>(end => Fail(end));
        Frame();
        EnergyManager.Instance.SpendEnergy(5);
        var popup = Open<OutOfEnergyPopup>("Popups/OutOfEnergy");

        popup.OnAdsButtonPressed();
        if (video == "skipped")
            ads.Close();
        else if (video == "failed")
            ads.Fail();
        Frame();
        // Closing only works once the popup no longer waits, which makes this press the real test
        // of all three cases.
        popup.CloseOrOkClicked();
        Run(1);

        Assert.False(popup.IsAlive());
        // At least one error proves that a listener was reached; each must be the planted one, so
        // an error of the popup's own would show up.
        Assert.NotEmpty(Errors);
        Assert.All(Errors, error => Assert.Contains("broken", error));

        static void Fail(GameEvent message) => throw new InvalidOperationException("broken");
    }

    [Theory]
    [InlineData(false, "Please check your internet connection and try again.")]
    [InlineData(true, "The store can't be reached. Please check its settings.")]
    public void WithoutANetworkOrTheStoreNothingIsOffered(bool isOnline, string text)
    {
        Desktop.IsOnline = isOnline;
        // The wallet is empty, so the purchase is refused. Instead of the popup that offers money,
        // a text gives the reason, and which text depends on the network.
        Assert.False(Wallet.TryToSpend(CurrencyType.Soft, 5, "", "", ""));
        Assert.Null(Scenes.FindComponent<NoMoneyPopup>());
        Assert.Equal(text, Scenes.FindComponent<SimpleTextPopup>()!.m_description.Text);
    }

    [Fact]
    public void ALevelUpShowsACardForAllItBrings()
    {
        var popup = Open<UpgradeGubPopup>("Popups/UpgradeGub");
        var levels = Gubs.GetLevelUpgrades(GubRaceID.Origin, false);

        // Levels count from 0, so this is the step from configured level 2 to level 3.
        popup.Setup(levels[2], levels[1], GubRaceID.Origin); // power, a spell, a rank and a slot
        Assert.Equal(4, popup.m_cardsContainer.Object.Children.Count(card => card.ActiveSelf));
        // The widths are indexed by the number of cards less one, but the container stops at the
        // width for three. Four cards are therefore shrunk by the ratio of the third width to the
        // fourth.
        Assert.Equal(popup.m_widths[2] / popup.m_widths[3], popup.m_cardsContainer.Object.LocalScale.X);
        Assert.Equal((popup.m_widths[2], true, false), (popup.m_container.Size.X, popup.m_activeSlotPicture.ActiveSelf, popup.m_passiveSlotPicture.ActiveSelf));

        // Used a second time, the popup has to hide the cards left over from the four before.
        // Without a previous level two remain, which gives the second width.
        popup.Setup(levels[1], null, GubRaceID.Origin);
        Assert.Equal(2, popup.m_cardsContainer.Object.Children.Count(card => card.ActiveSelf));
        Assert.Equal(("More power", popup.m_widths[1]), (popup.m_title.Text, popup.m_container.Size.X));
    }

    [Fact]
    public void AGubWithoutTrophiesToWinMayPlayAllTheSame()
    {
        _ = Hub;
        ListenTo<ShouldStartGameplay>();
        var popup = Open<MaxMasteryPopup>("Popups/MaxMastery");
        popup.OnContinueButton();
        // The press only begins to close the popup. Gameplay is asked for later, and once.
        Assert.Empty(Raised);
        Run(1);
        Assert.Single(Raised);
        Assert.False(popup.IsAlive());
    }

    /// <summary>Whoever presses beside a popup has answered it too, and once.</summary>
    [Theory]
    [InlineData("Popups/OutOfEnergy", "ENERGY_POPUP_PRESSED")]
    [InlineData("Popups/MaxMastery", "NOREWARD_SCREEN_SHOWN")]
    public void APressBesideAPopupIsReportedLikeItsCross(string path, string answer)
    {
        var results = new List<object?>();
        AScriptableTracker.onEventTracked += told =>
        {
            // Other events pass by here too. Only those with the expected name are kept, so a
            // second report of the same answer would lengthen the list.
            if (told.Name == answer)
                results.Add(told.Data!["result"]);
        };
        Frame();
        // The energy popup closes by itself once there is enough energy, so the store is emptied
        // first for the sake of that case.
        EnergyManager.Instance.SpendEnergy(5);
        var player = new ScriptedPlayer();
        // The first way taps near the corner, beside the popup; the second uses its cross. Each
        // gets a popup of its own, which makes two answers in total.
        Action[] waysOut = [() => player.TapAt(new Vector2(20, 20)), () => player.Tap("Close")];
        foreach (var leave in waysOut)
        {
            var popup = Resources.Require<Template>(path).Instantiate(m_canvas);
            player.Run(1);
            leave();
            player.Run(1);
            Assert.False(popup.IsAlive());
        }
        Assert.Equal(["close", "close"], results);
    }

    [Fact]
    public void APlateFollowsItsCurrencies()
    {
        Wallet.IncreaseBalance(CurrencyType.Soft, 10, "", "", "");
        var plate = Content.Counters.AddCurrencyPlate(m_canvas, CurrencyType.Soft, CurrencyType.Hard);
        Frame();
        // Changes the second currency after the plate was made, so the text must follow the
        // wallet. The no-break spaces belong to what is expected: one between the currencies and
        // three at the end.
        Wallet.IncreaseBalance(CurrencyType.Hard, 2, "", "", "");
        Assert.Equal("<sprite=0> 10\u00A0<sprite=1> 2\u00A0\u00A0\u00A0", plate.m_currencyTexts.Object.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void CountersAreRightWhenTheyComeBack()
    {
        _ = Hub;
        var plate = Content.Counters.AddCurrencyPlate(m_canvas, CurrencyType.Soft);
        var energy = Content.Counters.AddEnergyCounter(m_canvas);
        Frame();
        // Both balances change while the counters are switched off. No frame runs after they come
        // back, so being switched on must itself bring the texts up to date: 5 less 2 gives 3/5,
        // with the waiting sign shown.
        m_canvas.SetActive(false);
        Wallet.IncreaseBalance(CurrencyType.Soft, 10, "", "", "");
        EnergyManager.Instance.SpendEnergy(2);
        m_canvas.SetActive(true);
        Assert.StartsWith("<sprite=0> 10", plate.m_currencyTexts.Object.GetInChildren<Label>()!.Text);
        Assert.Equal(("<sprite=4> 3/5", true), (energy.m_energyText.Text, energy.m_wait.ActiveSelf));
    }

    /// <summary>
    /// Needs a template of exactly this popup type under the path. The frame lets the popup fill in
    /// its texts and take up its listeners before the test goes on.
    /// </summary>
    private T Open<T>(string path) where T : SimplePopup
    {
        var popup = Resources.Require<Template<T>>(path).Instantiate(m_canvas);
        Frame();
        return popup;
    }
}
