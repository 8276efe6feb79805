/*
 * Builds a fruit that hangs on a bug with two beating wings, and hands it to a FruitBug component.
 * Build nests Body, Flight and Bug below the root: the animator sits on Flight and its clip moves
 * Bug, so wings and fruit hover together. Each wing beats through a Flutter of its own, not
 * through the clip.
 */
namespace Mirelo.Content;

internal static class FruitBugs
{
    private static readonly Clip s_hover = new Clip("Hover", WrapMode.Loop)
        .Position("Bug", (0, new Vector2(0, 1)), (0.8f, new Vector2(0, 1.25f)), (1.6f, new Vector2(0, 1)))
        .Rotation("Bug", (0, -4), (0.8f, 4), (1.6f, -4));

    public static void Build(SceneObject root, Landscape land)
    {
        var wing = land.Picture("FruitBugWing");
        var body = new SceneObject("Body", root);
        var flight = new SceneObject("Flight", body);
        var bug = new SceneObject("Bug", flight);
        AddWing("LeftWing", -1);
        AddWing("RightWing", 1);
        Elements.Picture(new SceneObject("Fruit", bug), land.Picture("FruitBugBody"), Vector2.Zero, order: 1);
        var animator = flight.Add<StateAnimator>(animator => animator.State("Hover", s_hover).State("Empty").Way("Hover", "Empty", "Empty"));
        var listener = Elements.Trigger(root, new Vector2(1.2f, 1.8f));
        root.Add<FruitBug>(fruit =>
        {
            (fruit.m_root, fruit.m_objectContainer, fruit.m_colliderTriggerListener) = (body, body, listener);
            // Enough for one size. Whoever grew by more fathered giants, which had eaten a whole player before half a minute was over.
            (fruit.m_animator, fruit.m_shrinkSpeed) = (animator, 1.8f);
        });

        void AddWing(string name, int side)
        {
            // The left side's -1 mirrors the picture. Flutter reads the side back from this sign,
            // so the X scale must not become zero.
            var place = new SceneObject(name, bug) { LocalPosition = new Vector2(0.42f * side, 0.2f), LocalScale = new Vector2(side, 1) };
            place.Add<Flutter>();
            // Before the crown of a tree, as the body is.
            Elements.Picture(new SceneObject("Picture", place), wing, new Vector2(0.34f, 0.16f), order: 1);
        }
    }

    /// <summary>Beats a wing.</summary>
    private sealed class Flutter : Component
    {
        private const float BeatsPerSecond = 9;

        protected override void OnFrame()
        {
            // Cut down to one turn in double precision before the cast, so the beat stays smooth
            // however large the time grows.
            var beat = MathF.Sin((float)(Time.Now * BeatsPerSecond * Math.Tau % Math.Tau));
            // A beat from -1 to 1 gives a height from 0.5 to 1. X stays as it is, for it holds the
            // wing's side.
            Object.LocalScale = Object.LocalScale with { Y = 0.75f + 0.25f * beat };
            Object.LocalRotation = 12 * beat * MathF.Sign(Object.LocalScale.X);
        }
    }
}
