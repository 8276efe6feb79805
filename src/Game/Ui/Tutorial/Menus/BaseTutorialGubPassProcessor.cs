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

    /// <summary>A reward that isn't there can't be waited for.</summary>
    private bool IsRewardWaiting =>
        m_checkpointVisualObj is { IsDestroyed: false, Active: true } && !GubPassManager.IsRewardCollected(m_chechpointIndexToHighlight, m_isFreeCheckpoint);

    public void Setup(GubPassScroll scroll) => m_scroll = scroll;

    public override void BootTutorial()
    {
        CompleteAfterEvent<GubPassSceneClosed>();
        StartScript(StartTutorial());
        if (m_scroll == null)
        {
            QDebug.LogError("Initializing GubPass tutorial without a scroll reference! Please use Setup method first!");
            return;
        }
        m_checkpointVisualObj = m_scroll.GetCheckpointVisualObject(m_chechpointIndexToHighlight, m_isFreeCheckpoint);
        PointAt(() => m_checkpointVisualObj, "RewardHighlight");
        PointAt(() => m_checkpointVisualObj?.Parent, "Reward");
        if (m_checkpointVisualObj != null)
            m_scroll.m_scrollRect.ShowInMiddle(m_checkpointVisualObj);
        SetUIEnabled(false);
    }

    private IEnumerator StartTutorial()
    {
        while (IsRewardWaiting)
        {
            LeadTo("RewardHighlight", "Reward");
            yield return null;
        }
        LeadOn("BackButton");
    }
}
