namespace Mirelo;

/// <summary>The human's mana, a node for each point.</summary>
public class ManaBar : Component
{
    public void Setup(int nodesCount)
    {
    }
}
