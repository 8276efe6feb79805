namespace Mirelo;

/// <summary>A bug full of fruit: whoever eats from it grows.</summary>
public class FruitBug : ShrinkableElement
{
    public StateAnimator? m_animator;

    public override string GetAnalyticsId() => "fruits";

    public override void OnBeingEaten(GubCollision gubCollision) => gubCollision.OnFruitBugCollision();

    public override void OnEaten(GubCollision? gubCollision) => m_animator?.SetBool("Empty", true);

    public override void Destruction() => HideRoot();
}
