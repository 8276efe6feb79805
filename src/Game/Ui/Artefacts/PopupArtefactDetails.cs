/*
 * Shows the details of one artefact and lets the player upgrade it or, when opened from a Gub's
 * popup, put it on or take it off. Init stores the artefact and the Gub and sets the texts that
 * don't depend on level or shards; Redraw does the rest and runs again after an upgrade.
 * Installing is handed to the owning popup, while Upgrade checks, pays and raises the level here.
 * An undefined race means that no Gub is involved.
 */
namespace Mirelo;

/// <summary>One artefact: what it does, how strong it is, its next level, and for a Gub's popup a button that puts it on or takes it off.</summary>
public class PopupArtefactDetails : SimplePopup
{
    private const int DebugShards = 10;

    public Label m_titleText = null!;
    public GubCardVisual m_rarityVisuals = null!;
    public Label m_descriptionText = null!;
    public Label m_statsText = null!;
    public Label m_genericLockedText = null!;
    public Label m_rarityLockedText = null!;
    public Button m_upgradeButton = null!;
    public Label m_priceMagicCurrencyText = null!;
    public SceneObject m_upgradeLocked = null!;
    public Button m_installButton = null!;
    public Label m_installButtonText = null!;
    public ArtefactVisual m_artefactVisual = null!;
    public ArtefactVisualSettings m_artefactVisualSettings = null!;
    public Template<PopupArtefactUpgraded> m_upgradeResultPopup = null!;
    public Template<TutorialPopup>? m_artefactTutorialPopup1;
    public string m_localizationIdEquip = "";
    public string m_localizationIdUnequip = "";
    public string m_artefactUpgradeBtnLocalizationId = "";
    public string m_notFittingLocalizationId = "";

    private string m_artefactId = "";
    private GubRaceID m_gubRaceId;
    private SceneObject m_popupsCanvas = null!;
    private PopupGubArtefacts? m_popupGubArtefacts;
    private bool m_allowUninstall;
    private Routine? m_press;

    private static ArtefactManager Artefacts => ArtefactManager.Instance;

    /// <summary>
    /// Decides which locked text is shown, whether the Gub's card is filled in, and whether the
    /// tribe has to fit.
    /// </summary>
    private bool HasGub => m_gubRaceId != GubRaceID.Undefined;

    /// <param name="owner">Null when it was opened from the collection; the race is then undefined.</param>
    public void Init(string artefactId, SceneObject popupsCanvas, bool allowInstall, bool allowUninstall, PopupGubArtefacts? owner, GubRaceID race)
    {
        (m_artefactId, m_popupsCanvas, m_allowUninstall, m_popupGubArtefacts, m_gubRaceId) = (artefactId, popupsCanvas, allowUninstall, owner, race);
        // One button serves both uses. PopupGubArtefacts allows at most one of them, and the
        // collection allows neither, which hides the button.
        m_installButton.Object.SetActive(allowInstall || allowUninstall);
        m_installButtonText.Say(allowInstall ? m_localizationIdEquip : m_localizationIdUnequip);
        var data = Artefacts.GetArtefactData(artefactId);
        // A tribe without an entry and one without a sign both give -1, and the title then gets no
        // sprite tag.
        var tribe = m_artefactVisualSettings.GetTribeSettings(data.tribe)?.fontIconId ?? -1;
        m_titleText.Word(() => Localization.GetTranslation(data.nameId) + (tribe < 0 ? "" : $" <sprite={tribe}>"));
        if (HasGub)
            m_rarityVisuals.Init(race);
        m_descriptionText.Word(() => ArtefactStringsHelper.GetDescriptionString(artefactId));
        Redraw();
        // The tutorial is about putting an artefact on, so it waits for an artefact that can be.
        // Its start is reported at once, but it counts as shown only when its popup is closed.
        if (!allowInstall || !ArtefactTutorialController.NeedShowArtefactPopup())
            return;
        m_artefactTutorialPopup1?.Instantiate(popupsCanvas).AddCloseOrOkClickedAction(ArtefactTutorialController.OnArtefactPopupShown);
        ArtefactTutorialController.OnArtefactPopupStarted();
    }

    public void OnUpgrade() => this.DoAfterPress(ref m_press, m_btnAnimationClip, Upgrade);

    public void OnInstallPressed()
    {
        // Must agree with the wording chosen in Init: with both flags set the label would say
        // equip while this takes the artefact off.
        if (m_allowUninstall)
            m_popupGubArtefacts?.UnequipArtefact(m_artefactId);
        else
            m_popupGubArtefacts?.OnInstallPressed(m_artefactId);
        CloseOrOkClicked();
    }

    public void OnDebugIncShards() => AddDebugShards(DebugShards);

    public void OnDebugDecShards() => AddDebugShards(-DebugShards);

    private void AddDebugShards(int count)
    {
        // Does nothing outside development builds, even if the debug buttons are reachable.
        if (!App.IsDevelopmentBuild)
            return;
        ArtefactShardManager.AddShards(m_artefactId, count, "debug");
        Redraw();
    }

    private void Redraw()
    {
        var data = Artefacts.GetArtefactData(m_artefactId);
        var isUnlocked = Artefacts.IsArtefactUnlocked(m_artefactId);
        var isMax = data.level >= data.maxLevel;
        m_genericLockedText.Object.SetActive(!isUnlocked && !HasGub);
        m_rarityLockedText.Object.SetActive(!isUnlocked && HasGub);
        m_upgradeButton.Object.SetActive(isUnlocked && !isMax);
        // The cost is asked for the level after the current one, which doesn't exist at the
        // highest level.
        if (isUnlocked && !isMax)
            ShowPrice(Artefacts.GetUpgradeCost(m_artefactId, data.level + 1));
        // Without a Gub, or with one of another tribe, the level passed on is -1, so
        // ArtefactVisual doesn't ask for a higher Gub level.
        var fitsGub = HasGub && Artefacts.ArtefactMatchesGubType(m_artefactId, m_gubRaceId);
        // No level would help a Gub of another tribe.
        var gubLevel = fitsGub ? MetagameInfo.Instance.PlayerProgress.GetGubLevel(m_gubRaceId) : -1;
        m_artefactVisual.Init(m_artefactId, new() { showLevel = true, showShards = isUnlocked, gubLevel = gubLevel, hideNotifications = true }, -1);
        // The collection shows stats for whatever artefact is opened; with a Gub they give way to
        // a notice if the tribe doesn't fit. At the highest level there is no next level to
        // compare with, so the plain stats are used.
        if (!HasGub || fitsGub)
            m_statsText.Word(() => isMax ? ArtefactStringsHelper.GetStatsString(m_artefactId) : ArtefactStringsHelper.GetStatsUpgradedString(m_artefactId));
        else
            m_statsText.Say(m_notFittingLocalizationId);
    }

    private void ShowPrice(ArtefactManager.UpgradeCost cost)
    {
        m_priceMagicCurrencyText.Word(() => string.Format(Localization.GetTranslation(m_artefactUpgradeBtnLocalizationId), cost.magicCurrency));
        // Only shards lock the button. Magic currency isn't looked at until Upgrade tries to spend
        // it.
        var hasShards = ArtefactShardManager.GetShards(m_artefactId) >= cost.shards;
        m_upgradeButton.Interactable = hasShards;
        m_upgradeLocked.SetActive(!hasShards);
    }

    private void Upgrade()
    {
        // Runs after the press animation, so level and shards are read afresh instead of relying
        // on what Redraw saw when it enabled the button.
        if (Artefacts.IsArtefactAtMaxLevel(m_artefactId))
        {
            QDebug.LogError("max lvl");
            return;
        }
        var cost = Artefacts.GetUpgradeCost(m_artefactId, Artefacts.GetArtefactLevel(m_artefactId) + 1);
        if (ArtefactShardManager.GetShards(m_artefactId) < cost.shards)
        {
            QDebug.LogError("not enough shards");
            return;
        }
        // Stands last among the checks because it takes the currency: a failure after it would
        // leave the player charged without an upgrade. If it fails, nothing has changed yet.
        if (!MetagameInfo.Instance.CurrencyManager.TryToSpend(CurrencyType.MagicCurrency, cost.magicCurrency, AnalyticsKeys.SpendReasons.UpgradeArtefact, AnalyticsKeys.SpendTypes.Free, ""))
            return;
        Artefacts.UpgradeArtefact(m_artefactId, cost.shards);
        // The level is read again after UpgradeArtefact, so the popup gets the new one.
        m_upgradeResultPopup.Instantiate(m_popupsCanvas).Init(m_artefactId, Artefacts.GetArtefactLevel(m_artefactId));
        Redraw();
    }
}
