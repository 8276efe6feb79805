/*
 * Holds the settings of leaderboards, their bots and their rewards as plain data. A bot profile
 * gives engage and winRate as strings, while the numbers stand in LeaderboardBotEngage and
 * LeaderboardBotWinRate, each split into low, mid and high.
 */
using Mirelo;
using QModules.GameConfiguration.SpecialTypes;

namespace QModules.GameConfiguration.ConfigLoader;

public class Leaderboard : ABaseConfigClass
{
    public int startingTokens;
    public int matchTokenCost;
    public float coinConversion;
    public int dailyTokens;
    public int baseWinPoints;
    public int baseLosePoints;
    public List<WinstreakData> winstreakMultipliers = [];
    public string winstreakSaveCurrencyType = "";
    public int winstreakSaveCurrencyAmount;
    public int unlocksAfterTrophies;
    public Duration botsStartHandicap = new();
    public Duration botsStartDelayLimit = new();
    public bool localLeaderboards;
}

public class LeaderboardBotProfiles : ABaseConfigClass
{
    public string engage = "";
    public string winRate = "";
}

public class LeaderboardBotWinRate : ABaseConfigClass
{
    public int low;
    public int mid;
    public int high;
}

public class LeaderboardBotEngage : ABaseConfigClass
{
    public int low;
    public int mid;
    public int high;
}

public class LocalLeaderboards : ABaseConfigClass
{
    public string backgroundId = "";
    public int playersCount;
    /// <summary>
    /// A bare int, as are teaserTime and timeCooldown: unlike the Duration fields of Leaderboard it
    /// carries no unit, so check which one the reader expects before changing it.
    /// </summary>
    public int eventDuration;
    public int teaserTime;
    public int matchesCooldown;
    public int timeCooldown;
    public string leaderboardOfferConditionPrefix = "";
}

public class LocalLeaderboardsRewards : ABaseConfigClass
{
    public int position;
    public string rewardId = "";
    public int rewardCount;
}
