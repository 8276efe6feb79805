/*
 * Fakes leaderboard results and requests debug events. The reward controls only fill fields;
 * ScheduleDebugReward then turns them into a saved result and opens the result scene. The event
 * sliders keep two offsets in seconds, at least ShortestEvent apart, which RequestOne adds to the
 * current time. The preset buttons go through RequestAnew instead, which removes the earlier debug
 * events first.
 */
namespace Mirelo;

// Results and events that never were.
public partial class LeaderboardDebugMenu
{
    /// <summary>
    /// A day in seconds: 24 * 60 * 60 = 86400.
    /// </summary>
    private const int LongestOffset = 86400;
    private const int ShortestEvent = 15;
    private const int Players = 50;

    private int m_place = 1;
    private int m_tokensLeft;
    private RewardType m_rewardType;
    private CurrencyType m_currencyType;
    private int m_currencyAmount = 1;
    /// <summary>
    /// Used as it stands only if GachaSettings gives no list; otherwise replaced when the gacha
    /// options are built.
    /// </summary>
    private string[] m_allGachas = ["Free", "Standard", "Rare", "Premium", "Championship"];
    private string? m_gachaId;
    private int m_gachaAmount = 1;

    // Seconds from now.
    private int m_debugEventStartOffset;
    /// <summary>
    /// Starts at the shortest length, so the pair (0, 15) keeps the minimum gap before any slider
    /// is moved.
    /// </summary>
    private int m_debugEventEndOffset = ShortestEvent;

    public enum RewardType
    {
        None = 0,
        Gacha = 1,
        Currency = 2,
    }

    private void LeaderboardRewardScreen(IContainer container)
    {
        container.Label("Place:");
        container.IntSlider(m_place).MinMax(1, 100).OnValueChanged(place => m_place = place);
        container.Label("Tokens left:");
        container.IntSlider(m_tokensLeft).MinMax(0, 50).OnValueChanged(tokens => m_tokensLeft = tokens);
        container.Label("Reward type:");
        container.Dropdown(m_rewardType).OnValueChanged(type => m_rewardType = type);
        container.Separator();
        container.ShowIf(() => m_rewardType == RewardType.Gacha, LeaderboardRewardScreenGachaOptions);
        container.ShowIf(() => m_rewardType == RewardType.Currency, LeaderboardRewardScreenCurrencyOptions);
        container.Separator();
        container.Button("Schedule debug reward").HideMenuOnClick().OnClick(ScheduleDebugReward);
    }

    private void LeaderboardRewardScreenGachaOptions(IContainer container)
    {
        m_allGachas = GachaSettings.GetAllGachaIds()?.ToArray() ?? m_allGachas;
        container.Label("Gacha reward:");
        container.Dropdown(m_gachaId, m_allGachas).OnValueChanged(id => m_gachaId = id);
        container.IntSlider(m_gachaAmount).MinMax(1, 5).OnValueChanged(amount => m_gachaAmount = amount);
    }

    private void LeaderboardRewardScreenCurrencyOptions(IContainer container)
    {
        container.Label("Currency reward:");
        container.Dropdown(m_currencyType).OnValueChanged(currency => m_currencyType = currency);
        container.IntSlider(m_currencyAmount).MinMax(1, 1000).OnValueChanged(amount => m_currencyAmount = amount);
    }

    /// <summary>
    /// The slider counts places from 1 and the result from 0, so first place is saved as 0. The
    /// result has to be saved before the scene that shows it is opened.
    /// </summary>
    private void ScheduleDebugReward()
    {
        Leaderboard.SaveLeaderboardResults(new LeaderboardManager.LeaderboardResultInfo
        {
            resultPlace = m_place - 1,
            resultPoints = 123,
            remainingTokens = m_tokensLeft,
            reward = MakeReward(),
        });
        Leaderboard.ShowResultScene();
    }

    /// <summary>
    /// Gives null, not an empty reward, when the type is None. A gacha amount is expressed by
    /// repetition: an amount of 3 adds the same id three times, while a currency is added once with
    /// its amount.
    /// </summary>
    private Reward? MakeReward()
    {
        var reward = new Reward();
        switch (m_rewardType)
        {
            case RewardType.None:
                return null;
            case RewardType.Currency:
                reward.AddCurrency(m_currencyType, m_currencyAmount);
                break;
            case RewardType.Gacha:
                for (var i = 0; i < m_gachaAmount; i++)
                    reward.AddGachaId(m_gachaId!);
                break;
        }
        return reward;
    }

    /// <summary>Moving one end of the event pushes the other along.</summary>
    private void LeaderboardImitateEventsOptions(IContainer container)
    {
        container.LabelValue("Start date:", () => ProtectedTime.Instance.Now.AddSeconds(m_debugEventStartOffset)).CustomNaming(Beautify);
        // With the end at 15, moving the start to 100 pushes the end to 100 + 15 = 115; an end
        // already later than that stays. The right side is worked out before either field is
        // assigned.
        container.IntSlider(() => m_debugEventStartOffset).MinMax(0, LongestOffset).ShowValue(false).OnValueChanged(start =>
            (m_debugEventStartOffset, m_debugEventEndOffset) = (start, Math.Max(m_debugEventEndOffset, start + ShortestEvent)));
        container.LabelValue("End date:", () => ProtectedTime.Instance.Now.AddSeconds(m_debugEventEndOffset)).CustomNaming(Beautify);
        // The mirror case: with the start at 600, moving the end to 300 pulls the start back to
        // 300 - 15 = 285, while an earlier start stays.
        container.IntSlider(() => m_debugEventEndOffset).MinMax(0, LongestOffset).ShowValue(false).OnValueChanged(end =>
            (m_debugEventStartOffset, m_debugEventEndOffset) = (Math.Min(m_debugEventStartOffset, end - ShortestEvent), end));
        container.LabelValue("Duration:", () => m_debugEventEndOffset - m_debugEventStartOffset).CustomNaming(seconds => Beautify(TimeSpan.FromSeconds(seconds)));
        container.Button("Add new event").OnClick(RequestOne);
        container.Separator();
        container.Button("LB Event x1 (20 minutes)").OnClick(() => RequestAnew(1, 20));
        container.Button("LB Event x5 (5 minutes + 1)").OnClick(() => RequestAnew(5, 5));
        container.Button("LB Event x1 (2 minutes)").OnClick(() => RequestAnew(1, 2));
        container.Button("Clear LB Events").OnClick(() => Online.RemoveAllDebugLeaderboardEvents());
        container.Button("Remove Local LB cooldown").OnClick(RemoveLeaderboardCooldownEvents);
    }

    /// <summary>Events back to back, in the place of those requested before.</summary>
    private static void RequestAnew(int count, int minutes)
    {
        // Read once, so that each event starts exactly where the one before ends. For (5, 5) they
        // run from 0 to 5 minutes, 5 to 10, and so on up to 25.
        var now = ProtectedTime.Instance.UtcNow;
        Online.RemoveAllDebugLeaderboardEvents();
        for (var i = 0; i < count; i++)
            Online.GenerateDebugLeaderboardEvent(now.AddMinutes(i * minutes), now.AddMinutes((i + 1) * minutes), Players);
    }

    /// <summary>
    /// Adds to the events requested earlier, since nothing is removed here. The offsets count from
    /// the moment of the click, not from when the sliders were set.
    /// </summary>
    private void RequestOne()
    {
        var now = ProtectedTime.Instance.UtcNow;
        Online.GenerateDebugLeaderboardEvent(now.AddSeconds(m_debugEventStartOffset), now.AddSeconds(m_debugEventEndOffset), Players);
    }

    /// <summary>
    /// Puts the last end time at the earliest possible date, so no recent end is on record, and
    /// then loads the boot scene rather than the current one.
    /// </summary>
    private static void RemoveLeaderboardCooldownEvents()
    {
        MetagameInfo.Instance.PlayerProgress.SetLastLeaderboardEndTime(DateTime.MinValue);
        Scenes.Load("BootScene");
    }
}
