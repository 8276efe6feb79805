using System.Collections;

namespace Mirelo;

// What a stage's script waits for: its own delays, messages, popups, and the player's finger.
public partial class BaseTutorialProcessor
{
    public List<StepDelayData> m_stepDelays = [];

    /// <summary>The finger's way from 0 to 1, again and again each second.</summary>
    public AnimationCurve m_fingerAnimationCurve = AnimationCurve.EaseInOut();

    private bool m_popupIsClosed;

    /// <param name="delay">Seconds.</param>
    public record StepDelayData(string name, float delay);

    public void PopupClosed() => m_popupIsClosed = true;

    public bool PopupIsClosed() => m_popupIsClosed;

    /// <summary>In seconds.</summary>
    public float GetStepDelay(string name)
    {
        if (m_stepDelays.Find(step => step.name == name) is { } found)
            return found.delay;
        QDebug.LogError("No delay for step named " + name);
        return 0;
    }

    public void CompleteAfterEvent<T>() where T : GameEvent => this.HearAlways<T>(OnCompletingEvent);

    /// <summary>One at a time.</summary>
    public IEnumerator LaunchPopupAndWaitForClosing(Template<TutorialPopup> template)
    {
        m_popupIsClosed = false;
        template.Instantiate(GameCanvas).SetController(this);
        while (!m_popupIsClosed)
            yield return null;
    }

    /// <summary>A finger shows the way from one thing to another until it is done, or one of them is gone.</summary>
    /// <param name="useTutorialCanvas">Both lie on the stage's own canvas; else the goal stands in the world.</param>
    public IEnumerator LaunchFingerAnimation(SceneObject from, SceneObject to, Func<bool> isDone, bool useTutorialCanvas)
    {
        var camera = CameraControllerGame.Instance.OrNull();
        camera?.SetControlsBlocked(true);
        var finger = Resources.Require<Template>("FingerTutorial").Instantiate(useTutorialCanvas ? Object : GameCanvas);
        try
        {
            for (var clock = 0f; !isDone() && from.IsAlive() && to is { IsDestroyed: false, Active: true }; clock = clock >= 1 ? 0 : clock)
            {
                var goal = useTutorialCanvas || Camera.Main is not { } eye ? to.Position : eye.WorldToScreen(to.Position);
                clock += Time.Delta;
                finger.SetActive(!m_isCovered);
                finger.Position = Vector2.Lerp(from.ToWorld(from.UiRect?.Rect.Center ?? Vector2.Zero), goal, m_fingerAnimationCurve.Evaluate(clock));
                yield return null;
            }
        }
        finally
        {
            finger.Destroy();
            camera.OrNull()?.SetControlsBlocked(false);
        }
    }

    private void OnCompletingEvent<T>(T message) where T : GameEvent => Complete();
}
