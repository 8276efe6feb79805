using System.Collections;

namespace Mirelo;

// The sides of a match that a mode may touch. The battle manager implements them all.

public interface IMonoAsyncProcessor
{
    /// <summary>Runs a routine that ends with the battle; null when it already ended in this call.</summary>
    Routine? StartCoroutine(IEnumerator routine);

    void StopCoroutine(Routine? routine);
}

public interface IPauseGameProcessor
{
    Action? GamePaused { get; set; }

    Action? GameResumed { get; set; }

    bool IsPaused { get; }

    void PauseGame(bool pause);
}

public interface IPlayerManagersProvider
{
    /// <summary>The live list, the human first.</summary>
    List<PlayerManager> GetPlayerManagerList();
}

public interface IArenaProvider
{
    Arena? CurrentArena { get; }
}

public interface ISkyEffectsProvider
{
    SkyEffectsController? skyEffects { get; }
}

public interface ICameraProvider
{
    CameraControllerGame? CameraControllerGame { get; }
}

public interface IGameEndProcessor
{
    bool GameHasEnded { get; }

    /// <summary>One of <see cref="ResultReasonTypes"/>; set before <see cref="OnGameEnd"/>.</summary>
    string? ResultReason { get; set; }

    /// <summary>Ends the match. Only the first call counts.</summary>
    void OnGameEnd(bool won, bool byAmount, bool byFruits, int fasterModeMaxMultiplier);
}
