/*
 * Plays the linear map's migration in two steps, each started by an event. Preparing collects the
 * carousel's world cards, locks those after the first and goes back to the start; animating then
 * visits the worlds up to the highest unlocked one. The second step relies on the cards and the
 * index stored by the first: without them its loop has nothing to visit.
 */
using System.Collections;

namespace Mirelo;

/// <summary>After a migration to the linear map, walks along its worlds and shows what was paid in each.</summary>
public class LinearMapMigrationController : Component
{
    private const float RewardInterval = 0.2f;
    private const float TimeOnTheWay = 1.5f;
    private const float TimeInWorld = 0.7f;

    public Carousel m_carousel = null!;

    private List<StageSelectionCard> m_worldCards = [];
    private int m_worldsToUnlock;

    protected override void OnEnabled()
    {
        this.Hear<NeedToPrepareLinearMigration>(PrepareMigration);
        this.Hear<NeedToAnimateLinearMigration>(AnimateMigration);
    }

    private void PrepareMigration(NeedToPrepareLinearMigration message)
    {
        // Other carousel items are left out, so an index here counts world cards; the same index
        // is later handed to the carousel.
        m_worldCards = [.. m_carousel.items.OfType<StageSelectionCard>()];
        m_worldsToUnlock = MetagameInfo.Instance.GetHighestUnlockedWorldInd();
        foreach (var card in m_worldCards.Skip(1))
        {
            card.Lock();
            card.ApplyRewardMultiplier(message.rewardsToShow, message.multiplier);
        }
        m_carousel.SelectItem(0, animated: false);
    }

    private void AnimateMigration(NeedToAnimateLinearMigration message) => Run(Animate(message));

    private IEnumerator Animate(NeedToAnimateLinearMigration message)
    {
        EventManager.Instance.Raise(new ShouldChangeMenuTouchBlock { enable = true });
        // The highest index is included: 2 means worlds 0, 1 and 2, which takes 5.1 seconds of
        // fixed waits besides the carousel's own movement. The second condition guards against
        // fewer cards than worlds.
        for (var i = 0; i <= m_worldsToUnlock && i < m_worldCards.Count; i++)
            yield return ShowIndividualWorld(i, message);
        // Lifts the block raised above, so a new way out of the loop must still come through here.
        EventManager.Instance.Raise(new ShouldChangeMenuTouchBlock { enable = false });
    }

    private IEnumerator ShowIndividualWorld(int index, NeedToAnimateLinearMigration message)
    {
        // The first world was selected during preparation and needs no travel.
        if (index > 0)
        {
            yield return m_carousel.AnimateSelectItem(index);
            yield return Wait.Seconds(TimeOnTheWay);
        }
        // Runs on the card and isn't waited for: the walk moves on after TimeInWorld even if the
        // rewards are still playing.
        m_worldCards[index].Run(m_worldCards[index].ShowAllMilestoneRewards(message.rewardsToShow, RewardInterval, message.multiplier));
        yield return Wait.Seconds(TimeInWorld);
    }
}
