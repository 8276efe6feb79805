namespace Mirelo.Bench;

/// <summary>The battles of a player on the way over the map: which one is next, with which Gub, and how it ends.</summary>
internal sealed class RoadBattles(RoadDiary diary, bool isFast, float clumsy)
{
    private const float Frame = 1 / 30f;

    // Who lost so often in a row with a Gub takes another for a while, if there is one that isn't much weaker.
    private const int LossesInARow = 4;
    private const int MatchesOfRest = 12;
    private const float MuchWeaker = 130;
    private const float Weaker = 70;

    private readonly Dictionary<GubRaceID, int> m_losses = [];
    private readonly Dictionary<GubRaceID, int> m_restsUntil = [];

    private static MetagameInfo Hub => MetagameInfo.Instance;

    /// <summary>False when the whole map is won.</summary>
    public bool PlayNext()
    {
        if (HexMapProgress.GetCompletedCells() == HexMapRegistry.GetAllHexMapCells().Count)
            return false;
        var cell = FindBattle();
        var isForTrophies = HexMapProgress.IsCellCompleted(cell.position);
        diary.Errand = "matches";
        Hub.PlayerGubSelected = ChooseGub();
        HexMapProgress.SelectCell(cell);
        var gap = MatchComplexityHelper.GetCellMMR(cell) - MatchComplexityHelper.GetCurrentPlayerSkillAndEquipmentRating();
        var game = Enter();
        Meet(cell);
        if (isFast)
            Decide(game, gap);
        else if (Rng.Value < clumsy)
            game.HumanPlayer!.CreateAI(AIBehaviour.Mixed);
        else
            game.HumanPlayer!.Object.Add<MatchHuman>();
        var seconds = WaitForEnd(game);
        var won = MatchInfo.instance.playersInfos![0].human;
        ContestErrand.CountMatch();
        Remember(won);
        diary.Write(won, seconds, gap, isForTrophies);
        return true;
    }

    /// <summary>The easiest one that is left. Where only a bridge leads on that asks for more trophies, one plays won cells again.</summary>
    private static HexMapCellConfig FindBattle() => HexMapRegistry.GetAllHexMapCells().Where(cell => HexMapProgress.CanPlayCell(cell.position))
        .OrderBy(cell => HexMapProgress.IsCellCompleted(cell.position)).ThenBy(MatchComplexityHelper.GetCellMMR).First();

    /// <summary>The strongest, unless it can't win trophies any more and another is nearly as good or trophies are what is missing.</summary>
    private GubRaceID ChooseGub()
    {
        var own = Hub.PlayerProgress.GetUnlockedGubs().OrderByDescending(MatchPreparer.GetPlayerEquipmentRating).ThenByDescending(Hub.PlayerProgress.GetGubTotalWonMatches).ToList();
        var best = MatchPreparer.GetPlayerEquipmentRating(own[0]);
        var rested = own.Where(race => m_restsUntil.GetValueOrDefault(race) <= diary.Matches.Count && MatchPreparer.GetPlayerEquipmentRating(race) > best - MuchWeaker).ToList();
        if (rested.Count > 0)
            own = rested;
        var missesTrophies = HexMapRegistry.GetAllHexMapBridges().Exists(bridge => HexMapProgress.IsCellCompletedAndRewardCollected(bridge.positionFrom)
            && !HexMapProgress.ShouldBridgeBeUnlocked(bridge.positionFrom, bridge.positionTo));
        return own.Where(race => !MasteryManager.IsGubMaxMastery(race) && (missesTrophies || MatchPreparer.GetPlayerEquipmentRating(race) > best - Weaker))
            .Append(own[0]).First();
    }

    /// <summary>As the play button does it.</summary>
    private static GameManager Enter()
    {
        EnergyManager.Instance.SpendEnergy(Settings.energy.matchEnergyCost);
        LeaderboardManager.Instance.PayForMatch();
        EventManager.Instance.Raise(new GoToPlay());
        Hub.CreateArena(null);
        MatchPreparer.Prepare();
        return MatchRunner.Start(Frame);
    }

    private void Meet(HexMapCellConfig cell)
    {
        diary.Meet($"mode {cell.gameMode}");
        foreach (var player in MatchInfo.instance.playersInfos!.Where(player => !player.human))
            diary.Meet($"opponent {player.mmrInfo.gubRaceId}");
    }

    /// <returns>Seconds.</returns>
    private static float WaitForEnd(GameManager game)
    {
        var seconds = 0f;
        for (; !game.GameHasEnded; seconds += Frame)
        {
            GameLoop.FrameUndrawn(Frame);
            if (seconds > MatchPlan.LongestMatch)
                throw new TimeoutException($"A match in {game.CurrentArena!.ArenaID} never ended");
        }
        return seconds;
    }

    /// <summary>What happens in a usual match, and its end by the odds that real ones showed.</summary>
    private static void Decide(GameManager game, float gap)
    {
        var race = Hub.PlayerGubSelected;
        for (var i = 0; i < 50; i++)
            EventManager.Instance.Raise(new GubSpawned { gubRaceId = race });
        for (var i = 0; i < 5; i++)
            EventManager.Instance.Raise(new GubEaten());
        for (var i = 0; i < 2; i++)
            EventManager.Instance.Raise(new TreeOrBushEaten { gubRaceId = race });
        if (Rng.Value < ChanceToWin(gap))
            game.KillEnemies();
        else
            game.KillHumanPlayer();
    }

    private static float ChanceToWin(float gap) => 1 / (1 + MathF.Exp(0.005f * gap - 0.55f));

    private void Remember(bool won)
    {
        var race = Hub.PlayerGubSelected;
        m_losses[race] = won ? 0 : m_losses.GetValueOrDefault(race) + 1;
        if (m_losses[race] == LossesInARow)
            (m_losses[race], m_restsUntil[race]) = (0, diary.Matches.Count + MatchesOfRest);
    }
}
