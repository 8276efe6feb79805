using System.Collections;

namespace Mirelo;

/// <summary>There is more than one Gub now: the player swipes to another one and takes it.</summary>
public class Tutorial10MenuProcessor : BaseTutorialMenuProcessor
{
    /// <summary>The finger's way.</summary>
    public SceneObject m_swipeFrom = null!;
    public SceneObject m_swipeTo = null!;

    private bool m_gubUnlockedFocused;
    private bool m_gubUnlockedSelected;

    public override void BootTutorial()
    {
        this.HearAlways<GubUnlockedFocused>(GubUnlockedListener);
        this.HearAlways<GubSelected>(GubSelectedListener);
        base.BootTutorial();
    }

    protected override IEnumerator StartTutorial()
    {
        if (MetagameInfo.Instance.PlayerProgress.NumUnlockedGubs <= 1)
        {
            Complete();
            yield break;
        }
        m_overlayImageObj?.SetActive(false);
        SetDarkOverlayAlpha(1);
        BlockUI();
        DeactivateAllAttentionItems();
        yield return Wait.EndOfFrame;
        do
            yield return SwipeStep();
        while (Scenes.FindByTag("GubSelectButton") == null);
        ActivateHandTarget("SelectGub");
        ToggleUiObject("GubSelectButton");
        while (!m_gubUnlockedSelected)
            yield return null;
        Complete();
    }

    /// <summary>A wild swipe may go past the Gub and end on one that can't be taken; then it is done again.</summary>
    private IEnumerator SwipeStep()
    {
        ToggleUiObject("Carousel");
        DisableAllUiObjects("BaseGubCard");
        yield return LaunchFingerAnimation(m_swipeFrom, m_swipeTo, () => m_gubUnlockedFocused, useTutorialCanvas: true);
        m_gubUnlockedFocused = false;
        BlockUI();
        while (Scenes.FindComponent<Carousel>() is { IsInIdle: false })
            yield return null;
    }

    private void GubUnlockedListener(GubUnlockedFocused message) => m_gubUnlockedFocused = true;

    private void GubSelectedListener(GubSelected message) => m_gubUnlockedSelected = true;
}
