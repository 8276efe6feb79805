/*
 * Starts a jump for each target with its own angle and delay. FanOut picks the angles by place
 * from right to left, then Cast sorts the same list by height to hand out the delays.
 */
namespace Mirelo;

/// <summary>The Gubs leap and fan out, the highest first.</summary>
public class JumpSpell : Spell
{
    private const float m_jumpAcceleration = 550;
    private const float m_jumpGapTime = 0.05f;
    private const float m_jumpSector = 20;
    private const float m_airborneAcceleration = 100;
    private const float m_airborneAngularAcceleration = -17;

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        // The angles are kept by Gub, not by index, so they survive the second sort below.
        var angles = FanOut(targets);
        targets.Sort((a, b) => b.Object.Position.Y.CompareTo(a.Object.Position.Y));
        var delay = 0f;
        foreach (var gub in targets)
        {
            var acceleration = m_jumpAcceleration * gub.playerManager.playerConfiguration.GetJumpSpellMultipler();
            gub.Unfreeze();
            gub.GetPhysics.Jump(delay, acceleration, angles[gub], m_airborneAcceleration, m_airborneAngularAcceleration);
            // Three Gubs start at 0, 0.05 and 0.1 seconds, the highest at 0.
            delay += m_jumpGapTime;
        }
    }

    private static Dictionary<Gub, float> FanOut(List<Gub> targets)
    {
        // For a lone Gub the formula below would divide 0 by 0 and give NaN as its angle.
        if (targets.Count == 1)
            return new() { [targets[0]] = 0 };
        targets.Sort((a, b) => b.XCoord.CompareTo(a.XCoord));
        var angles = new Dictionary<Gub, float>();
        // Three Gubs get -10, 0 and 10, the rightmost -10; two get only the ends.
        for (var i = 0; i < targets.Count; i++)
            angles[targets[i]] = -m_jumpSector / 2 + i * m_jumpSector / (targets.Count - 1);
        return angles;
    }
}
