/*
 * Builds two popups and the menu button that leads to the first. PopupTemplates.Make gives each
 * popup its frame and title, then Fill or FillMore adds the inner parts and hands them to the
 * popup component through its fields. Labels and pictures that depend on the player start empty
 * here, since the popup classes hold the state and these methods only lay things out.
 */
namespace Mirelo.Content;

/// <summary>The missions, and the question whether a reward shall be more.</summary>
internal static class MissionsPopups
{
    /// <summary>
    /// Shared by the popup and its plates: the list's side margins (44 and 22) and the scroll bar's
    /// strip (36) leave 1358 of 1460, so plates of 1460 - 108 = 1352 fit. Change these numbers
    /// together.
    /// </summary>
    private const float Width = 1460;

    [Asset("Popups/StageSelection/PopupDailyMissions")]
    public static Template<DailyMissionsPopup> Missions() => PopupTemplates.Make<DailyMissionsPopup>("MRL_STR_MISSIONS", Width, 930, Fill, Candy.Sky);

    public static readonly Template<DailyMissionAdsPopup> More =
        PopupTemplates.Make<DailyMissionAdsPopup>("MRL_STR_RECEIVE_X_MULTIPLIER", 1080, 700, FillMore, Candy.Grape);

    /// <summary>Leads to the missions from the main menu.</summary>
    public static DailyMissionsButton AddMissionsButton(this EngineObject parent, StageSelection menu)
    {
        var button = parent.AddMenuButton(Candy.Sky, "Pictures/Icons/Mission", "MRL_STR_MISSIONS", menu.OnDailyMissionsClicked).Named("Missions");
        button.Object.Tag = "GoToMissionsButton";
        return button.Object.Add<DailyMissionsButton>(made => made.m_dailyMissionAttentionMark = button.AddAttentionMark());
    }

    private static void Fill(DailyMissionsPopup popup, Plate sheet)
    {
        popup.m_closeButton!.Object.Tag = "MissionCloseButton";
        var list = sheet.AddRect("List").Fill(44, 100, 22, 82);
        var view = list.AddScrollView().Fill(0, 0, 36, 0);
        popup.m_container = view.AddRect("Missions").FillWidth(Anchor.Top, 0);
        // The rect that takes the mission plates is also what the view scrolls; it starts with no
        // height.
        view.Content = popup.m_container;
        list.AddScrollBar(view);
        popup.m_dailyMissionPlateTemplate = MissionPlates.Make(Width - 108);
        var timer = sheet.AddRow(12).At(Anchor.Bottom, 0, 34).Named("Timer");
        popup.m_bottomTimerPanel = timer.Object;
        popup.m_timeNextText = timer.AddLabel("", TextStyles.Text with { Size = 38 });
        popup.m_timerText = timer.AddLabel("", TextStyles.InkNumber with { Size = 42 });
        popup.Object.Add<RewardSound>();
    }

    private static void FillMore(DailyMissionAdsPopup popup, Plate sheet)
    {
        // One variable serves both fields, so the title and the claim button show the same
        // multiplier whichever field the popup writes to.
        var multiplier = new LocalizationVariable("MRL_STR_VAR_MULTIPLIER");
        (popup.m_receiveXStrVar, popup.m_claimXStrVar) = (multiplier, multiplier);
        // Relies on the frame already having a "Ribbon" with a label in it when this runs;
        // otherwise the lookup fails here.
        var title = sheet.Object.Find("Ribbon")!.GetInChildren<Label>()!;
        // Passed as a function because the multiplier's value is set later than this. Wherever the
        // variable's name stands in the translation, its value takes the place; a translation
        // without the name stays as it is.
        title.Word(() => Localization.GetTranslation("MRL_STR_RECEIVE_X_MULTIPLIER").Replace(multiplier.name, multiplier.value));

        var plain = sheet.AddPlate(PlateStyles.Card).Size(430, 380).Moved(-240, 30).Named("Plain");
        var more = sheet.AddPlate(PlateStyles.Framed(GubRarity.Epic)).Size(430, 380).Moved(240, 30).Named("More");
        more.AddRays(Candy.Gold.Light.WithAlpha(0.7f), 400).Moved(0, 40);
        popup.m_usualRewardImage = plain.AddChild<Image>(image => image.KeepAspect = true, "Picture").Size(150, 150).Moved(0, 46);
        popup.m_adsRewardImage = more.AddChild<Image>(image => image.KeepAspect = true, "Picture").Size(220, 220).Moved(0, 46);
        popup.m_rewardText = plain.AddLabel("", TextStyles.InkHeading with { Size = 60 }).At(Anchor.Bottom, 0, 34);
        popup.m_adsRewardText = more.AddLabel("", TextStyles.InkHeading with { Size = 76 }).At(Anchor.Bottom, 0, 30);
        var points = Resources.Require<Sprite>("Pictures/Icons/BattlePoints");
        // The single entry is for battle points, and one sprite fills both of its picture slots.
        popup.m_rewardImages = [new(CurrencyType.BattlePoint, points, points)];

        popup.m_claimButton = sheet.AddButton(ButtonStyles.Green with { Size = new Vector2(400, 116) }, "MRL_STR_CLAIM").At(Anchor.Bottom, -240, 40).Named("Claim");
        popup.m_videoButton = sheet.AddButton(ButtonStyles.Purple with { Size = new Vector2(430, 116) }, "MRL_STR_CLAIM_X_MULTIPLIER", icon: "Pictures/Icons/Video").At(Anchor.Bottom, 240, 40).Named("Claim more");
        popup.m_videoButton.GetInChildren<Label>()!.Word(() => Localization.GetTranslation("MRL_STR_CLAIM_X_MULTIPLIER").Replace(multiplier.name, multiplier.value));
        popup.m_timerText = sheet.AddLabel("", TextStyles.Text with { Size = 32 }).At(Anchor.Top, 0, -72);
    }

    /// <summary>Lets one hear that a mission pays.</summary>
    private sealed class RewardSound : Component
    {
        /// <summary>
        /// Subscribes when the popup is enabled, so a mission collected before the popup exists, as
        /// in MissionShots.Begin, makes no sound through this component.
        /// </summary>
        protected override void OnEnabled() => this.Hear<DailyMissionCollected>(static _ => SoundCue.Play("Ui/Coin"));
    }
}
