namespace Mirelo;

/// <summary>The line with what a match has brought, which counts up, and what stands on the button below it.</summary>
public class ResultScreenRewardPlate : Component
{
    private const float CountDelay = 0.9f;
    private const float CountTime = 0.7f;

    public Plate? m_plate;
    public Label? m_rewardsText;
    public Label m_buttonText = null!;
    public PlateStyle m_plateWinStyle = null!;
    public PlateStyle m_plateLoseStyle = null!;
    public Color m_textWinColor = Color.White;
    public Color m_textLoseColor = Color.White;

    /// <summary>Holds the line for whoever wants to write it elsewhere.</summary>
    public LocalizationVariable m_rewardVar = null!;

    private Tween? m_counting;

    public void Init(bool victory)
    {
        if (m_plate != null)
            m_plate.Style = victory ? m_plateWinStyle : m_plateLoseStyle;
        if (m_rewardsText != null)
            m_rewardsText.Face = victory ? m_textWinColor : m_textLoseColor;
    }

    public void SetupRewards(Reward reward)
    {
        if (m_rewardsText == null)
            return;
        m_rewardVar.value = Write(reward, 1);
        var isEmpty = m_rewardVar.value == "";
        m_rewardsText.Object.SetActive(!isEmpty);
        m_plate?.Object.SetActive(!isEmpty);
        m_buttonText.Say(isEmpty ? "MRL_STR_NEXT" : "MRL_STR_CLAIM");
        // A saved streak adds to numbers that the player knows already.
        var from = m_counting == null ? 0 : 1;
        m_counting?.Kill();
        m_rewardsText.Text = Write(reward, from);
        m_counting = Tween.Value(from, 1, CountTime, share => m_rewardsText.Text = Write(reward, share), Ease.OutQuad, Object);
        m_counting.Delay = CountDelay;
    }

    /// <summary>All parts keep their places while they count.</summary>
    private static string Write(Reward reward, float share)
    {
        var parts = new List<string>();
        Add(0, reward.GetCurrency(CurrencyType.Soft));
        Add(2, reward.trophies);
        Add(11, Math.Max(0, reward.GetCurrency(CurrencyType.LeaderboardPoint)));
        return string.Join(" ", parts);

        void Add(int icon, int amount)
        {
            if (amount != 0)
                parts.Add($" <sprite={icon}> {(int)MathF.Round(amount * share)}");
        }
    }
}
