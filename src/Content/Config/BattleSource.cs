using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;

namespace Mirelo.Content;

/// <summary>The rules of a match, who meets whom, energy, ads and notifications.</summary>
internal static class BattleSource
{
    public static void Fill(ConfigData config)
    {
        config.general = [General()];
        config.matchMaking = [MatchMaking()];
        config.energy = [new Energy
        {
            id = "main",
            maxEnergy = 10,
            matchEnergyCost = 1,
            energyReplenish = new Duration("10 min"),
            refillCurrencyType = nameof(CurrencyType.Hard),
            refillCurrencyAmount = 30,
            adsEnergyReward = 3,
            victoryReturn = true,
        }];
        config.ads = [Ads()];
        config.popups = [new Popups { id = "main", isGreetingsActive = true }];
        config.inApps = [new InApps { id = "main" }];
        config.decoration = [new Decoration { id = "main" }];
        config.notification = [.. Notifications()];
    }

    private static General General() => new()
    {
        id = "main",

        // A Gub fills its bar in some 25 seconds; fifty Gubs win. Together that makes matches of one to two minutes.
        maximumHealthPoints = 100,
        upgradeHealthPoints = 10,
        upgradeSizeStep = 0.25f,
        reproductionRateMultiplier = 4.6f,
        tutorialReproductionRateMultiplier = 12,
        gubsVictoryAmount = 50,
        defaultEnemiesAmount = 2,
        minGubsConsumeBeforeShrink = 2,
        infectionDuration = new Duration("5 s"),

        manaGenerationTime = 2.4f,
        startMana = 5,
        maxMana = 8,

        suddenDeathEnabled = true,
        suddenDeathTimer = new Duration("105 s"),
        suddenDeathBounce = new Duration("10 s"),
        suddenDeathRisingVelocity = 0.5f,

        nightmareGubsEnabled = true,
        nightmareGubsProbability = 0.2f,

        // The margins also say where a Gub counts as lost.
        // The camera keeps only half its height away from these, so a wide picture reaches far beyond them.
        mapLimitLeftThreshold = 2,
        mapLimitRightThreshold = -2,
        mapLimitBottomThreshold = -1,
        mapLimitTopThreshold = 9,
        minCameraZoom = 4.5f,
        maxCameraZoom = 10,
        cameraInertiaDumpenFactor = 0.9f,

        enableHaptics = true,
        spawnImpactCooldown = new Duration("0.2 s"),
        tooltipHelpMessageAutoFadeDuration = new Duration("4 s"),
        rateMeShowDouble = true,

        maxOffersTotal = 3,
        maxOffersPerType = 1,
        offerPopupShowMatchFrame = 3,
        // Each offer comes up once and then waits in the shop: several may be open, and nobody wants one after every other match.
        offerPopupShownLimit = 0,
        offerCacheAfterPurchaseMatchesAmount = 3,
        offerRetriggerCooldownMatches = 10,
        offerTypeCooldownMatches = 5,
        prematurityNotificationsOffset = new Duration("1 h"),
        gachaFreeBoxTimer = new Duration("4 h"),

        hexMapEnabled = true,
        hexPrematchPopupFlowEnabled = true,
        hexMapMigrationVictoryMultiplier = 1,
        hexMapMigrationPrizeMultiplier = 1,
        oldMapMigrationPrizeMultiplier = 1,
    };

    private static MatchMaking MatchMaking() => new()
    {
        id = "main",
        startingPlayerSkill = 1000,
        nextWorldEnemyPoolThreshold = 0.7f,
        winstreakMatches = 10,

        // An opponent that is off by 100 points grows a tenth faster or a fifth slower. The first battles are easy by that, and races that are weak in the
        // hands of the computer come to strong players too: with less reach these would meet the same one or two for whole islands.
        maxReproductionRateOffset = 500,
        reproductionRateIncreaseStep = 0.001f,
        reproductionRateDecreaseStep = 0.0019f,

        mmrRangeWinrateLowerSlope = 5,
        mmrRangeLowerIntercept = 100,
        mmrRangeWinrateHigherSlope = 10,
        mmrRangeHigherIntercept = 50,

        mmrDiffScale = 400,
        defaultWinninfProbabilityDivisor = 1,
        defaultWinninfProbabilityDividend = 1,
        mmrSpeedMultiplier = 0.2f,
        mmrDeltaCap = 30,
    };

    private static Ads Ads() => new()
    {
        id = "main",
        mainScreenActive = true,
        mainScreenReward = new Currency { type = CurrencyType.Hard, amount = 5 },
        mainScreenSequenceLength = 3,
        resultScreenActive = true,
        resultScreenMultiplier = 2,
        refreshMissionActive = true,
        multiplyMissionRewardActive = true,
        multiplyMissionRewardPercentage = 50,
        multiplyMissionRewardMultipliers =
        [
            .. new[]
            {
                DailyMissionsSettings.GoalType.Small, DailyMissionsSettings.GoalType.Medium,
                DailyMissionsSettings.GoalType.Large, DailyMissionsSettings.GoalType.Tutorial,
            }.Select(type => new DailyMissionMultiplier { goalType = type, multiplier = 2 }),
        ],
        shopFreeGachaBoxActive = true,
    };

    private static IEnumerable<Notification> Notifications()
    {
        Notification Row(LocalNotificationsId id, string title, string text, string delay = "0 s") => new()
        {
            id = id.ToString(),
            titleStrId = "MRL_STR_NOTIFICATION_" + title,
            descriptionStrId = "MRL_STR_NOTIFICATION_" + text,
            seconds = new Duration(delay),
        };

        yield return Row(LocalNotificationsId.Day1, "TITLE_DAY1", "DESCRIPTION_DAY1", "1 day");
        yield return Row(LocalNotificationsId.Day3, "TITLE_DAY3", "DESCRIPTION_DAY3", "3 days");
        yield return Row(LocalNotificationsId.Day7, "TITLE_DAY7", "DESCRIPTION_DAY7", "7 days");
        yield return Row(LocalNotificationsId.DailyMissionsReset, "TITLE_MISSIONS", "DESCRIPTION_MISSIONS");
        yield return Row(LocalNotificationsId.TimedOfferReset, "TITLE_OFFER", "DESCRIPTION_OFFER");
        yield return Row(LocalNotificationsId.PiggyBankExpire, "TITLE_PIGGY", "DESCRIPTION_PIGGY");
        yield return Row(LocalNotificationsId.FullEnergy, "TITLE_ENERGY", "DESCRIPTION_ENERGY");
        yield return Row(LocalNotificationsId.FreeChestReady, "FREE_CHEST", "FREE_CHEST_MSG");
        yield return Row(LocalNotificationsId.LeaderboardEndSoon, "EVENT_CLOSE_END_TITLE", "EVENT_CLOSE_END_BODY");
        yield return Row(LocalNotificationsId.LeaderboardEnded, "EVENT_FINISHED_TITLE", "EVENT_FINISHED_BODY");
        yield return Row(LocalNotificationsId.LeaderboardStart, "EVENT_START_TITLE", "EVENT_START_BODY");
        yield return Row(LocalNotificationsId.LeaderboardReward, "EVENT_REWARDS_TITLE", "EVENT_REWARDS_BODY");
        yield return Row(LocalNotificationsId.LeaderboardDailyTokens, "DAILY_TOKENS_TITLE", "DAILY_TOKENS_BODY");
    }
}
