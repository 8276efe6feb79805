/*
 * xUnit makes one instance per test, so the constructor and Dispose enclose each test and Errors
 * holds only what was logged during it.
 */
namespace Engine.Tests;

/// <summary>Starts every test with an empty application and drives its frames by hand.</summary>
[OnMainThread]
public abstract class EngineTest : IDisposable
{
    protected List<string> Errors { get; } = [];

    protected EngineTest()
    {
        App.Reset();
        Log.Written += Note;
    }

    /// <summary>
    /// Log.Written outlives the instance, so without detaching it Note would go on collecting
    /// during later tests.
    /// </summary>
    public void Dispose()
    {
        Log.Written -= Note;
        App.Reset();
        GC.SuppressFinalize(this);
    }

    protected static void Frame(float seconds = 0.02f) => GameLoop.FrameUndrawn(seconds);

    protected static void Frames(int count, float seconds = 0.02f)
    {
        for (var i = 0; i < count; i++)
            Frame(seconds);
    }

    private void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Errors.Add(text);
    }
}
