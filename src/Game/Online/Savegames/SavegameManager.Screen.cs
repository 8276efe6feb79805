namespace Mirelo;

// What the player sees of a save: a screen that waits, and the choice between two copies.
public partial class SavegameManager
{
    private const string CanvasPath = "Popups/PlayerSave/PlayerSaveCanvas";
    private const string PopupPath = "Popups/PlayerSave/SaveGamePopupConflictFound";

    private int m_backgroundRequired;
    private bool m_deleteBackground;
    private SceneObject? m_localCanvas;

    /// <summary>Covers the screen until as many <see cref="ClearBackground"/> have come.</summary>
    public void ShowBackground()
    {
        m_backgroundRequired++;
        m_deleteBackground = false;
        if (!m_localCanvas.IsAlive())
            m_localCanvas = Resources.Load<Template>(CanvasPath)?.Instantiate(Object);
    }

    public void ClearBackground()
    {
        m_backgroundRequired--;
        m_deleteBackground = m_backgroundRequired <= 0;
    }

    public void ShowPopup(MireloSavegameSummary localSummary, MireloSavegameSummary remoteSummary)
    {
        ShowBackground();
        if (Resources.Load<Template<SavegamePopup>>(PopupPath)?.Instantiate(m_localCanvas) is not { } popup)
        {
            ClearBackground();
            EndSave();
            return;
        }
        popup.AddCloseOrOkClickedAction(ClearBackground);
        // Closed without a choice, it leaves both copies as they are.
        if (!Attempt.To("ask which progress stays", () => popup.Init(SavegameHelper.LocalProfileExists(), m_localCanvas!, this, localSummary, remoteSummary)))
            popup.CloseOrOkClicked();
        // Two copies may look alike although a part of this device's is missing.
        else if (SavegameHelper.LocalProfileExists())
            PlayerNews.Show(m_localCanvas);
    }

    protected override void OnFrame()
    {
        if (m_deleteBackground)
            RemoveBackground();
    }

    private void RemoveBackground()
    {
        m_deleteBackground = false;
        m_backgroundRequired = 0;
        m_localCanvas.OrNull()?.Destroy();
        m_localCanvas = null;
    }
}
