/*
 * Fills the result screen in OnStart from MatchInfo.instance, or from placeholders when there was
 * no match. m_isExecutingAlone, m_rank and m_victory are settled first, because the cards, the
 * look, the reward and the offer to save a streak depend on them. The flight of the rewards reads
 * m_rewards and therefore follows SetupRewards. Afterwards OnFrame turns the glow and counts down
 * to a popup, while the messages heard since OnEnabled keep the balance and the offer up to date.
 */
namespace Mirelo;

/// <summary>
/// The screen after a match: everybody in the order of the ranking, the human's place and the reward, which the battle has
/// paid already. From here the player goes on to the main menu.
/// </summary>
public partial class EndGameController : Component
{
    public Button m_claimButton = null!;
    public Label m_resultText = null!;
    public Plate m_ribbon = null!;
    public Image m_BGImage = null!;
    public TrophiesCounter? m_trophiesCounter;
    public ResultScreenRewardPlate m_rewardsPlate = null!;
    public RewardFlight? m_rewardFlight;
    public List<ShortGubCard> m_shortGubCards = [];
    public SceneObject m_glow = null!;

    /// <summary>Degrees a second.</summary>
    public float m_glowRotationSpeed = -15;

    /// <summary>What changes with victory and defeat.</summary>
    public ResultLook m_winLook = null!;
    public ResultLook m_loseLook = null!;

    /// <summary>The place to show when the scene runs without a match.</summary>
    public int m_debugHumanPlayerRank;

    /// <summary>The parent of the popups that the screen opens.</summary>
    public UiRect m_popupCanvas = null!;

    /// <summary>After the tutorial.</summary>
    public SocialValidationPopup? m_socialPlate;

    private Reward m_rewards = new();
    private bool m_victory;
    private bool m_isExecutingAlone;
    private int m_rank;

    public record ResultLook(Sprite Background, PlateStyle Ribbon, AudioClip? Sound);

    private static MetagameInfo Metagame => MetagameInfo.Instance;

    /// <summary>Whether the match was a stage of the tutorial.</summary>
    private static bool IsTutorial => MatchInfo.instance.isTutorial && Metagame.PreviousTutorialEntry?.IsGameplayTutorial() == true;

    protected override void OnEnabled()
    {
        this.Hear<OnCurrencyChanged>(OnCurrencyChanged);
        this.Hear<LeaderboardEnded>(OnLeaderboardEnded);
        this.Hear<RewardedVideoRewarded>(OnRewardedVideoRewarded);
    }

    protected override void OnStart()
    {
        m_isExecutingAlone = MatchInfo.instance.playersInfos == null;
        // A tutorial counts as a first place whatever the ranking says. GetHumanPlayerRank is
        // asked only when there is a roster.
        m_rank = IsTutorial ? 0 : m_isExecutingAlone ? m_debugHumanPlayerRank : MatchInfo.instance.GetHumanPlayerRank();
        // Only the first place is a victory: whoever comes second sees the title of that place,
        // but the look of a defeat.
        m_victory = m_rank == 0;
        FillPlayerItems(MatchInfo.instance.playersInfos ?? MakePlaceholders(), m_victory);
        SetupStatus(m_rank);
        SetupRewards(ChooseReward());
        m_rewardFlight?.Play(m_rewards);
        SetupAdsButton();
        UpdateLeaderboardInfo(m_victory);
        SoundManager.Instance.PlaySfx(new SoundManager.SfxData { clip = Look.Sound });
    }

    protected override void OnFrame()
    {
        // Scaled by the time of the frame: -15 degrees a second make -0.3 in a frame of 0.02
        // seconds.
        m_glow.LocalRotation += m_glowRotationSpeed * Time.Delta;
        CountDownToMasteryPopup();
    }

    private ResultLook Look => m_victory ? m_winLook : m_loseLook;

    /// <summary>
    /// The tutorial is asked first and has its own reward. After a match the cached reward is
    /// taken, and null becomes an empty one, so that callers needn't check.
    /// </summary>
    private Reward ChooseReward()
    {
        if (IsTutorial)
            return GameManager.GetTutorialRewards();
        if (!m_isExecutingAlone)
            return Metagame.GetCachedReward() ?? new Reward();
        var reward = new Reward { trophies = 5 };
        reward.SetCurrency(CurrencyType.Soft, 10);
        return reward;
    }

    /// <summary>
    /// The roster has to be in the order of the ranking, since the index serves as the place. Cards
    /// beyond its end are hidden; entries beyond the cards aren't shown.
    /// </summary>
    private void FillPlayerItems(List<MatchInfo.PlayerInfo> roster, bool playerWon)
    {
        for (var i = 0; i < m_shortGubCards.Count; i++)
        {
            var card = m_shortGubCards[i];
            card.Object.SetActive(i < roster.Count);
            if (i >= roster.Count)
                continue;
            card.Setup(roster[i], playerWon && roster[i].human);
            // The human looks beaten at any place but the first, and so does the last of the
            // roster. With three players and the human second, the second and the third look
            // beaten; with the human first, only the third.
            card.ShowMood(isFirst: i == 0, isBeaten: i > 0 && (roster[i].human || i == roster.Count - 1));
        }
    }

    private void SetupStatus(int rank)
    {
        m_BGImage.Sprite = Look.Background;
        m_ribbon.Style = Look.Ribbon;
        m_resultText.Text = PlaceTitles.Get(rank);
        m_rewardsPlate.Init(m_victory);
        m_trophiesCounter?.SetResult(m_victory);
        m_socialPlate?.Init(m_isExecutingAlone);
        m_socialPlate?.Object.SetActive(Metagame.TutorialStagesFinished);
    }

    private static List<MatchInfo.PlayerInfo> MakePlaceholders()
    {
        var name = Metagame.PlayerProgress.GetPlayerNickname();
        return
        [
            MakePlaceholder(0, name == "" ? Localization.GetTranslation("MRL_STR_PLAYER_NAME") : name),
            MakePlaceholder(1, "debugGub"),
            MakePlaceholder(2, "debugGub"),
        ];
    }

    private static MatchInfo.PlayerInfo MakePlaceholder(int index, string nickname) => new()
    {
        index = index,
        human = index == 0,
        nickname = nickname,
        gubColorPreset = new GubColorPreset { bodyColor = Color.FromHex("#FF0000"), eyeColor = Color.FromHex("#0000FF"), irisColor = Color.FromHex("#00FF00") },
        mmrInfo = new MMRManager.MMRInfo { gubLevel = 1, gubRaceId = GubRaceID.Origin, eloInfo = new MMRManager.EloInfo { victories = 1 } },
    };
}
