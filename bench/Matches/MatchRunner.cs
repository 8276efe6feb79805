using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>Plays one whole match without a window, as fast as it goes.</summary>
internal sealed class MatchRunner
{
    private const float LongestStart = 60;
    private const int CrowdSize = 100;

    /// <summary>Keys of the configuration's general row and the numbers to try in their place.</summary>
    public static string[][] Tune { get; set; } = [];

    private readonly MatchPlan m_plan;
    private readonly Dictionary<int, Dictionary<SpellID, int>> m_casts = [];
    private readonly Dictionary<int, string> m_spots = [];
    private readonly Dictionary<string, float> m_eaten = [];
    private readonly Dictionary<int, (int Dead, int Drowned)> m_deaths = [];
    private readonly List<double> m_stepMilliseconds = [];
    private float m_seconds;
    private float? m_firstMeal;
    private int m_mostGubs;
    private string m_fault = "";

    private MatchRunner(MatchPlan plan) => m_plan = plan;

    /// <summary>How one player did; the ranking has the winner first.</summary>
    /// <param name="Gubs">At the end.</param>
    /// <param name="Lost">Gubs that died, of whatever.</param>
    /// <param name="Kills">Enemy Gubs that this player's took.</param>
    /// <param name="Drowned">Gubs that the water took.</param>
    /// <param name="Spot">Where it began.</param>
    public record Player(GubRaceID Race, int Level, float Rating, bool Human, int Gubs, SpellID[] Spells, string[] Artefacts, int ArtefactsUsed,
        int Lost, int Kills, int Drowned, Dictionary<SpellID, int> Casts, string Spot);

    /// <param name="FirstMeal">Seconds until one player's Gub took another's; null when none did.</param>
    /// <param name="HasBellRung">The water was rising when the match ended.</param>
    /// <param name="MeanStep">Milliseconds of a frame with more than a hundred Gubs.</param>
    public record Result(
        int Seed, string Arena, float Seconds, string Reason, List<Player> Ranking, float? FirstMeal, bool HasBellRung,
        double MeanStep, double WorstStep, int MostGubs, string Fault, Dictionary<string, float> Eaten);

    /// <param name="prepare">Before the battle begins, for instance to listen to it.</param>
    /// <param name="watch">Called after each step with the seconds that have passed.</param>
    public static Result Play(MatchPlan plan, Action? prepare = null, Action<float>? watch = null)
    {
        // Neighbouring seeds would begin with similar draws.
        SetUp((int)((uint)plan.Seed * 2654435761u >> 3) ^ plan.Seed, plan.Mode, arena: plan.Arena);
        MatchInfo.instance.playersInfos = plan.MakeRoster();
        prepare?.Invoke();
        return new MatchRunner(plan).Play(watch);
    }

    /// <summary>A player who has finished the tutorial and is about to enter a match.</summary>
    /// <param name="arena">Where to play, like "Arenas/Frost/Slope"; else anywhere in the mode.</param>
    public static void SetUp(int seed, GameModeType mode = GameModeType.Classic, GubRaceID? race = null, string? arena = null)
    {
        App.Reset();
        Shots.Speak();
        Rng.Seed(seed);
        Settings.LoadBuiltIn();
        foreach (var pair in Tune)
        {
            var field = Settings.general.GetType().GetField(pair[0]) ?? throw new ArgumentException($"There is no key '{pair[0]}'");
            field.SetValue(Settings.general, Convert.ChangeType(pair[1], field.FieldType));
        }
        var metagame = MetagameInfo.Instance;
        metagame.ForceSkipTutorial();
        if (race != null)
            metagame.PlayerGubSelected = race.Value;
        var modes = GameModeManager.Instance;
        modes.CurrentGameMode = mode;
        if (mode == GameModeType.Classic)
            arena ??= ClassicArenas().TakeRandom();
        modes.ArenaPrefab = arena == null ? modes.LoadCurrentRandomArena(WorldID.Undefined) : Resources.Require<ArenaTemplate>(arena);
        metagame.arena = modes.ArenaPrefab!.CreateArena();
    }

    /// <summary>Loads the battle that has been prepared, up to the moment in which the players may act.</summary>
    public static GameManager Start(float frameTime = 1 / 60f)
    {
        var latest = Time.Now + LongestStart;
        Scenes.Load("GameplayScene");
        do
        {
            if (Time.Now > latest)
                throw new TimeoutException("The match never began");
            GameLoop.FrameUndrawn(frameTime);
            // Some modes explain themselves the first time.
            if (Scenes.FindComponent<SimplePopup>() is { } popup)
                (popup.m_okButton ?? popup.m_closeButton)?.Click();
        }
        while (GameManager.Instance is not { GameHasStarted: true });
        return GameManager.Instance;
    }

    /// <summary>Where classic matches take place; the tutorial's small fields are no part of it.</summary>
    public static List<string> ClassicArenas() =>
        [.. Resources.PathsIn("Arenas").Where(path => !path.StartsWith("Arenas/Tutorial/", StringComparison.Ordinal)).Order(StringComparer.Ordinal)];

    /// <summary>Each once, for they play the same in the looks of every land.</summary>
    public static List<string> ModeArenas() =>
        [.. Resources.LoadAll<GameModeArenasInfo>("GameModes").SelectMany(mode => mode.listArenaPrefabNames.Select(name => $"{GameModeFactory.ArenasFolder(mode.gameModeType)}/{name}"))];

    private Result Play(Action<float>? watch)
    {
        EventManager.Instance.AddListener<SpellCasted>(CountCast);
        EventManager.Instance.AddListener<ShrinkableElementConsumption>(CountMeal);
        var game = Start(Time.FixedDelta);
        NoteSpots(game);
        SeatHuman(game.HumanPlayer!);
        while (!game.GameHasEnded && m_seconds < m_plan.Until)
        {
            Step(game);
            watch?.Invoke(m_seconds);
        }
        if (!game.GameHasEnded && m_plan.Until == MatchPlan.LongestMatch)
            m_fault = "never ended";
        return Sum(game);
    }

    private void Step(GameManager game)
    {
        var start = Stopwatch.GetTimestamp();
        GameLoop.FrameUndrawn(Time.FixedDelta);
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        m_seconds += Time.FixedDelta;
        var gubs = game.GetAllGubsCount;
        m_mostGubs = Math.Max(m_mostGubs, gubs);
        if (gubs >= CrowdSize)
            m_stepMilliseconds.Add(milliseconds);
        if (m_fault == "")
            m_fault = FindBadNumber(game);
        foreach (var player in game.GetPlayerManagerList())
            CountDeaths(player);
    }

    private void CountDeaths(PlayerManager player)
    {
        if (player.KillCount > 0)
            m_firstMeal ??= m_seconds;
        var (dead, drowned) = m_deaths.GetValueOrDefault(player.index);
        var died = player.GubsDeadCount - dead;
        m_deaths[player.index] = (player.GubsDeadCount, drowned + (player.HasDrowned ? died : 0));
    }

    private void NoteSpots(GameManager game)
    {
        foreach (var player in game.GetPlayerManagerList())
            if (player.FirstGub is { } gub)
                m_spots[player.index] = game.CurrentArena!.Spots.MinBy(spot => Vector2.Distance(spot.Position, gub.Object.Position))!.Name;
    }

    private void SeatHuman(PlayerManager human)
    {
        if (m_plan.Human == Human.Computer)
            human.CreateAI(AIBehaviour.Mixed);
        else if (m_plan.Human == Human.Sensible)
            human.Object.Add<MatchHuman>();
    }

    private Result Sum(GameManager game)
    {
        var ranking = MatchInfo.instance.playersInfos!.Select(info =>
        {
            var player = game.GetPlayerManager(info.index)!;
            return new Player(info.mmrInfo.gubRaceId, info.mmrInfo.gubLevel, info.mmrInfo.preNightmareMmr, info.human, player.gubsCount,
                [.. player.playerConfiguration.GetSpellIds()], [.. player.GetActiveArtefacts().Keys], player.ArtefactsUsed,
                player.GubsDeadCount, player.KillCount, m_deaths[info.index].Drowned, m_casts.GetValueOrDefault(info.index, []), m_spots.GetValueOrDefault(info.index, "lost"));
        });
        if (!game.GameHasEnded)
            ranking = ranking.OrderByDescending(player => player.Gubs);
        return new Result(m_plan.Seed, game.CurrentArena!.m_arenaID, m_seconds, game.ResultReason ?? "", [.. ranking], m_firstMeal, SuddenDeathTimer.Instance is { secondsLeft: 0 },
            m_stepMilliseconds.DefaultIfEmpty().Average(), m_stepMilliseconds.DefaultIfEmpty().Max(), m_mostGubs, m_fault, m_eaten);
    }

    private static string FindBadNumber(GameManager game)
    {
        foreach (var player in game.GetPlayerManagerList())
        {
            if (player.gubsCount < 0 || player.manaPoints < 0 || !float.IsFinite(player.manaPoints))
                return $"player {player.index}: {player.gubsCount} Gubs, {player.manaPoints} mana";
            foreach (var gub in player.GetAliveGubs())
                if (!float.IsFinite(gub.Object.Position.LengthSquared()) || !float.IsFinite(gub.sizeFactor) || !float.IsFinite(gub.currentHP) || gub.currentHP < 0)
                    return $"player {player.index} has a Gub at {gub.Object.Position}, size {gub.sizeFactor}, health {gub.currentHP}";
        }
        return "";
    }

    private void CountCast(SpellCasted message)
    {
        if (!m_casts.TryGetValue(message.playerIndex, out var casts))
            m_casts[message.playerIndex] = casts = [];
        casts[message.spellID] = casts.GetValueOrDefault(message.spellID) + 1;
    }

    private void CountMeal(ShrinkableElementConsumption message)
    {
        var kind = message.shrinkableElement!.GetAnalyticsId();
        m_eaten[kind] = m_eaten.GetValueOrDefault(kind) + message.value;
    }
}
