/*
 * Checks when a ParticleSystem emits, how long its particles live, and how Play and Stop pass down
 * to systems below it. Make builds a system on an object of its own, and the tests step frames and
 * compare counts; their numbers work out for frames of 0.02 s.
 */
namespace Engine.Tests;

public class ParticleSystemTests : EngineTest
{
    [Fact]
    public void ParticlesComeAfterTheDelayAtTheirRateAndLiveTheirTime()
    {
        var system = Make(s => (s.StartDelay, s.Duration, s.Rate, s.Lifetime) = (0.5f, 1, 10, 2));

        // 24 frames are 0.48 s, just short of the delay. After 76 the one second of emission is
        // over, and after 177, at 3.54 s, the last particle has lived its 2 s.
        Frames(24);
        Assert.Equal(0, system.ParticleCount);
        Frames(52);
        Assert.Equal(10, system.ParticleCount);
        Assert.False(system.IsEmitting);
        Assert.True(system.IsPlaying);
        Frames(101);
        Assert.False(system.IsPlaying);
    }

    [Fact]
    public void BurstsComeOnceInEachRound()
    {
        var system = Make(s => (s.Loops, s.Duration, s.Lifetime, s.Bursts) = (true, 0.5f, 100, [new Burst(0, 3), new Burst(0.3f, 2)]));

        Frames(10);
        Assert.Equal(3, system.ParticleCount);
        Frames(10);
        Assert.Equal(5, system.ParticleCount);
        // At 0.7 s the second round has had its burst at 0 but not yet the one at 0.3.
        Frames(15);
        Assert.Equal(8, system.ParticleCount);
    }

    [Fact]
    public void ABurstComesOnceThoughTheDelayEndsWithAFrame()
    {
        // The delay is exactly one frame long, so the burst at 0 falls on the border between two
        // frames.
        var system = Make(s => (s.StartDelay, s.Lifetime, s.Bursts) = (0.02f, 100, [new Burst(0, 3)]));

        Frames(5);
        Assert.Equal(3, system.ParticleCount);
    }

    [Fact]
    public void PlayReachesAllBelow()
    {
        var system = Make(s => s.PlaysAtOnce = false);
        // The group has no system itself, so Play must reach through it.
        var group = new SceneObject("Group", system.Object);
        var below = Enumerable.Range(0, 2).Select(_ => new SceneObject("Below", group).Add<ParticleSystem>(s => s.PlaysAtOnce = false)).ToList();

        system.Play();
        Assert.All(below, one => Assert.True(one.IsEmitting));
    }

    [Fact]
    public void StopReachesChildrenAndLetsWhatFliesLive()
    {
        var system = Make(s => (s.Loops, s.Rate, s.Lifetime) = (true, 50, 1));
        var child = new SceneObject("Child", system.Object).Add<ParticleSystem>(s => (s.Loops, s.Rate, s.Lifetime) = (true, 50, 1));
        Frames(20);
        system.Stop();
        var flying = child.ParticleCount;
        Frames(5);

        Assert.True(flying > 0);
        // Half a second in, no particle has reached its lifetime of 1 s, so an equal count means
        // that none came and none went.
        Assert.Equal(flying, child.ParticleCount);
        Assert.False(child.IsEmitting);
        system.Stop(clear: true);
        Assert.False(system.IsPlaying || child.IsPlaying);
        system.Play();
        Assert.True(child.IsEmitting);
    }

    private static ParticleSystem Make(Action<ParticleSystem> setUp) => new SceneObject("Particles").Add(setUp);
}
