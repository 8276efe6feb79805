/*
 * Guards against configurations that would crash the game or cost players their progress.
 * CheckDangers runs its checks in a fixed order and leaves out the rest once one of them has added
 * to the shared m_faults, so that later checks can read the rows, names and numbers which earlier
 * ones have established. Within a single check the tests go on after a fault, so one run can
 * report several of the same sort. A new check belongs behind those whose results it relies on.
 */
using System.Text.Json;
using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;

namespace Mirelo;

// What would keep the game from starting, make it hang, take the battles, the chests or the season away, or harm the player's progress for good.
public partial class GameConfigValidator
{
    private const int MostMana = 100;

    /// <summary>A hundred years.</summary>
    private const float LongestDuration = 100f * 365 * 24 * 3600;

    private const float Day = 24 * 3600;

    /// <summary>
    /// Each check may rely on what those before it have looked for, like the rows. A new one also judges the copies that players already have:
    /// whose copy is refused goes on with the built-in configuration, and may lose the season that he plays.
    /// </summary>
    private void CheckDangers()
    {
        // The order matters. The rows come first because CheckNumbers reads config.General and its
        // like; the numbers come before CheckLadders, which counts levels up to maxLevel; the
        // names come before CheckPrizesExist, which looks for the rows behind them.
        Action[] checks = [CheckSingleRows, CheckNames, CheckNumbers, CheckLadders, CheckRatings, CheckGoods, CheckChestsHoldSomething, CheckPrizesExist];
        // Counted from here rather than from 0, so faults found before don't hold these checks
        // back. When CheckNumbers adds two, the five checks after it are left out.
        var before = m_faults.Count;
        foreach (var check in checks)
            if (m_faults.Count == before)
                check();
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
        // Both tables name kinds, and Distinct lets a wrong one be reported once. Currency_Soft is
        // looked up as Soft in CurrencyType, a name without the prefix in PoolItemType.
        foreach (var kind in config.gachaItemSettings.Select(row => row.id).Concat(config.gachaPoolItems.Select(row => row.itemType)).Distinct())
        {
            if (kind.StartsWith("Currency_"))
                ExpectName<CurrencyType>(kind["Currency_".Length..], kind);
            else
                ExpectName<PoolItemType>(kind, "chests");
        }
        // One wrong name would take all chests with it.
        foreach (var item in config.gachaPoolItems)
        {
            // Which column must hold a name depends on the kind: a Gub goes by rarity, a specific
            // Gub or shard by its race. Other kinds aren't judged here; CheckChests looks at the
            // rarity of artefacts.
            if (item.itemType == nameof(PoolItemType.Gub))
                ExpectName<GubRarity>(item.gubRarity, item.id);
            else if (item.itemType is nameof(PoolItemType.SpecificGub) or nameof(PoolItemType.SpecificShard))
                ExpectName<GubRaceID>(item.gubRace, item.id);
        }
    }

    /// <summary>The game adds them to dates.</summary>
    private void CheckDurations()
    {
        // Goes by the types of the fields, so a new table or a new Duration in a row is covered
        // without a change here. The rows of such a table have to derive from ABaseConfigClass, or
        // Cast throws. Null passes as no duration, and spans below 0 pass down to the limit.
        foreach (var table in typeof(ConfigData).GetFields().Where(field => field.FieldType.IsArray))
            foreach (var duration in table.FieldType.GetElementType()!.GetFields().Where(field => field.FieldType == typeof(Duration)))
                foreach (var row in ((Array)table.GetValue(config)!).Cast<ABaseConfigClass>())
                    Expect(duration.GetValue(row) is null or Duration { secondsValue: >= -LongestDuration and <= LongestDuration },
                        $"{table.Name} {row.id}: {duration.Name} is no span of time that anybody lives through");
    }

    private void CheckNumbers()
    {
        var general = config.General;
        foreach (var (value, name) in new (float, string)[]
        {
            (general.maximumHealthPoints, "maximumHealthPoints"), (general.gubsVictoryAmount, "gubsVictoryAmount"),
            (general.maxMana, "maxMana"), (general.minCameraZoom, "minCameraZoom"), (config.MatchMaking.mmrDiffScale, "mmrDiffScale"),
            (config.Energy.energyReplenish, "energyReplenish"), (config.Energy.maxEnergy, "maxEnergy"),
            (config.DailyMissionsSettingsData.cycleDuration, "cycleDuration"), (config.GubPass.lengthSeconds, "lengthSeconds of the pass"),
            (config.LocalLeaderboards.playersCount, "playersCount"), (config.LocalLeaderboards.eventDuration, "eventDuration"),
        })
        {
            Expect(value > 0, $"{name} has to be above 0");
        }
        // Equal is enough: with a cost and a maximum of 10 a full store pays for one match.
        Expect(config.Energy.matchEnergyCost <= config.Energy.maxEnergy, "matchEnergyCost is above maxEnergy, and nobody could play");
        Expect(config.MatchMaking.winstreakMatches >= 0, "winstreakMatches is below 0");
        CheckDurations();
        Expect(general.minCameraZoom <= general.maxCameraZoom, "minCameraZoom is above maxCameraZoom");
        Expect(general.maxMana <= MostMana, $"maxMana is above {MostMana}, and the display has a place for each");
        Expect(general.defaultEnemiesAmount is > 0 and <= MatchSettings.MostEnemies, $"defaultEnemiesAmount has to be from 1 to {MatchSettings.MostEnemies}");
        Expect(config.gubs.All(gub => gub.maxLevel > 0), "every Gub needs a level");
        // The start matters only while the map is enabled. The rest of the map isn't walked here;
        // FindStart looks only for a battle that can be played at once.
        Expect(!general.hexMapEnabled || GameConfigMapValidator.FindStart(config) != null, "the map has no battle to start with");
        Expect(config.gachas.Length > 0, "there are no chests");
        Expect(config.gubPassRewards.Length > 0, "the season pass has no rewards");
        Expect(config.Leaderboard.winstreakMultipliers.Count > 0, "there are no win streaks");
        Expect(IsTableOfNumbers(config.DailyMissionsSettingsData.missionsByWorlds), "missionsByWorlds can't be read");
        ExpectName<CurrencyType>(config.Energy.refillCurrencyType, "energy");
        ExpectName<CurrencyType>(config.Leaderboard.winstreakSaveCurrencyType, "leaderboard");
    }

    /// <summary>What a player has won, trained and put on is cut to what the Gub's levels allow, and a mended document doesn't bring it back.</summary>
    private void CheckLadders()
    {
        foreach (var gub in config.gubs)
        {
            // Zip pairs each level with the next: 10, 20, 20 fails at the second pair, and a
            // single level passes, as it has no pair.
            Expect(gub.masteryLevels.Count > 0 && gub.masteryLevels.Zip(gub.masteryLevels.Skip(1)).All(pair => pair.First < pair.Second),
                $"{gub.id}: its mastery levels have to rise");
            // TakeWhile ends at the first gap, so Count + 1 names the missing level: of 5 levels
            // with rows for 1, 2, 4 and 5 only two are taken, and level 3 is reported. Math.Max
            // keeps Range from throwing on a maxLevel below 0.
            var levels = Enumerable.Range(1, Math.Max(0, gub.maxLevel)).Select(level => config.GetGubsLevels($"{gub.id}{level}")).TakeWhile(row => row != null).ToList();
            Expect(levels.Count == gub.maxLevel, $"{gub.id}: there is no level {levels.Count + 1}");
            // Further levels may lie ready for later, but not when trophies depend on them.
            Expect(levels.LastOrDefault()?.maxMasteryLevel == gub.masteryLevels.Count || config.GetGubsLevels($"{gub.id}{gub.maxLevel + 1L}") == null,
                $"{gub.id}: it has more levels than {gub.maxLevel}");
            // levels.Count is asked first, or levels[0] would throw when even the first level is
            // missing.
            Expect(!gub.startsUnlocked || levels.Count > 0 && CanCastSomething(gub, levels[0]!),
                $"{gub.id}: new players would have nothing to cast, and the first lesson would never end");
            foreach (var row in levels)
                Expect(row!.maxMasteryLevel > 0 && row.maxMasteryLevel <= gub.masteryLevels.Count, $"{row.id}: there is no mastery level {row.maxMasteryLevel}");
        }
        // Both directions are looked at: a level must belong to an artefact, and each artefact,
        // active or not, must have a level.
        foreach (var id in config.artefactProgression.Select(level => level.artefactId).Distinct())
            ExpectId(config.artefacts, id, "artefactProgression");
        foreach (var artefact in config.artefacts)
        {
            Expect(config.artefactProgression.Any(row => row.artefactId == artefact.id), $"{artefact.id}: it has no levels");
            Expect(artefact.tribe == "None" || config.gubs.Any(gub => gub.tribe == artefact.tribe), $"{artefact.id}: no Gub is of the tribe '{artefact.tribe}'");
        }
    }

    /// <summary>
    /// The spell has to be unlocked at this very level and to cost no more than full mana: with a
    /// maxMana of 10 a spell for 12 doesn't count.
    /// </summary>
    private bool CanCastSomething(Gubs gub, GubsLevels level) => SpellsOf(gub).Any(spell => spell.manaCost <= config.General.maxMana
        && level.upgradeIds.Exists(id => id.StartsWith("UnlockSpell") && SpellOf(id) == spell.spellId));

    /// <summary>A prize below 0 takes from the player, and a price below 0 pays him at each press. The end of a season takes the pass that was paid for.</summary>
    private void CheckGoods()
    {
        var missions = config.DailyMissionsSettingsData;
        // Gathers prizes and prices with the place to name in a fault, so that one rule serves all
        // of them; a new column with an amount belongs here. Where a row has two prices, Math.Min
        // hands on the lower: 50 and -1 give -1, which is refused. 0 is accepted.
        List<(string Where, float Amount)> amounts =
        [
            ("ads", config.Ads.mainScreenReward.amount), ("energy", config.Energy.refillCurrencyAmount), ("missions", missions.refreshPrice),
            ("missions", missions.battlePointRewardsSmall), ("missions", missions.battlePointRewardsMedium), ("missions", missions.battlePointRewardsLarge),
            ("artefactSettings", config.ArtefactSettings.initialMagicCurrency), ("leaderboard", config.Leaderboard.coinConversion),
            .. config.Ads.multiplyMissionRewardMultipliers.Select(row => ("ads", row.multiplier)),
            .. config.tutorialMissionsData.Select(row => (row.id, row.rewardValue)),
            .. config.localLeaderboardsRewards.Select(row => ("localLeaderboardsRewards", row.rewardCount)),
            .. config.gachaItemSettings.Select(row => (row.id, row.conversionRate)),
            .. config.Leaderboard.winstreakMultipliers.Select(step => ("leaderboard", step.recoveryCost)),
            .. config.rewards.SelectMany(row => row.currency.Select(item => (row.id, item.amount)).Concat(row.gubShards.Select(item => (row.id, item.amount)))),
            .. config.gachaPoolItems.Select(item => (item.id, item.min)),
            .. config.gubsLevels.Select(row => (row.id, Math.Min(row.upgradeCost, row.shardsRequired))),
            .. config.artefactProgression.Select(row => (row.id, Math.Min(row.upgradePriceShards, row.upgradePriceMagicCurrency))),
        ];
        foreach (var (where, amount) in amounts)
            Expect(amount >= 0, $"{where}: {amount} is neither a prize nor a price");
        // Stricter than CheckNumbers, which only asks for more than 0: 3600 seconds pass there and
        // fail here.
        Expect(config.GubPass.lengthSeconds.secondsValue >= Day, "a season of the pass has to last a day");
    }

    /// <summary>A chest is gone when it was opened, even if nothing came out.</summary>
    private void CheckChestsHoldSomething()
    {
        foreach (var row in config.gachas)
            Expect(config.gachaPoolItems.Any(item => item.poolName == row.poolName), $"{row.id}: there is no pool '{row.poolName}'");
        // Several rows can make up one chest, so they are grouped by gachaName, and one that gives
        // something is enough. It needs an item count above 0 and, in its pool, an item that can
        // be drawn and whose kind has rules.
        foreach (var chest in config.gachas.GroupBy(row => row.gachaName))
            Expect(chest.Any(GivesSomething), $"{chest.Key}: nothing comes out of it");

        // A kind without rules only stays out of the chests.
        bool GivesSomething(Gachas row) => Math.Max(row.itemsMin, row.itemsMax) > 0 && config.gachaPoolItems.Any(item =>
            item.poolName == row.poolName && (item.predetermined || item.weight > 0) && config.gachaItemSettings.Any(kind => kind.id == item.itemType));
    }

    /// <summary>A prize counts as taken even if there was no such thing, and a season without any takes the pass that was paid for.</summary>
    private void CheckPrizesExist()
    {
        foreach (var reward in config.rewards)
        {
            ExpectChests(reward.gachas, reward.id);
            foreach (var race in reward.gubs.Concat(reward.gubShards.Select(item => $"{item.gubRace}")))
                ExpectId(config.gubs, race, reward.id);
        }
        Expect(config.localLeaderboardsRewards.Length > 0, "the contests have no prizes");
        // What is drawn depends on the player.
        foreach (var row in config.localLeaderboardsRewards.Where(row => row.rewardId != "" && !row.rewardId.Contains("rand")))
        {
            // Uses the conversion to a game reward itself instead of a list of known ids; an id
            // that leads to nothing shows as an empty prize.
            var prize = new OnlineReward { id = row.rewardId, amount = 1 }.ToGameReward();
            Expect(!prize.IsEmpty(), $"{row.id}: there is no prize '{row.rewardId}'");
            ExpectChests(prize.GetGachas(), row.id);
            foreach (var artefact in prize.GetArtefacts().Concat(prize.GetArtefactShards().Keys))
                ExpectId(config.artefacts, artefact, row.id);
        }
        // CheckNames has found the race among the names of the enumeration; here it also needs a
        // row in gubs.
        foreach (var item in config.gachaPoolItems.Where(item => item.itemType is nameof(PoolItemType.SpecificGub) or nameof(PoolItemType.SpecificShard)))
            ExpectId(config.gubs, item.gubRace, item.id);
        // The rewards of the pass, of its fallback and of the map share one table. An empty id
        // stands for no reward and is left out, and Distinct lets a wrong id be reported once.
        var named = config.gubPassRewards.SelectMany(row => new[] { row.freeRewardId, row.paidRewardId })
            .Concat(config.gubPassFallback.SelectMany(row => new[] { row.rewardFrom, row.rewardTo }))
            .Concat(config.hexMapCells.Select(row => row.rewardId));
        foreach (var id in named.Where(id => id != "").Distinct())
            ExpectId(config.rewards, id, "rewards");
        Expect(config.GubPass.sequence.Count > 0, "gubPass: there are no seasons");
        foreach (var season in config.GubPass.sequence)
            Expect(config.gubPassRewards.Any(row => row.season == season), $"gubPass: the season '{season}' has no rewards");
    }

    /// <summary>
    /// Chests are named by gachaName, which several rows can share, so a search by the id of a row
    /// wouldn't do.
    /// </summary>
    private void ExpectChests(IEnumerable<string> names, string where)
    {
        foreach (var name in names)
            Expect(config.gachas.Any(row => row.gachaName == name), $"{where}: there is no chest '{name}'");
    }

    /// <summary>Cells of the map keep the rating that the player has when they open. One that no opponent reaches would make them impossible for good.</summary>
    private void CheckRatings()
    {
        var matchMaking = config.MatchMaking;
        // The best that an opponent can reach: the strongest Gub at its highest level, plus the
        // largest offset. An offset of 5 and a Gub with 10 + 20 + 3 * 10 make 65; a player's Gub
        // whose sum is 65 still passes, and one with 66 doesn't.
        var strongest = matchMaking.maxReproductionRateOffset
            + config.gubs.Max(gub => gub.aiSkill + gub.aiUpgradeRatingBase + (float)gub.aiUpdateRatingGrowth * gub.maxLevel);
        foreach (var gub in config.gubs)
            Expect(matchMaking.startingPlayerSkill + gub.upgradeRatingBase + (float)gub.updateRatingGrowth * gub.maxLevel <= strongest,
                $"{gub.id}: no opponent can match it");
    }

    /// <summary>
    /// An empty text passes as no table, and so does {"1": 3}. The text null can be read but yields
    /// no dictionary, and is refused.
    /// </summary>
    private static bool IsTableOfNumbers(string text)
    {
        try
        {
            return text == "" || MireloJson.DeserializeObject<Dictionary<int, int>>(text) != null;
        }
        catch (JsonException)
        {
            // Broken text becomes one more fault; the exception would otherwise end the whole
            // check.
            return false;
        }
    }
}
