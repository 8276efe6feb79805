/*
 * Checks the popup that lists a chest's contents, both on the screen and against what the chests
 * really give. The scene tests load a shop, stage or pass screen and go through LookInto, which
 * taps the button, looks at what can be reached and goes back. The other tests first shape the
 * player's progress with Grow and then compare the listed amounts and chances with thousands of
 * draws from the game's own settings. They measure random results, so sample sizes and tolerances
 * belong together.
 */
using System.Text.RegularExpressions;
using Mirelo.Content;

namespace Mirelo.Tests;

public class ChestInfoTests : StoreTest
{
    private readonly ScriptedPlayer m_player = new();

    [Theory]
    [InlineData("StageSelectScene", "default")]
    [InlineData("StageSelectScene", "single")]
    [InlineData("ShopScene", "default")]
    [InlineData("ShopScene", "single")]
    public void TheChestOfAnOfferCanBeLookedInto(string scene, string layout)
    {
        EnterOffers();
        // The offer gets its layout and content before the scene loads, so that its card is built
        // from them.
        var offer = OffersManager.Instance.GetCurrentFirstActiveOffer(forPopup: true)!;
        (offer.layout, offer.content) = (layout, [new OnlineReward { id = "gacha_rare", amount = 1 }]);
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        m_player.Load(scene);
        m_player.Run(2);
        var button = Scenes.FindComponent<OfferCommonVisual>()!.GetInChildren<GachaInfoButton>();
        // If the button is missing, the null-conditional access turns this into a failed
        // comparison instead of an exception. The id gacha_rare must have become the chest Rare.
        Assert.Equal(("Rare", "Offer"), (button?.m_gachaId, button?.GetFromParameterAnalyticsString()));
        LookInto(button!);
    }

    /// <summary>
    /// The first case has no points and no premium pass, the second has 100000 points and the
    /// premium pass.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(100000, true)]
    public void EveryChestOfThePassCanBeLookedInto(int points, bool hasPremium)
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        GubPassFullConfig.Initialize();
        GubPassSeasonManager.Instance.InitializeSeasonTimer();
        Wallet.SetBalance(CurrencyType.BattlePoint, points);
        GubPassManager.SetPremiumPass(hasPremium);
        m_player.Load("GubPass");
        var view = Scenes.FindComponent<GubPassScroll>()!.m_scrollRect;
        var chests = Scenes.FindComponents<RewardCommonVisual>().FindAll(card => card.m_gachaReward!.Active);
        // Without this check the loop below would pass even if no card showed a chest.
        Assert.NotEmpty(chests);
        foreach (var card in chests)
        {
            // The card is brought into view first, since LookInto needs its button within reach.
            // The short run lets the scroll position take effect.
            view.ScrollToCenter(card.Object.UiRect!, axis: 0);
            m_player.Run(0.1f);
            Assert.Equal("Gubpass", card.m_gachaInfoButton?.GetFromParameterAnalyticsString());
            LookInto(card.m_gachaInfoButton!);
        }
    }

    /// <summary>Also for a player with rare Gubs, whose shards are fewer, and for one who has only these left to train.</summary>
    [Theory]
    [InlineData("Origin", 0)]
    [InlineData("Origin Turtle Frog Virus Ghost Flame", 4)]
    [InlineData("Spike Ghost Flame", 8)]
    public void EachDrawKeepsToWhatTheListPromises(string gubsInTraining, int level)
    {
        // Level 0 leaves the other Gubs as they are, whereas levels 4 and 8 also train the rest to
        // their maximum, so shards can go only to those named.
        Grow(gubsInTraining.Split(' ').Select(Enum.Parse<GubRaceID>).ToList(), level);
        var rules = GachaSettings.GetGachaItemSettings()!;
        foreach (var chest in GachaSettings.GetAllGachaIds()!)
        {
            var info = GachaManager.GetGachaInfo(chest)!;
            // Items whose maximum is 1 are left out, so the text is searched for a number just
            // where there is a range or a larger amount to compare.
            foreach (var item in info.itemsData.Where(item => item.max > 1))
            {
                var line = GachaInfoPopup.GetItemString(item, info.countMultiplier, rules);
                // The tags go first, because digits inside them, as in <sprite=1>, would be taken
                // for the amount.
                var promised = Regex.Match(Regex.Replace(line, "<.*?>", ""), @"(\d+)(-(\d+))?");
                // A line with 15-90 gives 15 and 90. When there is no second number, the first one
                // is both the least and the most.
                var (least, most) = (int.Parse(promised.Groups[1].Value), int.Parse(promised.Groups[3] is { Success: true } end ? end.Value : promised.Groups[1].Value));
                var draws = item.gachaInfoItemSetting.itemPoolMaxItems;
                // The exact smallest and largest amounts have to turn up among the samples, so a
                // much smaller number of them could make the comparison fail by chance.
                var worths = Enumerable.Range(0, 1500).Select(_ => GetWorth(item, info.countMultiplier, rules)).ToList();
                // The least is promised for a single draw and the most for all draws of the pool:
                // 15 to 30 in each of 3 draws must read 15-90.
                Assert.True((least, most) == (worths.Min(), worths.Max() * draws), $"{chest}, {item.itemId}: '{line}', but {worths.Min()}-{worths.Max()} in each of {draws}");
            }
        }
    }

    /// <summary>Measured by the coins that the game pays for what can't be given.</summary>
    [Theory]
    [InlineData("Chest ")]
    [InlineData("Magic chest ")]
    public void NoOtherChestBringsMoreForAGemThanTheBestValue(string shelf)
    {
        Grow([GubRaceID.Origin], 0);
        var rules = GachaSettings.GetGachaItemSettings()!;
        // Free chests are left out, as there is no price to divide by. The ordinal comparison
        // keeps the shelves apart: "Magic chest " doesn't start with "Chest ".
        var best = GemProduct.All.Where(chest => chest.Price > 0 && chest.PackName.StartsWith(shelf, StringComparison.Ordinal))
            .MaxBy(chest => Enumerable.Range(0, 2000).Sum(_ => GachaManager.OpenGacha(chest.Item.gachaId, "")!.rewards.Sum(GetWorth)) / chest.Price);
        Assert.Equal(RewardFlavor.BestValue, best!.Flavor);

        // Each kind of thing counts with its own conversion rate, which makes Gubs, shards,
        // artefacts and currencies comparable. Energy isn't part of the sum.
        float GetWorth(Reward reward) => reward.currencies.Sum(entry => entry.Value * GetRate(PoolItemType.Currency, entry.Key))
            + reward.shards.Values.Sum() * GetRate(PoolItemType.Shard) + reward.gubs.Count * GetRate(PoolItemType.Gub)
            + reward.artefactShards.Values.Sum() * GetRate(PoolItemType.ArtefactShard) + reward.artefactIds.Count * GetRate(PoolItemType.Artefact);

        // The rate is looked up with a made-up item that carries nothing but kind and currency.
        // For kinds other than currency the default currency is passed along.
        float GetRate(PoolItemType kind, CurrencyType currency = default) =>
            rules.GetItemSettings(new PoolItemSetting { itemType = kind, currencyType = currency })!.conversionRate;
    }

    /// <summary>With the luck that grows between special things, for somebody who has nearly everything to find.</summary>
    [Fact]
    public void ThingsComeAsOftenAsTheListTells()
    {
        const int draws = 10_000;
        Grow([GubRaceID.Origin], 0);
        // The counters are stored by pool id, so a pool that several chests share is measured
        // once, with the first chest that has it.
        var pools = GachaSettings.GetAllGachaIds()!
            .SelectMany(chest => GachaSettings.GetGachaSettings(chest)!.poolSettingsList.Select(entry => (Chest: chest, Pool: entry.poolSettings)))
            .DistinctBy(entry => entry.Pool.GetPoolId());
        foreach (var (chest, pool) in pools)
        {
            var listed = GachaManager.GetGachaInfo(chest)!.itemsData;
            // Skips the laid-out openings, which would otherwise come in a fixed order and say
            // nothing about chances.
            PoolManager.GetStoredPoolSettings(pool.GetPoolId())!.numberOfOpens = pool.GetNumberOfPredeterminedPulls();
            var drawn = Enumerable.Range(0, draws).Select(_ => PoolManager.GetItemFromPool(pool, GachaSettings.GetGachaItemSettings()!, new(), 0)!.itemId)
                .CountBy(id => id).ToDictionary();
            foreach (var item in pool.GetPoolItems())
            {
                // An item that the list doesn't show is expected to come with a chance of 0, so
                // the tolerance below holds for it too.
                var told = listed.Contains(item) ? (float)item.gachaInfoItemSetting.gachaInfoProbability / item.gachaInfoItemSetting.totalPoolWeight : 0;
                // An item that was never drawn has no entry in the dictionary and counts as 0.
                var real = (float)drawn.GetValueOrDefault(item.itemId) / draws;
                // For independent draws the share spreads by at most 0.005 (the root of 0.25 /
                // 10000), so 0.025 leaves five times that. Fewer draws would need a wider
                // tolerance.
                Assert.True(MathF.Abs(told - real) < 0.025f, $"{chest}, {item.itemId}: told {told}, came {real}");
            }
        }
    }

    [Fact]
    public void NoListIsEmptyForAPlayerWithoutArtefacts()
    {
        Grow([GubRaceID.Origin], 0);
        // Has to come after Grow, which sets this step to a finished tutorial.
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().completedTutorialStep = default;
        Assert.All(GachaSettings.GetAllGachaIds()!, chest => Assert.NotEmpty(GachaManager.GetGachaInfo(chest)!.itemsData));
        Assert.All(GachaManager.GetGachaInfo("Rare")!.itemsData, item => Assert.True(item.gachaInfoItemSetting.visibleInGachaInfo));
        // Coins in place of artefacts have their chance too.
        Assert.All(GachaManager.GetGachaInfo("ArtefactsSmall")!.itemsData, item => Assert.Contains("100%", GachaInfoPopup.GetItemString(item, 1, GachaSettings.GetGachaItemSettings())));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryListStaysInItsFrame(bool hasShardsToFind)
    {
        Grow([GubRaceID.Origin], 0);
        // Grow has just unlocked some artefacts. Clearing them gives the second kind of player,
        // whose lists are filled differently.
        if (!hasShardsToFind)
            MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().artefactsData.Clear();
        m_player.Load("StageSelectScene");
        foreach (var language in new[] { "English", "German", "French", "Spanish", "Italian", "Portuguese", "Russian" })
        {
            Localization.SetLanguage(language);
            foreach (var chest in GachaSettings.GetAllGachaIds()!)
            {
                var popup = Resources.Require<Template<GachaInfoPopup>>("Popups/ChestInfo").Instantiate(PopupCanvas.Front!);
                popup.Init(chest);
                // The sizes are read after a frame has run with the new text, so that the layout
                // can follow it.
                m_player.Frame();
                var columns = popup.m_doubleGroup.UiRect!;
                // What the frame has left over on both axes together. More than 40 must remain in
                // width and in height, whatever the length of the translated text.
                var room = columns.Object.Parent!.UiRect!.Rect.Size - columns.Rect.Size;
                Assert.True(room is { X: > 40, Y: > 40 }, $"{chest} in {language} leaves {room}");
                popup.Object.Destroy();
            }
        }
    }

    /// <summary>The amount of one draw. Coins stand for as much as they were given for.</summary>
    private static int GetWorth(PoolItemSetting item, float multiplier, GachaItemSetting rules)
    {
        // The coins paid for unusable things are taken out of the currencies and counted as the
        // amount that they replaced. With 5 energy of which 3 fit, at a rate of 10: 3 + 20 - 20 +
        // 20 / 10 = 5, the full amount drawn.
        var drawn = GachaItemResolver.GetRewardFromPool(item, multiplier, rules, new())!;
        var reward = drawn.mainReward;
        var converted = drawn.convertedEnergy + drawn.convertedShards + drawn.convertedArtefactShards;
        return reward.energy + reward.shards.Values.Sum() + reward.artefactShards.Values.Sum() + reward.currencies.Values.Sum() - converted
            + (int)(converted / rules.GetItemSettings(item)!.conversionRate);
    }

    /// <summary>All other Gubs are trained to the end.</summary>
    private static void Grow(List<GubRaceID> inTraining, int level)
    {
        var hub = MetagameInfo.Instance;
        hub.ForceSkipTutorial();
        hub.PlayerProgress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        foreach (var id in ArtefactManager.Instance.GetAllArtefactIDs().Take(5))
            ArtefactManager.Instance.UnlockArtefact(id, "");
        // At level 0 just the listed Gubs are visited, and the loop raises them only while their
        // level is below 0. At higher levels all Gubs are visited: those listed stop at the given
        // level, the others at their maximum.
        foreach (var race in level == 0 ? inTraining : hub.GubsData.GetGubsIDs())
            while (hub.PlayerProgress.GetGubLevel(race) < (inTraining.Contains(race) ? level : hub.GubsData.GetMaxLevel(race)))
                hub.PlayerProgress.UpgradeGubLevel(race, "", sendVisualEvent: false);
    }

    /// <summary>The list lies above what it was opened from, and going back closes nothing but the list.</summary>
    private void LookInto(GachaInfoButton button)
    {
        // The caller must have brought the button within reach. The runs of 0.6 seconds give the
        // popup time to open and to close.
        m_player.Tap(button.Object);
        m_player.Run(0.6f);
        var list = Scenes.FindComponent<GachaInfoPopup>()!;
        Assert.True(ScriptedPlayer.CanReach(list.m_area!.Object));
        Assert.False(ScriptedPlayer.CanReach(button.Object));
        m_player.PressKey(Key.Escape);
        m_player.Run(0.6f);
        // The reference from before is asked, which shows that this very popup is gone. That the
        // button can be reached again shows that the screen below stayed open.
        Assert.False(list.IsAlive());
        Assert.True(ScriptedPlayer.CanReach(button.Object));
        Assert.Empty(Errors);
    }
}
