namespace Mirelo;

/// <summary>Runs from one place to another, over and over.</summary>
public class ManabarBlink : Component
{
    public float moveTime = 2;
    public SceneObject startPosition = null!;
    public SceneObject endPosition = null!;

    private Tween? blinkTween;

    protected override void OnEnabled()
    {
        Object.Position = startPosition.Position;
        // Places are read anew each time, because the bar may slide meanwhile.
        blinkTween = Tween.Value(0, 1, moveTime, way => Object.Position = Vector2.Lerp(startPosition.Position, endPosition.Position, way), Ease.Linear, Object);
        blinkTween.Rounds = -1;
    }

    protected override void OnDisabled() => blinkTween?.Kill();
}
