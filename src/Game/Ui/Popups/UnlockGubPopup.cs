/*
 * Shows the Gub's title, description and figure once its opener calls Init, and announces its
 * closing to the rest of the menus.
 */
namespace Mirelo;

/// <summary>Presents a Gub that the player has just got.</summary>
public class UnlockGubPopup : SimplePopup
{
    public Label m_gubName = null!;
    public Label m_gubDescription = null!;
    public UiRect m_gubIconContainer = null!;

    public void Init(GubRaceID race)
    {
        var gubs = MetagameInfo.Instance.GubsData;
        m_gubName.Text = gubs.GetTitle(race);
        m_gubDescription.Text = gubs.GetDescription(race);
        GubFactory.CreateUIGub(race, m_gubIconContainer.Object);
    }

    public override void CloseOrOkClicked()
    {
        // Raised before the base call, which destroys the popup right away when it closes
        // instantly.
        EventManager.Instance.Raise(new GubUnlockPopupClosed());
        base.CloseOrOkClicked();
    }
}
