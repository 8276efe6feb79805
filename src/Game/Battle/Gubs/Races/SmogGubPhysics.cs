namespace Mirelo;

/// <summary>Puffs a little fog where it bumps into something.</summary>
public class SmogGubPhysics : GubPhysics
{
    /// <summary>Softer bumps make none.</summary>
    public float m_minCollision = 4;

    private readonly FogSpell m_fogSpell = new() { m_scale = 0.15f, timeAlive = 6, playerAlpha = 0.05f };

    // The base would end a jump here; smog keeps flying.
    public override void OnCollisionBegin(Collision collision)
    {
        if (collision.RelativeSpeed > m_minCollision)
            m_fogSpell.Cast([], Object.Position, collision.RelativeSpeed, isHuman: true);
    }
}
