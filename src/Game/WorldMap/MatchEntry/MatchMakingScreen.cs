/*
 * Prepares the match, plays a search for each opponent and then loads the battle. OnStart leads to
 * FindOpponents, which shows the human's card and runs one coroutine per opponent; each waits a
 * random time, reveals its card and calls EndAnimation. The shared counter m_activeAnimations
 * tells how many are still waiting, and the one that brings it to zero starts the ending. Cards
 * and their parents are indexed by place, with the human at 0, whereas search animations and texts
 * are indexed by place - 1.
 */
using System.Collections;

namespace Mirelo;

/// <summary>
/// Between the map and the battle. The opponents are chosen at once, but each lets the player wait a moment for it; when the
/// last one has come the battle loads.
/// </summary>
public class MatchMakingScreen : Component
{
    /// <summary>For each opponent: what shows while it is being searched, and the text with it.</summary>
    public SceneObject[] m_gubLoadingAnimations = [];
    public Label[] m_loadingTexts = [];

    /// <summary>The human's first. Each hangs in a parent that pops up with it.</summary>
    public List<ShortGubCard> m_gubCards = [];
    public ScaleTween[] m_gubCardsParents = [];

    // In seconds.
    public float m_minWaitingTime;
    public float m_maxWaitingTime;
    public float m_waitTimeAfterAnimation;
    public float m_textUpdateTime;
    public float m_timeToShowOutline = 1;

    public int m_maxTextAnimationSteps;
    public SceneObject m_finalLoadingAnimation = null!;
    public SceneObject m_leaderboardInfo = null!;

    /// <summary>
    /// Seconds left until the human's card gets its outline; at zero or below nothing is pending.
    /// </summary>
    private float m_showPlayerOutlineTime;
    private int m_activeAnimations;

    protected override void OnStart()
    {
        if (!Attempt.To("find opponents", FindOpponents))
            FailedStart.GoToMenu("There is nobody to play against");
    }

    private void FindOpponents()
    {
        MatchPreparer.Prepare();
        var players = MatchInfo.instance.playersInfos ?? [];
        // At least one opponent is needed, because the battle loads when the last opponent's wait
        // ends. More players than cards would run past the end of the card list.
        if (players.Count < 2 || players.Count > m_gubCards.Count)
            throw new InvalidOperationException($"The match has {players.Count} players");
        InitPlayerCard(players[0], 0);
        for (var i = 1; i < players.Count; i++)
        {
            // Raised once for each coroutine and lowered once in EndAnimation. The two must stay
            // paired, or the battle would load too early or not at all.
            m_activeAnimations++;
            Run(PretendToWaitForPlayer(players[i], i));
        }
        HideSpareSlots(players.Count - 1);
        m_showPlayerOutlineTime = m_timeToShowOutline;
        m_leaderboardInfo.SetActive(MetagameInfo.Instance.IsLeaderboardMatch());
        // Who leaves the game from here on leaves a match.
        MetagameInfo.Instance.PlayerProgress.SetMatchUnfinishedFlag(true);
    }

    protected override void OnFrame()
    {
        if (m_showPlayerOutlineTime <= 0)
            return;
        m_showPlayerOutlineTime -= Time.Delta;
        if (m_showPlayerOutlineTime <= 0)
            m_gubCards[0].ShowPlayerOutline(true);
    }

    private void HideSpareSlots(int opponents)
    {
        // With 2 opponents and 5 search animations, i runs from 2 to 4 and hides the slots of
        // places 3 to 5; the + 1 steps over the human's place.
        for (var i = opponents; i < m_gubLoadingAnimations.Length; i++)
            m_gubCardsParents[i + 1].Object.Parent!.SetActive(false);
    }

    private void InitPlayerCard(MatchInfo.PlayerInfo player, int place)
    {
        var card = m_gubCards[place];
        card.Setup(player, hasWon: false);
        card.ShowPlayerOutline(false);
        m_gubCardsParents[place].Object.SetActive(true);
        m_gubCardsParents[place].Play();
    }

    private IEnumerator PretendToWaitForPlayer(MatchInfo.PlayerInfo player, int place)
    {
        var text = m_loadingTexts[place - 1];
        // Each opponent draws its own wait between the two limits, so the cards can appear in any
        // order.
        var (left, untilNextText, step) = (Rng.Range(m_minWaitingTime, m_maxWaitingTime), m_textUpdateTime, 0);
        text.Text = TextAnimationTextForStep(step);
        while (left > 0)
        {
            left -= Time.Delta;
            untilNextText -= Time.Delta;
            if (untilNextText <= 0)
            {
                untilNextText = m_textUpdateTime;
                // With 3 steps the text shows one, two, three dots and then one again. Math.Max
                // keeps the divisor at 1 or more, as a remainder by zero would throw.
                step = (step + 1) % Math.Max(1, m_maxTextAnimationSteps);
                text.Text = TextAnimationTextForStep(step);
            }
            yield return Wait.EndOfFrame;
        }
        InitPlayerCard(player, place);
        m_gubLoadingAnimations[place - 1].SetActive(false);
        EndAnimation();
    }

    private static string TextAnimationTextForStep(int step) => Localization.GetTranslation("MRL_STR_SEARCHING") + new string('.', step + 1);

    private void EndAnimation()
    {
        m_activeAnimations--;
        // Opponents that arrive earlier stop here, so the ending runs once, after the last card is
        // shown.
        if (m_activeAnimations > 0)
            return;
        m_finalLoadingAnimation.SetActive(true);
        Run(EndingOfMatchMakingAnimation());
    }

    private IEnumerator EndingOfMatchMakingAnimation()
    {
        yield return Wait.Seconds(m_waitTimeAfterAnimation);
        Scenes.Load("GameplayScene");
    }
}
