using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>Plays one whole match without a window, every player driven by the computer, as fast as it goes.</summary>
internal sealed class MatchRunner
{
    private const float LongestMatch = 600;
    private const int CrowdSize = 100;

    private readonly Dictionary<SpellID, int> m_casts = [];
    private readonly List<double> m_stepMilliseconds = [];
    private readonly Dictionary<string, float> m_eaten = [];

    public record Result(
        float Seconds, string Reason, GubRaceID WinnerRace, bool HumanWon, string Gubs, IReadOnlyDictionary<SpellID, int> Casts,
        double MeanStep, double WorstStep, int MostGubs, string Fault, IReadOnlyDictionary<string, float> Eaten);

    public static Result Play(int seed, GameModeType mode, GubRaceID? race = null, string? arena = null)
    {
        SetUp(seed, mode, race, arena);
        return new MatchRunner().Play();
    }

    /// <summary>A player who has finished the tutorial and is about to enter a match.</summary>
    /// <param name="arena">Where to play, like "Arenas/Frost/Slope"; else in any of the mode, or the first world's.</param>
    public static void SetUp(int seed, GameModeType mode = GameModeType.Classic, GubRaceID? race = null, string? arena = null)
    {
        App.Reset();
        Rng.Seed(seed);
        Settings.LoadBuiltIn();
        var metagame = MetagameInfo.Instance;
        metagame.ForceSkipTutorial();
        if (race != null)
            metagame.PlayerGubSelected = race.Value;
        var modes = GameModeManager.Instance;
        modes.CurrentGameMode = mode;
        modes.ArenaPrefab = arena == null ? modes.LoadCurrentRandomArena(WorldID.Undefined) : Resources.Require<ArenaTemplate>(arena);
        metagame.arena = modes.ArenaPrefab!.CreateArena();
        MatchInfo.instance.playersInfos = null;
    }

    private Result Play()
    {
        EventManager.Instance.AddListener<SpellCasted>(CountCast);
        EventManager.Instance.AddListener<ShrinkableElementConsumption>(CountMeal);
        Scenes.Load("GameplayScene");
        var (most, clock) = (0, new Stopwatch());
        GameManager? game = null;
        var playing = 0f;
        while (playing < LongestMatch)
        {
            clock.Restart();
            GameLoop.Frame(Time.FixedDelta);
            GameLoop.EndFrame();
            game = GameManager.Instance;
            if (game is not { GameHasStarted: true })
            {
                if (Time.Now > 60)
                    break;
                continue;
            }
            if (playing == 0)
                game.HumanPlayer!.CreateAI(AIBehaviour.Mixed);
            playing += Time.FixedDelta;
            var gubs = game.GetAllGubsCount;
            most = Math.Max(most, gubs);
            if (gubs >= CrowdSize)
                m_stepMilliseconds.Add(clock.Elapsed.TotalMilliseconds);
            if (game.GameHasEnded)
                break;
        }
        EventManager.Instance.RemoveListener<SpellCasted>(CountCast);
        EventManager.Instance.RemoveListener<ShrinkableElementConsumption>(CountMeal);
        return Sum(game, playing, most);
    }

    private Result Sum(GameManager? game, float playing, int most)
    {
        var roster = MatchInfo.instance.playersInfos ?? [];
        var fault = game is not { GameHasStarted: true } ? "never began" : !game.GameHasEnded ? "never ended" : FindBadNumber(game);
        return new Result(playing, game?.ResultReason ?? "", roster.FirstOrDefault()?.mmrInfo.gubRaceId ?? GubRaceID.Undefined,
            roster.FirstOrDefault()?.human ?? false,
            string.Join(" ", roster.Select(info => $"{info.mmrInfo.gubRaceId}:{game?.GetPlayerManager(info.index)?.gubsCount}")),
            m_casts, m_stepMilliseconds.DefaultIfEmpty().Average(), m_stepMilliseconds.DefaultIfEmpty().Max(), most, fault, m_eaten);
    }

    private static string FindBadNumber(GameManager game)
    {
        foreach (var player in game.GetPlayerManagerList())
        {
            if (player.gubsCount < 0 || player.manaPoints < 0 || !float.IsFinite(player.manaPoints))
                return $"player {player.index}: {player.gubsCount} Gubs, {player.manaPoints} mana";
            if (player.GetAliveGubs().Exists(gub => !float.IsFinite(gub.Object.Position.LengthSquared()) || !float.IsFinite(gub.sizeFactor)))
                return $"player {player.index} has a Gub nowhere";
        }
        return "";
    }

    private void CountCast(SpellCasted message) => m_casts[message.spellID] = m_casts.GetValueOrDefault(message.spellID) + 1;

    private void CountMeal(ShrinkableElementConsumption message)
    {
        var kind = message.shrinkableElement!.GetAnalyticsId();
        m_eaten[kind] = m_eaten.GetValueOrDefault(kind) + message.value;
    }
}
