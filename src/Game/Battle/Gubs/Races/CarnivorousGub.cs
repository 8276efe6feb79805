/*
 * Eats an edible Gub, calling IncreaseHealthOnEat once with its own settings and once more
 * beforehand if the player has the bonus, then kills the prey and reports its owner.
 */
namespace Mirelo;

/// <summary>Every meal makes it healthier.</summary>
public class CarnivorousGub : Gub
{
    public CarnivorousGubSettings? m_settings;

    public override void ConsumeOtherGub(Gub? other)
    {
        if (!IsEdible(other))
            return;
        if (playerInfo.hasCarnivorousBonus)
            IncreaseHealthOnEat(playerInfo.carnivorousSettings, other);
        CatchInfection(other);
        IncreaseHealthOnEat(m_settings, other);
        other.Kill();
        playerManager.OnGubConsumed(other.playerIndex);
        CalculateShrinkOnConsume(other);
    }
}
