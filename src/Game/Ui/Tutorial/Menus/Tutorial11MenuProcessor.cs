using System.Collections;

namespace Mirelo;

/// <summary>A last word, and the game is the player's.</summary>
public class Tutorial11MenuProcessor : BaseTutorialMenuProcessor
{
    public Template<TutorialPopup> m_keepUpgradingPopup = null!;

    /// <summary>Doesn't hold the screen: the player stays on it, and nothing would let its worlds scroll again.</summary>
    public override void BootTutorial()
    {
        LockMapCamera();
        StartScript(StartTutorial());
    }

    protected override IEnumerator StartTutorial()
    {
        yield return LaunchPopupAndWaitForClosing(m_keepUpgradingPopup);
        EventManager.Instance.Raise(new CheckNextTutorialStepOnStageSelection());
        Complete();
    }
}
