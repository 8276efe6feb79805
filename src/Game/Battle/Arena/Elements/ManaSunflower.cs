namespace Mirelo;

/// <summary>Gives mana faster to the players whose Gubs eat from it, and glows meanwhile.</summary>
public class ManaSunflower : ShrinkableElement
{
    private const string s_animIdleKey = "Idle";
    private const string s_animGlowKey = "Glow";

    public float m_manaPower = 2;
    public StateAnimator? m_animator;

    public override string GetAnalyticsId() => "sunflower";

    public override void OnBeingEaten(GubCollision gubCollision)
    {
        ToggleGlow(true);
        gubCollision.OnManaSunFlowerCollision(m_manaPower);
    }

    public override void OnStopBeingEaten() => ToggleGlow(false);

    public override void OnEaten(GubCollision? gubCollision) => ToggleGlow(false);

    public override void Destruction() => HideRoot();

    protected override void OnStart()
    {
        if (m_root == null)
            QDebug.LogError($"Root object missing in {Object.Name}");
        if (m_animator == null)
            QDebug.LogError($"Animator missing in {Object.Name}");
    }

    private void ToggleGlow(bool on)
    {
        m_animator?.SetBool(s_animGlowKey, on);
        m_animator?.SetBool(s_animIdleKey, !on);
    }
}
