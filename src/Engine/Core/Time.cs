namespace Engine;

/// <summary>The frame's time. Only the loop moves it, so tests and benchmarks drive it by hand.</summary>
public static partial class Time
{
    /// <summary>Seconds of one physics step.</summary>
    public const float FixedDelta = 0.02f;

    /// <summary>The most that a frame catches up after a stall.</summary>
    public const float LongestFrame = 0.1f;

    /// <summary>The most after a scene has come: what moves in with it is seen from its beginning, however long the loading took.</summary>
    private const float LongestAfterLoad = 1 / 30f;

    private static double s_owedToFixedSteps;

    /// <summary>Speed of game time: 1 normal, 0 standing still.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Game seconds since the last frame.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Real seconds since the last frame, of which a stall counts only in part: for what moves also while the game stands still.</summary>
    public static float SteadyDelta { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Real seconds since the start, as the frames counted them.</summary>
    public static double UnscaledNow { get; private set; }

    public static long FrameCount { get; private set; }

    /// <summary>How much of the next fixed step has passed already, from 0 to 1.</summary>
    internal static float ShareOfStep => (float)Math.Clamp(s_owedToFixedSteps / FixedDelta, 0, 1);

    internal static void BeginFrame(float realSeconds)
    {
        UnscaledDelta = realSeconds;
        UnscaledNow += realSeconds;
        SteadyDelta = MathF.Min(realSeconds, Scenes.HasJustLoaded ? LongestAfterLoad : LongestFrame);
        Delta = SteadyDelta * Scale;
        Now += Delta;
        s_owedToFixedSteps += Delta;
        FrameCount++;
    }

    /// <summary>True while the frame owes another fixed step, which it then counts as made.</summary>
    internal static bool TakeFixedStep()
    {
        if (s_owedToFixedSteps < FixedDelta - 1e-6)
            return false;
        s_owedToFixedSteps -= FixedDelta;
        return true;
    }

    internal static void Reset()
    {
        Device = TimeProvider.System;
        Scale = 1;
        Delta = UnscaledDelta = SteadyDelta = 0;
        Now = UnscaledNow = s_owedToFixedSteps = 0;
        FrameCount = 0;
    }
}
