/*
 * Moves a balloon along its own upward direction each frame, while a coroutine started on enabling
 * shows its rope drawings in turn.
 */
using System.Collections;

namespace Mirelo;

/// <summary>A rising balloon; its rope dangles from one drawing to the next.</summary>
public class AnniversaryUIBalloon : Component
{
    public Image image = null!;
    public List<SceneObject> ropes = [];
    public float ropeChangeTime = 0.2f;
    public float speed;

    public void SetColor(Color color) => image.Color = color;

    public void SetSpeed(float newSpeed) => speed = newSpeed;

    protected override void OnEnabled() => Run(Dangle());

    protected override void OnFrame()
    {
        // Turns degrees into the object's upward direction: 0 gives (0, 1), 90 gives (-1, 0).
        var (sin, cos) = MathF.SinCos(Object.LocalRotation * MathF.PI / 180);
        Object.UiRect!.AnchoredPosition += new Vector2(-sin, cos) * speed * Time.Delta;
    }

    private IEnumerator Dangle()
    {
        // Never ends by itself and starts at a random drawing. It needs at least one rope, as the
        // remainder by zero throws.
        for (var shown = Rng.Range(0, ropes.Count); ; shown = (shown + 1) % ropes.Count)
        {
            for (var i = 0; i < ropes.Count; i++)
                ropes[i].SetActive(i == shown);
            yield return Wait.Seconds(ropeChangeTime);
        }
    }
}
