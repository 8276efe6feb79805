/*
 * ShowRewardedAds hands the member's name to the ads module as text, so renaming a member changes
 * what is sent.
 */
namespace Mirelo;

/// <summary>Where a rewarded video is offered.</summary>
public partial class AdsManager
{
    public enum Placement
    {
        Undefined,
        MainScreen,
        AdsResultPopup,
        ResultScreen,
        RefreshMission,
        MultiplyMission,
        ShopItem,
        Energy,
        FreeChest,
        MultiChestSmall,
        MultiChestBig,
    }
}
