/*
 * Words the popup by the kinds of reward in the pack; Currency is tested first, so a pack that
 * also holds GubPass shows the reward string.
 */
namespace Mirelo;

/// <summary>Hands over what was bought for money.</summary>
public class PurchaseSuccessPopup : SimplePopup
{
    public Label m_content = null!;

    public void Show(RewardPack? pack)
    {
        // A null pack gives an empty list, which leads to the empty text.
        var kinds = pack?.itemsInPack.Select(item => item.rewardType).ToList() ?? [];
        if (kinds.Contains(RewardType.Currency))
            m_content.Text = pack!.GetRewardString();
        else if (kinds.Contains(RewardType.GubPass))
            m_content.Word(() => $"<sprite=10> {Localization.GetTranslation("MRL_STR_BP_NAME")}");
        else
            m_content.Text = "";
    }
}
