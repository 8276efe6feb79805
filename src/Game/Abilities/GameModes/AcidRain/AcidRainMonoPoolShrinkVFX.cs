/*
 * Numbers each effect the pool creates, so that the copies can be told apart by name.
 */
namespace Mirelo;

public class AcidRainMonoPoolShrinkVFX : MonoPool<AcidRainShrinkVFX>
{
    private int m_instanceIndex;

    protected override AcidRainShrinkVFX? Create()
    {
        var effect = base.Create();
        if (effect != null)
            effect.Object.Name += $"_{m_instanceIndex++}";
        return effect;
    }
}
