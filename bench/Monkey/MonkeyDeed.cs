namespace Mirelo.Bench;

/// <summary>What a monkey can do; X, Y and N are those of its <see cref="MonkeyStep"/>.</summary>
internal enum MonkeyDeed
{
    /// <summary>Lets N frames of X seconds pass.</summary>
    Wait,

    /// <summary>The N-th usable control of a name, with finger X, held over a frame if Y is 1.</summary>
    Tap,

    /// <summary>At X, Y with finger N, like the next two.</summary>
    Press,
    Move,
    Release,
    Wheel,
    Key,
    Type,
    Resize,

    /// <summary>The window loses the focus (0) or has it (1).</summary>
    Focus,

    /// <summary>The window is minimised for N seconds.</summary>
    Hide,
    Language,

    /// <summary>The device's clock jumps by N seconds.</summary>
    Clock,
    Online,

    /// <summary>The game's server fails in way N, or not.</summary>
    Trouble,
    Gift,
    Chest,
    Tire,
    FinishMissions,

    /// <summary>One win before the chosen Gub's highest rank, and after a row of won matches in the contest.</summary>
    Succeed,
    Win,
    Lose,
    Restart,

    /// <summary>Goes on with the same player on his other device.</summary>
    ChangeDevice,

    /// <summary>Lets a sensible player find the way, N times. X is his mood.</summary>
    CalmDown,

    /// <summary>The same, but he presses again, or the back key, just after each press.</summary>
    Hurry,
}
