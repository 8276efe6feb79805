namespace Mirelo.Bench;

/// <summary>Who plays for the human.</summary>
internal enum Human
{
    /// <summary>The computer, so that all are equal.</summary>
    Computer,
    Idle,
    Sensible,
}

/// <summary>A match of three players whose races, rating and arena are drawn from the seed unless they are given.</summary>
/// <param name="Arena">Like "Arenas/Frost/Slope".</param>
/// <param name="Race">The race of the first player.</param>
/// <param name="Artefacts">Whether trained creatures carry some, as they do once the player knows of them.</param>
/// <param name="Artefact">The active artefact that everybody carries.</param>
/// <param name="IsBeginner">The first player's creature is untrained, and its enemies are those of a new player.</param>
/// <param name="IsMaster">The first player's creature is fully trained, and its enemies are the strongest that there are.</param>
/// <param name="Until">Seconds after which the match is broken off, for what happens early; whoever leads then counts as the winner.</param>
/// <param name="Gap">How far the ratings lie apart, in points from one player to the next.</param>
internal sealed record MatchPlan(
    int Seed, GameModeType Mode = GameModeType.Classic, string? Arena = null, GubRaceID? Race = null, float Gap = 0, Human Human = Human.Computer,
    bool Artefacts = false, string? Artefact = null, bool IsBeginner = false, bool IsMaster = false, float Until = MatchPlan.LongestMatch)
{
    public const float LongestMatch = 600;

    private const int Players = 3;
    private const float BeginnersRating = 1200;

    /// <summary>The highest that is met on the last islands: whoever is fitted to it gets all levels and artefacts, and grows as fast as it does there.</summary>
    private const float MastersRating = 2000;
    private const float LowestRating = 1150;
    private const float HighestRating = 1600;
    private const int LevelOfArtefact = 2;

    /// <summary>The first one counts as the human, whoever plays for it.</summary>
    public List<MatchInfo.PlayerInfo> MakeRoster()
    {
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().featureUnlockedForBots = Artefacts || IsMaster;
        var races = MetagameInfo.Instance.GubsData.GetGubsIDs();
        var rating = IsBeginner ? BeginnersRating : IsMaster ? MastersRating : Rng.Range(LowestRating, HighestRating);
        var steps = new List<int> { -1, 0, 1 };
        var roster = new List<MatchInfo.PlayerInfo>();
        for (var index = 0; index < Players; index++)
        {
            var race = index == 0 && Race != null ? Race.Value : races[Rng.Range(0, races.Count)];
            races.Remove(race);
            var step = steps[Rng.Range(0, steps.Count)];
            steps.Remove(step);
            roster.Add(MakePlayer(index, race, rating + step * Gap, isOwn: (IsBeginner || IsMaster) && index == 0));
        }
        if (Artefact != null)
            roster.ForEach(player => player.installedArtefacts = [ArtefactManager.Instance.GetGameplayData(Artefact, LevelOfArtefact, slotId: 0)!]);
        MatchPreparer.CalculateBattleStats(roster);
        return roster;
    }

    private MatchInfo.PlayerInfo MakePlayer(int index, GubRaceID race, float rating, bool isOwn)
    {
        var (level, record, reproduction, passive) = MMRManager.AdjustGubToElo(race, rating, isNightmare: false);
        if (isOwn)
            reproduction = 0;
        if (isOwn && IsBeginner)
            (level, passive) = (0, 0);
        var tuned = new MMRManager.MMRInfo
        {
            gubLevel = level,
            gubRaceId = race,
            eloInfo = record,
            reproductionRateMultiplier = reproduction,
            preNightmareMmr = rating,
            passiveArtefactsNumber = passive,
        };
        var player = MatchPreparer.GetEnemyMatchData(tuned, index, playerMastery: 0, masterDiff: 5, null, MatchPreparer.MinMaxSelection.RegularStats);
        player.human = index == 0;
        return player;
    }
}
