/*
 * Lets the player choose between this device's progress and the cloud's. A press on either side
 * opens a SavegameConfirmation, which reports back to the SavegamePopup: confirming runs Choose,
 * which starts ApplyLocal or ApplyRemote on the manager, and cancelling frees the buttons again.
 * SaveGameAsync waits all the while, so closing without a choice must end the save. Init has to
 * run before any button is used, as it supplies the manager and the canvas.
 */
namespace Mirelo;

/// <summary>Two copies of the progress, side by side. A choice counts once it is confirmed; closed without one, both copies stay as they are.</summary>
public class SavegamePopup : SimplePopup
{
    public SavegameSummaryVisual m_localSaveData = null!;
    public SavegameSummaryVisual m_remoteSaveData = null!;
    public Label m_title = null!;
    public Template<SavegameConfirmation> m_confirmationPopup = null!;

    private SceneObject m_popupCanvas = null!;
    private SavegameManager m_savegameManager = null!;
    /// <summary>
    /// True while a confirmation is open, so that a second tap can't open another.
    /// </summary>
    private bool m_buttonTapped;
    /// <summary>
    /// Stays true once set: no further choice is accepted, and closing no longer ends the save.
    /// </summary>
    private bool m_hasChosen;

    public void Init(bool localProgressExists, SceneObject popupCanvas, SavegameManager manager, MireloSavegameSummary localSummary, MireloSavegameSummary remoteSummary)
    {
        (m_savegameManager, m_popupCanvas, m_buttonTapped) = (manager, popupCanvas, false);
        // Comes before the summaries are drawn: should drawing them fail, ShowPopup closes the
        // popup, and this handler then ends the save.
        OnClosed += EndWithoutChoice;
        m_remoteSaveData.Init(remoteSummary, isLocal: false);
        m_title.Say(localProgressExists ? "MRL_STR_CONFLICT_POPUP_TITLE" : "MRL_STR_CONFLICT_POPUP_TITLE_INITIAL");
        m_localSaveData.Object.SetActive(localProgressExists);
        // Without local progress only the cloud's copy is visible, and it moves to X = 0 because
        // it has no neighbour.
        if (localProgressExists)
            m_localSaveData.Init(localSummary, isLocal: true);
        else
            m_remoteSaveData.UiRect.AnchoredPosition = m_remoteSaveData.UiRect.AnchoredPosition with { X = 0 };
    }

    public void OnChooseLocalPressed() => AskForConfirmation(keepLocal: true);

    public void OnChooseRemotePressed() => AskForConfirmation(keepLocal: false);

    public void OnChooseLocalConfirmed() => Choose(m_savegameManager.ApplyLocal);

    public void OnChooseRemoteConfirmed() => Choose(m_savegameManager.ApplyRemote);

    public void OnConfirmationCancelled() => m_buttonTapped = false;

    private void AskForConfirmation(bool keepLocal)
    {
        if (m_buttonTapped || m_hasChosen)
            return;
        m_buttonTapped = true;
        m_confirmationPopup.Instantiate(m_popupCanvas).Init(keepLocal, this);
    }

    /// <summary>
    /// The choice is marked before the popup closes. Otherwise EndWithoutChoice would end the save
    /// while the chosen copy is still being sent or fetched.
    /// </summary>
    private void Choose(Action apply)
    {
        (m_hasChosen, m_buttonTapped) = (true, false);
        apply();
        CloseOrOkClicked();
    }

    private void EndWithoutChoice()
    {
        if (!m_hasChosen)
            m_savegameManager.EndSave();
    }
}

/// <summary>Asks once more, for the other copy will be gone.</summary>
public class SavegameConfirmation : SimplePopup
{
    public Label m_message = null!;

    private bool m_keepLocal;
    private SavegamePopup m_savegamePopup = null!;

    public void Init(bool keepLocal, SavegamePopup popup)
    {
        (m_keepLocal, m_savegamePopup) = (keepLocal, popup);
        m_message.Say(keepLocal ? "MRL_STR_CONFLICT_REMOTE_RESOLUTION_TEXT" : "MRL_STR_CONFLICT_LOCAL_RESOLUTION_TEXT");
    }

    public void OnConfirm()
    {
        CloseOrOkClicked();
        if (m_keepLocal)
            m_savegamePopup.OnChooseLocalConfirmed();
        else
            m_savegamePopup.OnChooseRemoteConfirmed();
    }

    public void OnCancel()
    {
        CloseOrOkClicked();
        m_savegamePopup.OnConfirmationCancelled();
    }
}

/// <summary>One of the copies: whose it is, what it is worth and when it was saved.</summary>
public class SavegameSummaryVisual : UiElement
{
    /// <summary>
    /// The last second that DateTimeOffset can express; FromUnixTimeSeconds throws for anything
    /// later.
    /// </summary>
    private static readonly long s_latestTime = DateTimeOffset.MaxValue.ToUnixTimeSeconds();

    public Label m_title = null!;
    public Label m_description = null!;
    public Label m_lastSaveData = null!;

    public void Init(MireloSavegameSummary summary, bool isLocal)
    {
        m_title.Say(isLocal ? "MRL_STR_PROFILE_SUMMARY_TYPE_LOCAL" : "MRL_STR_PROFILE_SUMMARY_TYPE_CLOUD");
        // The name is the player's own words; no tag in it may change the rest.
        m_description.Text = $"{summary.player_name.Replace("<", "")}\n<sprite=2> {summary.current_mastery_trophies}\n<sprite=1> {summary.current_hard}";
        // The summary may come from the cloud, so its time is forced into the valid range first:
        // -5 becomes 0 and shows the start of 1970 in UTC, moved to the device's time zone.
        var time = TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(Math.Clamp(summary.last_save_timestamp, 0, s_latestTime)), Time.Device.LocalTimeZone);
        m_lastSaveData.Word(() => $"{Localization.GetTranslation("MRL_STR_PROFILE_SUMMARY_LAST_SAVE")}\n{time:yyyy-MM-dd HH:mm}");
    }
}
