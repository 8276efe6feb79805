namespace Mirelo;

/// <summary>The prize that the cell itself holds: a chest, which may be looked into, or some currency.</summary>
public class PopupPreMatchHexRewardPanel : Component
{
    public Label m_headerText = null!;
    public string m_headerStringKey = "";
    public RewardCommonVisual m_rewardVisual = null!;
    public SceneObject m_currencyPlate = null!;
    public Label m_currencyText = null!;
    public GachaInfoButton m_infoButton = null!;

    /// <summary>Its own default clip, after so many seconds.</summary>
    public ClipPlayer m_animation = null!;
    public float m_animationDelay;

    public void Init(Reward? prize)
    {
        Object.SetActive(prize != null);
        if (prize == null)
            return;
        m_headerText.Say(m_headerStringKey);
        m_rewardVisual.Init(prize);
        ShowCurrencyPlate(prize);
        m_infoButton.Object.SetActive(prize.HasGachas());
        if (prize.HasGachas())
            m_infoButton.SetGachaId(prize.gachas[0]);
        this.DoWithDelay(() => m_animation.Play(), m_animationDelay);
    }

    private void ShowCurrencyPlate(Reward prize)
    {
        var isCurrency = !prize.HasGachas() && prize.currencies.Count == 1;
        if (prize.currencies.Count > 1)
            Log.Error($"Hex reward can't handle more than one currency. Current currencies {prize.currencies.Count}");
        m_currencyPlate.SetActive(isCurrency);
        // One of the two tells how much it is.
        m_rewardVisual.m_valueText.Object.SetActive(!isCurrency);
        if (!isCurrency)
            return;
        var (currency, amount) = prize.currencies.First();
        m_currencyText.Text = $"<sprite={MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(currency)}> {amount}";
    }
}
