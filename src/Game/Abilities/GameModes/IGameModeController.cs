namespace Mirelo;

/// <summary>
/// How the battle drives the rules of its mode: <see cref="Setup"/>, the victory amount, <see cref="SetupBounds"/>,
/// <see cref="ConfigureArtefacts"/> for each player, <see cref="ShowPrematch"/>, then <see cref="Run"/>,
/// <see cref="CheckWinConditions"/> each frame and <see cref="Stop"/> at the end. A new battle gets a new controller.
/// </summary>
public interface IGameModeController
{
    int GubsVictoryAmount { get; set; }

    GameModeStats GameModeStats { get; }

    /// <summary>Called once the popup before the match is gone, or at once when the mode has none.</summary>
    Action? PrematchShown { get; set; }

    void Setup(GameModeStats stats);

    /// <param name="horizontalBounds">Smallest and largest x of the camera.</param>
    /// <param name="verticalBounds">Smallest and largest y of the camera.</param>
    void SetupBounds(Vector2 horizontalBounds, Vector2 verticalBounds);

    void ConfigureArtefacts(MatchInfo.PlayerInfo playerInfo);

    void ShowPrematch(GameModePrematchPopup? popup);

    void Run(
        IMonoAsyncProcessor monoAsyncProcessor,
        IPauseGameProcessor pauseGameProcessor,
        IPlayerManagersProvider playerManagersProvider,
        IArenaProvider arenaProvider,
        ISkyEffectsProvider skyEffectsProvider,
        ICameraProvider cameraProvider);

    void CheckWinConditions(
        IGameEndProcessor gameEndProcessor,
        IPauseGameProcessor pauseGameProcessor,
        IPlayerManagersProvider playerManagersProvider,
        ICameraProvider cameraProvider);

    void Stop();
}
