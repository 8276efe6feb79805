/*
 * Runs the first battle's lesson as one script of three parts, each waited for in turn: the
 * player's Gub, the progress bar, then the offspring spell. BootTutorial sets the cast counter and
 * its listener before it starts the script. Beside the script, ProcessorUpdate moves the plant's
 * tooltip after each frame and removes it in the end; both sides share the plant, its tooltip and
 * the counter. The script's end doesn't complete the stage, which the battle's end does through
 * OnPlayerWin.
 */
using System.Collections;

namespace Mirelo;

/// <summary>The first battle: this is your Gub, this is how far you are, plants feed it, and the first spell makes another one.</summary>
public class Tutorial1BattleProcessor : BaseTutorialBattleProcessor
{
    public Template<TutorialPopup> m_reproducePopup = null!;
    public Template<Tooltip> m_firstLevelLeafPopupTemplate = null!;

    /// <summary>From the plant, in the arena's units.</summary>
    public Vector2 m_leafTooltipOffset;

    /// <summary>With the next cast after these the plant needs no more words.</summary>
    public int m_spellCastAmountBeforeTooltipHide = 4;
    public LocalizationVariable m_locVarGubAmount = null!;

    private SceneObject? m_tutorialLeaf;
    private Tooltip? m_tutorialLeafGo;
    private int m_currentSpellCast;

    public override void BootTutorial()
    {
        m_currentSpellCast = m_spellCastAmountBeforeTooltipHide;
        this.HearAlways<SpellCasted>(OnSpellCast);
        StartScript(StartTutorial());
    }

    public override void ProcessorUpdate()
    {
        if (!m_tutorialLeafGo.IsAlive())
            return;
        // A cast by any player lowers the counter, and the tooltip goes once it is below zero:
        // from 4, four casts bring it to 0, where the tooltip still stands, and the fifth to -1. A
        // plant that is gone or inactive ends it too.
        if (m_tutorialLeaf is { Active: true } && m_tutorialLeaf.IsAlive() && m_currentSpellCast >= 0)
            m_tutorialLeafGo.Object.Position = PlaceOfLeafTooltip();
        else
            m_tutorialLeafGo.Object.Destroy();
    }

    private IEnumerator StartTutorial()
    {
        yield return ShowOwnGub();
        yield return ShowProgress();
        yield return TeachOffspring();
    }

    private IEnumerator ShowOwnGub()
    {
        DisableAllSpells();
        SetDarkOverlayAlpha(0);
        yield return WaitForGameStart();
        // No step here unlocks the camera: the finger routine that TeachOffspring waits for does
        // so when its pointing ends.
        CameraLock(true);
        yield return Wait.Seconds(GetStepDelay("BeforeGubTooltip"));
        PointAt(() => Game.HumanPlayer?.FirstGub?.Object, "GubMask", "GubTooltip");
        PointAt(() => GUIManager.instance?.GetHumanPlayerStatusBar(), "ProgressMask", "ProgressTooltip");
        ActivateAttentionItem("GubMask");
        yield return DarkOverlayFadeIn();
        ActivateAndAnimateItem("GubTooltip");
    }

    private IEnumerator ShowProgress()
    {
        yield return Wait.Seconds(GetStepDelay("BeforeProgressTooltip"));
        ActivateAttentionItem("ProgressMask");
        ActivateAndAnimateItem("ProgressTooltip");
        yield return Wait.Seconds(GetStepDelay("OnProgressTooltip"));
    }

    private IEnumerator TeachOffspring()
    {
        yield return DarkOverlayFadeOut();
        DeactivateAllAttentionItems();
        yield return Wait.Seconds(GetStepDelay("AfterProgressTooltip"));
        ShowFirstLevelLeafPopup();
        yield return LaunchFingerAnimationAndWaitForSpellCasted(SpellID.Offspring);
        yield return Wait.Seconds(GetStepDelay("AfterSpellCast"));
        yield return LaunchPopupAndWaitForClosing(m_reproducePopup);
        yield return ShowTutorialGoal();
    }

    private IEnumerator ShowTutorialGoal()
    {
        m_overlayImageObj?.SetActive(false);
        m_locVarGubAmount.value = Game.gubsVictoryAmount.ToString();
        ActivateAndAnimateItem("ProgressTooltip", "MRL_STR_TUTORIAL_1_GUB_AMOUNT");
        yield return DarkOverlayFadeIn();
    }

    private void ShowFirstLevelLeafPopup()
    {
        m_tutorialLeaf = Scenes.FindByTag("TutorialLeaf");
        // Without the plant m_tutorialLeafGo stays null, so ProcessorUpdate returns at once and
        // the lesson goes on without the tooltip.
        if (m_tutorialLeaf == null)
            return;
        m_tutorialLeafGo = m_firstLevelLeafPopupTemplate.Instantiate(GameCanvas, PlaceOfLeafTooltip());
        m_tutorialLeafGo.SetDirection(TooltipTargetDirection.Bottom);
        m_tutorialLeafGo.SetCaption("MRL_STR_TOOLTIP_EATING_PLANTS");
    }

    /// <summary>On narrow screens the plant may stand at the edge, but its words have to be read.</summary>
    private Vector2 PlaceOfLeafTooltip()
    {
        var place = Camera.Main!.WorldToScreen(m_tutorialLeaf!.Position + m_leafTooltipOffset);
        var margin = Screen.Size.X / 7;
        // On a screen 1400 wide the margin is 200, so a plant at 50 gets its words at 200, and one
        // at 1300 at 1200.
        return place with { X = Math.Clamp(place.X, margin, Screen.Size.X - margin) };
    }

    private void OnSpellCast(SpellCasted message) => m_currentSpellCast--;
}
