namespace Mirelo;

/// <summary>Hands over what was bought for money.</summary>
public class PurchaseSuccessPopup : SimplePopup
{
    public Label m_content = null!;

    /// <summary>The season pass has nothing to count.</summary>
    public void Show(RewardPack? pack) =>
        m_content.Text = pack?.itemsInPack.Any(item => item.rewardType == RewardType.Currency) == true ? pack.GetRewardString() : "";
}
