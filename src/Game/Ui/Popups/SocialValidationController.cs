namespace Mirelo;

/// <summary>Estimates from the player's mastery how many others it beats.</summary>
public class SocialValidationController : Component
{
    /// <summary>From the share of all mastery that the player has to the share of players that it beats, both 0 to 1.</summary>
    public AnimationCurve m_playersCurve = AnimationCurve.Linear();

    /// <summary>In percent.</summary>
    public int Evaluate()
    {
        var most = MasteryManager.GetMaxPotentialMasteryPoints();
        var share = most <= 0 ? 0 : MasteryManager.GetTotalMasteryPoints() / (float)most;
        return (int)MathF.Round(m_playersCurve.Evaluate(share) * 100);
    }
}
