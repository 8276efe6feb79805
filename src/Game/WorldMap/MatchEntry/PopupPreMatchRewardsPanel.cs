/*
 * Turns the rewards of a win into one multi-line label, and hides itself when there are none. Each
 * reward becomes its own block of lines through ParseReward, and Init joins the blocks.
 */
namespace Mirelo;

/// <summary>What a win brings, a line for each thing.</summary>
public class PopupPreMatchRewardsPanel : Component
{
    public Label m_headerText = null!;
    public string m_headerStringKey = "";
    public Label m_rewardsText = null!;

    /// <summary>How far the lines move to the left for the cell's prize beside them.</summary>
    public float m_hexRewardHoriontalOffset = 30;

    public void Init(List<Reward> rewards, GameManager.RewardSpread? spread, bool popupHasHexReward)
    {
        Object.SetActive(rewards.Count > 0);
        if (rewards.Count == 0)
            return;
        m_headerText.Say(m_headerStringKey);
        // Rewards that yield no text are dropped here, so they leave no blank line.
        m_rewardsText.Text = string.Join('\n', rewards.Select(reward => ParseReward(reward, spread)).Where(line => line != ""));
        if (popupHasHexReward)
            m_rewardsText.Moved(-m_hexRewardHoriontalOffset, 0);
    }

    private static string ParseReward(Reward reward, GameManager.RewardSpread? spread)
    {
        var lines = new List<string>();
        foreach (var (currency, amount) in reward.currencies)
        {
            // An unexpected currency discards the whole reward, including lines already gathered
            // and its trophies; the other rewards still show.
            if (currency is not (CurrencyType.Soft or CurrencyType.LeaderboardPoint))
            {
                Log.Error($"Invalid currency type for cell rewards: {currency}");
                return "";
            }
            lines.Add($"<sprite={MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(currency)}> {amount}");
        }
        // A range appears only if a spread is given and its ends differ: 5 and 9 give "5-9", while
        // 7 and 7, or no spread, fall back to the reward's own trophies.
        if (reward.trophies > 0)
            lines.Add(spread is var (min, max) && min < max ? $"<sprite=2> {min}-{max}" : $"<sprite=2> {reward.trophies}");
        return string.Join('\n', lines);
    }
}
