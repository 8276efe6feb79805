/*
 * Makes the two pointers that ArtefactBattleSettings gives out: a turning ring as the usual one,
 * and a door in the sky for the rain of Gubs. Each builder adds its pictures first and calls
 * AddCircle last, which adds the FingerCircle and gives it the renderers found by then. The door's
 * clips are chosen by a StateAnimator.
 */
namespace Mirelo.Content;

/// <summary>What aims an artefact. The first sprite says how wide a pointer is, so it keeps its size.</summary>
internal static class ArtefactPointers
{
    /// <summary>Where the line runs, as a share of the picture.</summary>
    private const float LineAt = 0.94f;

    /// <summary>
    /// Ends where it began, a full turn later, so the loop shows no jump.
    /// </summary>
    private static readonly Clip s_whirling = new Clip("Whirling", WrapMode.Loop).Rotation("Door", Ease.Linear, (0, 0), (5, 360));

    /// <summary>The Gubs are through: the door falls shut behind them.</summary>
    private static readonly Clip s_closing = new Clip("Closing")
        .Scale("Door", Ease.InBack, (0, 1), (0.4f, 0))
        .Rotation("Door", Ease.InCubic, (0, 0), (0.4f, 260))
        .Active("Sparks", (0, false), (0.3f, true));

    /// <summary>
    /// A cancelled door just fades; the sparks belong to the closing clip alone.
    /// </summary>
    private static readonly Clip s_fading = new Clip("Fading").Alpha("Door", (0, 1), (0.2f, 0)).Scale("Door", (0, 1), (0.2f, 0.85f));

    public static readonly Template<FingerCircle> Circle = new("Artefact Pointer", root =>
    {
        new SceneObject("Ring", root).AddPicture("Pictures/Effects/SpellCircle", "Effects", size: 2).Tint = Candy.Gold.Light;
        root.PlayAtOnce(FingerCircles.Turning);
        AddCircle(root);
    });

    public static readonly Template<FingerCircle> SkyDoor = new("Sky Door", root =>
    {
        new SceneObject("Door", root).AddPicture("Pictures/Effects/SkyDoor", "Effects", size: 2);
        var sparks = new SceneObject("Sparks", root);
        // Asleep until s_closing wakes it after 0.3 seconds. Its emitters play at once, so waking
        // it is what sets them off.
        sparks.SetActive(false);
        sparks.Ring(2.6f, 0.4f, Candy.Grape.Light).PlaysAtOnce = true;
        sparks.Throw("Spark", 14, stars =>
        {
            (stars.PlaysAtOnce, stars.StartSpeed, stars.Drag) = (true, (2, 5), 3);
            (stars.Lifetime, stars.StartSize, stars.SizeOverLifetime) = ((0.4f, 0.8f), (0.2f, 0.45f), Particles.Pop);
            (stars.StartColor, stars.OtherStartColor) = (Color.White, Candy.Grape.Light);
        });
        // Both ways lead out of Open and none leads back, so a door closes or is cancelled, not
        // both.
        root.Add<StateAnimator>(animator => animator
            .State("Open", s_whirling).State("Closed", s_closing).State("Cancelled", s_fading)
            .Way("Open", "Closed", "closed").Way("Open", "Cancelled", "cancelled"));
        AddCircle(root);
    });

    private static void AddCircle(SceneObject root) =>
        FingerCircles.AddCircle(root, LineAt).m_visualComponents = root.GetAllInChildren<Renderer>();
}
