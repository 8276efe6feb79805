/*
 * Plays one life of the game and keeps its steps, so that the same life can be lived again. Play,
 * HurryThroughTutorial and Repeat pass their steps to Do inside Guard, which then lets a calm
 * player find the way, checks the menu and turns an exception into a finding. Do gives calm and
 * hurried steps to CalmPlayer and the others to MonkeyHands. One random source serves both ideas
 * and moods, so one more draw anywhere changes the rest of a seed's life.
 */
namespace Mirelo.Bench;

/// <summary>Uses the real screens like a small child and a speedrunner together; now and then a sensible player takes over and has to get on.</summary>
internal sealed class Monkey(WatchedGame game, int seed)
{
    private const int StepsBetweenCalm = 80;
    private const int Moods = 10000;

    private readonly Random m_random = new SteadyRandom(seed);
    private readonly MonkeyHands m_hands = new(game);

    /// <summary>All that was done so far.</summary>
    public List<MonkeyStep> Steps { get; } = [];

    public IReadOnlyDictionary<string, int> Taps => m_hands.Taps;

    /// <summary>After these nothing that follows would tell anything new.</summary>
    private bool IsOver => game.Findings.Has("crash") || game.Findings.Has("stuck");

    public void Play(int length) => Guard(() =>
    {
        var ideas = new MonkeyIdeas(m_random, game.FrameTime, Taps);
        while (Steps.Count < length && !IsOver)
        {
            // The end is set once a round and an idea is finished once begun, so a round takes 80
            // steps or more, then a calm one. Even a length of 1 gives at least 81.
            for (var end = Steps.Count + StepsBetweenCalm; Steps.Count < end;)
                foreach (var step in ideas.Think())
                    Do(step);
            CalmDown();
        }
    });

    public void HurryThroughTutorial(int stages) => Guard(() => Do(new MonkeyStep(MonkeyDeed.Hurry, X: m_random.Next(Moods), N: stages)));

    public void Repeat(IEnumerable<MonkeyStep> steps) => Guard(() =>
    {
        foreach (var step in steps.TakeWhile(_ => !IsOver))
            Do(step);
    });

    private void Guard(Action play)
    {
        try
        {
            play();
            if (!IsOver)
                CalmDown();
            if (!IsOver)
                CheckMenu();
        }
        catch (Exception error)
        {
            game.Findings.Note("crash", error.Message, error.ToString());
        }
    }

    /// <summary>
    /// The mood is kept in X, so a repeated step gets the same calm player, whatever was drawn
    /// before it.
    /// </summary>
    private void CalmDown() => Do(new MonkeyStep(MonkeyDeed.CalmDown, X: m_random.Next(Moods), N: 1));

    private void Do(MonkeyStep step)
    {
        // Listed before it is done, so that a step that throws is still in the list, as the last
        // one.
        Steps.Add(step);
        game.Diary.Write(step.ToString());
        if (step.Deed is MonkeyDeed.CalmDown or MonkeyDeed.Hurry)
            LetCalmPlayerOn(step);
        else
            m_hands.Do(step);
    }

    private void LetCalmPlayerOn(MonkeyStep step)
    {
        // Takes back what earlier steps may have left: held fingers, a lost focus, no network, a
        // failing server. Clock, language and window size stay as they are.
        m_hands.LetGo();
        App.SetFocus(true);
        Engine.Desktop.IsOnline = true;
        game.Server.Trouble = null;
        var player = new CalmPlayer(game, new SteadyRandom((int)step.X)) { IsInHurry = step.Deed == MonkeyDeed.Hurry };
        for (var stage = 0; stage < step.N && player.FindTheWay();)
            stage++;
    }

    private void CheckMenu()
    {
        if (GachaManager.GetUnopenedGachas() is [var chest, ..] && MetagameInfo.Instance.TutorialStagesFinished)
            game.Findings.Add("a chest stays closed at the menu", chest.type);
        // Developers choose how fast time runs.
        if (Time.Scale != 1 && !App.IsDevelopmentBuild || App.IsPaused || Input.WantsText)
            game.Findings.Add("the menu isn't itself", $"time {Time.Scale}, paused {App.IsPaused}, reads text {Input.WantsText}");
        game.Money?.CheckStore();
        game.Restart();
        // Only a game that gets going again shows what it has loaded.
        CalmDown();
    }
}
