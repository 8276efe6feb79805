namespace Mirelo;

/// <summary>One line in the list of what a Gub's levels bring.</summary>
public class UpgradeInfoItem : Component
{
    public Image m_icon = null!;
    public Label m_title = null!;
    public Label m_description = null!;

    /// <summary>Marks the improvement of something that is there already.</summary>
    public SceneObject m_arrow = null!;

    public void Setup(UpgradeID upgradeId)
    {
        m_icon.Sprite = UpgradesDatabase.GetIcon(upgradeId);
        m_title.Text = UpgradesDatabase.GetTitle(upgradeId) ?? "";
        m_description.Text = UpgradesDatabase.GetDescription(upgradeId) ?? "";
        m_arrow.SetActive(!Upgrade.IsUnlockUpgrade(upgradeId));
    }
}
