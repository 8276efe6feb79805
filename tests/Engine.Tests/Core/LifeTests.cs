namespace Engine.Tests.Core;

public class LifeTests : EngineTest
{
    public LifeTests() => Recorder.Heard.Clear();

    [Fact]
    public void A_component_lives_in_order()
    {
        var made = new SceneObject("a");
        made.Add<Recorder>();
        Assert.Equal("a:created a:enabled", Recorder.Take());

        Frame(0.04f);
        Assert.Equal("a:start a:fixed a:fixed a:frame a:late a:end", Recorder.Take());

        made.SetActive(false);
        Assert.Equal("a:disabled", Recorder.Take());
        made.SetActive(true);
        made.Destroy();
        Assert.Equal("a:enabled", Recorder.Take());
        Assert.True(made.IsAlive());

        Frame(0.01f);
        Assert.Equal("a:frame a:late a:end a:disabled a:destroyed", Recorder.Take());
        Assert.False(made.IsAlive());
        Assert.Null(made.OrNull());
    }

    [Fact]
    public void A_template_wakes_as_a_whole_and_starts_after_its_maker_is_done()
    {
        var template = new Template("root", root =>
        {
            root.Add<Recorder>(first => first.Created = () => Assert.NotNull(first.Object.Find("child")!.Get<Recorder>()));
            new SceneObject("child", root).Add<Recorder>();
        });
        template.Instantiate().Get<Recorder>()!.Started = () => Recorder.Heard.Add("with Init");
        Assert.Equal("root:created root:enabled child:created child:enabled", Recorder.Take());

        Frame(0.01f);
        Assert.StartsWith("root:start with Init child:start", Recorder.Take());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_template_that_fails_leaves_nothing_behind()
    {
        var broken = new Template("broken", root =>
        {
            root.Add<Recorder>();
            throw new InvalidOperationException("on purpose");
        });
        Assert.Throws<InvalidOperationException>(() => broken.Instantiate());
        new Template("whole", root => root.Add<Recorder>()).Instantiate();

        Assert.Equal("whole:created whole:enabled", Recorder.Take());
        Assert.Null(Scenes.FindObject("broken"));
    }

    [Fact]
    public void Things_under_an_inactive_parent_wake_with_it()
    {
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        new Template("a", root => root.Add<Recorder>()).Instantiate(parent);
        Frame();
        Assert.Equal("", Recorder.Take());

        parent.SetActive(true);
        Assert.Equal("a:created a:enabled", Recorder.Take());
    }

    [Fact]
    public void What_is_born_within_a_frame_starts_before_anything_else_happens_to_it()
    {
        var maker = new SceneObject("maker").Add<Recorder>();
        maker.Framed = () =>
        {
            maker.Framed = null;
            new SceneObject("late").Add<Recorder>();
        };
        Frame(0.01f);
        Assert.DoesNotContain("late:late", Recorder.Take());
        Frame(0.01f);
        Assert.Contains("late:start", Recorder.Take());
    }

    [Fact]
    public void What_is_destroyed_before_its_first_frame_never_starts()
    {
        SceneSetups.Register("LifeTests", scene =>
        {
            var duplicate = scene.Add("duplicate");
            duplicate.Add<Recorder>(recorder => recorder.Created = duplicate.Destroy);
            new SceneObject("child", duplicate).Add<Recorder>();
        });
        Scenes.Load("LifeTests");
        Frame();
        Assert.DoesNotContain("start", Recorder.Take());
    }

    [Fact]
    public void An_error_is_logged_with_its_place_and_the_frame_goes_on()
    {
        var parent = new SceneObject("parent");
        new SceneObject("bad", parent).Add<Recorder>(bad => bad.Framed = () => throw new InvalidOperationException("on purpose"));
        new SceneObject("good", parent).Add<Recorder>();
        Frame();

        var error = Assert.Single(Errors);
        Assert.Contains("parent/bad", error);
        Assert.Contains("on purpose", error);
        Assert.Contains("good:frame", Recorder.Take());
    }

    [Fact]
    public void Time_runs_in_steps_of_20_ms_and_catches_up_little()
    {
        new SceneObject("a").Add<Recorder>();
        // 60 frames a second make 50 steps.
        Frames(60, 1 / 60f);
        Assert.InRange(Recorder.Heard.Count(call => call == "a:fixed"), 49, 50);
        Assert.Equal(1, Time.Now, 3);

        Recorder.Heard.Clear();
        Frame(3);
        Assert.InRange(Recorder.Heard.Count(call => call == "a:fixed"), 5, 6);
        Assert.Equal((0.1f, 3f), (Time.Delta, Time.UnscaledDelta));

        Recorder.Heard.Clear();
        Time.Scale = 0;
        Frames(10);
        Assert.DoesNotContain("fixed", Recorder.Take());
        Time.Scale = 0.5f;
        Frames(10);
        Assert.Equal(5, Recorder.Heard.Count(call => call == "a:fixed"));
    }
}
