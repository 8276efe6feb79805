namespace Mirelo.Content;

/// <summary>What one sees and hears of a glutton's meal: shreds of the arena's leaves fly for as long as it is told to play them.</summary>
internal sealed class Munching : Component
{
    private const float SecondsOfBite = 0.16f;

    private ParticleSystem m_leaves = null!;
    private double m_nextBite;

    public static ParticleSystem Add(SceneObject gub)
    {
        var leaves = gub.Throw("Leaf", (8, 10), leaves =>
        {
            (leaves.Loops, leaves.Duration, leaves.Rate) = (true, 1, 30);
            (leaves.StartSpeed, leaves.Gravity, leaves.Drag) = ((2, 4), new Vector2(0, -4.5f), 1.4f);
            (leaves.Shape, leaves.Lifetime) = (EmissionShape.Circle(0.3f), (0.7f, 1.2f));
            (leaves.StartSize, leaves.StartRotation, leaves.Spin) = ((0.18f, 0.32f), (0, 360), (-260, 260));
        });
        leaves.Object.Add<Munching>(munching => munching.m_leaves = leaves);
        return leaves;
    }

    protected override void OnStart() => m_leaves.StartColor = Arena.Instance?.leavesColor ?? Candy.Leaf.Full;

    protected override void OnFrame()
    {
        // Those of a giant are larger, but not so large that they hide others.
        Object.LocalScale = Vector2.One / Vector2.SquareRoot(Object.Parent!.LocalScale);
        if (!m_leaves.IsEmitting || Time.Now < m_nextBite)
            return;
        m_nextBite = Time.Now + SecondsOfBite;
        SoundCue.Play("Battle/Munch", Object.Position);
    }
}
