namespace Mirelo;

/// <summary>A part of the match in which a mode does something special.</summary>
public abstract class GameModeStage
{
    /// <summary>After the start of the match.</summary>
    public float secondsToStart;
    public float secondsDuration;
}
