namespace Mirelo.Content;

internal static class ArtefactDetailPopups
{
    public static readonly Template<PopupArtefactDetails> Details = PopupTemplates.Make<PopupArtefactDetails>(" ", 980, 660, Fill, Candy.Grape);

    private static readonly Template<PopupArtefactUpgraded> s_upgraded = PopupTemplates.Make<PopupArtefactUpgraded>("MRL_STR_GUB_UPGRADED_TITLE", 760, 700, FillUpgraded, Candy.Gold);

    private static void Fill(PopupArtefactDetails popup, Plate sheet)
    {
        popup.m_titleText = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        popup.m_rarityVisuals = sheet.AddRarityColors();
        popup.m_artefactVisualSettings = Resources.Require<ArtefactVisualSettings>("Settings/ArtefactVisualSettings");
        popup.m_artefactVisual = sheet.AddArtefact(withShards: true).At(Anchor.TopLeft, 90, -120).Scaled(1.25f);

        popup.m_descriptionText = sheet.AddLabel("", TextStyles.Text with { Size = 36 }).Size(560, 130).At(Anchor.TopLeft, 360, -92).With(label => label.Align = Anchor.Left);
        var figures = sheet.AddPlate(PlateStyles.Card).Size(560, 196).At(Anchor.TopLeft, 360, -232);
        popup.m_statsText = figures.AddLabel("", TextStyles.InkNumber with { Size = 34, LineHeight = 1.3f }).Fill(28, 14, 28, 14).With(label => (label.Align, label.AutoSizes, label.MaxFontSize) = (Anchor.Left, true, 34));

        popup.m_genericLockedText = AddLocked(sheet, "MRL_STR_CHEST_ARTEFACT_OPEN_TO_UNLOCK");
        popup.m_rarityLockedText = AddLocked(sheet, "MRL_STR_CHEST_ARTEFACT_OPEN_TO_UNLOCK");

        // The row keeps whatever is offered in the middle.
        var buttons = sheet.AddRow(40).At(Anchor.Bottom, 0, 48);
        popup.m_installButton = buttons.AddButton(ButtonStyles.Blue with { Size = new Vector2(340, 118) }, "MRL_STR_ARTEFACT_BTN_EQUIP", popup.OnInstallPressed).Named("Install");
        popup.m_installButtonText = popup.m_installButton.GetInChildren<Label>()!;
        popup.m_upgradeButton = buttons.AddButton(ButtonStyles.Gold with { Size = new Vector2(400, 118) }, " ", popup.OnUpgrade).Named("Upgrade");
        popup.m_priceMagicCurrencyText = popup.m_upgradeButton.GetInChildren<Label>()!;
        popup.m_upgradeLocked = popup.m_upgradeButton.AddImage("Pictures/Icons/Lock", 70).At(Anchor.TopRight, 34, 34).Object;
        popup.m_upgradeResultPopup = s_upgraded;
        popup.m_artefactTutorialPopup1 = ArtefactTutorialTemplates.Dust;

        popup.m_localizationIdEquip = "MRL_STR_ARTEFACT_BTN_EQUIP";
        popup.m_localizationIdUnequip = "MRL_STR_ARTEFACT_BTN_UNEQUIP";
        popup.m_artefactUpgradeBtnLocalizationId = "MRL_STR_ARTEFACT_UPGRADE";
        popup.m_notFittingLocalizationId = "MRL_STR_GUB_ARTEFACT_NOT_FITTING";
        if (App.IsDevelopmentBuild)
            AddTrials(popup, sheet);
    }

    private static void AddTrials(PopupArtefactDetails popup, Plate sheet)
    {
        var row = sheet.AddRow(10).At(Anchor.Bottom, 0, -84).Named("Trials");
        row.AddButton(ButtonStyles.Trial, "- shards", popup.OnDebugDecShards);
        row.AddButton(ButtonStyles.Trial, "+ shards", popup.OnDebugIncShards);
    }

    private static Label AddLocked(Plate sheet, string text) =>
        sheet.AddLabel(text, TextStyles.InkNumber with { Size = 40 }).At(Anchor.Bottom, 0, 82).With(label => label.MaxWidth = 860);

    private static void FillUpgraded(PopupArtefactUpgraded popup, Plate sheet)
    {
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/LevelUp", 0));
        sheet.AddRays(Color.White.WithAlpha(0.8f), 560).Moved(0, 60);
        popup.m_artefactVisual = sheet.AddArtefact().Moved(0, 76).Scaled(1.35f);
        popup.m_lvlText = sheet.AddLabel("", TextStyles.InkHeading).At(Anchor.Bottom, 0, 236);
        popup.m_messageText = sheet.AddLabel("", TextStyles.Text with { Size = 36 }).At(Anchor.Bottom, 0, 184).With(label => label.MaxWidth = 680);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 36).Named("OK");
        popup.m_displayOptions = new() { showLevel = true, hideNotifications = true, hideLock = true };
        popup.m_levelUpgradeLocalizationId = "MRL_STR_ARTEFACT_UPGRADE_LEVEL";
    }
}
