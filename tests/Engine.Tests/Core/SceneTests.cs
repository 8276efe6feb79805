/*
 * Checks how scenes load, unload, are searched and are torn down. SceneSetups.Register ties a name
 * to a builder, and Scenes.Load only asks for the scene, so a test loads, steps a Frame that
 * carries the request out, and then looks at Scenes. The constructor registers One and Two, which
 * hold one object of their own name with a Recorder. Recorder.Heard collects lifecycle events as
 * text, and Recorder.Take hands them over and empties the list, so each check sees only what came
 * since the last one.
 */
namespace Engine.Tests.Core;

public class SceneTests : EngineTest
{
    public SceneTests()
    {
        // Heard is shared by all tests, and xUnit makes a new instance for each of them, so
        // clearing here keeps events of an earlier test out.
        Recorder.Heard.Clear();
        foreach (var name in (string[])["One", "Two"])
            SceneSetups.Register(name, scene => scene.Add(name).Add<Recorder>());
    }

    [Fact]
    public void ALoadTearsDownBuildsCompletesAndStartsInThisOrder()
    {
        Scenes.Load("One");
        Frame(0.01f);
        // Drops what loading One has recorded, so that the check below begins with its teardown.
        Recorder.Take();

        var load = Scenes.Load("Two");
        // The handler is added after Load and still in time, because nothing happens before the
        // next frame.
        load.Completed += done => Recorder.Heard.Add($"completed {done.Scene!.Name}");
        Assert.Equal("", Recorder.Take());
        Frame(0.01f);

        // StartsWith leaves open what the Recorder hears after its start.
        Assert.StartsWith("One:disabled One:destroyed Two:created Two:enabled completed Two Two:start", Recorder.Take());
        Assert.Equal(("Two", 1), (Scenes.Current.Name, Scenes.Loaded.Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatMovesInWithASceneIsSeenFromItsBeginningHoweverLongTheLoadTook(bool inRealTime)
    {
        // The tween takes 0.3 s and the frame after the load 0.5 s. Charged with all of that, it
        // would report 1, above the range; never begun, it would stay at 0, below it.
        var way = 0f;
        SceneSetups.Register("Moving", _ => Tween.Value(0, 1, 0.3f, share => way = share).UsesRealTime = inRealTime);
        Scenes.Load("Moving");
        Frame(1 / 60f);

        // The next frame learns how long that one took.
        Frame(0.5f);
        Assert.InRange(way, 0.01f, 0.4f);
    }

    [Fact]
    public void ScenesLieOnTopOfOthersAndGoAgain()
    {
        Scenes.Load("One");
        Frame();
        Scenes.Load("Two", additive: true);
        Frame();
        Assert.Equal("One", Scenes.Current.Name);
        Assert.NotNull(Scenes.FindObject("Two"));

        // Unloading and loading again in the same frame.
        var unloaded = false;
        // Both requests are pending at once. The old Two has to go and the new one to stay, so
        // exactly one Recorder of that name may be found afterwards.
        Scenes.Unload("Two", () => unloaded = true);
        var again = Scenes.Load("Two", additive: true);
        Frame();
        Frame();
        Assert.True(unloaded && again.IsDone && Scenes.IsLoaded("Two"));
        Assert.Single(Scenes.FindComponents<Recorder>(), found => found.Name == "Two");

        // The one on top takes the lead; then the one below may go.
        Scenes.SetCurrent(again.Scene!);
        // An object made without a parent joins the current scene, which shows that SetCurrent
        // took hold.
        Assert.Equal("Two", new SceneObject("new").Scene.Name);
        Scenes.Unload("One");
        Frame();
        Assert.Equal(("Two", 1), (Scenes.Current.Name, Scenes.Loaded.Count));
    }

    [Fact]
    public void AScreenThatIsLeftIsntSeenOnceMoreOverTheNextOne()
    {
        // R is 1 for white and 0 for black, so the scenes are called "1" and "0".
        foreach (var color in (Color[])[Color.White, Color.Black])
            SceneSetups.Register($"{color.R}", scene => scene.Add("Canvas").Add<Canvas>().Object.Add<SolidColor>(ground => ground.Color = color));
        using var screen = new HeadlessScreen(8, 8);
        Scenes.Load("1");
        Scenes.Load("0", additive: true);
        screen.Frame();
        Assert.Equal(0, Brightness());
        // No Frame follows before the next drawing, so the black canvas must be out of the picture
        // at once and leave the white one below.
        Scenes.Unload("0");
        Assert.Equal(255, Brightness());

        int Brightness()
        {
            using var image = screen.Draw();
            using var pixels = SkiaSharp.SKBitmap.FromImage(image);
            return pixels.GetPixel(4, 4).Red;
        }
    }

    [Fact]
    public void KeptObjectsOutliveLoadsWithAllBelowThem()
    {
        var kept = new SceneObject("kept");
        kept.KeepAcrossScenes();
        // Only the parent is marked as kept; the child has to survive through it.
        new SceneObject("below").SetParent(kept);
        Scenes.Load("One");
        Frame();
        Assert.Equal("kept/below", Scenes.FindObject("below")?.FullName);
    }

    [Fact]
    public void WhatIsMadeWhileASceneEndsGoesWithIt()
    {
        SceneObject? last = null;
        Scenes.Load("One");
        Frame();
        // Makes an object in the middle of One's teardown. It must be destroyed along with One
        // instead of slipping into Two or being left over.
        Scenes.FindComponent<Recorder>()!.Destroyed = () => (last = new SceneObject("last words")).Add<Recorder>();
        Scenes.Load("Two");
        Frame();

        Assert.True(last!.IsDestroyed);
        Recorder.Take();
        Frame();
        Assert.DoesNotContain("last words", Recorder.Take());
    }

    [Fact]
    public void WhatASceneKeepsWhileItIsBuiltWakesToo()
    {
        SceneSetups.Register("Keeping", scene =>
        {
            var kept = scene.Add("kept");
            // Keeping the object takes it out of the scene being built, yet it must still be
            // created, enabled and started like the rest.
            kept.KeepAcrossScenes();
            kept.Add<Recorder>();
        });
        Scenes.Load("Keeping");
        Frame();
        Assert.StartsWith("kept:created kept:enabled kept:start", Recorder.Take());
    }

    [Fact]
    public void ASceneThatFailsHalfwayLivesWithWhatItHas()
    {
        SceneSetups.Register("Half", scene =>
        {
            scene.Add("first").Add<Recorder>();
            // The exception ends the builder after its first object. It is logged as the single
            // error, while that object wakes as usual.
            throw new InvalidOperationException("on purpose");
        });
        Scenes.Load("Half");
        Frame();

        Assert.StartsWith("first:created first:enabled first:start", Recorder.Take());
        Assert.Contains("on purpose", Assert.Single(Errors));
    }

    [Fact]
    public void FindingCountsActiveOnesOnlyUnlessAsked()
    {
        var root = new SceneObject("root");
        var hidden = new SceneObject("hidden", root) { Tag = "tag" };
        hidden.Add<Recorder>();
        Assert.Equal(hidden, Scenes.FindByTag("tag"));

        hidden.SetActive(false);
        Assert.Null(Scenes.FindObject("hidden"));
        Assert.Null(Scenes.FindByTag("tag"));
        Assert.Null(Scenes.FindComponent<Recorder>());
        Assert.NotNull(Scenes.FindComponent<Recorder>(includeInactive: true));
        // A search from an object also finds inactive children, unlike the searches through
        // Scenes.
        Assert.Equal(hidden, root.Find("hidden"));
    }

    [Fact]
    public void AMissingSceneAndFailingHandlersAreLoggedAndLeaveThingsAsTheyAre()
    {
        Scenes.Load("One");
        Frame();
        var load = Scenes.Load("Nowhere");
        Scenes.SceneLoaded += _ => throw new InvalidOperationException("on purpose");
        Frame();
        Assert.True(load.IsDone && Scenes.IsLoaded("One"));

        Scenes.Load("Two");
        Scenes.Unload("One", () => throw new InvalidOperationException("on purpose too"));
        Frame();
        Assert.True(Scenes.IsLoaded("Two"));
        // One error is for the missing scene, one for the SceneLoaded handler when Two arrives,
        // and one for the callback of the unload.
        Assert.Equal(3, Errors.Count);
    }

    [Fact]
    public void NothingHoldsOnToASceneThatHasGone()
    {
        SceneSetups.Register("Crowd", scene =>
        {
            for (var i = 0; i < 20; i++)
            {
                var thing = scene.Add("thing");
                thing.Add<CircleCollider>();
                thing.Add<Body>();
            }
        });
        var crowd = LoadCrowd();
        Scenes.Load("One");
        Frames(3);
        // A strong reference left behind, say in a list of bodies or colliders, would keep the
        // scene alive through this collection.
        GC.Collect();
        Assert.False(crowd.IsAlive);

        // In a method of its own, since a test holds on to all that it has touched, in a Debug build even to results that it ignores.
        static WeakReference LoadCrowd()
        {
            Scenes.Load("Crowd");
            Frames(10);
            return new(Scenes.Current);
        }
    }
}
