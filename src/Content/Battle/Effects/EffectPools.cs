/*
 * Turns each entry of GubEffects.All into a pool object under one root and enters it in the
 * PoolLocator under its effect type. A new entry there gets its pool without a change here, and a
 * sound only if SoundOf names one. Show stands apart: it sets the pooled effects and those among
 * the resources in a grid for a picture.
 */
namespace Mirelo.Content;

/// <summary>A pool for each effect that Gubs ask for.</summary>
internal static class EffectPools
{
    public static PoolLocator Add(Scene scene)
    {
        var root = scene.Add("Effect Pools");
        return root.Add<PoolLocator>(locator =>
        {
            foreach (var (type, effect) in GubEffects.All)
                locator.m_fxInfo.Add(new PoolLocator.FxInfo
                {
                    type = type,
                    emitterPool = new SceneObject(type.ToString(), root).Add<ParticleEmitterPool>(pool => (pool.m_effectPrefab, pool.m_sound) = (effect, SoundOf(type))),
                });
        });
    }

    // Births have their own scale, and spells are heard where they are cast.
    private static AudioClip? SoundOf(PoolLocator.EffectType type) => type switch
    {
        PoolLocator.EffectType.Death or PoolLocator.EffectType.Subdivide => Resources.Require<AudioClip>("Sounds/Battle/Pop"),
        PoolLocator.EffectType.Leaves => Resources.Require<AudioClip>("Sounds/Battle/Munch"),
        _ => null,
    };

    /// <summary>All effects side by side in the middle of their lives.</summary>
    [Shot("Effects")]
    public static void Show(HeadlessScreen screen)
    {
        SceneSetups.Register("Effects", scene => scene.Add("Camera").Add<Camera>(camera => camera.HalfHeight = 6));
        Scenes.Load("Effects");
        screen.Frame();
        var effects = GubEffects.All.Values.Concat<Template>(Resources.PathsIn("Effects").Select(Resources.Require<Template>)).ToList();
        for (var i = 0; i < effects.Count; i++)
        {
            // Five in a row, 4 apart, the rows going down: number 7 is in column 2 and row 1,
            // which gives (0, 0).
            var place = new Vector2((i % 5 - 2) * 4, 4 - i / 5 * 4);
            var effect = effects[i].Instantiate(null, place);
            // Effects made by Particles.Moment have no VisualEffect and start by themselves.
            if (effect.Get<VisualEffect>() is not { } visual)
                continue;
            // These are white until someone colours them, so they get a sample colour here.
            if (effect.Name is "Birth" or "Death")
                visual.SetColor(Color.FromHex("#FF5B62"), null);
            if (effect.Name == "Leaves")
                visual.SetColor(Landscape.Meadow.Leaves, null);
            visual.Play();
        }
        // Short enough for the quickest pooled particles, the streaks of Subdivide, which may be
        // gone after 0.25 seconds.
        screen.Run(0.12f);
    }
}
