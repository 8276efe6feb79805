/*
 * Turns matchmaking's decisions into roster entries. GetPlayerInfos derives the mastery gap from
 * the human's points, lets GetEnemyMatchData draw mastery, name, colours and artefacts for each
 * enemy, and then replaces duplicate names. Colours depend on a list shared across calls:
 * BeginColors has to start it afresh before a roster is made, and ChooseColorPreset adds each
 * choice to it.
 */
namespace Mirelo;

// The entries of the roster: names, colours and mastery.
public static partial class MatchPreparer
{
    /// <summary>
    /// Lower bound of the gap, so that a human with few points still meets some variety.
    /// </summary>
    private const int SmallestMasteryGap = 5;
    private const float MasteryGapShare = 0.1f;

    private static readonly AppWide<List<GubColorPreset>> m_chosenColorPresets = new(() => []);

    /// <summary>The human as it would go into a match now.</summary>
    public static MatchInfo.PlayerInfo GetPlayerMatchData() => GetPlayerMatchData(GetHumanMMRInfo(), null);

    public static MatchInfo.PlayerInfo GetPlayerMatchData(MMRManager.MMRInfo humanMMRInfo, MatchSettings? matchSettingsOverride)
    {
        var race = Metagame.PlayerGubSelected;
        return new MatchInfo.PlayerInfo
        {
            nickname = Metagame.PlayerProgress.GetPlayerNickname() is { Length: > 0 } name ? name : Localization.GetTranslation("MRL_STR_PLAYER_NAME"),
            index = 0,
            human = true,
            mmrInfo = humanMMRInfo,
            gubColorPreset = GubLoadingInfo.GetHumanColorPreset(race) ?? new GubColorPreset(),
            masteryOverride = -1,
            installedArtefacts = matchSettingsOverride?.GetCustomEquippedArtefacts(0) ?? GetHumanArtefacts(race),
        };
    }

    /// <summary>
    /// The order of the enemies matters: position i gets player index i + 1, as 0 is the human's,
    /// and that index also selects custom artefacts from the match settings.
    /// </summary>
    public static List<MatchInfo.PlayerInfo> GetPlayerInfos(
        List<MMRManager.MMRInfo> enemies, MatchSettings? matchSettingsOverride, MinMaxSelection minMaxSelection)
    {
        var playerMastery = MasteryManager.GetGubMasteryPoints(Metagame.PlayerGubSelected);
        // A tenth of the human's points, but at least 5: 200 points give a gap of 20, while 30
        // points would give 3 and so get 5.
        var masterDiff = Math.Max(SmallestMasteryGap, (int)MathF.Round(playerMastery * MasteryGapShare));
        // ToList is needed here: the renaming below must change the same objects that are
        // returned, and a lazy query would draw new players at each pass.
        var players = enemies.Select((enemy, i) =>
            GetEnemyMatchData(enemy, i + 1, playerMastery, masterDiff, matchSettingsOverride, SelectionOf(i))).ToList();
        GiveDifferentNames(players);
        return players;

        // Only ByIndex tells positions apart, and it expects the weaker enemy of a pair first.
        MinMaxSelection SelectionOf(int position) =>
            minMaxSelection != MinMaxSelection.ByIndex ? MinMaxSelection.RegularStats
            : position == 0 ? MinMaxSelection.MinStats
            : MinMaxSelection.MaxStats;
    }

    public static MatchInfo.PlayerInfo GetEnemyMatchData(MMRManager.MMRInfo enemy, int index, int playerMastery, int masterDiff,
        MatchSettings? matchSettingsOverride, MinMaxSelection minMaxSelection) => new()
    {
        masteryOverride = DrawMastery(enemy, playerMastery, masterDiff),
        index = index,
        nickname = PlayerNames.GetRandomName(),
        mmrInfo = enemy,
        gubColorPreset = ChooseColorPreset(enemy.gubRaceId),
        installedArtefacts = matchSettingsOverride?.GetCustomEquippedArtefacts(index)
            ?? GetPlayerInstalledArtefacts(enemy.gubRaceId, enemy.gubLevel, human: false, enemy.isNightmare, enemy.passiveArtefactsNumber, minMaxSelection),
    };

    /// <summary>The race's colours whose hue lies farthest from those already taken.</summary>
    public static GubColorPreset ChooseColorPreset(GubRaceID race)
    {
        // Stays the choice if no preset has a hue that differs from those taken.
        var best = GubLoadingInfo.GetHumanColorPreset(race) ?? new GubColorPreset();
        var bestDistance = 0f;
        foreach (var preset in GubLoadingInfo.GetColorPresets(race))
        {
            var hue = preset.bodyColor.ToHsv().Hue;
            // The nearest taken hue counts. With 0.1 and 0.5 taken, a hue of 0.9 scores 0.4 and
            // beats 0.3, which scores 0.2. While nothing is taken each preset scores 1, so the
            // first one wins.
            var distance = m_chosenColorPresets.Value.Select(chosen => MathF.Abs(chosen.bodyColor.ToHsv().Hue - hue)).DefaultIfEmpty(1).Min();
            if (distance > bestDistance)
                (best, bestDistance) = (preset, distance);
        }
        m_chosenColorPresets.Value.Add(best);
        return best;
    }

    private static void GiveDifferentNames(List<MatchInfo.PlayerInfo> players)
    {
        // Starting with the human's nickname keeps enemies from bearing it.
        var taken = new HashSet<string> { Metagame.PlayerProgress.GetPlayerNickname() };
        foreach (var player in players)
            while (!taken.Add(player.nickname))
                player.nickname = PlayerNames.GetRandomName();
    }

    private static void BeginColors(GubColorPreset? taken) => m_chosenColorPresets.Value = taken == null ? [] : [taken];

    /// <summary>
    /// Draws around the human's mastery, within what the enemy's race and level allow. For 100
    /// points and a gap of 10, a cap of 105 gives 90 to 105. A cap of 60 lies below the lower end
    /// of 90, so the range becomes 40 to 60.
    /// </summary>
    private static int DrawMastery(MMRManager.MMRInfo enemy, int playerMastery, int masterDiff)
    {
        var cap = MasteryManager.GetMaxMasteryPoints(enemy.gubRaceId, enemy.gubLevel);
        var low = Math.Max(0, playerMastery - masterDiff);
        var high = Math.Min(cap, playerMastery + masterDiff);
        if (low >= high)
            low = 2 * high / 3;
        return Rng.Range(low, high);
    }
}
