/*
 * Sets the game up from a seed, draws three races and steps the battle until it ends or a limit is
 * reached. The static Play calls SetUp first, because the reset and the seeding there must come
 * before the races are drawn, and then fills the roster in MatchInfo that Sum reads again. An
 * instance holds the tallies of one match: event listeners and the frame loop fill them, and Sum
 * turns them into a Result. Tune is static and is applied anew in each SetUp.
 */
using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>Plays one whole match without a window, every player driven by the computer, as fast as it goes.</summary>
internal sealed class MatchRunner
{
    private const float LongestMatch = 600;
    /// <summary>
    /// Only frames with at least this many Gubs are timed, so the step figures describe a crowded
    /// field.
    /// </summary>
    private const int CrowdSize = 100;

    /// <summary>Keys of the configuration's general row and the numbers to try in their place.</summary>
    public static string[][] Tune { get; set; } = [];

    private readonly Dictionary<SpellID, int> m_casts = [];
    private readonly List<double> m_stepMilliseconds = [];
    private readonly Dictionary<string, float> m_eaten = [];

    /// <summary>
    /// WinnerRace and HumanWon describe whoever stands first in the roster when the match is summed
    /// up. The steps are in milliseconds and are 0 when no frame was crowded; an empty Fault means
    /// that none was found.
    /// </summary>
    public record Result(
        float Seconds, string Reason, GubRaceID[] Races, GubRaceID WinnerRace, bool HumanWon, string Gubs, IReadOnlyDictionary<SpellID, int> Casts,
        double MeanStep, double WorstStep, int MostGubs, string Fault, IReadOnlyDictionary<string, float> Eaten);

    /// <summary>Three players of equal strength, whose races are drawn.</summary>
    /// <param name="race">The first player's race, when it isn't drawn.</param>
    /// <param name="level">Of all Gubs, counted from 0.</param>
    public static Result Play(int seed, GameModeType mode, GubRaceID? race = null, string? arena = null, int level = 5)
    {
        SetUp(seed, mode, race, arena);
        // The given race is filtered out before three are taken, so it can't appear twice, and
        // then replaces the first draw: with A given, B, C, D becomes A, C, D. Without a given
        // race the filter lets everything through.
        var races = MetagameInfo.Instance.GubsData.GetGubsIDs().Shuffle().Where(drawn => drawn != race).Take(3).ToList();
        if (race != null)
            races[0] = race.Value;
        MatchInfo.instance.playersInfos = [.. races.Select((drawn, index) => MakePlayer(drawn, index, level))];
        MatchPreparer.CalculateBattleStats(MatchInfo.instance.playersInfos);
        return new MatchRunner().Play();
    }

    /// <summary>A player who has finished the tutorial and is about to enter a match.</summary>
    /// <param name="arena">Where to play, like "Arenas/Frost/Slope"; else in any of the mode, or the first world's.</param>
    public static void SetUp(int seed, GameModeType mode = GameModeType.Classic, GubRaceID? race = null, string? arena = null)
    {
        App.Reset();
        Rng.Seed(seed);
        Settings.LoadBuiltIn();
        // Comes after LoadBuiltIn, since the numbers are written into the settings loaded there.
        // An unknown key throws, so a misspelt one can't pass as a result without effect.
        foreach (var pair in Tune)
        {
            var field = Settings.general.GetType().GetField(pair[0]) ?? throw new ArgumentException($"There is no key '{pair[0]}'");
            // The text is converted to the type of the field, so the same "5" serves an int or a
            // float; text that doesn't fit throws.
            field.SetValue(Settings.general, Convert.ChangeType(pair[1], field.FieldType));
        }
        var metagame = MetagameInfo.Instance;
        metagame.ForceSkipTutorial();
        if (race != null)
            metagame.PlayerGubSelected = race.Value;
        var modes = GameModeManager.Instance;
        // Set before the arena is chosen, because one that isn't given is drawn for the current
        // mode.
        modes.CurrentGameMode = mode;
        modes.ArenaPrefab = arena == null ? modes.LoadCurrentRandomArena(WorldID.Undefined) : Resources.Require<ArenaTemplate>(arena);
        metagame.arena = modes.ArenaPrefab!.CreateArena();
        // Clears the roster, so a caller has to assign its own after SetUp, as Play does.
        MatchInfo.instance.playersInfos = null;
    }

    /// <summary>
    /// Index 0 is the human. The index also picks the colours, so it must lie within the presets of
    /// the race.
    /// </summary>
    private static MatchInfo.PlayerInfo MakePlayer(GubRaceID race, int index, int level) => new()
    {
        index = index,
        nickname = $"{race} {index}",
        human = index == 0,
        mmrInfo = new MMRManager.MMRInfo { gubRaceId = race, gubLevel = level, preNightmareMmr = 1000 },
        gubColorPreset = GubLoadingInfo.GetColorPresets(race)[index],
        installedArtefacts = [],
    };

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
                // Gives up when the game clock passes 60 before the match has started. Playing is
                // still 0 then, and Sum reports "never began".
                if (Time.Now > 60)
                    break;
                continue;
            }
            // True only in the first frame after the start, since the time is advanced right
            // below; each player, the human too, gets its computer driver once.
            if (playing == 0)
                game.GetPlayerManagerList().ForEach(player => player.CreateAI(AIBehaviour.Aggressive));
            // Counts game time from the start of the match, not real time, so LongestMatch doesn't
            // depend on the speed of the machine.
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
        // The first case that fits wins: bad numbers are looked for only in a match that started
        // and ended.
        var fault = game is not { GameHasStarted: true } ? "never began" : !game.GameHasEnded ? "never ended" : FindBadNumber(game);
        // DefaultIfEmpty supplies a single 0 when no frame was timed; Average and Max would throw
        // on an empty list.
        return new Result(playing, game?.ResultReason ?? "", [.. roster.Select(info => info.mmrInfo.gubRaceId)],
            roster.FirstOrDefault()?.mmrInfo.gubRaceId ?? GubRaceID.Undefined, roster.FirstOrDefault()?.human ?? false,
            string.Join(" ", roster.Select(info => $"{info.mmrInfo.gubRaceId}:{game?.GetPlayerManager(info.index)?.gubsCount}")),
            m_casts, m_stepMilliseconds.DefaultIfEmpty().Average(), m_stepMilliseconds.DefaultIfEmpty().Max(), most, fault, m_eaten);
    }

    private static string FindBadNumber(GameManager game)
    {
        foreach (var player in game.GetPlayerManagerList())
        {
            // NaN is not less than 0, so the comparison alone would let it through; hence the
            // separate test for a finite number.
            if (player.gubsCount < 0 || player.manaPoints < 0 || !float.IsFinite(player.manaPoints))
                return $"player {player.index}: {player.gubsCount} Gubs, {player.manaPoints} mana";
            // The squared length tests both coordinates at once, since one that is NaN or infinite
            // makes the sum so too.
            if (player.GetAliveGubs().Exists(gub => !float.IsFinite(gub.Object.Position.LengthSquared()) || !float.IsFinite(gub.sizeFactor)))
                return $"player {player.index} has a Gub nowhere";
        }
        return "";
    }

    private void CountCast(SpellCasted message) => m_casts[message.spellID] = m_casts.GetValueOrDefault(message.spellID) + 1;

    /// <summary>
    /// Adds up the amounts consumed for each kind, not the number of meals.
    /// </summary>
    private void CountMeal(ShrinkableElementConsumption message)
    {
        var kind = message.shrinkableElement!.GetAnalyticsId();
        m_eaten[kind] = m_eaten.GetValueOrDefault(kind) + message.value;
    }
}
