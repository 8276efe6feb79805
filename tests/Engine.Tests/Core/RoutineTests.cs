/*
 * Checks when routines run, what they can wait for and how they end. Steps is the usual routine:
 * it notes a word before each wait and another after the last, so the text from Take shows how far
 * it got. Run takes the first step inside the call and returns null if nothing is left to run,
 * while AppRoutines.Start leaves the first step to the next frame. The frames that follow resume
 * routines whose wait is over. Routines of a component end with its object or its deactivation,
 * those of the application when they are stopped by name.
 */
using System.Collections;

namespace Engine.Tests.Core;

public class RoutineTests : EngineTest
{
    private sealed class Host : Component
    {
        public Action? Framed { get; set; }

        protected override void OnFrame() => Framed?.Invoke();
    }

    private readonly List<string> m_heard = [];
    private readonly Host m_host;

    public RoutineTests() => m_host = new SceneObject("host").Add<Host>();

    private IEnumerator Steps(string name, int count, object? wait = null)
    {
        for (var i = 0; i < count; i++)
        {
            m_heard.Add(name + i);
            yield return wait;
        }
        // Reached only when the last wait is over, so this word marks the frame of the resumption;
        // with a count of 0 it is noted at once.
        m_heard.Add(name + " ends");
    }

    private string Take()
    {
        var heard = string.Join(' ', m_heard);
        m_heard.Clear();
        return heard;
    }

    [Fact]
    public void TheFirstStepRunsInsideTheCall()
    {
        var routine = m_host.Run(Steps("a", 1));
        Assert.Equal("a0", Take());
        Assert.True(routine!.IsRunning);
        Frame();
        Assert.Equal("a ends", Take());
        Assert.False(routine.IsRunning);

        // With no step to wait for, the routine ends inside Run, so there is no handle to return.
        Assert.Null(m_host.Run(Steps("b", 0)));
        Assert.Equal("b ends", Take());
    }

    [Fact]
    public void TheNextFrameIsNotThisOne()
    {
        // Starts routines in the middle of a frame, before waiting ones are resumed. Neither a
        // null nor a wait of 0 seconds may end in that same frame.
        m_host.Framed = () =>
        {
            m_host.Framed = null;
            m_host.Run(Steps("null", 1));
            m_host.Run(Steps("0s", 1, Wait.Seconds(0)));
        };
        Frame();
        Assert.Equal("null0 0s0", Take());
        Frame();
        Assert.Equal("null ends 0s ends", Take());
    }

    [Fact]
    public void WaitsLastAsLongAsTheySay()
    {
        var go = false;
        Time.Scale = 0.5f;
        // At half speed a frame of 0.02 seconds brings only 0.01 of game time, so this wait needs
        // two frames while the one in real seconds needs one.
        m_host.Run(Steps("scaled", 1, Wait.Seconds(0.02f)));
        m_host.Run(Steps("real", 1, Wait.RealSeconds(0.02f)));
        m_host.Run(Steps("until", 1, Wait.Until(() => go)));
        // A yielded iterator runs as a nested routine, and the outer one goes on in the same frame
        // in which the inner one ends.
        m_host.Run(Steps("nested", 1, Steps("inner", 1)));
        m_host.Run(Steps("drawn", 1, Wait.EndOfFrame));
        Take();

        // Leaves out the end of the frame, so the routine that waits for it must still be held
        // here.
        GameLoop.Frame(0.02f);
        Assert.Equal("real ends inner ends nested ends", Take());
        GameLoop.EndFrame();
        Assert.Equal("drawn ends", Take());
        go = true;
        Frame();
        Assert.Equal("scaled ends until ends", Take());
    }

    [Fact]
    public void OneMayStopItselfAndRunsOnToItsNextWait()
    {
        Routine? routine = null;
        routine = m_host.Run(StopItself());
        // Yielding a handle waits for that routine to end, and being stopped counts as an end.
        var waiter = m_host.Run(Steps("waiter", 1, routine));
        Frame();
        Frame();
        Frame();
        Assert.Equal("waiter0 after the stop waiter ends", Take());
        Assert.False(waiter!.IsRunning);

        // In the first step there is no handle yet, but everything may be stopped.
        Assert.Null(m_host.Run(StopAll()));
        Frame();
        Assert.Equal("stopped all", Take());

        IEnumerator StopItself()
        {
            yield return null;
            // Stop cannot cut off code that is running: the word after it is still noted, and only
            // the following yield is not resumed.
            routine!.Stop();
            m_heard.Add("after the stop");
            yield return null;
            m_heard.Add("never");
        }

        IEnumerator StopAll()
        {
            // Called during the first step, when Run has not returned yet; the routine is stopped
            // all the same, and Run then gives null.
            m_host.StopAllRoutines();
            m_heard.Add("stopped all");
            yield return null;
            m_heard.Add("never");
        }
    }

    [Fact]
    public void TheyDieWithTheirObjectOrItsDeactivationAndWakeWhoWaits()
    {
        var victim = new SceneObject("victim").Add<Host>();
        var other = new SceneObject("other").Add<Host>();
        m_host.Run(Steps("waiter", 1, victim.Run(Steps("a", 9))));
        m_host.Run(Steps("second", 1, other.Run(Steps("b", 9))));
        // Deactivation ends the routine for good, and switching the object on again does not bring
        // it back. The destroyed object lives until the end of the frame, so its routine still
        // notes "b1", and its waiter follows a frame later.
        victim.Object.SetActive(false);
        victim.Object.SetActive(true);
        other.Object.Destroy();
        Take();
        Frame();
        Frame();
        Assert.Equal("waiter ends b1 second ends", Take());

        victim.Object.SetActive(false);
        // On an inactive object not even the first step runs.
        Assert.Null(victim.Run(Steps("dead", 1)));
        Assert.Equal("", Take());
        Assert.Null(m_host.Run(SwitchOff()));
        Frame();
        Assert.Equal("off", Take());

        IEnumerator SwitchOff()
        {
            // Switches off its own host in the first step: the step runs on to its yield, and then
            // nothing is left to resume.
            m_host.Object.SetActive(false);
            m_heard.Add("off");
            yield return null;
            m_heard.Add("never");
        }
    }

    [Fact]
    public void ApplicationRoutinesBeginOnTheNextUpdateOutliveScenesAndStopByName()
    {
        SceneSetups.Register("RoutineTests", _ => { });
        AppRoutines.Start("a", Steps("a", 9));
        Assert.Equal("", Take());
        Frame();
        Assert.Equal("a0", Take());

        // Loading replaces the scene in the next frame, and the routine goes on from "a0" to "a1"
        // because it belongs to the application.
        Scenes.Load("RoutineTests");
        Frame();
        Assert.Equal("a1", Take());
        Assert.True(AppRoutines.IsRunning("a"));
        AppRoutines.Stop("a");
        Assert.False(AppRoutines.IsRunning("a"));
        Frame();
        Assert.Equal("", Take());
    }

    [Fact]
    public void TheEndOfARoutineMayStartAnother()
    {
        AppRoutines.Start("first", First());
        AppRoutines.Start("last", First());
        Frame();
        // Stopping disposes the waiting iterator, so its finally block starts "second" while Stop
        // is still at work. The new routine must not get lost or disturb the one called "last".
        AppRoutines.Stop("first");
        Assert.True(AppRoutines.IsRunning("second"));

        static IEnumerator First()
        {
            try
            {
                yield return Wait.Seconds(10);
            }
            finally
            {
                AppRoutines.Start("second", Second());
            }
        }

        static IEnumerator Second()
        {
            yield return Wait.Seconds(1);
        }
    }

    [Fact]
    public void TasksGoOnOnTheMainThreadAndFailInsideTheRoutine()
    {
        var main = Environment.CurrentManagedThreadId;
        var resumedOn = 0;
        Frame();
        // Started on the main thread, so the code after its await must come back there, although
        // the awaited work ends on a pool thread.
        _ = Resume();
        m_host.Run(Yield(Task.Run(() => throw new InvalidOperationException("on purpose"))));
        // A cancelled task counts as a failure as well: the loop below waits for two errors, one
        // for each task.
        m_host.Run(Yield(Task.FromCanceled(new CancellationToken(canceled: true))));
        // Keeps running frames, since the resumption and the errors need them, and gives up after
        // ten seconds instead of hanging.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Frame(0.001f);
            return resumedOn != 0 && Errors.Count > 1;
        }, TimeSpan.FromSeconds(10)));

        Assert.Equal(main, resumedOn);
        Assert.Contains(Errors, error => error.Contains("on purpose"));
        Assert.Equal("", Take());

        async Task Resume()
        {
            await Task.Run(() => Thread.Sleep(1));
            resumedOn = Environment.CurrentManagedThreadId;
        }

        IEnumerator Yield(Task failing)
        {
            yield return failing;
            // The task's failure is raised at the yield and ends the routine, so this line must
            // leave no word.
            m_heard.Add("never");
        }
    }
}
