/*
 * Checks how passive artefacts change a player's data before a match, with no arena or running
 * game. Carry builds a player from pairs of effect and value and applies the effects, which write
 * their results into that same player. Other tests call the manager directly when they need a
 * second parameter, active artefacts or the battle stats alone.
 */
using QModules.GameConfiguration.ConfigLoader;
using static Mirelo.ArtefactEffectIds;

namespace Mirelo.Tests;

public class PassiveArtefactTests : GameTest
{
    [Fact]
    public void EffectsAddUpOrMultiply()
    {
        var player = Carry((HEAVYWEIGHT, 0.5f), (LIGHTWEIGHT, 0.2f), (JUMPY, 0.1f), (JUMPY, 0.2f), (RAW_POWER, 2.5f), (DEFENSE, 3.5f),
            (CHOMPET, 0.5f), (SORCERER, 0.25f), (CASTER, 0.3f), (METABOLISM, 0.4f), (SWIMMER, 3), (SWIMMER, 2), (CHEATER, 3), (CHEATER, 2), (MANABANK, 2));

        Assert.Equal(0.3f, player.gravityModifier, 1e-5f);
        // The two jump bonuses multiply: 1.1 * 1.2 = 1.32, where adding them would give 1.3.
        Assert.Equal(1.32f, player.jumpImpulseModifier, 1e-5f);
        // Halves go to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
        Assert.Equal((2, 4), (player.battleSettings.attack, player.battleSettings.defence));
        Assert.Equal((1.5f, 1.25f, 1.3f, 1.4f), (player.treesReproductionRate, player.castRadiusBonus, player.manaRegenBonus, player.healthRegen));
        // The two swimming times add up, 3 + 2 = 5.
        Assert.Equal((true, 5), (player.floatingGubs, player.floatingTime));
        // The two values of 3 and 2 for fewer gubs are not summed, so the result is 2 and not 5.
        Assert.Equal((2, 2), (player.lessGubsToWin, player.maxManaBonus));
    }

    [Fact]
    public void JumpstartGivesAShareOfTheFullMana()
    {
        // The full mana has to be configured before Carry applies the effect, which takes its
        // share of it: 10 * 0.25 = 2.5, ending as the whole number 2.
        UseConfig(config => config.general = [new General { maxMana = 10 }]);

        Assert.Equal(2, Carry((JUMPSTART, 0.25f)).startManaBonus);
    }

    [Fact]
    public void TheLaterMeatEaterDecidesWhatAMealGives()
    {
        var player = new MatchInfo.PlayerInfo
        {
            battleSettings = new GubBattleSettings(),
            installedArtefacts = [new() { effectId = CARNIVOROUS, customParam1 = 1 }, new() { effectId = CARNIVOROUS, customParam1 = 10, customParam2 = 5 }],
        };
        PassiveArtefactEffectManager.ApplyPassiveEffects(player);

        Assert.True(player.hasCarnivorousBonus);
        // Both numbers come from the second entry. Nothing of the first is added, so the order of
        // the list matters.
        Assert.Equal((10, 5), (player.carnivorousSettings!.baseValue, player.carnivorousSettings.gubSizeFactor));
    }

    [Fact]
    public void PowerCountsForActiveAndUnknownArtefactsToo()
    {
        var stats = new GubBattleSettings { power = 1 };
        var shown = PassiveArtefactEffectManager.ModifyBattleStats(stats,
        [
            new() { isActive = true, effectId = LIGHTNING, powerIncrease = 3 },
            new() { effectId = "Magnetic", powerIncrease = 2 },
            new() { effectId = "Nonsense", powerIncrease = 4 },
        ]);

        // The stats passed in are changed in place and handed back, so a caller who needs the old
        // values must copy them first.
        Assert.Same(stats, shown);
        // 1 + 3 + 2 + 4 = 10: power is added even where no effect is found.
        Assert.Equal((10, 0, 0), (stats.power, stats.attack, stats.defence));
        // The active artefact causes no error, though it is no passive effect. Just the unknown
        // passive one is reported.
        Assert.Equal("no effect for Nonsense", Assert.Single(Errors));
    }

    [Fact]
    public void EveryPassiveArtefactOfTheGameHasItsEffect()
    {
        Settings.LoadBuiltIn();

        foreach (var id in ArtefactManager.Instance.GetPassiveArtefactIDs())
            Assert.NotNull(PassiveArtefactEffectFactory.GetEffect(ArtefactManager.Instance.GetArtefactConfigData(id)!.efffectId, 1, 1));
    }

    private static MatchInfo.PlayerInfo Carry(params (string Effect, float Value)[] artefacts)
    {
        var player = new MatchInfo.PlayerInfo
        {
            battleSettings = new GubBattleSettings(),
            installedArtefacts = [.. artefacts.Select(artefact => new MatchInfo.GameplayArtefactData { effectId = artefact.Effect, customParam1 = artefact.Value })],
        };
        PassiveArtefactEffectManager.ApplyPassiveEffects(player);
        return player;
    }
}
