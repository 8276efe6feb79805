namespace Mirelo;

/// <summary>One line of the standings.</summary>
public class LeaderboardEntry : Component
{
    public Label? m_placeText;
    public Label m_nameText = null!;
    public Label m_pointsText = null!;
    public RewardCommonVisual m_rewardVisual = null!;

    /// <summary>The first three wear one in place of their number.</summary>
    public SceneObject? m_medalImage;
    public UiRect m_area = null!;

    /// <summary>Marks the player.</summary>
    public SceneObject? m_playerPlate;

    public float GetHeight() => m_area.Size.Y;

    public void Init(LeaderboardManager.LeaderboardEntryData entry)
    {
        var hasMedal = entry.place < 3;
        m_placeText?.Text = (entry.place + 1).ToString();
        m_placeText?.Object.SetActive(!hasMedal);
        m_medalImage?.SetActive(hasMedal);
        m_playerPlate?.SetActive(entry.isPlayer);
        m_nameText.Text = entry.playerName;
        m_pointsText.Text = $"<sprite=11> {entry.points}";
        m_rewardVisual.Object.SetActive(entry.reward != null);
        if (entry.reward == null)
            return;
        m_rewardVisual.Init(entry.reward);
        // A chest speaks for itself; of other things one wants to know how many.
        m_rewardVisual.m_valueText.Object.SetActive(!entry.reward.HasGachas());
        m_rewardVisual.EnableFx(entry is { place: 0, isPlayer: false });
    }
}
