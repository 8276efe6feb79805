namespace Mirelo;

/// <summary>A fruit that waits for a Gub as large as itself.</summary>
public class MacedoniaFruit : Component
{
    public MacedoniaFruitState MacedoniaFruitState { get; protected set; }

    public float FruitSizeAreaBounds { get; protected set; }
}
