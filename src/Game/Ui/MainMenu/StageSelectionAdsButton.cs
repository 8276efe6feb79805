/*
 * Switches on the icon that matches the currency of the main screen's reward when created; a
 * reward of another type shows neither.
 */
namespace Mirelo;

/// <summary>Tells what the menu's video brings.</summary>
public class StageSelectionAdsButton : Component
{
    public SceneObject m_gemsIcon = null!;
    public SceneObject m_coinsIcon = null!;

    protected override void OnCreated()
    {
        m_gemsIcon.SetActive(Settings.ads.mainScreenReward.type == CurrencyType.Hard);
        m_coinsIcon.SetActive(Settings.ads.mainScreenReward.type == CurrencyType.Soft);
    }
}
