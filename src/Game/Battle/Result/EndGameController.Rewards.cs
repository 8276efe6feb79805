namespace Mirelo;

// The reward, and the video that multiplies it.
public partial class EndGameController
{
    public Button m_adsButton = null!;

    /// <summary>Its name stands in the button's text for the factor.</summary>
    public LocalizationVariable m_adsClaimXVar = null!;

    public ClipPlayer? m_rewardAnimation;
    public string m_rewardAnimName = "RewardTextAnimation";

    /// <summary>What celebrates won trophies, by the human's place.</summary>
    public List<SceneObject> m_cupsFx = [];

    public Template<MaxReachedPopup> m_maxMasteryPopup = null!;
    public float m_popupMasteryDelay = 1.5f;

    private float m_delayCount;
    private MaxReachedPopup? m_newRank;

    public void OnAdsButtonPressed()
    {
        // On the way out nobody would be here any more to pay for it.
        if (!m_isLeaving)
            AdsManager.instance.ShowRewardedAds(AdsManager.Placement.ResultScreen);
    }

    private void SetupRewards(Reward reward)
    {
        m_rewards = reward;
        m_rewardsPlate.SetupRewards(reward);
        if (reward.trophies > 0)
        {
            m_rewardAnimation?.Play(m_rewardAnimName);
            m_cupsFx.ElementAtOrDefault(m_rank)?.SetActive(true);
        }
        ExpectNewRank();
    }

    private void ExpectNewRank()
    {
        if (!Metagame.NeedShowGubLeveledUp())
            return;
        Metagame.SetNeedShowGubLeveledUp(false);
        m_delayCount = m_popupMasteryDelay;
    }

    private void CountDownToMasteryPopup()
    {
        // One that the video brought waits until the match's own was read.
        if (m_delayCount <= 0 || m_newRank.IsAlive())
            return;
        m_delayCount -= Time.Delta;
        if (m_delayCount <= 0)
            m_newRank = m_maxMasteryPopup.Instantiate(m_popupCanvas.Object);
    }

    /// <summary>It is told once only, so whoever is in a hurry gets it at once and sees it too.</summary>
    private Wait UntilNewRankIsSeen()
    {
        m_delayCount = MathF.Min(m_delayCount, 0.01f);
        return Wait.Until(() => m_delayCount <= 0 && !m_newRank.IsAlive());
    }

    private void SetupAdsButton()
    {
        if (Settings.ads.resultScreenActive && m_rewards.trophies > 0 && !IsTutorial)
        {
            m_adsClaimXVar.value = Decimals.Write(Settings.ads.resultScreenMultiplier);
            m_adsButton.GetInChildren<Label>()!.Text = Localization.GetTranslation("MRL_STR_CLAIM_X_MULTIPLIER");
            AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.ResultScreen);
            return;
        }
        m_adsButton.Object.SetActive(false);
        m_claimButton.Object.UiRect!.AnchoredPosition *= Vector2.UnitY;
    }

    private void OnRewardedVideoRewarded(RewardedVideoRewarded message)
    {
        if (message.placement != AdsManager.Placement.ResultScreen)
            return;
        m_adsButton.Interactable = false;
        var extra = MathF.Max(0, Settings.ads.resultScreenMultiplier - 1);
        Metagame.PlayerProgress.OnMatchCompletedGainedCurrency(CurrencyType.Soft, (int)MathF.Round(extra * m_rewards.GetCurrency(CurrencyType.Soft)));
        Metagame.PlayerProgress.OnMatchCompletedGainedTrophies((int)MathF.Round(extra * m_rewards.trophies));
        ExpectNewRank();
        OnClaimButtonPressed();
    }
}
