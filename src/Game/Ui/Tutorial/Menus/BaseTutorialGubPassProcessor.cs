using System.Collections;

namespace Mirelo;

/// <summary>
/// Leads the player to a reward of the season pass and back to the menu. The pass screen hands it its track before
/// <see cref="BaseTutorialProcessor.Init"/>.
/// </summary>
public abstract class BaseTutorialGubPassProcessor : BaseTutorialProcessor
{
    public int m_chechpointIndexToHighlight;

    /// <summary>Its free reward, not the bought one.</summary>
    public bool m_isFreeCheckpoint = true;
    public GubPassScroll? m_scroll;

    private SceneObject? m_checkpointVisualObj;

    public void Setup(GubPassScroll scroll) => m_scroll = scroll;

    public override void BootTutorial()
    {
        StartScript(StartTutorial());
        if (m_scroll == null)
        {
            QDebug.LogError("Initializing GubPass tutorial without a scroll reference! Please use Setup method first!");
            return;
        }
        m_checkpointVisualObj = m_scroll.GetCheckpointVisualObject(m_chechpointIndexToHighlight, m_isFreeCheckpoint);
        PointAt(() => m_checkpointVisualObj, "MaskFreeNode", "RewardHighlight");
    }

    private IEnumerator StartTutorial()
    {
        DeactivateAllAttentionItems();
        if (m_checkpointVisualObj != null)
            m_scroll!.m_scrollRect.ShowInMiddle(m_checkpointVisualObj);
        SetUIEnabled(false);
        // A reward that isn't there can't be waited for.
        if (m_checkpointVisualObj is { Active: true } reward && !GubPassManager.IsRewardCollected(m_chechpointIndexToHighlight, m_isFreeCheckpoint))
            yield return Collect(reward);
        m_overlayImageObj?.SetActive(false);
        SetDarkOverlayAlpha(1);
        ActivateHandTarget("BackButton");
        ToggleUiObject("GubPassBackButton");
        CompleteAfterEvent<GubPassSceneClosed>();
    }

    private IEnumerator Collect(SceneObject reward)
    {
        if (GetAttentionItem("MaskFreeNode") != null)
        {
            ActivateAttentionItem("MaskFreeNode");
            yield return DarkOverlayFadeIn();
        }
        ActivateHandTarget("RewardHighlight");
        ToggleUiObject(reward, true);
        yield return WaitForEvent<GubPassRewardsCollected>();
        ClearHand();
        DeactivateAllAttentionItems();
        SetDarkOverlayAlpha(0);
        yield return WaitForEvent<GachaSceneClosed>();
    }
}
