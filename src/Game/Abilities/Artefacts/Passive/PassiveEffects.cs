/*
 * Holds the concrete passive effects, each of which writes its change into the PlayerInfo it is
 * given. The constructor value is used twice: by ModifyPlayerStats as it is, and by the base class
 * for the texts, where shares are turned into percent. PassiveArtefactEffectManager applies those
 * marked ApplyFirst before those marked ApplySecond, and equals in the order they were installed.
 * Whether a figure is multiplied, added to or replaced decides how several effects of one kind
 * combine.
 */
using static Mirelo.PassiveArtefactEffect.PassiveArtefactOrderPriority;

namespace Mirelo;

public class PassiveEffectRawPower(int attackIncrease) : PassiveArtefactEffect(ApplySecond, attackIncrease)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.battleSettings.attack += attackIncrease;
}

public class PassiveEffectDefence(int defenceIncrease) : PassiveArtefactEffect(ApplySecond, defenceIncrease)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.battleSettings.defence += defenceIncrease;
}

/// <summary>
/// A share of 0.2 is shown as 20 and turns a rate of 1 into 1.2. Two of them multiply to 1.44, not
/// 1.4.
/// </summary>
public class PassiveEffectChompet(float reproductionIncrease) : PassiveArtefactEffect(ApplyFirst, Percent(reproductionIncrease))
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.treesReproductionRate *= 1 + reproductionIncrease;
}

public class PassiveEffectSorcerer(float castRadiusIncrease) : PassiveArtefactEffect(ApplyFirst, Percent(castRadiusIncrease))
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.castRadiusBonus *= 1 + castRadiusIncrease;
}

public class PassiveEffectCaster(float manaRegenIncrease) : PassiveArtefactEffect(ApplyFirst, Percent(manaRegenIncrease))
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.manaRegenBonus *= 1 + manaRegenIncrease;
}

/// <summary>Heavier above 0, lighter below.</summary>
public class PassiveEffectWeightModified(float gravityBonus) : PassiveArtefactEffect(ApplySecond, Percent(gravityBonus))
{
    /// <summary>
    /// Shares are added here, so 0.3 heavier and 0.1 lighter leave 0.2. The text keeps the sign:
    /// -0.1 is shown as -10.
    /// </summary>
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.gravityModifier += gravityBonus;
}

public class PassiveEffectJumpy(float jumpImpulseIncrease) : PassiveArtefactEffect(ApplyFirst, Percent(jumpImpulseIncrease))
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.jumpImpulseModifier *= 1 + jumpImpulseIncrease;
}

/// <summary>
/// The texts get both values unchanged, the base as {0} and the part per size as {1}.
/// </summary>
public class PassiveEffectCarnivorous(float baseHpRegen, float hpRegenPerSize) : PassiveArtefactEffect(ApplyFirst, baseHpRegen, hpRegenPerSize)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player)
    {
        player.hasCarnivorousBonus = true;
        // Replaces the settings as a whole, so of two such effects the one applied later counts.
        player.carnivorousSettings = new CarnivorousGubSettings { baseValue = baseHpRegen, gubSizeFactor = hpRegenPerSize };
    }
}

public class PassiveEffectMetabolism(float regenIncrease) : PassiveArtefactEffect(ApplyFirst, Percent(regenIncrease))
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.healthRegen *= 1 + regenIncrease;
}

public class PassiveEffectSwimmer(float floatingTime) : PassiveArtefactEffect(ApplyFirst, floatingTime)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player)
    {
        player.floatingGubs = true;
        // Times add up: 2 and 3 give 5.
        player.floatingTime += floatingTime;
    }
}

public class PassiveEffectCheater(int lessGubsToWin) : PassiveArtefactEffect(ApplySecond, lessGubsToWin)
{
    /// <summary>
    /// Assigned, not added: after a 1 and then a 2 the figure is 2.
    /// </summary>
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.lessGubsToWin = lessGubsToWin;
}

/// <summary>
/// Takes points of mana, not a share; the factory has already worked them out from the maximum.
/// </summary>
public class PassiveEffectJumpstart(int startManaBonus) : PassiveArtefactEffect(ApplySecond, startManaBonus)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.startManaBonus += startManaBonus;
}

public class PassiveEffectManaBank(int maxManaBonus) : PassiveArtefactEffect(ApplySecond, maxManaBonus)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.maxManaBonus += maxManaBonus;
}

/// <summary>Changes nothing; only its power counts.</summary>
public class PassiveEffectMagnetic(float eatingRegenIncrease) : PassiveArtefactEffect(ApplyFirst, eatingRegenIncrease)
{
    /// <summary>
    /// The base class demands this method. The value still reaches the texts, and the manager adds
    /// the artefact's power on its own.
    /// </summary>
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player)
    {
    }
}
