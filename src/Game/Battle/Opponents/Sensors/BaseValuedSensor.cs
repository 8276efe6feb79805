namespace Mirelo;

/// <summary>Measures one side of a decision and gives points for it.</summary>
public abstract class BaseValuedSensor : Component
{
    public abstract float Compute(AIAgent aiAgent, Decision decision);

    public abstract float ComputePoints(AIAgent aiAgent, Decision decision);
}
