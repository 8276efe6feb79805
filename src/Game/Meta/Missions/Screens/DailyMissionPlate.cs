/*
 * Draws one mission in one of three looks: locked, in progress or completed, and collected.
 * DailyMissionsPopup calls SetupUnlocked or SetupLocked again on the same plate whenever missions
 * change, so a setup must undo what an earlier one left. SetupUnlocked stores the key and pass
 * flags, asks DailyMissionsManager for the state and hands over to ShowUncollected or
 * ShowCollected. The button handlers in the other half of the class work from the same stored
 * fields.
 */
using static Mirelo.DailyMissionsManager;

namespace Mirelo;

/// <summary>One mission of the popup, or the place of one that is still to come. It pays the reward, then says that it was collected.</summary>
public partial class DailyMissionPlate : Component
{
    public SceneObject m_lockedContainer = null!;
    public SceneObject m_unlockedContainer = null!;
    public Plate m_plateBack = null!;
    public Image m_missionIcon = null!;
    public Dictionary<DailyMissionsSettings.DailyMissionId, Sprite> m_missionIcons = [];
    public Slider m_progressPlate = null!;
    public Label m_lockedText = null!;
    public Label m_missionText = null!;
    public Label m_gubPassMissionText = null!;
    public Label m_progressText = null!;
    public Label m_rewardText = null!;
    public Label m_currencyRefreshButtonText = null!;
    public Button m_collectButton = null!;
    public Label m_collectButtonLocText = null!;
    public SceneObject m_adsPlate = null!;
    public Button m_adsRefreshButton = null!;
    public Button m_currencyRefreshButton = null!;
    public SceneObject m_gubPassCollectVfx = null!;
    public SceneObject m_regularTextsGroup = null!;
    public SceneObject m_gubPassTextsGroup = null!;

    /// <summary>Tells from the start that only owners of the pass are paid.</summary>
    public SceneObject m_gubPassLock = null!;

    /// <summary>
    /// Made by Collect when the dice roll offers a video; otherwise the plate pays at once.
    /// </summary>
    public Template<DailyMissionAdsPopup> m_adsCollectPopup = null!;

    /// <summary>A collection or refresh waits for it.</summary>
    public Clip? m_buttonAnimationClip;

    public PlateStyle m_uncollectedStyle = null!;
    public PlateStyle m_collectedStyle = null!;
    public PlateStyle m_gubPassUncollectedStyle = null!;

    // Their names stand in the texts where these go.
    public LocalizationVariable m_unlockWorldStrVar = null!;
    public LocalizationVariable m_missionRewardStrVar = null!;
    public LocalizationVariable m_descriptionStrVar = null!;
    public LocalizationVariable m_victoryAmountGubsStrVar = null!;
    public LocalizationVariable m_missionGubRaceStrVar = null!;

    /// <summary>
    /// Changes when the plate is reused, so delayed actions keep their own copy of the key and
    /// compare or pass that.
    /// </summary>
    private MissionKey m_missionId;
    private bool m_isGubPassMission;
    private bool m_isGubPassAvailable;

    private static DailyMissionsManager Missions => instance;

    private static DailyMissionsDataProxy Data => MetagameInfo.Instance.MissionsData;

    /// <summary>
    /// The fields come first, because the Show methods, Describe and OfferRefresh read them rather
    /// than take parameters.
    /// </summary>
    public void SetupUnlocked(MissionKey key, bool isGubPass, bool isGubPassAvailable)
    {
        (m_missionId, m_isGubPassMission, m_isGubPassAvailable) = (key, isGubPass, isGubPassAvailable);
        m_gubPassTextsGroup.SetActive(isGubPass);
        m_regularTextsGroup.SetActive(!isGubPass);
        // Takes the look of the mission's text but keeps the reward label's own size.
        m_rewardText.Style = (isGubPass ? m_gubPassMissionText : m_missionText).Style with { Size = m_rewardText.Style.Size };
        m_gubPassLock.SetActive(isGubPass && !isGubPassAvailable);
        m_lockedContainer.SetActive(false);
        m_unlockedContainer.SetActive(true);
        // ShowCollected doesn't touch the effect, so it is switched off here; ShowUncollected may
        // switch it on again.
        m_gubPassCollectVfx.SetActive(false);
        // A kind without an entry leaves the icon without a sprite.
        m_missionIcon.Sprite = m_missionIcons.GetValueOrDefault(key.GetDailyMissionIdFromKeyValue());
        var (currency, amount) = Missions.GetDailyMissionReward(key, isGubPass);
        m_rewardText.Word(() => Localization.GetTranslation("MRL_STR_MISSION_REWARD").Replace(
            m_missionRewardStrVar.name, $"<sprite={Helper.GUI.CurrencyTypeToSpriteIndex(currency)}>  {amount}"));

        var state = Missions.GetDailyMissionState(key, isGubPass);
        if (state == DailyMissionState.Collected)
            ShowCollected();
        else
            ShowUncollected(state == DailyMissionState.Completed);
    }

    /// <param name="missionNumber">It comes with the worlds that bring so many missions.</param>
    public void SetupLocked(int missionNumber)
    {
        // Only the containers, the effect, the back and the locked text are set; the rest sits in
        // the unlocked container and waits for SetupUnlocked.
        m_lockedContainer.SetActive(true);
        m_unlockedContainer.SetActive(false);
        m_gubPassCollectVfx.SetActive(false);
        m_plateBack.Style = m_collectedStyle;
        m_lockedText.Word(() => Localization.GetTranslation("MRL_STR_MISSION_UNLOCK_WORLD")
            .Replace(m_unlockWorldStrVar.name, $"{Data.GetWorldForMission(missionNumber)}"));
    }

    private void ShowUncollected(bool isCompleted)
    {
        var (progress, goal) = Missions.GetDailyMissionProgress(m_missionId, m_isGubPassMission);
        // A reused plate may still show the refresh offer of a collected mission.
        m_adsPlate.SetActive(false);
        m_plateBack.Style = m_isGubPassMission ? m_gubPassUncollectedStyle : m_uncollectedStyle;
        (m_isGubPassMission ? m_gubPassMissionText : m_missionText).Word(() => Describe(goal));
        m_progressText.Text = isCompleted ? "" : $"{progress} / {goal}";
        // The cast keeps the division from being done in whole numbers: 3 of 10 gives 0.3, not 0.
        // A completed mission shows a full bar whatever its counts.
        m_progressPlate.Value = isCompleted ? 1 : (float)progress / goal;
        m_collectButton.Object.SetActive(isCompleted);
        m_gubPassCollectVfx.SetActive(isCompleted && m_isGubPassMission);
        // Without the pass the button of a completed pass mission still shows, but says that it is
        // for owners; pressing it raises NeedGubPassOffer and collects nothing.
        m_collectButtonLocText.Say(m_isGubPassMission && !m_isGubPassAvailable ? "MRL_STR_MISSION_PLATE_ONLY_GUB_PASS" : "MRL_STR_COLLECT");
    }

    private void ShowCollected()
    {
        m_plateBack.Style = m_collectedStyle;
        m_progressPlate.Value = 1;
        m_progressText.Say("MRL_STR_COLLECTED");
        m_collectButton.Object.SetActive(false);
        (m_isGubPassMission ? m_gubPassMissionText : m_missionText).Say("MRL_STR_MISSION_COMPLETED");
        // Switches the refresh panel on or off by itself, so it needs no reset before this.
        OfferRefresh();
    }

    /// <summary>
    /// Each variable's name is the placeholder looked for in the translated text. Replace leaves a
    /// text without that placeholder as it is, so one chain serves every kind of mission. A kind
    /// without settings gets the completed text.
    /// </summary>
    private string Describe(int goal)
    {
        var description = Localization.GetTranslation(Settings.MissionsData(m_missionId.GetDailyMissionIdFromKeyValue())?.descriptionStrId ?? "MRL_STR_MISSION_COMPLETED");
        return description
            .Replace(m_descriptionStrVar.name, $"{goal}")
            .Replace(m_victoryAmountGubsStrVar.name, $"{Settings.general.gubsVictoryAmount}")
            .Replace(m_missionGubRaceStrVar.name, MetagameInfo.Instance.GubsData.GetTitle(m_missionId.GetGubRaceIDFromKeyValue()));
    }
}
