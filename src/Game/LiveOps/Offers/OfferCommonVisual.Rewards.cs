/*
 * Turns an offer's content and overrides into split, sorted rewards, and lays rewards out on
 * cards. GetParsedReward returns m_rewards whole, while ShowRewards leaves out those that can't be
 * displayed. The layout decides whether a single card or a row of reused cards is filled.
 */
namespace Mirelo;

// The things that the offer gives, each on a card of its own.
public partial class OfferCommonVisual
{
    public UiRect m_singleRewardContainer = null!;
    public RewardCommonVisual m_singleReward = null!;
    public UiRect m_rewardContainer = null!;

    /// <summary>Reused; more are made when an offer holds more.</summary>
    public List<RewardCommonVisual> m_preinstantiatedRewardVisuals = [];
    public Template<RewardCommonVisual> m_rewardTemplate = null!;

    /// <summary>With so many things all become smaller.</summary>
    public int m_applySmallSettingsAfter = 4;
    public float m_rewardNormalScale = 1;
    public float m_rewardSmallScale = 0.8f;
    public float m_rewardNormalY = 1;
    public float m_rewardSmallY = 1;

    /// <summary>
    /// GetParsedReward hands out this very list and not a copy, so a caller who changes it changes
    /// it here too.
    /// </summary>
    private List<Reward> m_rewards = [];

    /// <summary>Just what a purchase has to give.</summary>
    public List<Reward> GetParsedReward() => m_rewards;

    private static List<Reward> ParseReward(OnlineOffer offer)
    {
        OffersRandomRewardHelper.CheckRandomRewards(offer);
        var manager = OffersManager.Instance;
        return OnlineReward.ToGameReward(offer.content, manager.GetRewardOverride(offer.id), manager.GetArtefactRewardOverride(offer.id)).SplitSorted();
    }

    private void ShowRewards(OfferVisualSettings.OfferLayoutSettings? layout, Color? textColor)
    {
        var shown = m_rewards.Where(reward => reward.CanDisplay()).ToList();
        if (layout is { showSingleReward: true })
        {
            // Gets null when none of the rewards can be displayed.
            m_singleReward.Init(shown.FirstOrDefault());
            return;
        }
        // With a limit of 4, three cards keep the normal size and four are already small.
        var isNormal = shown.Count < m_applySmallSettingsAfter;
        m_rewardContainer.Object.LocalScale = new Vector2(isNormal ? m_rewardNormalScale : m_rewardSmallScale);
        m_rewardContainer.AnchoredPosition = m_rewardContainer.AnchoredPosition with { Y = isNormal ? m_rewardNormalY : m_rewardSmallY };
        // The pool grows but never shrinks: six rewards on four cards add two, and the loop below
        // hides those that a shorter offer doesn't need.
        while (m_preinstantiatedRewardVisuals.Count < shown.Count)
            m_preinstantiatedRewardVisuals.Add(m_rewardTemplate.Instantiate(m_rewardContainer.Object));
        for (var i = 0; i < m_preinstantiatedRewardVisuals.Count; i++)
        {
            var card = m_preinstantiatedRewardVisuals[i];
            card.Object.SetActive(i < shown.Count);
            if (i >= shown.Count)
                continue;
            card.Init(shown[i]);
            card.EnableFx(false);
            // Without a colour the card keeps the one it has.
            if (textColor is { } color)
                card.SetTextColor(color);
        }
    }
}
