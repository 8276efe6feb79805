/*
 * Drives artefacts through the steps they share: cooldown and uses, a cast that is refused, aiming
 * with a finger pointer, and creation from data. Tests start a two-player match with Begin, build
 * an artefact with Make and let time pass with Run. Run comes before the checks because cooldown
 * and selection change as the match advances.
 */
namespace Mirelo.Tests;

public class ArtefactFrameworkTests : ArtefactBattleTest
{
    [Fact]
    public void CooldownsAndUsesDecideWhenItCanBeCast()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var artefact = Make(ArtefactEffectIds.TRANQUILITY, uses: 2, initialCooldown: 10, repeatedCooldown: 20);

        // 4 of the 10 seconds have passed, so the ratio is the elapsed share: 4 / 10 = 0.4.
        Run(artefact, 4);
        Assert.False(artefact.canBeCast);
        Assert.Equal(0.4f, artefact.GetCooldownReadyRatio(), 0.001f);
        // 10.1 seconds in total, just past the cooldown, which stops at exactly 0 instead of going
        // negative.
        Run(artefact, 6.1f);
        Assert.True(artefact.canBeCast);
        Assert.Equal((0, 1), (artefact.cooldownLeft, artefact.GetCooldownReadyRatio()));

        Assert.True(artefact.Cast([], Vector2.Zero));
        Assert.Equal((20, 0, 1), (artefact.cooldownLeft, artefact.GetCooldownReadyRatio(), artefact.usesLeft));
        artefact.SetCooldown(0);
        Assert.True(artefact.Cast([], Vector2.Zero));
        // Both uses are spent now, so even with the cooldown cleared no cast is possible.
        artefact.SetCooldown(0);
        Assert.False(artefact.canBeCast);

        artefact.AddUses(1);
        Assert.True(artefact.canBeCast);
        artefact.MakeInfinite();
        artefact.AddUses(5);
        Assert.True(artefact.Cast([], Vector2.Zero));
        // No SetCooldown(0) stands between the cast and this check: an infinite artefact is ready
        // again at once, and AddUses has not made it countable.
        Assert.True(artefact is { canBeCast: true, isInfinite: true });
    }

    [Fact]
    public void ARefusedCastCostsNothing()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var merge = Make(ArtefactEffectIds.MERGE, uses: 1, repeatedCooldown: 20);
        var wall = Make(ArtefactEffectIds.BLORVA, param1: 2, uses: 1, repeatedCooldown: 20);

        // Merge gets no targets and the wall gets a point it rejects. Both return false before a
        // use or the cooldown of 20 is charged.
        Assert.False(merge.Cast([], Vector2.Zero));
        Assert.False(wall.Cast([], new Vector2(3, 6)));

        Assert.True(merge is { canBeCast: true, usesLeft: 1 });
        Assert.True(wall is { canBeCast: true, usesLeft: 1 });
        Assert.Contains((LogLevel.Warning, "Blorva: invalid cast point!"), Logged);
    }

    [Theory]
    [InlineData(ArtefactEffectIds.MERGE, 0, true)]
    [InlineData(ArtefactEffectIds.GUB_RAIN, 0, true)]
    [InlineData(ArtefactEffectIds.GUB_RAIN, 1, true)]
    [InlineData(ArtefactEffectIds.REPEL, 0, false)]
    public void APointerSelectsWithinItsRadiusAndOnlyItsHumanIsSeen(string effect, int owner, bool selects)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var player = Game.GetPlayerManager(owner)!;
        // The pointer at 9.2 with radius 1.5 reaches from 7.7 to 10.7, so it covers 10 but not 12.
        var (near, far) = (Spawn(player, 10), Spawn(player, 12));
        player.GetActiveArtefacts()[effect] = Make(effect, param1: 1.5f, owner: owner);

        var pointer = player.GetActiveArtefact(effect)!.GetFingerPointer()!;
        Assert.False(pointer.Object.Active);
        pointer.Object.Position = new Vector2(9.2f, 0);
        pointer.Show();
        Run(0.1f);

        Assert.Equal(selects ? [near] : [], player.ActiveSpellGubs);
        Assert.DoesNotContain(far, player.ActiveSpellGubs);
        var picture = pointer.Object.GetInChildren<SpriteRenderer>()!;
        // The width is twice the radius. A turned picture gets more tolerance, as its bounds may
        // grow: a square of side 3 turned by 45 degrees spans about 4.24.
        Assert.Equal(3, picture.Bounds.Width, picture.Object.Rotation == 0 ? 0.01f : 1.5f);
        Assert.Equal(owner == 0, picture.IsActiveAndEnabled);
    }

    [Fact]
    public void AnUnknownEffectIsLeftOut()
    {
        Assert.Null(ActiveArtefactEffectFactory.Create(new() { artefactId = "Sock", effectId = "Smell" }, 0));
        Assert.Contains((LogLevel.Warning, "Couldn't create artefact effect 'Smell' for artefact 'Sock'."), Logged);
    }
}
