/*
 * Turns the effect id of an artefact and its two raw parameters into the matching effect object.
 * PassiveArtefactEffectManager calls it for each passive artefact and drops the nulls, so an
 * unknown id costs only a log entry.
 */
using static Mirelo.ArtefactEffectIds;

namespace Mirelo;

public static class PassiveArtefactEffectFactory
{
    private const string Magnetic = "Magnetic";

    /// <summary>Null for an effect that is not known.</summary>
    public static PassiveArtefactEffect? GetEffect(string effectId, float param1, float param2)
    {
        switch (effectId)
        {
            case RAW_POWER: return new PassiveEffectRawPower(Whole(param1));
            case DEFENSE: return new PassiveEffectDefence(Whole(param1));
            case CHOMPET: return new PassiveEffectChompet(param1);
            case SORCERER: return new PassiveEffectSorcerer(param1);
            case CASTER: return new PassiveEffectCaster(param1);
            // Both weights share one class; the sign decides, so the parameter itself is given as
            // a positive share.
            case LIGHTWEIGHT: return new PassiveEffectWeightModified(-param1);
            case HEAVYWEIGHT: return new PassiveEffectWeightModified(param1);
            case JUMPY: return new PassiveEffectJumpy(param1);
            case CARNIVOROUS: return new PassiveEffectCarnivorous(param1, param2);
            case METABOLISM: return new PassiveEffectMetabolism(param1);
            case SWIMMER: return new PassiveEffectSwimmer(param1);
            case CHEATER: return new PassiveEffectCheater(Whole(param1));
            // The parameter is a share of the general maximum: 0.25 of 100 mana becomes 25 points.
            case JUMPSTART: return new PassiveEffectJumpstart(Whole(Settings.general.maxMana * param1));
            case MANABANK: return new PassiveEffectManaBank(Whole(param1));
            case Magnetic: return new PassiveEffectMagnetic(Whole(param1));
        }
        Log.Error($"no effect for {effectId}");
        return null;
    }

    /// <summary>
    /// A half goes to the even neighbour: 2.5 becomes 2, but 3.5 becomes 4.
    /// </summary>
    private static int Whole(float value) => (int)MathF.Round(value);
}
