namespace Mirelo;

// The popups of the menu's buttons and of what it tells.
public partial class StageSelection
{
    public string m_popUpFolderPrefix = "Popups/StageSelection/";
    public string m_worldUnlockPopupName = "PopupWorldUnlock";
    public string m_gubUnlockPopupName = "PopupGubUnlock";
    public string m_gubPassPopupName = "PopupShopGubPass";
    public string m_settingsPopupName = "SettingsPopup";
    public string m_multiBattleHexPopupName = "MultiBattleHexPopup";
    public string m_popupArtefactsName = "PopupArtefacts";
    public string m_popupSpinnerName = "PopupSpinner";
    public Template<TutorialPopup> m_artefactIntroductionPopup = null!;
    public Template<TutorialPopup> m_artefactTutorialPopup = null!;
    public Template<DailyMissionsPopup> m_dailyMissionTemplate = null!;

    /// <summary>What is on the prize wheel.</summary>
    public SpinnerConfig? SpinnerConfig { get; set; }

    /// <summary>Opens the popup of this name; null, and an error, when there is none of this class.</summary>
    public T? LoadPopup<T>(string popupName, SceneObject? parent = null) where T : SimplePopup
    {
        var path = m_popUpFolderPrefix + popupName;
        if (Resources.Load<Template<T>>(path) is { } template)
            return template.Instantiate(parent ?? m_popupsContainer.Object);
        QDebug.LogError($"Invalid popup! {path}");
        return null;
    }

    public void OnDailyMissionsClicked() => m_dailyMissionTemplate.Instantiate(m_popupsContainer.Object);

    public void OnSettingsPressed() => LoadPopup<SettingsPopup>(m_settingsPopupName);

    public void OnSpinnerPressed()
    {
        if (SpinnerConfig != null)
            LoadPopup<SpinnerPopup>(m_popupSpinnerName)?.Construct(SpinnerConfig);
    }

    public void OpenArtefactsPopup()
    {
        if (ArtefactTutorialController.IsFeatureUnlocked())
            LoadPopup<PopupArtefacts>(m_popupArtefactsName)?.Init(m_popupsContainer.Object);
    }

    public void OnDifficultyBarPressed() => WhenTheMapIsReady(() =>
    {
        // What was just played back may have selected a prize.
        if (HexMapProgress.GetSelectedMapConfig() is { contentType: HexMapCellContentType.Battle } cell)
            m_preMatch.ShowPrematchInfoPopup(cell, "Gauge");
    });

    public void ShowMultipleBattlesPopup() => LoadPopup<SimplePopup>(m_multiBattleHexPopupName);

    /// <summary>Leads on to the Gubs, where the artefacts are explained.</summary>
    public void ShowArtefactIntroductionPopup()
    {
        m_artefactIntroductionPopup.Instantiate(m_popupsContainer.Object).AddCloseOrOkClickedAction(() =>
        {
            GubInfoScreen.SetOverridedGubId(ArtefactTutorialController.FindWearer());
            OpenGubInfo();
            ArtefactTutorialController.OnMainMenuInitShown();
        });
        ArtefactTutorialController.OnShowInitialMainMenu();
    }

    public void ShowArtefactTutotialPopup()
    {
        m_artefactTutorialPopup.Instantiate(m_popupsContainer.Object).AddCloseOrOkClickedAction(ArtefactTutorialController.OnMainMenuTutorialShown);
        ArtefactTutorialController.OnMainMenuInfoStarted();
    }

    /// <summary>Only while the store is open.</summary>
    public void ShowGubPassPopup(string from)
    {
        if (!GubPassOffer.CanOpen)
            return;
        LoadPopup<GubPassOffer>(m_gubPassPopupName)?.Init(from);
        AnalyticsController.Instance.GubPassPopupShown(from);
    }

    /// <summary>True when there is no connection and the player was told.</summary>
    public bool TryShowNoConnectionPopUp()
    {
        if (Desktop.IsOnline)
            return false;
        SimpleTextPopup.Create("MRL_STR_ERROR", "MRL_STR_CHECK_INTERNET", m_popupsContainer.Object);
        return true;
    }
}
