namespace Mirelo;

/// <summary>Swallows whole trees and grows and multiplies by it, the more the larger the tree was.</summary>
public class GluttonGubCollision : GubCollision
{
    private const string EatingClip = "unit_eating";
    private const float LeastShareOfTree = 0.6f;

    /// <summary>From the area of the tree to sizes and to young ones.</summary>
    public AnimationCurve m_eatGrowFactor = AnimationCurve.Constant(1);
    public AnimationCurve m_eatOffspringFactor = AnimationCurve.Constant(1);

    /// <summary>How many times larger than the Gub a tree may be.</summary>
    public float m_grassDividerToEat = 25;
    public ParticleSystem? m_fx;

    private Tree? m_collidingTree;

    public float Area => m_gub.GetGubAreaSizeBounds();

    public override void OnTreeCollision(float reproductivePower, Tree tree, out bool isBeingEatenCompletely)
    {
        if (m_collidingTree != tree)
            StartEating(tree);
        isBeingEatenCompletely = m_grassDividerToEat != 0 && Area > tree.Area * LeastShareOfTree / m_grassDividerToEat;
        if (isBeingEatenCompletely)
            GluttonGubEat(tree.Area);
    }

    public void GluttonGubEat(float area)
    {
        for (var offspring = (int)MathF.Round(m_eatOffspringFactor.Evaluate(area)); offspring > 0; offspring--)
            m_gub.CreateOffspring(triggeredBySpell: false);
        for (var size = (int)MathF.Round(m_eatGrowFactor.Evaluate(area)); size > 0; size--)
            m_gub.UpgradeSize(playVFX: true);
    }

    public override void CollisionFixedUpdate()
    {
        if (!m_collidingTree.IsAlive() && !m_visual.IsAnimating)
            StopEating();
        base.CollisionFixedUpdate();
    }

    private void StartEating(Tree tree)
    {
        m_collidingTree = tree;
        m_visual.StopAnimating();
        m_visual.PlayAnimation(EatingClip);
        m_fx?.Play();
    }

    private void StopEating()
    {
        m_visual.StopAnimation(EatingClip);
        m_visual.StartAnimating();
        m_fx?.Stop();
    }
}
