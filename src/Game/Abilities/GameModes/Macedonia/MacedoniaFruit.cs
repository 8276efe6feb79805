namespace Mirelo;

/// <summary>
/// A fruit. It falls, waits for a Gub at least as large as itself, and bursts when one eats it. The mode's rules take it
/// from a pool, place it and call <see cref="Setup"/>; they give it back after one of its four events.
/// </summary>
public class MacedoniaFruit : MacedoniaWorldItem, IMacedoniaFruitStateProvider
{
    public MacedoniaFruitVisual m_macedoniaFruitVisual = null!;
    public MacedoniaFruitPhysics m_macedoniaFruitPhysics = null!;

    /// <summary>A Gub has begun to eat it.</summary>
    public event Action<MacedoniaFruit, Gub>? BiggerGubTouched;
    public event Action<MacedoniaFruit>? SceneBoundaryTouched;
    public event Action<MacedoniaFruit>? EatAnimationFinished;
    public event Action<MacedoniaFruit>? DestroyAnimationFinished;

    public static int FruitsLayer => 1 << BattleLayers.Fruits;

    public MacedoniaFruitState MacedoniaFruitState { get; private set; }

    public Body rigidBody2D => m_macedoniaFruitPhysics.rigidBody2D;

    /// <summary>Width times height; a Gub needs as much to eat it.</summary>
    public float FruitSizeAreaBounds => m_macedoniaFruitPhysics.FruitSizeAreaBounds;

    public void Setup(float sizeFactor)
    {
        Object.LocalScale = new Vector2(sizeFactor);
        MacedoniaFruitState = MacedoniaFruitState.Setup;
        m_macedoniaFruitPhysics.Setup(this);
    }

    /// <summary>It vanishes uneaten, if it still waits.</summary>
    public void DestroyFruit()
    {
        if (MacedoniaFruitState != MacedoniaFruitState.Ready)
            return;
        MacedoniaFruitState = MacedoniaFruitState.Destroying;
        m_macedoniaFruitVisual.DestroyFruit();
    }

    public override void Clear()
    {
        base.Clear();
        m_macedoniaFruitVisual.Clear();
        m_macedoniaFruitPhysics.Clear();
        MacedoniaFruitState = MacedoniaFruitState.Unavailable;
    }

    protected override void OnCreated()
    {
        var (visual, physics) = (m_macedoniaFruitVisual, m_macedoniaFruitPhysics);
        visual.EatAnimationFinished += () => EatAnimationFinished?.Invoke(this);
        visual.DestroyAnimationFinished += () => DestroyAnimationFinished?.Invoke(this);
        physics.FruitSizeCalculated += () => MacedoniaFruitState = MacedoniaFruitState.Ready;
        physics.FruitTerrainCollision += visual.TerrainCollision;
        physics.SceneBoundaryTouched += () => SceneBoundaryTouched?.Invoke(this);
        physics.CollisionWithBiggerGub += OnCollisionWithBiggerGub;
    }

    private void OnCollisionWithBiggerGub(Gub gub)
    {
        if (MacedoniaFruitState != MacedoniaFruitState.Ready)
            return;
        MacedoniaFruitState = MacedoniaFruitState.BeingEatenByGub;
        m_macedoniaFruitVisual.GubEatsFruit();
        BiggerGubTouched?.Invoke(this, gub);
    }
}
