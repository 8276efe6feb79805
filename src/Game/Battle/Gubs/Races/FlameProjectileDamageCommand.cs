using System.Collections;

namespace Mirelo;

/// <summary>A burning Gub: it loses a size at a time, and its life when it is small. Water puts it out.</summary>
public class FlameProjectileDamageCommand : Component
{
    private const float EffectSeconds = 10;

    private Gub? targetGub;
    private FlameProjectileDamageSettings settings = null!;
    private SceneObject? burnEffect;

    public class FlameProjectileDamageSettings
    {
        public Template? effectPrefab;

        /// <summary>How far from the middle the flames may sit, at size 1.</summary>
        public float burnEffectRandomFactor = 0.8f;

        /// <summary>Seconds before each loss.</summary>
        public float[] damageDelays = [];
    }

    public void Init(Gub target, FlameProjectileDamageSettings damageSettings)
    {
        targetGub = target;
        settings = damageSettings;
    }

    public void Execute()
    {
        ShowFlames();
        Run(Burn());
    }

    protected override void OnFrame()
    {
        if (targetGub.IsAlive() && targetGub.isFloating)
            Remove();
    }

    private void ShowFlames()
    {
        var reach = targetGub!.sizeFactor * settings.burnEffectRandomFactor;
        burnEffect = settings.effectPrefab?.Instantiate(Object, Object.Position + new Vector2(Rng.Range(-reach, reach), Rng.Range(-reach, reach)));
        burnEffect?.DestroyAfter(EffectSeconds);
    }

    private IEnumerator Burn()
    {
        foreach (var delay in settings.damageDelays)
        {
            yield return Wait.Seconds(delay);
            if (!targetGub.IsAlive())
                yield break;
            if (targetGub.sizeLevel > 0)
                targetGub.DowngradeSize(playVFX: true);
            else
                targetGub.Kill();
        }
        Remove();
    }

    private void Remove()
    {
        if (burnEffect.IsAlive())
            burnEffect.Destroy();
        Destroy();
    }
}
