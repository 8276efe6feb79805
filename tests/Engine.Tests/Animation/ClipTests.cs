/*
 * Plays clips on a small tree of objects and checks what they move, which events they raise and
 * when they end. The constructor builds a root with a child and a grandchild, and puts a Hearer
 * and a ClipPlayer on the root. Clip events reach the Hearer by method name, and Take hands over
 * and clears what it heard, so each check covers only what came since the last one. The final test
 * puts a StateAnimator on the same root and watches it choose the player's current clip.
 */
namespace Engine.Tests.Animation;

public class ClipTests : EngineTest
{
    private sealed class Hearer : Component
    {
        public List<string> Heard { get; } = [];

        public Action? Ended { get; set; }

        public string Take()
        {
            var heard = string.Join(' ', Heard);
            Heard.Clear();
            return heard;
        }

        /// <summary>
        /// MakeClip names this method and OnEnded as plain strings, so renaming either here alone
        /// would cut it off from its events.
        /// </summary>
        private void OnMark(string what) => Heard.Add(what);

        private void OnEnded()
        {
            Heard.Add("end");
            Ended?.Invoke();
        }
    }

    private readonly SceneObject m_root;
    private readonly SceneObject m_child;
    private readonly ClipPlayer m_player;
    private readonly Hearer m_hearer;

    /// <summary>
    /// The events are added in the order 1, 0, 0.5 on purpose: they must be heard by time, not by
    /// the order of these calls.
    /// </summary>
    private static Clip MakeClip(WrapMode wrap = WrapMode.Once) => new Clip("a", wrap)
        .Position("child", Ease.Linear, (0, new(0, 0)), (1, new(10, 0)))
        .Alpha("child", (0, 0), (1, 1))
        .Active("child/deep", (0, false), (0.5f, true))
        .Event(1, "OnEnded").Event(0, "OnMark", "start").Event(0.5f, "OnMark", "half");

    public ClipTests()
    {
        m_root = new SceneObject("root");
        m_child = new SceneObject("child", m_root);
        m_child.Add<SpriteRenderer>();
        _ = new SceneObject("deep", m_child);
        m_hearer = m_root.Add<Hearer>();
        // Clip "b" turns the root by 90 degrees in 0.5 seconds, which is 18 degrees for each frame
        // of 0.1 seconds.
        m_player = m_root.Add<ClipPlayer>().Add(MakeClip(), new Clip("b").Rotation("", Ease.Linear, (0, 0), (0.5f, 90)));
    }

    [Fact]
    public void AClipShowsItsStartAtOnceAndItsEndLastAndThenStops()
    {
        // Moves the child off the clip's first key, so that the jump back to zero shows that Play
        // applies the start without waiting for a frame.
        m_child.LocalPosition = new(5, 5);
        Assert.True(m_player.Play("a"));
        Assert.Equal(Vector2.Zero, m_child.LocalPosition);
        Frames(5, 0.1f);
        Assert.Equal(5, m_child.LocalPosition.X, 3);
        Assert.Equal(0.5f, m_child.Get<SpriteRenderer>()!.Alpha, 3);
        Assert.True(m_child.Find("deep")!.Active);
        Assert.Equal("start half", m_hearer.Take());

        // Six more frames lead to 1.1 seconds, past the end; the position must land on the last
        // key, 10, before the player stops.
        Frames(6, 0.1f);
        Assert.Equal((10f, false), (m_child.LocalPosition.X, m_player.IsPlaying));
        Assert.Equal("end", m_hearer.Take());
        Assert.False(m_player.Play("none"));
    }

    [Theory]
    [InlineData(WrapMode.Once, "start half end", false, 10)]
    [InlineData(WrapMode.HoldLast, "start half end", true, 10)]
    [InlineData(WrapMode.Loop, "start half end start half end start", true, 4)]
    [InlineData(WrapMode.PingPong, "start half end start", true, 4)]
    public void NoEventIsLostHoweverLongAFrameIs(WrapMode wrap, string heard, bool playsOn, float at)
    {
        // At 2.4 seconds Loop is 0.4 into its third round, so X is 4 and "start" is heard a third
        // time. PingPong goes forth until 1, back in silence until 2 and forth again to 0.4, so it
        // hears "start" just once more.
        m_player.Speed = 24;
        m_player.Play(MakeClip(wrap));
        // 2.4 seconds of the clip in a single frame.
        Frame(0.1f);
        Assert.Equal(heard, m_hearer.Take());
        Assert.Equal(playsOn, m_player.IsPlaying);
        Assert.Equal(at, m_child.LocalPosition.X, 3);
    }

    [Fact]
    public void AHandlerMayPlaySomethingElseAndAQueuedClipFollows()
    {
        m_hearer.Ended = () => m_player.Play("b");
        // The first of the three frames reaches the end at 1, where the handler starts "b" from
        // within the event. The other two frames turn the root by 18 degrees each.
        m_player.Play("a", from: 0.9f);
        Frames(3, 0.1f);
        Assert.Equal("end", m_hearer.Take());
        Assert.Equal(18 * 2, m_root.LocalRotation, 2);

        m_hearer.Ended = null;
        m_player.Play(MakeClip(WrapMode.Loop));
        // A loop has no end of its own, so the queued clip takes over when the round is done: ten
        // frames of the loop, then two of "b", which makes 36 degrees.
        m_player.Queue(m_player.Find("b"));
        Frames(12, 0.1f);
        Assert.Equal("b", m_player.Current?.Name);
        Assert.Equal(36, m_root.LocalRotation, 2);
    }

    [Fact]
    public void StoppingKeepsTheLooksAndSpeed0StandsStill()
    {
        m_player.Play("a");
        Frames(3, 0.1f);
        m_player.Speed = 0;
        Frames(4, 0.1f);
        Assert.True(m_player.IsPlaying);
        // Stop leaves the child where 0.3 seconds of the clip brought it, at 3, and the nine
        // frames at full speed after it must change nothing.
        m_player.Stop();
        m_player.Speed = 1;
        Frames(9, 0.1f);
        Assert.Equal(3, m_child.LocalPosition.X, 3);
        Assert.Equal("start", m_hearer.Take());
    }

    [Fact]
    public void StatesFollowBooleansTriggersAndEndsOfClips()
    {
        var (idle, open, flash) = (new Clip("idle", WrapMode.Loop).Lasts(1), new Clip("open", WrapMode.HoldLast).Lasts(1), new Clip("flash").Lasts(0.2f));
        var animator = m_root.Add<StateAnimator>(animator => animator
            .State("Idle", idle).State("Open", open).State("Flash", flash)
            .Way("Idle", "Open", "opened").Way("Open", "Idle", "opened", false)
            .Way("Idle", "Flash", "flash").Way("Flash", "Idle"));
        // The state declared first is entered while the component is being added, and its clip
        // plays without a frame in between.
        Assert.Equal(("Idle", idle), (animator.CurrentState, m_player.Current));

        animator.SetBool("opened", true);
        Assert.Equal(("Open", open), (animator.CurrentState, m_player.Current));
        // Waits for its way to come.
        animator.SetTrigger("flash");
        Frame();
        Assert.Equal("Open", animator.CurrentState);
        // Two ways are taken within this call: Open leads to Idle, and the trigger that is still
        // waiting leads on from there to Flash.
        animator.SetBool("opened", false);
        Assert.Equal("Flash", animator.CurrentState);
        // Flash has a way without a condition, which is taken when its clip of 0.2 seconds ends;
        // the twelve frames last longer than that.
        Frames(12);
        Assert.Equal(("Idle", idle), (animator.CurrentState, m_player.Current));
    }
}
