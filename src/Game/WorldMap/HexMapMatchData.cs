namespace Mirelo;

/// <summary>What the player is told of a cell's battle before it begins.</summary>
public class HexMapMatchData
{
    public Difficulty difficulty;
    public MatchInfo.PlayerInfo playerData = null!;

    /// <summary>Either the opponents are fixed, and listed in enemiesData, or only their possible races and power are known.</summary>
    public bool enemiesKnown;

    public List<MatchInfo.PlayerInfo>? enemiesData;
    public List<GubRaceID>? possibleEnemies;
    public int minPower;
    public int maxPower;

    /// <summary>One bundle for each thing that a win brings.</summary>
    public List<Reward> matchRewards = [];

    /// <summary>Null during the tutorial, whose rewards are fixed.</summary>
    public GameManager.RewardSpread? rewardSpread;

    /// <summary>The cell's prize; null when there is none or it was collected.</summary>
    public Reward? hexReward;

    public bool unlocked;
    public HexMapCellConfig cellConfig = null!;
}
