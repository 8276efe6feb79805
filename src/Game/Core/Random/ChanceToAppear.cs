namespace Mirelo;

/// <summary>Takes a decorative object away again, except with the given chance.</summary>
public class ChanceToAppear : Component
{
    public float chanceToAppear = 1;

    protected override void OnStart()
    {
        if (Rng.Value > chanceToAppear)
            Object.Destroy();
    }
}
