/*
 * Fades a CanvasGroup on its own object step by step: each frame HidesGub compares the element's
 * rectangle, taken into the world, with the bounds of the human's living Gubs.
 */
namespace Mirelo.Content;

/// <summary>Becomes faint while one of the human's Gubs is behind it, so that nobody loses sight of them.</summary>
internal sealed class FaintOverGubs : UiElement
{
    private const float Faint = 0.45f;
    private const float SecondsToChange = 0.25f;

    private CanvasGroup m_group = null!;

    protected override void OnCreated() => m_group = Object.GetOrAdd<CanvasGroup>();

    protected override void OnFrame()
    {
        // The whole way from 1 to 0.45 takes 0.25 s at any frame rate; at 60 frames a second a
        // step is about 0.037.
        var step = (1 - Faint) * Time.Delta / SecondsToChange;
        m_group.Alpha = Math.Clamp(m_group.Alpha + (HidesGub() ? -step : step), Faint, 1);
    }

    private bool HidesGub()
    {
        // Outside a running match nothing counts as hidden, so the element returns to full alpha.
        if (GameManager.Instance is not { GameHasStarted: true, GameHasEnded: false, HumanPlayer: { } human } || Camera.Main is not { } eye)
            return false;
        var onScreen = UiRect.Rect.Transform(Object.LocalToWorld);
        var behind = new Rect(eye.ScreenToWorld(onScreen.Min), eye.ScreenToWorld(onScreen.Max));
        foreach (var gub in human.GetAliveGubs())
            if (gub.GetBounds().Overlaps(behind))
                return true;
        return false;
    }
}
