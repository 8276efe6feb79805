/*
 * Turns the steps of the opening into what is on the screen: the chest, one large picture at a
 * time, then the row of small cards. The step logic calls ShowChest, BurstChest, ShowItem and
 * ShowCards in that order for a chest, while a bundle starts at ShowItem or ShowCards. Enter calls
 * ShowControls at each change of m_step, so buttons and hints follow the step alone. The clips
 * started here report back to the scene, which then moves on.
 */
using static QModules.Localization.Localization;

namespace Mirelo;

// What can be seen of each step. The templates choose the motions; see the operations above that they report to.
public partial class GachaOpeningScene
{
    private const string ChestAppearance = "ChestAppearance";
    private const string OpenChestLeaves = "OpenChestLeaves";

    public GachaItemVisualSettings m_visualSettings = null!;

    /// <summary>Covers the screen: one may tap anywhere.</summary>
    public Button m_continueButton = null!;

    /// <summary>Tells that one may. The chest has a hint of its own.</summary>
    public SceneObject m_continueHint = null!;

    public Button m_claimButton = null!;
    public Clip? m_claimClip;

    /// <summary>Tells why there are coins in place of something else.</summary>
    public Label m_coinsNote = null!;

    public SceneObject m_chestVisual = null!;
    public ClipPlayer m_chestAnimation = null!;
    public Image m_chestImage = null!;

    /// <summary>The open chest, out of which the things come.</summary>
    public ClipPlayer m_openChest = null!;
    public Image m_openChestImage = null!;

    public GachaOpeningItemCounter m_itemCounter = null!;

    // A large picture for each kind of thing.
    public GachaRewardItemVisual m_singleGubVisual = null!;
    public GachaRewardItemVisual m_singleItemVisual = null!;
    public GachaRewardItemVisual m_singleShardVisual = null!;
    public GachaRewardItemVisual m_singleArtefactVisual = null!;
    public GachaRewardItemVisual m_singleArtefactShardVisual = null!;

    // The row at the end.
    public SceneObject m_finalTitle = null!;
    public SceneObject m_rewardsContainer = null!;
    public UiRect m_itemsContainer = null!;
    public UiRect m_itemsScalingContainer = null!;
    public RowLayout m_itemsLayout = null!;
    public Template<GachaListRewardItem> m_card = null!;
    public float m_cardWidth;

    /// <summary>
    /// In the order of m_rewards, and filled by ShowCards before the first card appears:
    /// AnimateNextResult counts from the end of this list with the number of cards still to come.
    /// </summary>
    private readonly List<GachaListRewardItem> m_rewardVisuals = [];
    /// <summary>
    /// Set by ShowOnly alone. OnContinue needs it in the ItemShown step to start the hiding.
    /// </summary>
    private GachaRewardItemVisual? m_currentRewardVisual;

    /// <summary>
    /// ShowOnly hides just what is listed here, so a picture for a new kind has to be added.
    /// </summary>
    private GachaRewardItemVisual[] LargeVisuals =>
        [m_singleGubVisual, m_singleItemVisual, m_singleShardVisual, m_singleArtefactVisual, m_singleArtefactShardVisual];

    /// <summary>Everything begins hidden.</summary>
    protected override void OnCreated()
    {
        ShowOnly(null);
        foreach (var thing in (SceneObject[])[m_chestVisual, m_openChest.Object, m_itemCounter.Object, m_finalTitle, m_rewardsContainer, m_leaderboardScreenVisual])
            thing.SetActive(false);
        // The step is still Idle, so this blocks the continue button and hides the claim button,
        // the hint and the note.
        ShowControls();
    }

    private void ShowControls()
    {
        // The same two steps in which OnContinue does something. The large hint is for ItemShown
        // only.
        var canContinue = m_step is Step.ChestCanBeOpened or Step.ItemShown;
        m_continueHint.SetActive(m_step == Step.ItemShown);
        m_continueButton.Interactable = canContinue;
        m_claimButton.Object.SetActive(m_step == Step.CanBeClaimed);
        m_coinsNote.Object.SetActive(m_step == Step.CanBeClaimed && m_coinsNote.Text != "");
    }

    /// <summary>Empty when the player gets everything as it was meant.</summary>
    private string TellWhyCoins(List<Reward> meant)
    {
        // Compares what was meant with m_rewards, which Init must have set before. Only the first
        // shortage found is told: 10 energy meant and 4 got leaves 6 missing, so the energy text
        // is chosen even if shards are short too.
        if (Missing(reward => reward.energy) > 0)
            return GetTranslation("MRL_STR_ENERGY_CONVERTED");
        // Shards, Gubs and artefacts go into one sum. One Gub meant and ten shards got makes 1 -
        // 10 = -9, which counts as nothing missing.
        if (Missing(reward => reward.shards.Values.Sum() + reward.gubs.Count + reward.artefactIds.Count) > 0)
            return GetTranslation("MRL_STR_REWARD_CONVERSION_INFO");
        var tokens = Missing(reward => reward.GetCurrency(CurrencyType.LeaderboardToken));
        return tokens > 0 ? string.Format(GetTranslation("MRL_STR_LEADERBOARD_TOKENS_CONVERTED"), TokenManager.ConvertTokensToCoins(tokens)) : "";

        int Missing(Func<Reward, int> amount) => meant.Sum(amount) - m_rewards.Sum(amount);
    }

    private void ShowChest(string gachaId)
    {
        // The chest may follow a contest result within the same scene.
        m_leaderboardScreenVisual.SetActive(false);
        m_chestVisual.SetActive(true);
        // Without looks the images keep the sprites they have. Both are set now, though the open
        // chest is seen only after BurstChest; lacking an open icon, it uses the closed one.
        if (m_visualSettings.GetChestVisualData(GachaSettings.GetGachaVisualId(gachaId)) is { } looks)
            (m_chestImage.Sprite, m_openChestImage.Sprite) = (looks.gachaIcon, looks.openIcon ?? looks.gachaIcon);
        // The clip should report CanSkipChest and OnChestDisplayed. If no report comes, OnFrame
        // opens the chest after LongestAnimation.
        m_chestAnimation.Play(ChestAppearance);
    }

    private void BurstChest()
    {
        m_chestVisual.SetActive(false);
        m_openChest.Object.SetActive(true);
        m_openChest.Play();
    }

    private void ShowItem(Reward reward)
    {
        // m_count is already lowered for this item. Of three things the first shows 2 without
        // animation, the second changes it to 1, and the third gives 0, which hides the counter.
        if (m_isGacha)
            m_itemCounter.Show(m_count, animated: m_count < m_rewards.Count - 1);
        var visual = reward switch
        {
            { shards.Count: > 0 } => m_singleShardVisual,
            { gubs.Count: > 0 } => m_singleGubVisual,
            { artefactIds.Count: > 0 } => m_singleArtefactVisual,
            { artefactShards.Count: > 0 } => m_singleArtefactShardVisual,
            _ => m_singleItemVisual,
        };
        ShowOnly(visual);
        // Init fills the picture before its animation starts.
        visual.Init(reward, individual: !m_isGacha);
        visual.PlayShowAnimation();
    }

    private void ShowOnly(GachaRewardItemVisual? visual)
    {
        m_currentRewardVisual = visual;
        foreach (var other in LargeVisuals)
            other.Show(other == visual);
    }

    private void ShowCards()
    {
        ShowOnly(null);
        m_openChest.Play(OpenChestLeaves);
        m_itemCounter.Object.SetActive(false);
        m_finalTitle.SetActive(true);
        m_rewardsContainer.SetActive(true);
        // One scale for all cards, set on their common container, so it is worked out before any
        // card is made.
        var scale = FitCards(m_rewards.Count);
        foreach (var reward in m_rewards)
        {
            var card = m_card.Instantiate(m_itemsLayout.Object);
            card.Init(reward, scale, this);
            m_rewardVisuals.Add(card);
        }
    }

    /// <summary>Many cards shrink together until all stand in the row.</summary>
    private float FitCards(int count)
    {
        var padding = m_itemsLayout.Padding;
        // With cards 200 wide, spacing 20 and padding 10 on both sides, eight need 1600 + 140 + 20
        // = 1760. In a container 880 wide the scale is 0.5; four need just 880 and stay at 1.
        var needed = m_cardWidth * count + m_itemsLayout.Spacing * (count - 1) + padding.Left + padding.Right;
        var scale = MathF.Min(1, m_itemsContainer.Size.X / needed);
        m_itemsScalingContainer.Object.LocalScale = new Vector2(scale);
        return scale;
    }

    /// <summary>Returns how long it takes.</summary>
    private float PlayClaim()
    {
        // With 0 Close doesn't wait and leaves at once; otherwise the scene stays for the length
        // of the clip.
        if (m_claimClip == null || m_claimButton.Get<ClipPlayer>() is not { } player)
            return 0;
        player.Play(m_claimClip);
        return m_claimClip.Length;
    }
}
