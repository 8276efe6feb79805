/*
 * Makes the two hands of the tutorial as templates under asset names. Pointing taps by itself with
 * two looping clips, while Dragging has no clip and has to be moved from outside.
 */
namespace Mirelo.Content;

/// <summary>The hands that show the player what to do. Their object stands where the fingertip points.</summary>
internal static class TutorialHands
{
    private const float Height = 170;

    /// <summary>
    /// The hand comes from 34 to the right and below, rests on the point from 0.34 to 0.46 and is
    /// back at 0.9.
    /// </summary>
    private static readonly Clip s_taps = new Clip("Taps", WrapMode.Loop)
        .Position("", Ease.InOutSine, (0, new(34, -34)), (0.34f, Vector2.Zero), (0.46f, Vector2.Zero), (0.9f, new(34, -34)))
        .Scale("", Ease.InOutSine, (0, 1.06f), (0.34f, 0.94f), (0.46f, 0.94f), (0.9f, 1.06f));

    /// <summary>
    /// Becomes visible just as the finger lands at 0.34. Both clips must keep the length of 0.9, or
    /// ripple and tap drift apart.
    /// </summary>
    private static readonly Clip s_ripples = new Clip("Ripples", WrapMode.Loop)
        .Scale("", Ease.Linear, (0, 0.2f), (0.34f, 0.2f), (0.9f, 1))
        .Alpha("", (0, 0), (0.33f, 0), (0.36f, 0.9f), (0.9f, 0));

    [Asset("Tutorial/TutorialHand")]
    public static Template Pointing() => new("TutorialHand", root =>
    {
        root.Add<UiRect>().Size = Vector2.Zero;
        var ripple = root.AddImage("Pictures/Effects/Ring", 190).Named("Ripple");
        ripple.Object.Add<CanvasGroup>();
        ripple.Object.PlayAtOnce(s_ripples);
        AddHand(root).PlayAtOnce(s_taps);
    });

    /// <summary>Drags something from here to there.</summary>
    [Asset("FingerTutorial")]
    public static Template Dragging() => new("FingerTutorial", root =>
    {
        root.Add<UiRect>().Size = Vector2.Zero;
        root.AddImage("Pictures/Effects/Glow", 150).Color = Candy.Gold.Light;
        AddHand(root);
    });

    /// <summary>The fingertip is at the picture's upper left.</summary>
    private static SceneObject AddHand(SceneObject root)
    {
        // The clip moves this empty rect, so the picture keeps its own offset and the fingertip
        // stays at the rect's origin.
        var way = root.AddRect("Way").Size(0, 0);
        way.AddImage("Pictures/Icons/Hand", Height).At(Anchor.TopLeft).Named("Hand");
        return way.Object;
    }
}
