/*
 * Pins down the order in which components are created, enabled, started, called in each frame and
 * destroyed. Recorders write each callback as "name:callback" into one shared list, and the tests
 * compare that list with the expected sequence. Their hooks let a test build, destroy or throw in
 * the middle of a callback. Frame runs a whole frame, while GameLoop.Frame and GameLoop.EndFrame
 * split it where the order near its end matters. Later tests check that one failure does not hold
 * up the others, and how real time turns into fixed steps.
 */
namespace Engine.Tests.Core;

public class LifeTests : EngineTest
{
    /// <summary>
    /// The list is static and would otherwise still hold what earlier tests wrote.
    /// </summary>
    public LifeTests() => Recorder.Heard.Clear();

    [Fact]
    public void AComponentLivesInOrder()
    {
        var made = new SceneObject("a");
        made.Add<Recorder>();
        Assert.Equal("a:created a:enabled", Recorder.Take());

        // A frame of 0.04 seconds holds two fixed steps of 0.02, and both run before the frame
        // callback.
        Frame(0.04f);
        Assert.Equal("a:start a:fixed a:fixed a:frame a:late a:end", Recorder.Take());

        made.SetActive(false);
        Assert.Equal("a:disabled", Recorder.Take());
        made.SetActive(true);
        // Destroy only marks the object: it stays alive through the next frame with all its
        // callbacks and is disabled and destroyed after the end of it.
        made.Destroy();
        Assert.Equal("a:enabled", Recorder.Take());
        Assert.True(made.IsAlive());

        Frame(0.01f);
        Assert.Equal("a:frame a:late a:end a:disabled a:destroyed", Recorder.Take());
        Assert.False(made.IsAlive());
        Assert.Null(made.OrNull());
    }

    [Fact]
    public void ATemplateWakesAsAWholeAndStartsAfterItsMakerIsDone()
    {
        var template = new Template("root", root =>
        {
            // The child is added after this line, yet the hook must find it with its component. So
            // nothing in a template wakes before the whole building action has run.
            root.Add<Recorder>(first => first.Created = () => Assert.NotNull(first.Object.Find("child")!.Get<Recorder>()));
            new SceneObject("child", root).Add<Recorder>();
        });
        // The hook is set after Instantiate and is still called, because starting waits for the
        // next frame. This gives the maker time to pass on what the object needs.
        template.Instantiate().Get<Recorder>()!.Started = () => Recorder.Heard.Add("with Init");
        Assert.Equal("root:created root:enabled child:created child:enabled", Recorder.Take());

        Frame(0.01f);
        Assert.StartsWith("root:start with Init child:start", Recorder.Take());
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoBuildsSomethingWhileItWakesIsDoneBeforeAnythingElseWakes()
    {
        var inner = new Template("inner", root => root.Add<Recorder>());
        new Template("outer", root =>
        {
            root.Add<Recorder>(outer => outer.Created = () =>
            {
                // The inner template wakes completely within this call, so "done" comes after its
                // callbacks but before the outer object is enabled and before its child wakes.
                inner.Instantiate(root);
                Recorder.Heard.Add("done");
            });
            new SceneObject("child", root).Add<Recorder>();
        }).Instantiate();
        Assert.Equal("outer:created inner:created inner:enabled done outer:enabled child:created child:enabled", Recorder.Take());
    }

    [Fact]
    public void ATemplateThatFailsLeavesNothingBehind()
    {
        var broken = new Template("broken", root =>
        {
            // This component exists when the building fails, so it must be dropped without a
            // callback and not wake along with the next template.
            root.Add<Recorder>();
            throw new InvalidOperationException("on purpose");
        });
        Assert.Throws<InvalidOperationException>(() => broken.Instantiate());
        new Template("whole", root => root.Add<Recorder>()).Instantiate();

        Assert.Equal("whole:created whole:enabled", Recorder.Take());
        Assert.Null(Scenes.FindObject("broken"));
    }

    [Fact]
    public void ThingsUnderAnInactiveParentWakeWithIt()
    {
        var parent = new SceneObject("parent");
        // Under an inactive parent even the created callback is held back until the parent is
        // switched on, not just the enabled one.
        parent.SetActive(false);
        new Template("a", root => root.Add<Recorder>()).Instantiate(parent);
        Frame();
        Assert.Equal("", Recorder.Take());

        parent.SetActive(true);
        Assert.Equal("a:created a:enabled", Recorder.Take());
    }

    [Fact]
    public void WhatIsBornWithinAFrameStartsBeforeItIsSeen()
    {
        var maker = new SceneObject("maker").Add<Recorder>();
        maker.Framed = () =>
        {
            // Clears the hook first, so that only one object is born even though the hook is
            // called in each frame.
            maker.Framed = null;
            new SceneObject("late").Add<Recorder>();
        };
        // Stops short of the frame's end: the newcomer must start right after the late callbacks,
        // and gets its first frame callback only in the next frame.
        GameLoop.Frame(0.01f);
        Assert.EndsWith("late:created late:enabled maker:late late:start", Recorder.Take());
        GameLoop.EndFrame();
        Recorder.Take();
        Frame(0.01f);
        Assert.Contains("late:frame", Recorder.Take());
    }

    [Fact]
    public void WhatIsDestroyedBeforeItsFirstFrameNeverStarts()
    {
        SceneSetups.Register("LifeTests", scene =>
        {
            var duplicate = scene.Add("duplicate");
            // The object destroys itself while it wakes, as a surplus copy would; neither it nor
            // its child may start afterwards.
            duplicate.Add<Recorder>(recorder => recorder.Created = duplicate.Destroy);
            new SceneObject("child", duplicate).Add<Recorder>();
        });
        Scenes.Load("LifeTests");
        Frame();
        Assert.DoesNotContain("start", Recorder.Take());
    }

    [Fact]
    public void AnErrorIsLoggedWithItsPlaceAndTheFrameGoesOn()
    {
        var parent = new SceneObject("parent");
        // The failing object comes before the good one under the same parent, so the good one is
        // heard only if the frame goes on past the error.
        new SceneObject("bad", parent).Add<Recorder>(bad => bad.Framed = () => throw new InvalidOperationException("on purpose"));
        new SceneObject("good", parent).Add<Recorder>();
        Frame();

        var error = Assert.Single(Errors);
        Assert.Contains("parent/bad", error);
        Assert.Contains("on purpose", error);
        Assert.Contains("good:frame", Recorder.Take());
    }

    [Fact]
    public void WhatFailsToBeUndoneKeepsNothingElseFromIt()
    {
        var undone = 0;
        var thing = new SceneObject("thing").Add<Recorder>();
        thing.WhenDisabled(() => throw new InvalidOperationException("on purpose"));
        thing.WhenDisabled(() => undone++);
        thing.WhenDestroyed(() => throw new InvalidOperationException("on purpose"));
        thing.WhenDestroyed(() => undone++);
        // Destroying disables too, so both kinds of undoing run. Each has one action that throws
        // and one that counts, hence two counts and two errors.
        thing.Object.Destroy();
        Frame();
        Assert.Equal((2, 2), (undone, Errors.Count));
    }

    [Fact]
    public void AListenerThatFailsKeepsTheEndFromNobody()
    {
        var heard = 0;
        App.Quitting += () => throw new InvalidOperationException("on purpose");
        App.Quitting += () => heard++;
        // Plainly invoking an event with several listeners stops at the first exception, so the
        // listeners have to be called one by one with their errors caught.
        App.RaiseQuitting();
        Assert.Equal((1, 1), (heard, Errors.Count));
    }

    [Fact]
    public void TimeRunsInStepsOf20MsAndCatchesUpLittle()
    {
        new SceneObject("a").Add<Recorder>();
        // 60 frames a second make 50 steps.
        Frames(60, 1 / 60f);
        // 49 is allowed as well, because rounding can push the last step just beyond the final
        // frame.
        Assert.InRange(Recorder.Heard.Count(call => call == "a:fixed"), 49, 50);
        Assert.Equal(1, Time.Now, 3);

        Recorder.Heard.Clear();
        // Game time takes at most 0.1 of these 3 seconds, which is five steps, or six with what
        // was left over. Only UnscaledDelta tells the full length.
        Frame(3);
        Assert.InRange(Recorder.Heard.Count(call => call == "a:fixed"), 5, 6);
        Assert.Equal((0.1f, 3f), (Time.Delta, Time.UnscaledDelta));

        // On a machine that stumbles bodies keep pace with the clocks.
        Recorder.Heard.Clear();
        var start = Time.Now;
        // The long frames count as 0.1 each, so the clock gains 10 * 0.119 = 1.19 seconds. The
        // steps must match that to within about one, so time carried over between frames may not
        // get lost.
        for (var i = 0; i < 20; i++)
            Frame(i % 2 == 0 ? 0.019f : 0.2f);
        Assert.Equal((Time.Now - start) / Time.FixedDelta, Recorder.Heard.Count(call => call == "a:fixed"), 1.01);

        Recorder.Heard.Clear();
        Time.Scale = 0;
        Frames(10);
        Assert.DoesNotContain("fixed", Recorder.Take());
        Time.Scale = 0.5f;
        // Ten frames at half speed give half as many steps, 5.
        Frames(10);
        Assert.Equal(5, Recorder.Heard.Count(call => call == "a:fixed"));
    }
}
