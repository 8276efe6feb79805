/*
 * Adds sentences to the shared m_faults about content that would leave a player stuck or without
 * something to win. The checks cover pace, Gubs with their levels, artefacts, chests and missions,
 * and one run can report several faults. CheckPace and CheckArtefacts give up at once when
 * m_faults already holds something. CheckGubs hands each Gub to CheckLevels, which compares the
 * spells that its levels unlock with those that have a mana cost; SpellsOf and SpellOf do the
 * matching and also serve CheckDangers.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

// What a player would miss: levels, spells, prizes and missions that lead nowhere.
public partial class GameConfigValidator
{
    /// <summary>Numbers that the game can run with, but nobody would want to play with.</summary>
    private void CheckPace()
    {
        // config.General and winstreakMultipliers[0] are read without a look whether they are
        // there, so earlier faults end this at once.
        if (m_faults.Count > 0)
            return;
        var general = config.General;
        var matchMaking = config.MatchMaking;
        // An upper limit of 1 becomes the same test by subtraction: a factor of 0.95 leaves 0.05
        // and passes, 1 leaves 0 and doesn't. Likewise an offset of 4 with a step of 0.25 leaves
        // nothing for the slowest opponent.
        foreach (var (value, name) in new (float, string)[]
        {
            (general.manaGenerationTime, "manaGenerationTime"), (general.upgradeSizeStep, "upgradeSizeStep"),
            (general.reproductionRateMultiplier, "reproductionRateMultiplier"), (general.minGubsConsumeBeforeShrink, "minGubsConsumeBeforeShrink"),
            (1 - general.cameraInertiaDumpenFactor, "1 - cameraInertiaDumpenFactor"), (general.suddenDeathTimer, "suddenDeathTimer"),
            (matchMaking.startingPlayerSkill, "startingPlayerSkill"),
            (1 - matchMaking.maxReproductionRateOffset * matchMaking.reproductionRateDecreaseStep, "the growth of the slowest opponent"),
        })
        {
            Expect(value > 0, $"{name} has to be above 0");
        }
        Expect(config.Leaderboard.winstreakMultipliers[0].winCount == 0, "the first win streak has to begin at 0 wins");
        ExpectNames<LocalNotificationsId>(config.notification.Select(row => row.id), "notification");
        // The reverse of the line above: each id needs a row, not only each row a known id.
        foreach (var id in Enum.GetNames<LocalNotificationsId>())
            ExpectId(config.notification, id, "notification");
        // GetNames sorts by the unsigned value, so Skip(1) leaves out the name with the lowest
        // one.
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
            CheckLevels(gub);
        }
    }

    private void CheckLevels(Gubs gub)
    {
        var spells = SpellsOf(gub).Select(row => row.spellId).ToList();
        Expect(spells.Distinct().Count() == spells.Count, $"{gub.id}: a spell stands there twice");
        // Gathers over the levels, so the first one has to unlock a spell while later ones need
        // not.
        var unlocked = new List<string>();
        for (var level = 1; level <= gub.maxLevel; level++)
        {
            // CheckLadders reports a missing level; here it only ends the check of this Gub.
            if (config.GetGubsLevels($"{gub.id}{level}") is not { } row)
                return;
            unlocked.AddRange(row.upgradeIds.Where(id => id.StartsWith("UnlockSpell")).Select(SpellOf));
            Expect(unlocked.Count > 0, $"{row.id}: the Gub can't cast anything");
            // The first level may be free; from the second on an upgradeCost or shards have to be
            // asked.
            Expect(level == 1 || row.upgradeCost + row.shardsRequired > 0, $"{row.id}: it costs nothing");
        }
        // A spell that a level unlocks needs a row in gubsSpells, which holds its mana cost.
        foreach (var spell in unlocked.Except(spells))
            m_faults.Add($"{gub.id}: {spell} has no mana cost");
    }

    /// <summary>
    /// The id of a row is that of the Gub and a number: Abc12 belongs to Abc. A Gub whose own id
    /// ends in a digit would find no rows.
    /// </summary>
    private IEnumerable<GubsSpells> SpellsOf(Gubs gub) => config.gubsSpells.Where(row => row.id.TrimEnd("0123456789".ToCharArray()) == gub.id);

    /// <summary>
    /// One name differs and is mapped by hand; the others lose their prefix. Callers make sure that
    /// it is there, since the slice doesn't look.
    /// </summary>
    private static string SpellOf(string unlock) =>
        unlock == nameof(UpgradeID.UnlockSpellAttraction) ? nameof(SpellID.Attract) : unlock["UnlockSpell".Length..];

    private void CheckArtefacts()
    {
        if (m_faults.Count > 0)
            return;
        // GetRawConstantValue throws on a field that isn't a constant, so ArtefactEffectIds must
        // not have other public fields.
        var effects = typeof(ArtefactEffectIds).GetFields().Select(field => field.GetRawConstantValue()).ToList();
        foreach (var artefact in config.artefacts)
        {
            ExpectName<GubRarity>(artefact.rarity, artefact.id);
            Expect(effects.Contains(artefact.efffectId), $"{artefact.id}: there is no effect '{artefact.efffectId}'");
            ExpectId(config.gachaArtefactSettings, artefact.id, "gachaArtefactSettings");
            ExpectId(config.artefactOffersDistributionWeight, artefact.id, "artefactOffersDistributionWeight");
        }
        // 0 uses are refused only for an active artefact.
        foreach (var level in config.artefactProgression)
            Expect(config.artefacts.All(a => a.id != level.artefactId || !a.active || level.numberOfUses != 0), $"{level.id}: it can't be used");
        var settings = config.ArtefactSettings;
        foreach (var id in new[] { settings.initialArtefact, settings.tutorialSlotExample1, settings.tutorialSlotExample2 })
            ExpectId(config.artefacts, id, "artefactSettings");
        ExpectId(config.hexMapIslands, settings.featureUnlockIsland, "artefactSettings");
    }

    private void CheckChests()
    {
        foreach (var chest in config.gachas)
            Expect(chest is { multiplier: > 0, visualId: not "", title: not "" }, $"{chest.id}: it lacks a multiplier, a picture or a title");
        foreach (var item in config.gachaPoolItems)
        {
            Expect(config.gachaItemSettings.Any(kind => kind.id == item.itemType), $"{item.id}: there are no rules for '{item.itemType}'");
            Expect(item.predetermined || item.weight > 0, $"{item.id}: it never comes");
            if (item.itemType == "Artefact")
                ExpectName<GubRarity>(item.gubRarity, item.id);
        }
        foreach (var pool in config.gachaPoolItems.GroupBy(item => item.poolName))
            Expect(pool.Any(item => item.luckIncrement > 0), $"pool {pool.Key}: it lacks its luck");
        ExpectChests([config.FreeGacha.smallChestId, config.FreeGacha.bigChestId], "freeGacha");
    }

    /// <summary>
    /// An id that is no mission counts as needing no Gub.
    /// </summary>
    private static bool NeedsGub(string mission) =>
        Settings.Helper.FindEnum<DailyMissionsSettings.DailyMissionId>(mission) is { } id && DailyMissionsManager.IsRaceDependantMission(id);

    private void CheckMissions()
    {
        foreach (var mission in config.missionsData)
        {
            var needsGub = NeedsGub(mission.id);
            // Both or neither: a distribution without need of a Gub is as wrong as the reverse.
            Expect(needsGub == (mission.gubDistribution != ""), $"{mission.id}: only missions with a Gub name a distribution");
            if (needsGub)
                ExpectId(config.missionGubDistributions, mission.gubDistribution, mission.id);
            // Equal goals pass: 3, 3, 5 is accepted, while 3, 2, 5 and 0, 1, 2 aren't.
            Expect(0 < mission.goalSmall && mission.goalSmall <= mission.goalMedium && mission.goalMedium <= mission.goalLarge, $"{mission.id}: its goals have to rise");
            Expect(mission.id is not ("UnlockGub" or "BuyGubsUpgrades"), $"{mission.id}: it could never be completed");
        }
        foreach (var mission in config.tutorialMissionsData)
        {
            ExpectId(config.missionsData, mission.id, "tutorialMissionsData");
            Expect(!NeedsGub(mission.id) && mission is { goalValue: > 0, rewardValue: > 0 }, $"tutorial mission {mission.id}: it can't be completed");
        }
    }
}
