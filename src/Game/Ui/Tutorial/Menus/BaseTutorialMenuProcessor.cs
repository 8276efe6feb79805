using System.Collections;

namespace Mirelo;

/// <summary>
/// Leads the player through a menu, from one control to the next. The last one's message completes the stage and brings the screen of
/// the next one. Here stand the steps that several stages share.
/// </summary>
public abstract class BaseTutorialMenuProcessor : BaseTutorialProcessor
{
    protected static HexMap? Map => Scenes.FindComponent<HexMap>();

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static DailyMissionsPopup? MissionsPopup => Scenes.FindComponent<DailyMissionsPopup>();

    /// <summary>Nothing can be pressed before the script says so, not even in the frame before it begins.</summary>
    public override void BootTutorial()
    {
        SetUIEnabled(false);
        DeactivateAllAttentionItems();
        LockMapCamera();
        StartScript(StartTutorial());
    }

    public override void OnProcessorDestroyed()
    {
        base.OnProcessorDestroyed();
        LockMapCamera(false);
    }

    protected abstract IEnumerator StartTutorial();

    protected override bool LeadsThrough(SimplePopup popup) => popup is DailyMissionsPopup;

    /// <summary>The mission of this number is done by now; the player collects it.</summary>
    protected IEnumerator MissionStep(int mission)
    {
        // At once: its plate shows the next mission before this script goes on.
        this.HearAlways<DailyMissionCollected>(_ => StopLeading());
        while (MissionsPopup != null || IsMissionWaiting(mission))
        {
            if (MissionsPopup is not { } popup)
                LeadTo("MissionSelect");
            else if (popup.IsMoving)
            {
                // The light would fall through it onto the map, and a list that is pulled away now would stay so.
                ClearHand();
                DeactivateAllAttentionItems();
                SetUIEnabled(false);
            }
            else if (IsMissionWaiting(mission))
                LeadTo("MissionClaim", "Mission");
            else
                LeadOn("MissionClose");
            yield return null;
        }
    }

    protected IEnumerator GubPassStep()
    {
        CompleteAfterEvent<GubPassSceneShown>();
        LeadTo("GubPassSelect");
        yield break;
    }

    protected IEnumerator GubSelectionStep(bool withTooltip = true)
    {
        yield return WaitForMap();
        CompleteAfterEvent<GoToGubSelection>();
        LeadTo("GubSelect", withTooltip ? ["GoToGubTooltip"] : []);
    }

    /// <summary>On the screen of all Gubs.</summary>
    protected IEnumerator GubDetailsStep()
    {
        CompleteAfterEvent<GubCardClicked>();
        LeadTo("OnGubInfo");
        yield break;
    }

    /// <summary>On the page of one Gub: trains it when it is the one meant and that can be paid, then takes it into battle.</summary>
    protected IEnumerator GubTrainingStep(GubRaceID race)
    {
        CompleteAfterEvent<GubInfoClosed>();
        var level = Progress.GetGubLevel(race);
        while (Scenes.FindComponent<GubInfoScreen>()?.GubRaceID == race && Progress.GetGubLevel(race) == level && CheckIfUpgradeable(race))
        {
            LeadTo("OnGubUpgrade");
            yield return null;
        }
        LeadOn("GubInfoPopupSelect");
    }

    protected IEnumerator PlayStep()
    {
        yield return WaitForMap();
        CompleteAfterEvent<GoToPlay>();
        LeadTo("GoToPlay");
    }

    /// <summary>While it shows what has changed, the menu's buttons don't answer.</summary>
    protected static IEnumerator WaitForMap()
    {
        while (Map is { IsAnimating: true })
            yield return null;
    }

    protected static void LockMapCamera(bool locked = true) => CameraControllerHexMap.Instance?.SetControlsBlocked(locked);

    /// <summary>The map brings it before the player's eyes.</summary>
    protected static IEnumerator LookAt(Vector2 place)
    {
        if (CameraControllerHexMap.Instance is { } eye)
            yield return eye.AnimateToAndWait(place, useAnimationCurve: true, durationOverride: -1);
    }

    /// <summary>A word about something, without a press.</summary>
    protected IEnumerator Present(string mask, string tooltip)
    {
        ActivateAttentionItem(mask);
        ActivateAndAnimateItem(tooltip);
        Darken();
        yield return Wait.Seconds(GetStepDelay("OnProgressTooltip"));
    }

    private static bool IsMissionWaiting(int mission)
    {
        var missions = DailyMissionsManager.instance;
        return !missions.IsMissionTimerActivated() && !missions.IsTutorialIndexMissionClaimed(mission) && missions.CompletedDailyMissionsCount() > 0;
    }

    private static bool CheckIfUpgradeable(GubRaceID race) => GubLevelUp.IsPossible(race) && GubLevelUp.HasShards(race)
        && MetagameInfo.Instance.CurrencyManager.CanSpend(CurrencyType.Soft, Progress.GetUpgradePrice(race).gold);
}
