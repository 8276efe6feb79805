/*
 * Covers what belongs to one application and must end with it, along with scene loading and steady
 * random numbers. App.Reset replaces the application within the process, so the tests create
 * something before it and look afterwards for traces: values, resources, pending tasks, side work
 * and pauses. Other tests check how failures of unawaited tasks are logged, how awaiting code
 * returns to the main thread, and how stopped routines run their finally blocks. Several steps
 * take effect only in a frame, so the order of Frame calls is part of what is tested.
 */
using System.Collections;

namespace Engine.Tests.Core;

public class AppTests : EngineTest
{
    private static readonly AppWide<List<int>> s_wide = new(() => []);

    private sealed class Gatherer : SettingsAsset
    {
        public int Gathered { get; set; }
    }

    private sealed class Host : Component;

    [Fact]
    public void NothingOfAnApplicationIsLeftInTheNext()
    {
        Resources.Register("Test/Gatherer", () => new Gatherer());
        // The registration outlives the reset but the instance does not: the factory makes a new
        // Gatherer, which counts 0 again.
        Resources.Require<Gatherer>("Test/Gatherer").Gathered = 1;
        s_wide.Value.Add(1);
        Frame();
        var late = new TaskCompletionSource();
        var went = false;
        _ = GoOn();

        App.Reset();
        // The await began under the old application, so completing it after the reset must not run
        // the rest of GoOn, not even in the next frame.
        late.SetResult();
        Frame();

        Assert.False(went);
        Assert.Empty(s_wide.Value);
        Assert.Equal(0, Resources.Require<Gatherer>("Test/Gatherer").Gathered);
        Assert.Single(Resources.LoadAll<Gatherer>("Test"));

        async Task GoOn()
        {
            await late.Task;
            went = true;
        }
    }

    [Fact]
    public void WorkThatNobodyAwaitsTellsOfItsFailure()
    {
        Frame();
        var later = new TaskCompletionSource();
        // The task is still waiting here, so there is nothing to log yet; the failure comes once
        // the source is set and shows up after a frame.
        Fail().Unattended();
        Assert.Empty(Errors);

        later.SetResult();
        Frame();
        Assert.Contains("out of paint", Assert.Single(Errors));

        async Task Fail()
        {
            await later.Task;
            throw new InvalidOperationException("out of paint");
        }
    }

    [Fact]
    public void WhatAwaitsWorkBesideTheMainThreadGoesOnInTheFrameAfterItsEnd()
    {
        Assert.IsType<MainThread>(SynchronizationContext.Current);
        using var ended = new ManualResetEventSlim();
        var (source, went) = (new TaskCompletionSource<int>(), false);
        var work = SideWork.Note(source.Task);
        // Registered before GoOn awaits the work, this runs on the thread that completes it and
        // holds it for 200 ms after signalling. That stretches the moment between the end of the
        // work and the waking of those who await it, and a single frame must still be enough.
        work.ContinueWith(_ =>
        {
            ended.Set();
            Thread.Sleep(200);
        }, TaskContinuationOptions.ExecuteSynchronously);
        GoOn().Unattended();
        Task.Run(() => source.SetResult(1));
        // Makes sure the work has ended before the frame begins; otherwise the test would depend
        // on thread timing.
        ended.Wait();
        Frame();
        Assert.True(went);

        async Task GoOn()
        {
            await work;
            went = true;
        }
    }

    [Fact]
    public void WorkBesideTheMainThreadEndsWithItsApplication()
    {
        var steps = "";
        var waiting = SideWork.Run(() => steps += App.Ended.WaitHandle.WaitOne(TimeSpan.FromSeconds(10)) ? "ended " : "forgotten ");

        App.Reset();

        // Nothing waits between the reset and this check, so Reset itself must signal the work and
        // wait until it is done.
        Assert.Equal((true, "ended "), (waiting.IsCompleted, steps));
        Assert.False(App.Ended.IsCancellationRequested);
    }

    [Fact]
    public void APauseOfAnApplicationThatIsGoneEndsNobodyElses()
    {
        var old = App.Pause();
        App.Reset();
        using var panel = App.Pause();
        // Two pauses are held in the new application. If the old one lowered a common count,
        // ending it and the inner one would leave 0 and the application would run although the
        // panel still holds it.
        using (App.Pause())
            old.Dispose();
        Assert.True(App.IsPaused);
        old.Dispose();
        Assert.True(App.IsPaused);
    }

    [Fact]
    public void AStoppedRoutineLetsGoOfWhatItHolds()
    {
        var host = new SceneObject("host").Add<Host>();
        var heard = "";
        var stopped = host.Run(Outer())!;
        stopped.Stop();
        // An iterator held at a yield runs its finally block only when it is disposed, so this
        // shows that Stop disposes the nested one first and then the one around it.
        Assert.Equal("inner outer ", heard);

        host.Run(Outer());
        host.Object.SetActive(false);
        Assert.Equal("inner outer inner outer ", heard);

        IEnumerator Outer()
        {
            try { yield return Inner(); }
            finally { heard += "outer "; }
        }

        IEnumerator Inner()
        {
            // The condition stays false, so only stopping can end this wait.
            try { yield return Wait.Until(() => false); }
            finally { heard += "inner "; }
        }
    }

    [Fact]
    public void ASceneMayBeUnloadedTwiceOrBeforeItComes()
    {
        SceneSetups.Register("Top", _ => { });
        Scenes.Load("Top", additive: true);
        Scenes.Load("Top", additive: true);
        Frame();
        var gone = 0;
        // Both requests for the same scene must get their callback, also the one that finds it
        // already being unloaded.
        Scenes.Unload("Top", () => gone++);
        Scenes.Unload("Top", () => gone++);
        Frame();
        Assert.Equal((2, false), (gone, Scenes.IsLoaded("Top")));

        var load = Scenes.Load("Top", additive: true);
        // Unloading before the frame that would bring the scene cancels its arrival, yet the load
        // counts as done, so whoever waits for it is not left hanging.
        Scenes.Unload("Top", () => gone++);
        Frame();
        Assert.Equal((3, false, true), (gone, Scenes.IsLoaded("Top"), load.IsDone));
    }

    /// <summary>Islands that were drawn with these numbers must keep their coasts.</summary>
    [Fact]
    public void SteadyNumbersNeverChange()
    {
        var random = new SteadyRandom(7);
        Assert.Equal([383, 871, 660, 52], [.. Enumerable.Range(0, 4).Select(_ => random.Next(0, 1000))]);
        // Continues the same generator after its four numbers; the mean of 10000 even draws strays
        // from 0.5 by about 0.003, well inside the range.
        Assert.InRange(Enumerable.Range(0, 10000).Average(_ => random.NextDouble()), 0.49, 0.51);
    }
}
