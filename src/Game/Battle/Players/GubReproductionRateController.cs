namespace Mirelo;

/// <summary>Slows the growth of a large family down and speeds a small one up.</summary>
public class GubReproductionRateController : Component
{
    private const int LargestDrop = 50;

    /// <summary>Factor of growth by the share of the victory amount.</summary>
    public AnimationCurve m_animationCurve = AnimationCurve.Constant(1);

    private int m_allTimeMaxGubsNum;
    private int m_gubsVictoryAmount;

    public void Initalize() => m_gubsVictoryAmount = Settings.general.gubsVictoryAmount;

    /// <summary>Losing many Gubs at once doesn't help: the count never drops far below the largest one ever.</summary>
    public float GetReproductionRateModifier(int gubs)
    {
        m_allTimeMaxGubsNum = Math.Max(gubs, m_allTimeMaxGubsNum);
        return m_animationCurve.Evaluate(Math.Max(gubs, m_allTimeMaxGubsNum - LargestDrop) / (float)m_gubsVictoryAmount);
    }
}
