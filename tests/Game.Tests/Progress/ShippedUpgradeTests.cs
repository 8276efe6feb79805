using System.Reflection;

namespace Mirelo.Tests;

/// <summary>Whatever the built-in configuration lets a player pay for changes something in a match. Power doesn't count: it is only shown.</summary>
public class ShippedUpgradeTests : GameTest
{
    public ShippedUpgradeTests() => Settings.LoadBuiltIn();

    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    private static ArtefactManager Artefacts => ArtefactManager.Instance;

    [Fact]
    public void EveryLevelOfEveryGubAndArtefactChangesTheMatch() =>
        Assert.Empty(Gubs.GetGubsIDs().SelectMany(FindIdleUpgrades).Concat(Artefacts.GetAllArtefactIDs().SelectMany(FindIdleLevels)).ToList());

    /// <summary>A stronger Shrink also doubles what meals, fire and pricks take, so nobody may have to learn it.</summary>
    [Fact]
    public void NoLevelMakesAGubShrinkMoreThanBefore() =>
        Assert.All(Gubs.GetGubsIDs(), race => Assert.Equal(1, Gubs.CalcPlayerConfiguration(race, Gubs.GetMaxLevel(race), nightmareOn: false, isBot: false).GetShrinkSpellMultipler()));

    /// <summary>Each is taken out in turn, or another one on the same level would cover for it.</summary>
    private static IEnumerable<string> FindIdleUpgrades(GubRaceID race)
    {
        foreach (var level in Gubs.GetLevelUpgrades(race, false))
        {
            var (upgrades, whole) = (level.upgradesIds, Build(race, level.level));
            if (upgrades.Count == 0)
                yield return $"{race} {level.level + 1}";
            for (var i = 0; i < upgrades.Count; i++)
            {
                level.upgradesIds = [.. upgrades[..i], .. upgrades[(i + 1)..]];
                if (Build(race, level.level) == whole)
                    yield return $"{race} {level.level + 1}: {upgrades[i]}";
            }
            level.upgradesIds = upgrades;
        }
    }

    private static IEnumerable<string> FindIdleLevels(string artefact) => Enumerable.Range(1, Artefacts.GetMaxLevel(artefact))
        .Where(level => Effect(artefact, level) == Effect(artefact, level - 1)).Select(level => $"{artefact} {level + 1}");

    private static string Build(GubRaceID race, int level)
    {
        var build = Gubs.CalcPlayerConfiguration(race, level, nightmareOn: false, isBot: false);
        var spells = build.GetSpellIds().Select(spell => (spell, build.GetSpellManaCost(spell), build.GetSpellCastRadius(spell)));
        return string.Join(' ', Figures(build), string.Concat(spells),
            build.GetGrowSpellMultipler(), build.GetShrinkSpellMultipler(), build.GetJumpSpellMultipler(), build.GetSubdivideSpellMultipler());
    }

    /// <summary>What the battle makes of a level's figures, after all rounding.</summary>
    private static string Effect(string artefact, int level)
    {
        var data = Artefacts.GetGameplayData(artefact, level, slotId: 0)!;
        if (data.isActive)
        {
            var effect = ActiveArtefactEffectFactory.Create(data, ownerPlayerIndex: 0)!;
            return $"{Figures(effect)} {effect.usesLeft}";
        }
        var player = new MatchInfo.PlayerInfo { battleSettings = new(), installedArtefacts = [data] };
        PassiveArtefactEffectManager.ApplyPassiveEffects(player);
        return string.Join(' ', Figures(player), Figures(player.carnivorousSettings ?? new()), player.battleSettings.attack, player.battleSettings.defence);
    }

    private static string Figures(object thing) => string.Join(' ', thing.GetType()
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
        .Where(field => field.FieldType.IsPrimitive).Select(field => field.GetValue(thing)));
}
