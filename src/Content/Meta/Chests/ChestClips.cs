/*
 * Defines the clips of the chest opening, from the chest's fall and burst to the things, counters
 * and cards that follow. They address children by name, such as "Chest", "Figure" or "Unknown", so
 * the animated objects must have children with those names. Their events call methods by name, so
 * the component with the method belongs on the object that plays the clip. Clips that follow one
 * another share their end and start values, with OpenChestHeight as the common point.
 */
namespace Mirelo.Content;

/// <summary>The motions of the chest scene. Their events tell it when it may go on.</summary>
internal static class ChestClips
{
    /// <summary>Where the open chest stands while things come out of it.</summary>
    public const float OpenChestHeight = -405;

    private const string Sound = nameof(SoundCue.PlaySound);

    public static readonly Clip GroundAppears = new Clip("Ground").Alpha("", (0, 0), (0.18f, 1));

    /// <summary>It falls in, lands with a thud, and then gets more and more impatient until it bursts by itself.</summary>
    public static readonly Clip ChestAppearance = MakeAppearance();

    /// <summary>
    /// The chest keeps its place until 0.06 while the flash covers it, and then drops to
    /// OpenChestHeight, where OpenChestLeaves and Leap take over. Change the end place through the
    /// constant, or those clips will start with a jump.
    /// </summary>
    public static readonly Clip Burst = new Clip("Burst")
        .Alpha("Flash", (0, 0.95f), (0.28f, 0))
        .Position("Chest", Ease.OutCubic, (0, new(0, -70)), (0.06f, new(0, -70)), (0.36f, new(0, OpenChestHeight)))
        .Stretch("Chest", (0, new(1.95f, 1.35f)), (0.07f, new(1.5f, 2)), (0.3f, new(1.06f, 0.94f)), (0.42f, Vector2.One))
        .Event(0, Sound, "Chests/Burst")
        .Event(0, nameof(ChestBurst.ThrowSparks));

    /// <summary>Makes room for the row of all things.</summary>
    public static readonly Clip OpenChestLeaves = new Clip("OpenChestLeaves")
        .Alpha("Flash", (0, 0))
        .Position("Chest", Ease.InQuad, (0, new(0, OpenChestHeight)), (0.15f, new(0, OpenChestHeight - 320)))
        .Active("", (0, true), (0.15f, false));

    public static readonly Clip RaysAppear = new Clip("Rays").Scale("", Ease.OutCubic, (0, 0), (0.3f, 1));

    /// <summary>A thing leaps out of the chest.</summary>
    public static readonly Clip ItemAppearing = Leap("ItemAppearing")
        .Active("Figure", (0, true)).Active("Texts", (0, true)).Active("Unknown", (0, false))
        .Event(0.2f, nameof(GachaItemAnimationDelegate.OnAppeared))
        .Event(0.42f, nameof(GachaItemAnimationDelegate.OnMainAnimationComplete));

    /// <summary>Somebody unknown leaps out, trembles, and turns out to be a new Gub, who makes an entrance of its own.</summary>
    public static readonly Clip SurpriseAppearing = Leap("SurpriseAppearing")
        .Active("Unknown", (0, true), (1.15f, false)).Active("Figure", (0, false), (1.15f, true)).Active("Texts", (0, false), (1.15f, true))
        .Rotation("Unknown", (0.4f, 0), (0.46f, -5), (0.54f, 6), (0.62f, -7), (0.7f, 8), (0.78f, -10), (0.86f, 11), (0.94f, -13), (1.02f, 14), (1.1f, 0))
        .Scale("Unknown", (0.4f, 1), (1.02f, 1.12f), (1.15f, 1.35f))
        .Scale("Texts", Ease.OutBack, (1.15f, 0.7f), (1.45f, 1))
        .Event(0.42f, Sound, "Chests/Rattle").Event(0.78f, Sound, "Chests/Rattle")
        .Event(1.15f, nameof(GachaItemAnimationDelegate.OnAppeared))
        .Event(1.5f, nameof(GachaItemAnimationDelegate.OnMainAnimationComplete));

    /// <summary>
    /// The event comes at 0.13, when the fade is done, so the thing is already invisible when the
    /// hiding is reported. It ends at alpha 0 and scale 0.6, which the next Leap sets back.
    /// </summary>
    public static readonly Clip ItemHiding = new Clip("ItemHiding")
        .Scale("", Ease.InQuad, (0, 1), (0.13f, 0.6f))
        .Position("", Ease.InQuad, (0, Vector2.Zero), (0.13f, new(0, 220)))
        .Alpha("", (0.04f, 1), (0.13f, 0))
        .Event(0.13f, nameof(GachaItemAnimationDelegate.OnHidingAnimationComplete));

    /// <summary>
    /// Swells quickly, stays stretched until 0.9 while the bar can fill, gives a last push at 1 and
    /// is back to normal at 1.15.
    /// </summary>
    public static readonly Clip ShardsProgress = new Clip("ShardsItemProgress")
        .Stretch("", (0, Vector2.One), (0.12f, new(1.05f, 1.2f)), (0.9f, new(1.03f, 1.08f)), (1, new(1.08f, 1.25f)), (1.15f, Vector2.One));

    /// <summary>
    /// The number is to change at 0.1, when the counter is largest, so the swap is hidden in the
    /// motion.
    /// </summary>
    public static readonly Clip CounterChange = new Clip("ItemsCounterChange")
        .Scale("", (0, 1), (0.1f, 1.4f), (0.28f, 1))
        .Event(0.1f, nameof(GachaOpeningItemCounter.OnShouldUpdateNumber));

    public static readonly Clip CardAppearing = new Clip("FinalCardAppearing")
        .Scale("Card", Ease.OutBack, (0, 0.1f), (0.24f, 1))
        .Event(0, Sound, "Chests/Card")
        .Event(0.11f, nameof(GachaListRewardItem.OnCardShown));

    /// <summary>
    /// The common start of ItemAppearing and SurpriseAppearing. The alpha key at 0 is needed
    /// because ItemHiding leaves the same object transparent. The callers add what differs: which
    /// child is active, and when OnAppeared is reported, at 0.2 for a plain thing and at 1.15 for a
    /// surprise, the moment its figure replaces the unknown one.
    /// </summary>
    private static Clip Leap(string name) => new Clip(name)
        .Alpha("", (0, 1))
        .Position("", Ease.OutCubic, (0, new(0, OpenChestHeight)), (0.3f, Vector2.Zero))
        .Scale("", Ease.OutBack, (0, 0.1f), (0.4f, 1))
        .Event(0, Sound, "Chests/Leap");

    private static Clip MakeAppearance()
    {
        // The chest touches the ground at landed, and its squash is over at ready. From then on
        // skipping is allowed and the hint fades in.
        const float landed = 0.34f, ready = 0.55f;
        // Each hop is higher and comes sooner, but a bright chest that jumps more than twice in a second flickers before sensitive eyes.
        (float Time, float Height)[] hops = [(1.5f, 26), (2.3f, 40), (3, 56), (3.6f, 74), (4.15f, 96)];
        var places = new List<(float, Vector2)> { (0, new(0, 900)), (landed, new(0, -240)) };
        var shapes = new List<(float, Vector2)>
        {
            (0, new(0.85f, 1.2f)), (landed, new(0.9f, 1.15f)), (landed + 0.07f, new(1.22f, 0.76f)), (landed + 0.17f, new(0.95f, 1.08f)), (ready, Vector2.One),
        };
        var turns = new List<(float, float)> { (0, 12), (landed, 0) };
        var clip = new Clip("ChestAppearance");
        foreach (var (time, height) in hops)
        {
            // The first hop, at 1.5 and 26 high, rises from -240 to -214 at 1.62 and is down again
            // at 1.74. The shape needs until time + 0.34 to settle, so hops must lie further apart
            // than that for the keys to stay in order. The closest two are 0.55 apart.
            places.AddRange([(time, new(0, -240)), (time + 0.12f, new(0, -240 + height)), (time + 0.24f, new(0, -240))]);
            shapes.AddRange([(time, Vector2.One), (time + 0.12f, new(0.95f, 1.08f)), (time + 0.24f, new(1.06f, 0.94f)), (time + 0.34f, Vector2.One)]);
            // The list starts with two keys and grows by three per hop, so its count is even, odd,
            // even and so on, and the chest leans to alternate sides: about 2.2, -3.3, 4.7, -6.2
            // and 8 degrees. Adding a different number of keys can break the alternation.
            var way = height / 12 * (turns.Count % 2 == 0 ? 1 : -1);
            turns.AddRange([(time, 0), (time + 0.12f, way), (time + 0.24f, 0)]);
            clip.Event(time, Sound, "Chests/Rattle");
        }
        // The last hop has settled at 4.49, so OnFinishShowing at 4.8 comes after the chest is at
        // rest. A later hop would need a later finish.
        return clip
            .Position("Picture", Ease.InQuad, [.. places])
            .Stretch("Picture", [.. shapes])
            .Rotation("Picture", [.. turns])
            .Scale("Shadow", (0, 0.3f), (landed, 1))
            .Scale("Light", (0, 0), (landed, 0), (ready, 0.7f), (4.5f, 1.25f))
            .Alpha("Hint", (0, 0), (ready, 0), (ready + 0.25f, 1))
            .Event(landed, Sound, "Chests/Land")
            .Event(ready, nameof(ChestAnimationDelegate.CanSkip))
            .Event(4.8f, nameof(ChestAnimationDelegate.OnFinishShowing));
    }
}
