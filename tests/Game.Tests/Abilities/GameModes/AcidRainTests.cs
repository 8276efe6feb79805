/*
 * Tests the rain that falls in stages on the open parts of an arena and shrinks, kills or greys
 * the gubs there. BeginWithRain starts a match with a single stage and builds the open area, a
 * trigger box, into the arena. RunToRain then moves to 0.1 seconds after the rain begins, and the
 * tests compare gubs inside and outside the box. Times are counted from the start of the match, so
 * the Settled seconds are taken off the first run.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class AcidRainTests : GameModeTest
{
    /// <summary>
    /// The cast holds after BeginWithRain, which starts the match in the rain mode.
    /// </summary>
    private static AcidRainGameModeController Mode => (AcidRainGameModeController)Game.GameModeController;

    [Fact]
    public void RainShrinksTheOpenAndSparesTheCovered()
    {
        BeginWithRain(AcidRainEffectType.Shrink, seconds: 0.4f);
        // The open area spans x from 1 to 13, so the gub at -8 is covered and the others lie in
        // the open.
        var (small, large, covered, above) = (Spawn(Human, 4), Spawn(Human, 6, sizes: 3), Spawn(Human, -8, sizes: 1), Spawn(Human, 9, sizes: 3));
        var below = Spawn(Human, 9, sizes: 1);
        above.Object.Position = new Vector2(9, 2.5f);
        // Without gravity the large gub hangs at 2.5 and acts as a roof for the small one below
        // it.
        above.GetPhysics.Body.GravityScale = 0;
        RunToRain();

        Assert.True(small.isBeingDestroyed);
        // One hit takes one size: 3 becomes 2. The gub under the other keeps its size.
        Assert.Equal((2, 1, 2, 1), (large.sizeLevel, covered.sizeLevel, above.sizeLevel, below.sizeLevel));
    }

    [Fact]
    public void WhoShrankIsHitAgainAfterAMoment()
    {
        BeginWithRain(AcidRainEffectType.Shrink, seconds: 1.2f);
        var gub = Spawn(Human, 6, sizes: 5);
        RunToRain();
        Run(1.1f);
        // At 3.2 seconds, the end of the rain, three hits have taken it from 5 to 2. The next 2
        // seconds are dry and change nothing.
        Assert.Equal(2, gub.sizeLevel);
        Run(2);
        Assert.Equal(2, gub.sizeLevel);
    }

    [Theory]
    [InlineData(AcidRainEffectType.Die)]
    [InlineData(AcidRainEffectType.TurnToGrey)]
    public void WorseRainTakesThemAtOnce(AcidRainEffectType effect)
    {
        BeginWithRain(effect, seconds: 0.4f);
        var (open, covered) = (Spawn(Human, 6, sizes: 3), Spawn(Human, -8));
        RunToRain();
        Assert.Equal((effect == AcidRainEffectType.Die, effect == AcidRainEffectType.TurnToGrey), (open.isBeingDestroyed, open.isUnteamed));
        Assert.False(covered.isBeingDestroyed || covered.isUnteamed);
    }

    [Fact]
    public void ACrowdIsSweptFromAbove()
    {
        // A strip from 3 to 4, as narrow as the pile of gubs standing in it.
        BeginWithRain(AcidRainEffectType.Die, seconds: 0.4f, new Rect(3, -1, 1, 30));
        var crowd = Enumerable.Range(0, 6).Select(i =>
        {
            var gub = Spawn(Human, 3.5f, y: 0.31f + i * 0.9f);
            // Static bodies keep the six in a column, 0.9 apart, instead of toppling out of the
            // strip.
            gub.GetPhysics.Body.Kind = BodyKind.Static;
            return gub;
        }).ToList();
        RunToRain();
        // A tenth of a second into the rain just the topmost is taken. The others are still
        // shielded or waiting their turn.
        Assert.True(crowd[5].isBeingDestroyed);
        Assert.DoesNotContain(crowd[..5], gub => gub.isBeingDestroyed);
    }

    [Fact]
    public void OpponentsKnowHowLongItStaysDry()
    {
        BeginWithRain(AcidRainEffectType.Shrink, seconds: 1);
        Run(1 - Settled);
        // After 1 of the 2 dry seconds, 1 is left of a total of 2.
        Assert.Equal((1, 2), (MathF.Round(Mode.CurrentSecondsNextRainStage, 1), Mode.TotalSecondsNextRainStage));
        Run(1.5f);
        // At 2.5 seconds it rains: nothing is left to wait, and with no further stage the total is
        // endless.
        Assert.Equal((0, float.MaxValue), (Mode.CurrentSecondsNextRainStage, Mode.TotalSecondsNextRainStage));
        Run(1);
        // At 3.5 seconds the last rain is over, so the remaining time is endless too.
        Assert.Equal(float.MaxValue, Mode.CurrentSecondsNextRainStage);
    }

    private static void RunToRain() => Run(2.1f - Settled);

    /// <summary>It begins after 2 seconds, right of the middle.</summary>
    private void BeginWithRain(AcidRainEffectType effect, float seconds, Rect? open = null) => Begin(GameModeType.AcidRain, new AcidRainGameModeStats
    {
        listAcidRainStages = [new() { secondsToStart = 2, secondsDuration = seconds, acidRainEffect = new() { effectType = effect } }],
        secondsToWarnAfterZeroCountdown = 1,
    }, root =>
    {
        var area = open ?? new Rect(1, -1, 12, 30);
        // The box is a trigger, so gubs pass through it instead of bumping into the open area.
        var box = new SceneObject("Open", root) { Layer = BattleLayers.Water, LocalPosition = area.Center }
            .Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (area.Size, true));
        var pool = root.Add<AcidRainMonoPoolShrinkVFX>();
        pool.Setup(root, new Template<AcidRainShrinkVFX>("Hiss", hiss =>
            hiss.Add<AcidRainShrinkVFX>(effect => effect.m_shrinkVFX = hiss.Add<ParticleSystem>(particles => particles.PlaysAtOnce = false))));
        root.Add<AcidRainArenaProvider>(provider => (provider._listOpenAreaColliders, provider.m_monoPoolAcidRainShrinkVFX) = ([box], pool));
    }, Origin, Origin);
}
