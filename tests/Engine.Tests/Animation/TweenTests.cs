/*
 * Runs tweens, sequences and delayed calls frame by frame and compares values and callbacks with
 * what the elapsed time demands. Callbacks write into m_heard, and Take returns its words in order
 * and empties it. Most tests act on one object made in the constructor, whose position or scale is
 * the thing to watch.
 */
namespace Engine.Tests.Animation;

public class TweenTests : EngineTest
{
    private readonly SceneObject m_thing;
    private readonly List<string> m_heard = [];

    public TweenTests() => m_thing = new SceneObject("thing");

    private string Take()
    {
        var heard = string.Join(' ', m_heard);
        m_heard.Clear();
        return heard;
    }

    /// <summary>
    /// Finds the eases by reflection, so a new one is tested without being listed here. Each public
    /// static method of Ease must therefore take and return a float and have no overload, or the
    /// lookup by name or the delegate fails.
    /// </summary>
    public static TheoryData<string> Eases => [.. typeof(Ease).GetMethods().Where(method => method.IsStatic).Select(method => method.Name)];

    [Theory]
    [MemberData(nameof(Eases))]
    public void EveryEaseLeadsFrom0To1WithoutAJump(string name)
    {
        var ease = typeof(Ease).GetMethod(name)!.CreateDelegate<Func<float, float>>();
        Assert.Equal((0.0, 1.0), (Math.Round(ease(0), 4), Math.Round(ease(1), 4)));
        // Within a step of 0.001 the value may change by 0.02 at most, so a slope of up to 20
        // passes and a jump does not.
        for (var t = 0f; t < 1; t += 0.001f)
            Assert.InRange(ease(t + 0.001f) - ease(t), -0.02f, 0.02f);
    }

    [Fact]
    public void ItGoesFromWhereItFindsItsObjectAndTellsItsEnd()
    {
        var tween = Tween.Position(m_thing, new(10, 0), 1, Ease.Linear).OnEnd(() => m_heard.Add("end"));
        tween.Delay = 0.1f;
        // Moved after the tween was made but before its delay is over: the start must be read when
        // the motion begins. After 0.1 seconds of delay and 0.5 of motion, X is 2 + 0.5 * 8 = 6.
        m_thing.LocalPosition = new(2, 0);
        Frames(6, 0.1f);
        Assert.Equal(6, m_thing.LocalPosition.X, 3);
        tween.Pause();
        Frames(6, 0.1f);
        tween.Play();
        Frames(6, 0.1f);
        Assert.Equal((10f, false, "end"), (m_thing.LocalPosition.X, tween.IsAlive, Take()));
    }

    [Fact]
    public void RoundsStartOverOrGoBack()
    {
        var values = new float[2];
        var forever = Tween.Value(0, 10, 1, value => values[0] = value, Ease.Linear);
        // A count of -1 repeats without end, which is why this tween has to be killed at the end
        // of the test.
        forever.Rounds = -1;
        var back = Tween.Value(0, 10, 1, value => values[1] = value, Ease.Linear);
        (back.Rounds, back.GoesBack) = (2, true);
        // After 1.7 seconds both are 0.7 into their second round: the one that starts over is at
        // 7, the one that goes back at 10 - 7 = 3.
        Frames(17, 0.1f);
        Assert.Equal((7.0, 3.0), (Math.Round(values[0], 3), Math.Round(values[1], 3)));
        Frames(4, 0.1f);
        Assert.Equal((true, false, 0f), (forever.IsAlive, back.IsAlive, values[1]));
        forever.Kill();
    }

    [Fact]
    public void ASequenceKeepsToItsTimesAndDiesAsAWhole()
    {
        // The calls are added out of order and must still run by time. The second scaling has to
        // start from the 3 that the first leaves behind, not from the size at building time, so
        // the scale is 2 both at 0.3 and at 0.5 seconds.
        var sequence = new TweenSequence(m_thing)
            .Call(0.3f, () => m_heard.Add("0.3"))
            .Call(0, () => m_heard.Add("0"))
            .Insert(0.2f, Tween.Scale(m_thing, 3, 0.2f, Ease.Linear).OnEnd(() => m_heard.Add("grown")))
            .Insert(0.4f, Tween.Scale(m_thing, 1, 0.2f, Ease.Linear))
            .Call(0.6f, () => m_heard.Add("last"));
        Assert.Equal(0.6f, sequence.Duration, 4);
        Frames(3, 0.1f);
        Assert.Equal(2, m_thing.LocalScale.X, 3);
        Frames(2, 0.1f);
        Assert.Equal(2, m_thing.LocalScale.X, 3);
        // Only 0.5 of the 0.6 seconds have passed, so Finish has to set the final size and also
        // make the call that is still due.
        sequence.Finish();
        Assert.Equal((1f, "0 0.3 grown last"), (m_thing.LocalScale.X, Take()));

        new TweenSequence(m_thing).Call(0.2f, () => m_heard.Add("never"));
        // The sequence belongs to the object, so its pending call must go with it.
        m_thing.Destroy();
        Frames(3, 0.1f);
        Assert.Equal("", Take());
    }

    [Fact]
    public void LaterCallsRunOnGameTimeOrRealTimeAndNotWhenKilled()
    {
        Time.Scale = 0;
        Tween.After(0.1f, () => m_heard.Add("game"));
        Tween.After(0.1f, () => m_heard.Add("real"), realTime: true);
        Tween.After(0.1f, () => m_heard.Add("killed"), realTime: true).Kill();
        // Throws among the others to show that the error is logged and the game-time call still
        // comes later.
        Tween.After(0.1f, () => throw new InvalidOperationException("on purpose"), realTime: true);
        Frames(3, 0.1f);
        Assert.Equal("real", Take());
        Assert.Contains("on purpose", Assert.Single(Errors));
        Time.Scale = 1;
        Frames(2, 0.1f);
        Assert.Equal("game", Take());
    }

    [Fact]
    public void PoppingAgainAndAgainKeepsTheSize()
    {
        m_thing.LocalScale = new(2);
        for (var i = 0; i < 5; i++)
        {
            // Each pop interrupts the one before at a size other than 2. If Pop took the size of
            // the moment as the one to return to, the object would drift away from 2 over the five
            // rounds.
            Tween.Pop(m_thing);
            Frames(3);
            Assert.NotEqual(2, m_thing.LocalScale.X, 2);
        }
        Frames(30);
        Assert.Equal(2, m_thing.LocalScale.X, 4);
    }
}
