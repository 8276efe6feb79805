using System.Collections;

namespace Mirelo;

/// <summary>
/// Leads the player through a menu: darkens it but for the one control to press, points at that and switches off all others. The
/// control's message completes the stage and brings the screen of the next one. Here stand the steps that several stages share.
/// </summary>
public abstract class BaseTutorialMenuProcessor : BaseTutorialProcessor
{
    /// <summary>What may be pressed on the map: a cell or a bridge.</summary>
    private Component? m_openOnMap;

    protected static HexMap? Map => Scenes.FindComponent<HexMap>();

    /// <summary>Whether the stage keeps the map from the player.</summary>
    protected virtual bool HoldsMap => true;

    public override void BootTutorial() => StartScript(StartTutorial());

    /// <summary>The map's things come and go with the camera, and each comes with its buttons on.</summary>
    public override void ProcessorUpdate()
    {
        if (!HoldsMap || Map is not { } map)
            return;
        foreach (var cell in map.CellsByPosition.Values)
            cell.EnableButton(cell == m_openOnMap);
        foreach (var bridge in map.BridgesById.Values)
            bridge.EnableButton(bridge == m_openOnMap);
    }

    protected abstract IEnumerator StartTutorial();

    protected void BlockUI() => SetUIEnabled(false);

    protected static void LockMapCamera(bool locked = true)
    {
        if (HexMapSettings.IsEnabled)
            CameraControllerHexMap.Instance?.SetControlsBlocked(locked);
    }

    protected IEnumerator DarkenUnlessDark()
    {
        if (!IsDarkOverlayVisible())
            yield return DarkOverlayFadeIn();
    }

    /// <summary>The mission of this number is done by now; the player collects it.</summary>
    protected IEnumerator MissionStep(int mission)
    {
        if (DailyMissionsManager.instance.IsMissionTimerActivated())
            yield break;
        DeactivateAllAttentionItems();
        if (DailyMissionsManager.instance.IsTutorialIndexMissionClaimed(mission))
            yield break;
        BlockUI();
        yield return DarkenUnlessDark();
        ActivateAttentionItem("GoToMissionMask");
        ActivateHandTarget("MissionSelect");
        ToggleUiObject("GoToMissionsButton");
        yield return ClaimMissionStep();
    }

    protected IEnumerator GubPassStep()
    {
        DeactivateAllAttentionItems();
        BlockUI();
        ActivateAttentionItem("GoToGubPassMask");
        yield return DarkenUnlessDark();
        ActivateHandTarget("GubPassSelect");
        ToggleUiObject("GoToGubPass");
        CompleteAfterEvent<GubPassSceneShown>();
    }

    protected IEnumerator GubSelectionStep()
    {
        BlockUI();
        LockMapCamera();
        DeactivateAllAttentionItems();
        ActivateAttentionItems("GoToGubMask", "GoToGubTooltip");
        yield return DarkOverlayFadeIn();
        yield return WaitForMap();
        ToggleUiObject("GoToGubSelectionButton");
        ActivateHandTarget("GubSelect");
        CompleteAfterEvent<GoToGubSelection>();
    }

    /// <summary>On the screen of all Gubs.</summary>
    protected IEnumerator GubDetailsStep()
    {
        BlockUI();
        ActivateAttentionItem("GubInfoMask");
        yield return DarkOverlayFadeIn();
        ToggleUiObject("GubInfoButton");
        ActivateHandTarget("OnGubInfo");
        CompleteAfterEvent<GubCardClicked>();
    }

    /// <summary>On the page of one Gub: trains it when there are enough shards, then takes it into battle.</summary>
    protected IEnumerator GubTrainingStep(GubRaceID race)
    {
        if (CheckIfUpgradeable(race))
        {
            ActivateAttentionItem("GubUpgradeMask");
            yield return DarkenUnlessDark();
            ToggleUiObject("GubUpgradeButton");
            ActivateHandTarget("OnGubUpgrade");
            yield return WaitForEvent<GubUpgraded>();
            Run(DarkOverlayFadeOut());
            DeactivateAttentionItem("GubUpgradeMask");
            ClearHand();
            yield return WaitForEvent<GubUpgradePopupClosed>();
            BlockUI();
        }
        else if (IsDarkOverlayVisible())
            yield return DarkOverlayFadeOut();
        ToggleUiObject("GubSelectButton");
        ActivateHandTarget("GubInfoPopupSelect");
        CompleteAfterEvent<GubInfoClosed>();
    }

    protected IEnumerator PlayStep()
    {
        yield return Wait.EndOfFrame;
        BlockUI();
        yield return WaitForMap();
        ToggleUiObject("PlayButton");
        SetDarkOverlayAlpha(0);
        ActivateHandTarget("GoToPlay");
        CompleteAfterEvent<GoToPlay>();
    }

    /// <summary>While it shows what has changed, the menu's buttons don't answer.</summary>
    protected static IEnumerator WaitForMap()
    {
        while (Map is { IsAnimating: true })
            yield return null;
    }

    /// <summary>The only thing on the map that can be pressed.</summary>
    protected void LetPress(Component thing, string hand)
    {
        m_openOnMap = thing;
        ToggleUiObject(thing.Object, true);
        ActivateHandTarget(hand);
    }

    /// <summary>The map brings it before the player's eyes, with a word about it.</summary>
    protected IEnumerator PresentOnMap(Vector2 place, Func<SceneObject?> finder)
    {
        if (CameraControllerHexMap.Instance is { } eye)
            yield return eye.AnimateToAndWait(place, useAnimationCurve: true, durationOverride: -1);
        BlockUI();
        PointAt(finder, "ProgressMaskHex", "ProgressTooltipHex");
        ActivateAttentionItem("ProgressMaskHex");
        ActivateAndAnimateItem("ProgressTooltipHex");
        yield return DarkOverlayFadeIn();
        yield return Wait.Seconds(GetStepDelay("OnProgressTooltip"));
    }

    /// <summary>The same on the map of worlds in a row.</summary>
    protected IEnumerator PresentProgress()
    {
        BlockUI();
        ActivateAttentionItem("ProgressMask");
        ActivateAndAnimateItem("ProgressTooltip");
        yield return DarkOverlayFadeIn();
        yield return Wait.Seconds(GetStepDelay("OnProgressTooltip"));
    }

    /// <summary>Shards alone decide: what the battles before it paid is enough coins.</summary>
    protected static bool CheckIfUpgradeable(GubRaceID race) =>
        ShardManager.GetGubShards(race) >= MetagameInfo.Instance.PlayerProgress.GetUpgradePrice(race).shards;

    private IEnumerator ClaimMissionStep()
    {
        yield return WaitForEvent<DailyMissionPopupShown>();
        BlockUI();
        ClearHand();
        yield return DarkOverlayFadeOut();
        DeactivateAllAttentionItems();
        m_overlayImageObj?.SetActive(false);
        SetDarkOverlayAlpha(1);
        yield return Wait.EndOfFrame;
        if (ToggleUiObject("MissionClaimButton"))
        {
            ActivateHandTarget("MissionClaim");
            yield return WaitForEvent<DailyMissionCollected>();
            BlockUI();
            ClearHand();
            yield return Wait.EndOfFrame;
        }
        ToggleUiObject("MissionCloseButton");
        ActivateHandTarget("MissionClose");
        yield return WaitForEvent<DailyMissionPopupClosed>();
        ClearHand();
        SetDarkOverlayAlpha(0);
        m_overlayImageObj?.SetActive(true);
    }
}
