/*
 * Draws one chest of the row as opened, next in turn or still locked. SetId gives it its picture
 * and passes the same id to the info button; the three state methods only hand two flags to
 * SetState, which does the switching.
 */
namespace Mirelo;

/// <summary>One chest in the row of free ones.</summary>
public class ChestCardItem : Component
{
    public Image m_icon = null!;
    public Image m_watchedIcon = null!;
    public GachaItemVisualSettings m_visualSettings = null!;
    public GachaInfoButton m_infoButton = null!;
    public SceneObject m_watchedMark = null!;

    // What shows only for the next one, the others, those that were opened, and those that weren't.
    public List<SceneObject> m_currentObject = [];
    public List<SceneObject> m_notCurrentObject = [];
    public List<SceneObject> m_watchedObjects = [];
    public List<SceneObject> m_readyToWatchObjects = [];

    private string m_gachaId = "";

    public void SetId(string gachaId)
    {
        m_gachaId = gachaId;
        m_icon.Sprite = m_watchedIcon.Sprite = m_visualSettings.GetSprite(GachaSettings.GetGachaVisualId(m_gachaId));
        m_infoButton.SetGachaId(m_gachaId);
        // Needs the item to hang in its popup already: without a canvas above it this passes null,
        // and the button falls back to the front canvas.
        m_infoButton.SetPopupCanvas(GetInParents<PopupCanvas>()?.Object);
    }

    public void SetShownState() => SetState(isCurrent: false, wasOpened: true);

    public void SetActiveState() => SetState(isCurrent: true, wasOpened: false);

    public void SetLockState() => SetState(isCurrent: false, wasOpened: false);

    /// <summary>
    /// Each call sets all the lists, so the states may follow one another in any order.
    /// </summary>
    private void SetState(bool isCurrent, bool wasOpened)
    {
        m_currentObject.ForEach(thing => thing.SetActive(isCurrent));
        m_notCurrentObject.ForEach(thing => thing.SetActive(!isCurrent));
        m_watchedObjects.ForEach(thing => thing.SetActive(wasOpened));
        m_readyToWatchObjects.ForEach(thing => thing.SetActive(!wasOpened));
        m_watchedIcon.Object.SetActive(wasOpened);
        m_watchedMark.SetActive(wasOpened);
    }
}
