/*
 * Declares the messages that are raised through EventManager and received with Hear, so that
 * sender and receiver needn't know each other. Those without fields only say that something
 * happened, while the others carry what it concerned.
 */
namespace Mirelo;

// Leaderboards, offers, the shop and rewarded videos.
public class LeaderboardStarted : GameEvent;

public class LeaderboardContinues : GameEvent;

/// <summary>
/// Open popups react to it: LeaderboardPopup closes and shows the result, and RestoreWinstreakPopup
/// takes it as a refusal.
/// </summary>
public class LeaderboardEnded : GameEvent;

public class ShouldShowLeaderboardPopup : GameEvent;

public class ShowLeaderboardInfoPopup : GameEvent;

public class NewOfferBought : GameEvent
{
    public string offerId = "";
}

public class PiggyReset : GameEvent;

/// <summary>
/// The constructor demands the tab, whereas ShopBlockRemoved keeps the enum's default unless its
/// sender sets one.
/// </summary>
public class ShopLack(Shop.Tab tabId) : GameEvent
{
    public Shop.Tab tabId = tabId;
}

public class ShopBlockRemoved : GameEvent
{
    public Shop.Tab tab;
}

public class GoToLevelSelection : GameEvent;

public class RewardedVideoAvailabilityChanged : GameEvent
{
    public bool available;
}

public class RewardedVideoStarted : GameEvent
{
    public AdsManager.Placement placement;
}

public class RewardedVideoFinished : GameEvent
{
    public AdsManager.Placement placement;
}

public class RewardedVideoFailed : GameEvent
{
    public AdsManager.Placement placement;
    public int errorCode;
    public string errorDescription = "";
    public string additionalId = "";
}

public class RewardedVideoRewarded : GameEvent
{
    public AdsManager.Placement placement;
    public string placementName = "";
    public string rewardName = "";
    public int rewardAmount;
}
