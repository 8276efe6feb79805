using System.Reflection;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>
/// Reads a whole configuration and says, in plain sentences, what the game would stumble over. Dangers are those faults
/// with which it could not even start, or would hang.
/// </summary>
public class GameConfigValidator(ConfigData config, Func<string, bool> textExists)
{
    private readonly List<string> m_faults = [];

    public static List<string> FindFaults(ConfigData config, Func<string, bool> textExists)
    {
        var validator = new GameConfigValidator(config, textExists);
        validator.CheckRows();
        validator.CheckSingleRows();
        validator.CheckNames();
        validator.CheckNumbers();
        validator.CheckGubs();
        validator.CheckArtefacts();
        validator.CheckRewards();
        validator.CheckChests();
        validator.CheckMissions();
        if (validator.m_faults.Count == 0)
            validator.m_faults.AddRange(GameConfigMapValidator.FindFaults(config));
        return validator.m_faults;
    }

    public static List<string> FindDangers(ConfigData config)
    {
        var validator = new GameConfigValidator(config, _ => true);
        validator.CheckSingleRows();
        validator.CheckNames();
        validator.CheckNumbers();
        return validator.m_faults;
    }

    private void Expect(bool isFine, string fault)
    {
        if (!isFine)
            m_faults.Add(fault);
    }

    private void ExpectName<T>(string name, string where) where T : struct, Enum =>
        Expect(Enum.GetNames<T>().Contains(name), $"{where}: '{name}' is no {typeof(T).Name}");

    private void ExpectNames<T>(IEnumerable<string> names, string where) where T : struct, Enum
    {
        foreach (var name in names)
            ExpectName<T>(name, where);
    }

    private void ExpectId(IEnumerable<ABaseConfigClass> rows, string id, string where) =>
        Expect(rows.Any(row => row.id == id), $"{where}: there is no '{id}'");

    /// <summary>Tables that must not be empty, ids that must not repeat, and texts that must exist.</summary>
    private void CheckRows()
    {
        foreach (var table in typeof(ConfigData).GetFields().Where(field => field.FieldType.IsArray))
        {
            var rows = ((Array)table.GetValue(config)!).Cast<ABaseConfigClass>().ToList();
            var mayBeEmpty = table.Name is "hexMapWorlds" or "hexMapEnemies" or "hexMapVisuals" or "gubPassFallback";
            Expect(rows.Count > 0 || mayBeEmpty, $"{table.Name} has no rows");
            foreach (var twin in rows.GroupBy(row => row.id).Where(group => group.Count() > 1))
                m_faults.Add($"{table.Name}: '{twin.Key}' stands there {twin.Count()} times");
            foreach (var row in rows)
                CheckTexts(row, table.Name);
        }
    }

    private void CheckTexts(ABaseConfigClass row, string table)
    {
        foreach (var field in row.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            if (field.GetValue(row) is string text && text.StartsWith("MRL_STR_"))
                Expect(textExists(text), $"{table} {row.id}: there is no text {text}");
        }
    }

    /// <summary>The tables that are read as one row, without a look whether it is there.</summary>
    private void CheckSingleRows()
    {
        foreach (var (rows, name) in new (ABaseConfigClass[], string)[]
        {
            (config.general, "general"), (config.matchMaking, "matchMaking"), (config.energy, "energy"), (config.ads, "ads"),
            (config.popups, "popups"), (config.inApps, "inApps"), (config.gubPass, "gubPass"), (config.leaderboard, "leaderboard"),
            (config.dailyMissionsSettingsData, "dailyMissionsSettingsData"), (config.artefactSettings, "artefactSettings"),
            (config.localLeaderboards, "localLeaderboards"), (config.freeGacha, "freeGacha"), (config.decoration, "decoration"),
        })
        {
            Expect(rows.Length > 0, $"{name} lacks its row");
        }
    }

    /// <summary>Every text that the game turns into a value of an enumeration.</summary>
    private void CheckNames()
    {
        ExpectNames<GubRaceID>(config.gubs.Select(row => row.id), "gubs");
        ExpectNames<GubRarity>(config.gubs.Select(row => row.rarity), "gubs");
        ExpectNames<SpellID>(config.gubs.Select(row => row.spellCastedOnMaxHp), "gubs");
        ExpectNames<SpellID>(config.gubsSpells.Select(row => row.spellId), "gubsSpells");
        ExpectNames<UpgradeID>(config.gubsLevels.SelectMany(row => row.upgradeIds.Concat(row.nightmareUpgradeIds)), "gubsLevels");
        ExpectNames<GubRaceID>(config.gachaGubSettings.Select(row => row.id), "gachaGubSettings");
        ExpectNames<GubRarity>(config.gachaRaritySettings.Select(row => row.id), "gachaRaritySettings");
        ExpectNames<GubRaceID>(config.offersDistributionWeight.Select(row => row.id), "offersDistributionWeight");
        ExpectNames<GubRaceID>(config.rewards.SelectMany(row => row.gubs), "rewards");
        ExpectNames<GubRarity>(config.rewards.SelectMany(row => row.randomGubsRarity), "rewards");
        ExpectNames<DailyMissionsSettings.DailyMissionId>(config.missionsData.Select(row => row.id), "missionsData");
        ExpectNames<DailyMissionsSettings.DailyMissionId>(config.tutorialMissionsData.Select(row => row.id), "tutorialMissionsData");
        ExpectNames<CurrencyType>(config.dailyMissionsSettingsData.Select(row => row.refreshCurrencyType), "dailyMissionsSettingsData");
        ExpectNames<WorldID>(config.hexMapIslands.Select(row => row.worldId), "hexMapIslands");
        foreach (var kind in config.gachaItemSettings.Select(row => row.id).Concat(config.gachaPoolItems.Select(row => row.itemType)).Distinct())
        {
            if (kind.StartsWith("Currency_"))
                ExpectName<CurrencyType>(kind["Currency_".Length..], kind);
            else
                ExpectName<PoolItemType>(kind, "chests");
        }
    }

    private void CheckNumbers()
    {
        if (m_faults.Count > 0)
            return; // a missing row would be reported over and over
        var general = config.General;
        var matchMaking = config.MatchMaking;
        foreach (var (value, name) in new (float, string)[]
        {
            (general.maximumHealthPoints, "maximumHealthPoints"), (general.gubsVictoryAmount, "gubsVictoryAmount"),
            (general.manaGenerationTime, "manaGenerationTime"), (general.maxMana, "maxMana"), (general.upgradeSizeStep, "upgradeSizeStep"),
            (general.reproductionRateMultiplier, "reproductionRateMultiplier"), (general.minGubsConsumeBeforeShrink, "minGubsConsumeBeforeShrink"),
            (general.minCameraZoom, "minCameraZoom"), (general.maxCameraZoom - general.minCameraZoom, "maxCameraZoom above minCameraZoom"),
            (1 - general.cameraInertiaDumpenFactor, "1 - cameraInertiaDumpenFactor"), (general.suddenDeathTimer, "suddenDeathTimer"),
            (matchMaking.mmrDiffScale, "mmrDiffScale"), (matchMaking.startingPlayerSkill, "startingPlayerSkill"),
            (1 - matchMaking.maxReproductionRateOffset * matchMaking.reproductionRateDecreaseStep, "the growth of the slowest opponent"),
            (config.Energy.energyReplenish, "energyReplenish"), (config.Energy.maxEnergy, "maxEnergy"),
            (config.DailyMissionsSettingsData.cycleDuration, "cycleDuration"), (config.GubPass.lengthSeconds, "lengthSeconds of the pass"),
            (config.LocalLeaderboards.playersCount, "playersCount"), (config.LocalLeaderboards.eventDuration, "eventDuration"),
        })
        {
            Expect(value > 0, $"{name} has to be above 0");
        }
        Expect(config.Leaderboard.winstreakMultipliers is [{ winCount: 0 }, ..], "the first win streak has to begin at 0 wins");
        ExpectName<CurrencyType>(config.Energy.refillCurrencyType, "energy");
        ExpectName<CurrencyType>(config.Leaderboard.winstreakSaveCurrencyType, "leaderboard");
        ExpectNames<LocalNotificationsId>(config.notification.Select(row => row.id), "notification");
        foreach (var id in Enum.GetNames<LocalNotificationsId>())
            ExpectId(config.notification, id, "notification");
        foreach (var world in Enum.GetNames<WorldID>().Skip(1))
            ExpectId(config.leaderboardBotWinRate, world, "leaderboardBotWinRate");
    }

    private void CheckGubs()
    {
        Expect(config.gubs.Any(row => row.startsUnlocked), "no Gub is unlocked from the start");
        foreach (var id in Enum.GetNames<GubRarity>())
        {
            ExpectId(config.gubRarities, id, "gubRarities");
            ExpectId(config.gachaRaritySettings, id, "gachaRaritySettings");
        }
        foreach (var id in Enum.GetNames<SpellID>())
            ExpectId(config.spells, id, "spells");
        foreach (var gub in config.gubs)
        {
            ExpectId(config.gachaGubSettings, gub.id, "gachaGubSettings");
            ExpectId(config.offersDistributionWeight, gub.id, "offersDistributionWeight");
            foreach (var artefact in gub.bannedArtefactsMatchmaking)
                ExpectId(config.artefacts, artefact, gub.id);
            Expect(gub is { updateRatingGrowth: > 0, aiUpdateRatingGrowth: > 0, aiArtefactRating: > 0 }, $"{gub.id}: its ratings have to grow");
            Expect(gub.masteryLevels.Count > 0 && gub.masteryLevels.Zip(gub.masteryLevels.Skip(1)).All(pair => pair.First < pair.Second),
                $"{gub.id}: its mastery levels have to rise");
            CheckLevels(gub);
        }
    }

    private void CheckLevels(Gubs gub)
    {
        var spells = config.gubsSpells.Where(row => row.id.TrimEnd("0123456789".ToCharArray()) == gub.id).Select(row => row.spellId).ToList();
        Expect(spells.Distinct().Count() == spells.Count, $"{gub.id}: a spell stands there twice");
        var unlocked = new List<string>();
        for (var level = 1; level <= gub.maxLevel; level++)
        {
            var row = config.GetGubsLevels($"{gub.id}{level}");
            if (row == null)
            {
                m_faults.Add($"{gub.id}: there is no level {level}");
                return;
            }
            unlocked.AddRange(row.upgradeIds.Where(id => id.StartsWith("UnlockSpell")).Select(SpellOf));
            Expect(unlocked.Count > 0, $"{row.id}: the Gub can't cast anything");
            Expect(row.maxMasteryLevel > 0 && row.maxMasteryLevel <= gub.masteryLevels.Count, $"{row.id}: there is no mastery level {row.maxMasteryLevel}");
            Expect(level == 1 || row.upgradeCost + row.shardsRequired > 0, $"{row.id}: it costs nothing");
        }
        foreach (var spell in unlocked.Except(spells))
            m_faults.Add($"{gub.id}: {spell} has no mana cost");
    }

    private static string SpellOf(string unlock) =>
        unlock == nameof(UpgradeID.UnlockSpellAttraction) ? nameof(SpellID.Attract) : unlock["UnlockSpell".Length..];

    private void CheckArtefacts()
    {
        if (m_faults.Count > 0)
            return;
        var effects = typeof(ArtefactEffectIds).GetFields().Select(field => field.GetRawConstantValue()).ToList();
        foreach (var artefact in config.artefacts)
        {
            ExpectName<GubRarity>(artefact.rarity, artefact.id);
            Expect(effects.Contains(artefact.efffectId), $"{artefact.id}: there is no effect '{artefact.efffectId}'");
            Expect(artefact.tribe == "None" || config.gubs.Any(gub => gub.tribe == artefact.tribe), $"{artefact.id}: no Gub is of the tribe '{artefact.tribe}'");
            Expect(config.artefactProgression.Any(row => row.artefactId == artefact.id), $"{artefact.id}: it has no levels");
            ExpectId(config.gachaArtefactSettings, artefact.id, "gachaArtefactSettings");
            ExpectId(config.artefactOffersDistributionWeight, artefact.id, "artefactOffersDistributionWeight");
        }
        foreach (var level in config.artefactProgression)
        {
            ExpectId(config.artefacts, level.artefactId, "artefactProgression");
            Expect(config.artefacts.All(a => a.id != level.artefactId || !a.active || level.numberOfUses != 0), $"{level.id}: it can't be used");
        }
        var settings = config.ArtefactSettings;
        foreach (var id in new[] { settings.initialArtefact, settings.tutorialSlotExample1, settings.tutorialSlotExample2 })
            ExpectId(config.artefacts, id, "artefactSettings");
        ExpectId(config.hexMapIslands, settings.featureUnlockIsland, "artefactSettings");
    }

    private void CheckRewards()
    {
        foreach (var reward in config.rewards)
        {
            foreach (var chest in reward.gachas)
                Expect(config.gachas.Any(row => row.gachaName == chest), $"{reward.id}: there is no chest '{chest}'");
        }
        var named = config.gubPassRewards.SelectMany(row => new[] { row.freeRewardId, row.paidRewardId })
            .Concat(config.gubPassFallback.SelectMany(row => new[] { row.rewardFrom, row.rewardTo }))
            .Concat(config.hexMapCells.Select(row => row.rewardId));
        foreach (var id in named.Where(id => id != "").Distinct())
            ExpectId(config.rewards, id, "rewards");
        foreach (var season in config.GubPass.sequence)
            Expect(config.gubPassRewards.Any(row => row.season == season), $"gubPass: the season '{season}' has no rewards");
    }

    private void CheckChests()
    {
        var kinds = config.gachaItemSettings.Select(row => row.id).ToList();
        foreach (var chest in config.gachas)
        {
            Expect(config.gachaPoolItems.Any(item => item.poolName == chest.poolName), $"{chest.id}: there is no pool '{chest.poolName}'");
            Expect(chest is { multiplier: > 0, visualId: not "", title: not "" }, $"{chest.id}: it lacks a multiplier, a picture or a title");
        }
        foreach (var item in config.gachaPoolItems)
        {
            Expect(kinds.Contains(item.itemType), $"{item.id}: there are no rules for '{item.itemType}'");
            Expect(item.predetermined || item.weight > 0, $"{item.id}: it never comes");
            if (item.itemType is "Gub" or "Artefact")
                ExpectName<GubRarity>(item.gubRarity, item.id);
            if (item.itemType is "SpecificGub" or "SpecificShard")
                ExpectId(config.gubs, item.gubRace, item.id);
        }
        foreach (var pool in config.gachaPoolItems.GroupBy(item => item.poolName))
            Expect(pool.Any(item => item.luckIncrement > 0), $"pool {pool.Key}: it lacks its luck");
        foreach (var chest in new[] { config.FreeGacha.smallChestId, config.FreeGacha.bigChestId })
            Expect(config.gachas.Any(row => row.gachaName == chest), $"freeGacha: there is no chest '{chest}'");
    }

    private void CheckMissions()
    {
        foreach (var mission in config.missionsData)
        {
            var needsGub = mission.id.EndsWith("WithGub");
            Expect(needsGub == (mission.gubDistribution != ""), $"{mission.id}: only missions with a Gub name a distribution");
            if (needsGub)
                ExpectId(config.missionGubDistributions, mission.gubDistribution, mission.id);
            Expect(0 < mission.goalSmall && mission.goalSmall <= mission.goalMedium && mission.goalMedium <= mission.goalLarge, $"{mission.id}: its goals have to rise");
            Expect(mission.id is not ("UnlockGub" or "BuyGubsUpgrades"), $"{mission.id}: it could never be completed");
        }
        foreach (var mission in config.tutorialMissionsData)
        {
            ExpectId(config.missionsData, mission.id, "tutorialMissionsData");
            Expect(!mission.id.EndsWith("WithGub") && mission is { goalValue: > 0, rewardValue: > 0 }, $"tutorial mission {mission.id}: it can't be completed");
        }
    }
}
