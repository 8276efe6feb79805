/*
 * Builds the dark skies, the lightning and the rain under one root and hands them to a
 * SkyEffectsController, which Add returns. Darkness and Lightning both animate the alpha of a
 * Veil, a large shape behind the field; Rain is a particle system of its own. Everything is made
 * idle, the veils inactive and the rain not playing, so nothing shows until it is woken. The clips
 * find their shape by the name "Veil", so that name must stay the same in all three methods.
 */
namespace Mirelo.Content;

/// <summary>Darkness, lightning and rain. All hang from a point above the middle of the arena and reach beyond its sides.</summary>
internal static class BattleWeather
{
    private const string Layer = "Weather";
    private const float Width = 110;
    private const float Height = 44;

    public static SkyEffectsController Add(Scene scene)
    {
        var root = scene.Add("Weather");
        return root.Add<SkyEffectsController>(sky =>
        {
            // Each sky has its own object and strength, so the controller can wake one and leave
            // the others asleep.
            sky.m_originalDarkSkyAnimator = Darkness(root, "Dark sky", Color.FromHex("#2B1F86"), 0.74f);
            sky.m_evenDarkerSkyAnimator = Darkness(root, "Darker sky", Color.FromHex("#1F1670"), 0.8f);
            sky.m_darkSkyAcidRainAnimator = Darkness(root, "Acid sky", Color.FromHex("#2B3A0C"), 0.6f);
            sky.m_darkLightningAnimation = Lightning(root, "Lightning", 0.55f);
            sky.m_brightLightningAnimation = Lightning(root, "Bright lightning", 0.8f);
            sky.m_originalRainParticles = Rain(root, "Rain", Color.FromHex("#CFE9FFC0"));
            sky.m_acidRainParticles = Rain(root, "Acid rain", Color.FromHex("#C6F23C90"));
            // Far away. Where it reaches the ground, the arena shows.
            (sky.m_acidRainParticles.SortingLayer, sky.m_acidRainParticles.Order) = ("Background", 10);
            sky.m_brightWorlds = [WorldID.LevelSeven, WorldID.LevelEight, WorldID.LevelNine, WorldID.LevelTwelve];
        });
    }

    private static StateAnimator Darkness(SceneObject root, string name, Color color, float strength)
    {
        var place = new SceneObject(name, root);
        Veil(place, color).Tint = Color.White.WithAlpha(0);
        // Else it would clear up at the beginning. The controller wakes the one it uses.
        place.SetActive(false);
        // Each clip begins where the other ends, so turning "enabled" on or off makes no jump once
        // the running fade of 0.8 seconds is over. With a strength of 0.74, "Dark" goes from 0 to
        // 0.74 and "Clear" back again.
        return place.Add<StateAnimator>(animator => animator
            .State("Clear", new Clip("Clear").Alpha("Veil", (0, strength), (0.8f, 0)))
            .State("Dark", new Clip("Dark").Alpha("Veil", (0, 0), (0.8f, strength)))
            .Way("Clear", "Dark", "enabled").Way("Dark", "Clear", "enabled", false));
    }

    private static ClipPlayer Lightning(SceneObject root, string name, float strength)
    {
        var place = new SceneObject(name, root);
        Veil(place, Color.FromHex("#F3F0FF"));
        // A double flash, a pause and a single one, every 2.6 seconds. With a strength of 0.8 the
        // peaks are 0.8, 0.56 and 0.64. First and last key are both 0, so the loop closes without
        // a jump.
        var flashes = new Clip("Lightning", WrapMode.Loop)
            .Alpha("Veil", (0, 0), (0.3f, 0), (0.34f, strength), (0.42f, 0.1f), (0.46f, strength * 0.7f), (0.7f, 0), (1.7f, 0), (1.74f, strength * 0.8f), (2, 0), (2.6f, 0));
        place.SetActive(false);
        // Plays by itself, so waking the object is enough to start the lightning.
        return place.Add<ClipPlayer>(player => player.Add(flashes).PlaysAutomatically = true);
    }

    /// <summary>
    /// 900 drops a second that live 1.7 seconds at most make 1530, just below the limit of 1600.
    /// Raise rate or lifetime and the limit must follow, or the rain gets gaps. The sideways part
    /// of gravity slants the fall, and the streaks turn with it.
    /// </summary>
    private static ParticleSystem Rain(SceneObject root, string name, Color color) => new SceneObject(name, root).Add<ParticleSystem>(rain =>
    {
        (rain.Sprite, rain.SortingLayer, rain.PlaysAtOnce) = (Resources.Require<Sprite>("Pictures/Effects/Streak"), Layer, false);
        (rain.Loops, rain.Rate, rain.MostParticles) = (true, 900, 1600);
        (rain.Shape, rain.StartSpeed, rain.Gravity) = (EmissionShape.Box(new Vector2(56, 2)), (-20, -15), new Vector2(-4, -6));
        (rain.Lifetime, rain.StartSize, rain.FacesMotion, rain.StartColor) = ((1, 1.7f), (0.25f, 0.6f), true, color);
    });

    // Behind the field: the creatures and the ground keep their colours.
    private static SplineShape Veil(SceneObject place, Color color) => new SceneObject("Veil", place).Add<SplineShape>(veil =>
    {
        // Reaches from 4 above the root to 44 below it and 55 to each side. Order 9 keeps it
        // behind the acid rain, which has 10 in the same layer.
        veil.Spline = Spline.Smooth([new(-Width / 2, 4), new(Width / 2, 4), new(Width / 2, -Height), new(-Width / 2, -Height)], roundness: 0);
        (veil.FillColor, veil.BottomColor) = (color, color.WithAlpha(0.4f));
        (veil.SortingLayer, veil.Order) = ("Background", 9);
    });
}
