namespace Mirelo.Tests;

/// <summary>A match under the rules of a mode, on the flat ground of all battle tests.</summary>
public abstract class GameModeTest : BattleTest
{
    /// <summary>Time that a match spends between its start and the first line of a test.</summary>
    protected const float Settled = 0.2f;

    /// <param name="build">Puts into the arena what the mode needs there.</param>
    protected void Begin(GameModeType mode, GameModeStats stats, Action<SceneObject>? build, params GubRaceID[] races)
    {
        GameModeManager.Instance.CurrentGameMode = mode;
        Field = new ArenaTemplate("Flat", root =>
        {
            BuildFlat(root);
            build?.Invoke(root);
        }) { gameModeStats = stats };
        Begin(races);
    }
}
