/*
 * Builds a mushroom from a foot and a cap, and hands it to a Trampoline component together with
 * its trigger, its animator and a burst of spores. The animator sits on Body and idles until
 * "Ejection" is triggered; the way back names no trigger. Foot and Cap are plain holders around
 * their pictures, and the clips stretch the holders.
 */
namespace Mirelo.Content;

/// <summary>A mushroom that throws whoever lands on it.</summary>
internal static class Trampolines
{
    private static readonly Clip s_idle = new Clip("TrampolineIdle", WrapMode.Loop)
        .Stretch("Cap", (0, Vector2.One), (1.1f, new Vector2(1.02f, 0.97f)), (2.2f, Vector2.One));

    /// <summary>
    /// Begins already squashed, as if under the weight of the landing, then overshoots less and
    /// less: the cap's height goes 0.6, 1.35, 0.85, 1.06, 1. It doesn't loop.
    /// </summary>
    private static readonly Clip s_ejection = new Clip("TrampolineEjection")
        .Stretch("Cap", (0, new Vector2(1.16f, 0.6f)), (0.1f, new Vector2(0.84f, 1.35f)), (0.22f, new Vector2(1.1f, 0.85f)), (0.34f, new Vector2(0.96f, 1.06f)), (0.45f, Vector2.One))
        .Stretch("Foot", (0, new Vector2(1.08f, 0.8f)), (0.1f, new Vector2(0.94f, 1.12f)), (0.45f, Vector2.One))
        .Event(0, nameof(SoundCue.PlaySoundInView), "Battle/Bounce");

    public static void Build(SceneObject root, Landscape land)
    {
        var (foot, cap) = (land.Picture("TrampolineBase"), land.Picture("TrampolineCap"));
        var body = new SceneObject("Body", root);
        Elements.Picture(new SceneObject("Stalk", new SceneObject("Foot", body)), foot, new Vector2(0, foot.WorldSize.Y / 2 - 0.16f));
        // The foot's picture is lowered by 0.16 and the cap by 0.38, so the cap overlaps the foot
        // by 0.22 and no gap shows between them.
        var top = new SceneObject("Cap", body) { LocalPosition = new Vector2(0, foot.WorldSize.Y - 0.38f) };
        // Raised by half its height within the holder, so that the cap is stretched from its lower
        // edge and stays on the foot.
        Elements.Picture(new SceneObject("Picture", top), cap, new Vector2(0, cap.WorldSize.Y / 2), order: 1);
        // Doesn't play at once: the component gets it as an ejection particle system.
        var spores = top.Add<ParticleSystem>(spores =>
        {
            (spores.Sprite, spores.SortingLayer) = (Resources.Require<Sprite>("Pictures/Effects/Dot"), "Effects");
            (spores.PlaysAtOnce, spores.Duration, spores.Bursts) = (false, 0.1f, [new Burst(0, (8, 12))]);
            (spores.Shape, spores.StartSpeed, spores.Gravity) = (EmissionShape.Cone(55, 1.6f), (2, 4.5f), new Vector2(0, -6));
            (spores.Lifetime, spores.StartSize) = ((0.4f, 0.8f), (0.07f, 0.16f));
            spores.ColorOverLifetime = Gradient.FadingOut(Color.White);
            spores.StartColor = Color.FromHex("#FFF3C9");
        });
        // The ejection clip's event names a method of SoundCue, so this belongs on the same object
        // as the animator.
        body.Add<SoundCue>();
        var animator = body.Add<StateAnimator>(animator => animator
            .State("TrampolineIdle", s_idle).State("TrampolineEjection", s_ejection)
            .Way("TrampolineIdle", "TrampolineEjection", "Ejection").Way("TrampolineEjection", "TrampolineIdle"));
        var listener = Elements.Trigger(root, new Vector2(2, 1.15f));
        root.Add<Trampoline>(trampoline =>
        {
            (trampoline.m_root, trampoline.m_colliderTriggerListener) = (root, listener);
            (trampoline.m_animator, trampoline.m_ejectionParticles) = (animator, [spores]);
        });
    }
}
