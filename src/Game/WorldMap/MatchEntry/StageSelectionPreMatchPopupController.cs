namespace Mirelo;

/// <summary>
/// Decides for the main menu when the popup before a battle opens: asked for, because the battle is hard, or again after the
/// player has changed the Gub from there. The first hard battle is preceded by an explanation.
/// </summary>
public class StageSelectionPreMatchPopupController(Template<PopupPreMatch> popupTemplate, SceneObject popupsContainer)
{
    private PopupPreMatch? m_popup;
    private PreMatchTutorialPopup? m_preMatchTutorialPopup;
    private HexMapCellConfig? m_hexMapCellConfigAfterTutorial;

    public bool ShowPreMatchInfoPopupOnMenuStart { get; private set; } = Preferences.GetInt(PreferenceKeys.ShowPrematchInfoPopupOnMenuStart) == 1;

    public bool TutorialPreMatchCompleted { get; private set; } = Record.DifficultyTutorialPopupShown;

    /// <summary>Null when it isn't open.</summary>
    public PopupPreMatch? prematchInfoPopup => m_popup.OrNull();

    /// <summary>Whether the explanation is there.</summary>
    public static bool IsShowing => Scenes.IsLoaded(PreMatchTutorialPopup.SCENE_NAME);

    private static HexMapProgressData Record => MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData();

    /// <summary>Asked when play is pressed. True when a popup has taken over, which starts the battle itself.</summary>
    public bool ShouldShowPrematchInfo(HexMapCellConfig cell)
    {
        if (!MatchComplexityHelper.NeedToShowDifficultyWarning(MatchComplexityHelper.GetMatchDifficulty(cell)))
            return false;
        if (TutorialPreMatchCompleted)
            ShowPrematchInfoPopup(cell, "Difficulty");
        else
            ShowTutorialBefore(cell);
        return true;
    }

    /// <summary>One at a time.</summary>
    public void ShowPrematchInfoPopup(HexMapCellConfig cell, string reason)
    {
        if (m_popup.IsAlive())
        {
            Log.Warning("PrematchInfoPopup was open already but trying to open again. Ignore");
            return;
        }
        m_popup = popupTemplate.Instantiate(popupsContainer);
        m_popup.Init(HexMapHelper.GenerateMatchData(cell), reason);
    }

    /// <summary>True once after the player has left the popup to change the Gub; it is open again then.</summary>
    public bool ShouldShowPreMatchInfoPopupOnMenuStart()
    {
        if (!ShowPreMatchInfoPopupOnMenuStart)
            return false;
        ShowPreMatchInfoPopupOnMenuStart = false;
        Preferences.SetInt(PreferenceKeys.ShowPrematchInfoPopupOnMenuStart, 0);
        if (HexMapProgress.GetSelectedMapConfig() is { } cell)
            ShowPrematchInfoPopup(cell, "Change_Gub");
        else
            Log.Error("Couldn't find the selected cell - how did this happen?");
        return true;
    }

    public void Clear()
    {
        ClearPreMatchTutorialPopup();
        m_hexMapCellConfigAfterTutorial = null;
    }

    /// <summary>Remembered before it shows, so that it never comes twice.</summary>
    private void ShowTutorialBefore(HexMapCellConfig cell)
    {
        m_hexMapCellConfigAfterTutorial = cell;
        TutorialPreMatchCompleted = Record.DifficultyTutorialPopupShown = true;
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
        Scenes.Load(PreMatchTutorialPopup.SCENE_NAME, additive: true).Completed += OnSetupPreMatchTutorialPopup;
    }

    private void OnSetupPreMatchTutorialPopup(SceneLoad load)
    {
        m_preMatchTutorialPopup = Scenes.FindComponent<PreMatchTutorialPopup>()!;
        m_preMatchTutorialPopup.PopupShown = OnPreMatchTutorialPopupShown;
        m_preMatchTutorialPopup.Show();
    }

    private void OnPreMatchTutorialPopupShown()
    {
        ClearPreMatchTutorialPopup();
        if (m_hexMapCellConfigAfterTutorial is { } cell)
            ShowPrematchInfoPopup(cell, "Tutorial");
        m_hexMapCellConfigAfterTutorial = null;
    }

    private void ClearPreMatchTutorialPopup()
    {
        if (m_preMatchTutorialPopup is not { } popup)
            return;
        popup.PopupShown = null;
        popup.Clear();
        m_preMatchTutorialPopup = null;
        Scenes.Unload(PreMatchTutorialPopup.SCENE_NAME);
    }
}
