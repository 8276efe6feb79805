/*
 * Moves a ribbon between two heights, both measured from the place it had when it was created.
 * Show and Hide each start one Movement routine through Move, which stops the one before. The
 * routine slides for a second, raises the event for its direction and, after a timed Show, waits
 * and hides the ribbon.
 */
using System.Collections;

namespace Mirelo;

public interface IRibbonsController
{
    Action? RibbonShown { get; set; }
    Action? RibbonHidden { get; set; }

    /// <param name="duration">After so many seconds it hides by itself; 0 stays.</param>
    /// <param name="color">A wholly clear black keeps the one it has.</param>
    void Show(string text, float duration, Color color);

    void Hide();
}

/// <summary>Slides a ribbon with a title into view and back.</summary>
public class RibbonsController : Component, IRibbonsController
{
    public Label m_title = null!;
    public UiRect m_ribbon = null!;
    public Graphic m_ribbonImage = null!;
    public float _yValueHideRibbon;
    public float _yValueShowRibbon = -120;
    public float _speedShowingRibbon = 1;

    private Routine? m_movement;
    private Vector2 _originalAnchoredPosition;

    public Action? RibbonShown { get; set; }

    public Action? RibbonHidden { get; set; }

    public void Show(string text, float duration, Color color)
    {
        m_title.Say(text);
        // The default colour has zero in all its channels, alpha too, so it can serve as "no
        // change".
        if (color != default)
            m_ribbonImage.Color = color;
        Move(isIn: true, duration);
    }

    public void Hide() => Move(isIn: false, 0);

    public void CleanRoutine()
    {
        m_movement?.Stop();
        m_movement = null;
    }

    protected override void OnCreated() => _originalAnchoredPosition = m_ribbon.AnchoredPosition;

    private void Move(bool isIn, float duration)
    {
        // Also ends the wait of an earlier Show, so its hiding can't cut the new one short. A
        // slide stopped midway doesn't raise its event.
        CleanRoutine();
        m_movement = Run(Movement(isIn, duration));
    }

    private IEnumerator Movement(bool isIn, float duration)
    {
        var target = _originalAnchoredPosition + new Vector2(0, isIn ? _yValueShowRibbon : _yValueHideRibbon);
        for (var time = 0f; time < 1;)
        {
            yield return Wait.EndOfFrame;
            time += Time.Delta;
            // Starts from the present place, not from a fixed origin, so each frame covers a share
            // of what is left and a slide broken off goes on without a jump. At speed 1 and time
            // 0.5 that share is half. With a speed of 1 or more the last share is 1, which lands
            // exactly on the target.
            m_ribbon.AnchoredPosition = Vector2.Lerp(m_ribbon.AnchoredPosition, target, Math.Clamp(time * _speedShowingRibbon, 0, 1));
        }
        (isIn ? RibbonShown : RibbonHidden)?.Invoke();
        if (!isIn || duration <= 0)
            yield break;
        yield return Wait.Seconds(duration);
        Hide();
    }
}
