/*
 * Cuts the arena into the fields where acid falls and the shelters where it doesn't. Add sweeps
 * over the shelters from left to right and collects the open rectangles between and above them.
 * AcidRainArenaProvider gets these as trigger boxes and the shelters as placed objects, while
 * AcidShower gets the same rectangles to draw the rain and one umbrella for each shelter. The
 * shower uses them as world coordinates and the boxes as local ones, so the arena has to stand
 * unscaled at the origin.
 */
namespace Mirelo.Content;

/// <summary>Tells the mode where its rain reaches the ground, and lets the player see it.</summary>
internal static class AcidRainAreas
{
    // As far as the cliffs are solid: beyond that nothing would stop the drops before the rock.
    private const float Left = -20;
    private const float Right = 20;
    /// <summary>
    /// Also where the rain ends in a column that finds no terrain below it.
    /// </summary>
    private const float Bottom = -10;
    private const float Top = 20;

    /// <summary>Roofs are vaulted: their undersides rise so far above the shelter without coming out on top.</summary>
    private const float Vault = 0.7f;

    private static readonly Clip s_signAppears = new Clip("Appear").Scale("", Ease.OutBack, (0, 0), (0.4f, 1));
    private static readonly Clip s_signGoes = new Clip("Vanish").Scale("", Ease.InBack, (0, 1), (0.25f, 0));
    /// <summary>
    /// Played on the picture inside the sign, not on the sign itself: the keys are offsets from
    /// zero and would pull the sign away from its shelter.
    /// </summary>
    private static readonly Clip s_signHops = new Clip("Hop", WrapMode.Loop).Position("", (0, Vector2.Zero), (0.4f, new(0, 0.22f)), (0.8f, Vector2.Zero));

    private static readonly Template<AcidRainShrinkVFX> s_hiss = new("Acid Hiss", root =>
    {
        var steam = root.Throw("Puff", (5, 7), steam =>
        {
            (steam.StartSpeed, steam.Shape, steam.Gravity) = ((0.5f, 1.4f), EmissionShape.Cone(35, 0.5f), new Vector2(0, 1));
            (steam.Lifetime, steam.StartSize, steam.StartRotation) = ((0.4f, 0.8f), (0.25f, 0.45f), (0, 360));
            (steam.StartColor, steam.OtherStartColor, steam.SizeOverLifetime) = (Color.FromHex("#DDFB6E"), Candy.Leaf.Light, Particles.Swell);
            steam.Duration = 0.9f;
        });
        root.Add<AcidRainShrinkVFX>(effect => effect.m_shrinkVFX = steam);
    });

    /// <param name="shelters">From the floor to the roof, as wide as the roof. Above each roof it rains again.</param>
    public static void Add(SceneObject arena, Rect[] shelters)
    {
        // With the shelters of Roofs, the strips -20 to -18.4, -9.2 to -5.2, 5.2 to 9.2 and 18.4
        // to 20 are open at full height. Three more areas lie above the roofs, the middle one from
        // 5.4 + 0.7 = 6.1 up to 20.
        var open = new List<Rect>();
        var left = Left;
        // The sweep needs them in order and not overlapping, since the right edge of one becomes
        // the left edge of the next gap.
        foreach (var shelter in shelters.OrderBy(shelter => shelter.Min.X))
        {
            // Shelters that touch leave no gap, so no empty area is added.
            if (shelter.Min.X > left)
                open.Add(new Rect(new Vector2(left, Bottom), new Vector2(shelter.Min.X, Top)));
            open.Add(new Rect(new Vector2(shelter.Min.X, shelter.Max.Y + Vault), new Vector2(shelter.Max.X, Top)));
            left = shelter.Max.X;
        }
        if (left < Right)
            open.Add(new Rect(new Vector2(left, Bottom), new Vector2(Right, Top)));

        var pool = new SceneObject("Hisses", arena).Add<AcidRainMonoPoolShrinkVFX>();
        pool.Setup(pool.Object, s_hiss);
        arena.Add<AcidRainArenaProvider>(provider =>
        {
            provider._listOpenAreaColliders = [.. open.Select(area => AddBox(arena, area))];
            // Here an area is told by position and scale: the object's centre is the shelter's
            // centre, and its scale the shelter's size.
            provider.m_listCoveredAreas = [.. shelters.Select(area => new SceneObject("Shelter", arena) { LocalPosition = area.Center, LocalScale = area.Size })];
            provider.m_monoPoolAcidRainShrinkVFX = pool;
        });
        arena.Add<AcidShower>(shower => (shower.Areas, shower.Signs) = (open, [.. shelters.Select(area => AddSign(arena, area))]));
    }

    private static BoxCollider AddBox(SceneObject arena, Rect area) =>
        new SceneObject("Open", arena) { Layer = BattleLayers.Water, LocalPosition = area.Center }.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (area.Size, true));

    private static ClipPlayer AddSign(SceneObject arena, Rect shelter)
    {
        // Hangs 1.6 below the roof and starts at scale zero, so it is unseen until "Appear" is
        // played.
        var place = new SceneObject("Umbrella", arena) { LocalPosition = new Vector2(shelter.Center.X, shelter.Max.Y - 1.6f), LocalScale = Vector2.Zero };
        var picture = new SceneObject("Picture", place);
        picture.AddPicture("Pictures/GameModes/Umbrella", "Pointer");
        picture.PlayAtOnce(s_signHops);
        return place.Add<ClipPlayer>().Add(s_signAppears, s_signGoes);
    }
}
