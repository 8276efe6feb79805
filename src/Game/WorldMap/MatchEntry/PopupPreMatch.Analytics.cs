/*
 * Reports a result of the popup before a battle, combining the match data it holds with the cell's
 * saved progress and flattening both into strings.
 */
namespace Mirelo;

public partial class PopupPreMatch
{
    private void SendAnayticsEventData(string result)
    {
        var cell = m_matchData.cellConfig;
        var record = HexMapProgress.GetCellData(cell.position);
        AnalyticsController.Instance.OnPopupPrematchShown(
            m_reason, result, m_matchData.difficulty.ToString(), GetAnalyticsEnemyData(0), GetAnalyticsEnemyData(1),
            hexReward: m_matchData.hexReward == null ? "None" : GetCellRewardAnalyticsString(m_matchData.hexReward),
            matchReward: string.Join(';', m_matchData.matchRewards.Select(GetCellRewardAnalyticsString)),
            hexStatus: GetCellStatusAnalyticsString(record),
            HexMapProgress.GetIslandData(cell.islandId).id,
            stageId: $"{cell.islandId}_{cell.position.x}_{cell.position.y}",
            hexProgress: $"{record.battlesWon}/{cell.battlesToComplete}",
            hexType: "Regular",
            cell.gameMode.ToString());
    }

    private string GetAnalyticsEnemyData(int index)
    {
        // When the opponents aren't fixed, both enemy fields carry this same marker.
        if (!m_matchData.enemiesKnown)
            return "Multiple_Gubs";
        // An index past the list, such as 1 in a battle against a single opponent, gives an empty
        // field.
        if (m_matchData.enemiesData?.ElementAtOrDefault(index)?.mmrInfo is not { } enemy)
            return "";
        // The number is the player's rating minus the opponent's, so it is positive when the
        // player is stronger. The cast cuts towards zero: 1200 against 1150.5 gives 49.
        return $"{enemy.gubRaceId};{(int)(m_matchData.playerData.mmrInfo.eloInfo.bakedMMR - enemy.eloInfo.bakedMMR)}";
    }

    private static string GetCellRewardAnalyticsString(Reward reward)
    {
        var bundle = reward.GetAnalyticsBundle();
        return $"{bundle.rewardName}:{bundle.amount}";
    }

    /// <summary>
    /// The first match wins, so an unavailable cell is Locked whatever its other flags say, and a
    /// completed one is reported as Completed even if it was just unlocked.
    /// </summary>
    private static string GetCellStatusAnalyticsString(HexMapCellProgressData record) => record switch
    {
        { isAvailable: false } => "Locked",
        { isCompleted: true } => "Completed",
        { justUnlocked: true } => "Unlocked",
        _ => "In Progress",
    };
}
