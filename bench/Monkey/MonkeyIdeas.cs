/*
 * Thinks of the next few steps and leaves it to the caller to do them. Think takes a deed for the
 * battle or an idea drawn by weight, and adds a pause. The taps it reads are the ones that
 * MonkeyHands goes on counting, so controls that were tapped seldom are preferred. Some ideas are
 * lazy: the caller has to do each step before asking for the next, because later steps are chosen
 * from the screen that the earlier ones left.
 */
namespace Mirelo.Bench;

/// <summary>What comes into a monkey's mind: mostly the controls that it has tapped least, several of them at once and more than once.</summary>
internal sealed class MonkeyIdeas
{
    private const int Hour = 3600;
    private const int Day = 24 * Hour;

    /// <summary>
    /// A step is saved as one line whose fields are split at a vertical bar, so a text here must
    /// hold neither a bar nor a line break.
    /// </summary>
    private static readonly string[] s_texts = ["ANN", "ß漢🙂", "          ", "<color=red>", "0", new string('W', 60), "{0}"];
    private static readonly string[] s_chests = ["ArtefactsSmall", "Standard", "ArtefactsPremium"];
    /// <summary>
    /// In seconds; the negative ones set the clock back. Even 40 days, 3456000, fits exactly into
    /// the float that carries it.
    /// </summary>
    private static readonly int[] s_leaps = [60, Hour, Day, 7 * Day, 40 * Day, -Hour, -Day];

    private readonly Random m_random;
    private readonly float m_frameTime;
    private readonly IReadOnlyDictionary<string, int> m_taps;
    private readonly (int Weight, Func<IEnumerable<MonkeyStep>> Think)[] m_ideas;

    /// <param name="frameTime">Of the machine.</param>
    /// <param name="taps">How often each control was tapped so far.</param>
    public MonkeyIdeas(Random random, float frameTime, IReadOnlyDictionary<string, int> taps)
    {
        (m_random, m_frameTime, m_taps) = (random, frameTime, taps);
        // The weights only count relative to their sum, now 1041, so tapping controls makes up
        // about half. Each idea is a function, so that its numbers are drawn and its controls
        // looked up anew whenever it is chosen.
        m_ideas =
        [
            (520, () => TapControls(NewPlayer.Usable<Control>())),
            (70, () => [Anywhere(MonkeyDeed.Press), Wait(0, 2), Anywhere(MonkeyDeed.Release)]),
            (70, () => [Anywhere(MonkeyDeed.Press), Wait(0, 3), Anywhere(MonkeyDeed.Move), Wait(0, 3), Anywhere(MonkeyDeed.Move), Anywhere(MonkeyDeed.Release)]),
            (40, () => [Anywhere(Chance(0.5) ? MonkeyDeed.Press : MonkeyDeed.Release) with { N = m_random.Next(3) }, Anywhere(MonkeyDeed.Move) with { N = m_random.Next(3) }]),
            (30, () => [Anywhere(MonkeyDeed.Move), new(MonkeyDeed.Wheel, N: m_random.Next(-5, 6))]),
            (50, () => [new(MonkeyDeed.Key, nameof(Key.Escape))]),
            (30, () => [new(MonkeyDeed.Key, nameof(Key.Escape)), Wait(0, 3), new(MonkeyDeed.Key, nameof(Key.Escape))]),
            (30, () => [new(MonkeyDeed.Key, ((Key)m_random.Next(1, (int)Key.Alt + 1)).ToString())]),
            (20, () => [new(MonkeyDeed.Type, OneOf(s_texts))]),
            (20, () => [new(MonkeyDeed.Resize, N: m_random.Next(MonkeyHands.Sizes.Length))]),
            (20, () => [new(MonkeyDeed.Focus, N: 0), Wait(0, 20), new(MonkeyDeed.Focus, N: 1)]),
            (15, () => [new(MonkeyDeed.Hide, N: m_random.Next(1, 2000))]),
            (20, () => [new(MonkeyDeed.Language, OneOf(Traveller.Languages))]),
            (15, () => [new(MonkeyDeed.Clock, N: OneOf(s_leaps))]),
            (15, () => [new(MonkeyDeed.Online, N: Chance(0.4) ? 0 : 1)]),
            (15, () => [new(MonkeyDeed.Wait, X: 0.5f + m_random.NextSingle() * 3, N: 1)]),
            (8, () => [Wait(300, 301)]),
            (2, () => [new(MonkeyDeed.Trouble, N: m_random.Next(MonkeyHands.Troubles.Length))]),
            (4, () => [new(MonkeyDeed.Gift)]),
            (10, () => [new(MonkeyDeed.Tire)]),
            (25, CollectMissions),
            (5, () => [new(MonkeyDeed.Succeed)]),
            (2, () => [new(MonkeyDeed.Chest, OneOf(s_chests))]),
            (4, () => [new(MonkeyDeed.Restart)]),
            (1, () => [new(MonkeyDeed.ChangeDevice)]),
        ];
    }

    public IEnumerable<MonkeyStep> Think()
    {
        var ideas = IsInBattle && Chance(0.4) ? Fight() : ThinkOfAnything();
        // 55% of the pauses last 0 to 3 frames, 31.5% (0.45 x 0.7) last 4 to 39, and the other
        // 13.5% last 40 to 149.
        return ideas.Append(Chance(0.55) ? Wait(0, 4) : Chance(0.7) ? Wait(4, 40) : Wait(40, 150));
    }

    private static bool IsInBattle => GameManager.Instance is { GameHasStarted: true, GameHasEnded: false };

    private IEnumerable<MonkeyStep> ThinkOfAnything()
    {
        // Takes weights off the drawn number until it falls below zero. A 600 becomes 80, 10, then
        // -60, which chooses the third idea; 519 still chooses the first and 520 the second.
        var left = m_random.Next(m_ideas.Sum(idea => idea.Weight));
        return m_ideas.First(idea => (left -= idea.Weight) < 0).Think();
    }

    private IEnumerable<MonkeyStep> Fight()
    {
        if (Chance(0.06))
            return [new MonkeyStep(Chance(0.7) ? MonkeyDeed.Win : MonkeyDeed.Lose)];
        if (Scenes.FindComponents<SpellButton>() is not { Count: > 0 } spells)
            return ThinkOfAnything();
        // Steps hold shares of the screen, so the point is divided by the size here and multiplied
        // again when the press is done.
        var from = ScriptedPlayer.PointOn(OneOf(spells).Object) / Screen.Size;
        return [new(MonkeyDeed.Press, X: from.X, Y: from.Y), Wait(1, 2), Anywhere(MonkeyDeed.Move), Wait(0, 5), Anywhere(MonkeyDeed.Move), Anywhere(MonkeyDeed.Release)];
    }

    /// <summary>By chance alone hardly one life in twenty gets so far. Each step is thought of when the one before it is done.</summary>
    private IEnumerable<MonkeyStep> CollectMissions() =>
        TapWithin<DailyMissionsButton>().Concat(TapWithin<DailyMissionPlate>()).Concat(TapWithin<DailyMissionAdsPopup>()).Prepend(new(MonkeyDeed.FinishMissions));

    private IEnumerable<MonkeyStep> TapWithin<T>() where T : Component
    {
        // Runs only once the caller gets this far, and so finds what the taps before it have
        // opened; making a list of the whole sequence first would break that. With nothing to tap
        // it yields no step, and the next kind has its turn.
        var usable = NewPlayer.Usable<Control>().FindAll(control => control.GetInParents<T>() != null);
        if (usable.Count == 0)
            yield break;
        foreach (var step in TapControls(usable))
            yield return step;
        yield return Wait(20, 60);
    }

    private List<MonkeyStep> TapControls(List<Control> usable)
    {
        if (usable.Count == 0)
            return [Anywhere(MonkeyDeed.Press), Anywhere(MonkeyDeed.Release)];
        var steps = new List<MonkeyStep>();
        for (var different = Chance(0.5) ? 1 : m_random.Next(2, 4); different > 0; different--)
        {
            // Chance adds up to 4 to each count, so a name tapped 4 times can't beat an untapped
            // one, but one tapped 3 times can. The counts change only when the steps are done, so
            // the next turn of this loop may choose the same name.
            var name = usable.Select(MonkeyHands.NameOf).MinBy(name => m_taps.GetValueOrDefault(name) + m_random.NextSingle() * 4)!;
            var alike = usable.Count(control => MonkeyHands.NameOf(control) == name);
            for (var times = Chance(0.6) ? 1 : m_random.Next(2, 4); times > 0; times--)
            {
                // X is the finger, 0 being the mouse, and Y decides whether it is held over a
                // frame. N stays below the number of controls with this name, which is at least 1.
                steps.Add(new MonkeyStep(MonkeyDeed.Tap, name, X: m_random.Next(3), Y: m_random.Next(2), N: m_random.Next(alike)));
                // Without this pause the next tap may fall into the same frame.
                if (Chance(0.5))
                    steps.Add(Wait(1, 5));
            }
        }
        return steps;
    }

    private MonkeyStep Anywhere(MonkeyDeed deed) => new(deed, X: m_random.NextSingle(), Y: m_random.NextSingle());

    /// <summary>So many frames, the last number excluded.</summary>
    private MonkeyStep Wait(int from, int to) => new(MonkeyDeed.Wait, X: m_frameTime, N: m_random.Next(from, to));

    private bool Chance(double share) => m_random.NextDouble() < share;

    private T OneOf<T>(IReadOnlyList<T> all) => all[m_random.Next(all.Count)];
}
