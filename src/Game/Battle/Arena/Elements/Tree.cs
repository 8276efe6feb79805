namespace Mirelo;

/// <summary>Feeds the Gubs that gnaw at it. A glutton may take it whole; from then on only that one eats.</summary>
public class Tree : ShrinkableElement
{
    public float m_reproductivePower = 80;
    public Collider? m_collider;
    public ClipPlayer? m_animation;

    /// <summary>How fast it shrinks inside a glutton.</summary>
    public float m_beingEatenSpeed = 2;
    public string m_treeShakeName = "tree_shake";

    private GubCollision? m_glutonEater;

    public float Area => m_collider?.Bounds.Area ?? 0;

    public override string GetAnalyticsId() => "leafs";

    public override bool IsEdible() => !m_glutonEater.IsAlive();

    public override void InteractiveElementFixedUpdate()
    {
        if (IsEdible())
            base.InteractiveElementFixedUpdate();
        else
            ProcessBeingEaten(m_beingEatenSpeed, m_glutonEater);
    }

    public override void OnBeingEaten(GubCollision gubCollision)
    {
        Shake();
        gubCollision.OnTreeCollision(m_reproductivePower, this, out var isSwallowed);
        if (isSwallowed)
            m_glutonEater = gubCollision;
    }

    public override void OnEaten(GubCollision? gubCollision)
    {
        if (gubCollision == null || Sandbox.instance.IsAlive() || GameManager.Instance?.HumanPlayer is not { } human)
            return;
        if (gubCollision.GetGub.playerIndex == human.index)
            EventManager.Instance.Raise(new TreeOrBushEaten { gubRaceId = gubCollision.GetGub.GetGubRaceId });
    }

    protected override void OnStart() => Shake();

    private void Shake()
    {
        if (m_animation?.IsPlayingClip(m_treeShakeName) == false)
            m_animation.Play(m_treeShakeName);
    }
}
