using System.Collections;

namespace Mirelo;

/// <summary>There is more than one Gub now: the player swipes to another one and takes it.</summary>
public class Tutorial10MenuProcessor : BaseTutorialMenuProcessor
{
    /// <summary>The finger's way to the next card. It turns round when a wild swipe has gone past the Gub.</summary>
    public SceneObject m_swipeFrom = null!;
    public SceneObject m_swipeTo = null!;

    private static MetagameInfo Hub => MetagameInfo.Instance;

    protected override IEnumerator StartTutorial()
    {
        if (Hub.PlayerProgress.NumUnlockedGubs <= 1 || Scenes.FindComponent<GubSelectCarousel>() is not { } carousel)
        {
            Complete();
            yield break;
        }
        CompleteAfterEvent<GubSelected>();
        LetCardsBeSwipedOnly();
        while (true)
        {
            yield return SwipeStep(carousel);
            // The swipe ends here.
            LeadTo("SelectGub", "Cards");
            yield return Wait.Until(() => carousel.IsInIdle);
            ToggleUiObject("Carousel");
            yield return Wait.Until(() => StepsToNewGub(carousel) != 0);
        }
    }

    private IEnumerator SwipeStep(GubSelectCarousel carousel)
    {
        ClearHand();
        ActivateAttentionItem("Cards");
        Darken();
        ToggleUiObject("Carousel");
        while (StepsToNewGub(carousel) is var steps and not 0)
        {
            if (steps > 0 != m_swipeFrom.Position.X > m_swipeTo.Position.X)
                (m_swipeFrom, m_swipeTo) = (m_swipeTo, m_swipeFrom);
            yield return LaunchFingerAnimation(m_swipeFrom, m_swipeTo, () => Math.Sign(StepsToNewGub(carousel)) != Math.Sign(steps), useTutorialCanvas: true);
        }
    }

    /// <summary>How many cards further the nearest Gub is that could be taken; 0 while it's in the middle.</summary>
    private static int StepsToNewGub(GubSelectCarousel carousel) =>
        carousel.items.OfType<GubCardCarouselProxy>().Select(item => item.m_card)
            .Where(card => Hub.PlayerProgress.IsGubUnlocked(card.gubRaceId) && card.gubRaceId != Hub.PlayerGubSelected)
            .Select(card => card.indexInCarousel - carousel.GetSelectedIndex()).MinBy(Math.Abs);

    /// <summary>A tap on one brings it to the middle, but doesn't lead away from here.</summary>
    private static void LetCardsBeSwipedOnly()
    {
        foreach (var card in Scenes.FindComponents<GubSelectionCard>(includeInactive: true))
            foreach (var button in card.Object.GetAllInChildren<Button>(includeInactive: true))
                button.Enabled = false;
    }
}
