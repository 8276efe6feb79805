/*
 * Lets a game mode put its own block on the debug page. The modes here have no controls of their
 * own: each passes a title to GameModeDebugHint, which shows a single label that points to the
 * arena's stats.
 */
namespace Mirelo;

/// <summary>What <see cref="GameModesDebugMenu"/> shows of a mode's numbers.</summary>
public interface IGameModeDebugStats
{
    void ShowStats(IContainer container, GameModeStats? stats);

    /// <summary>Another arena was chosen.</summary>
    void UpdateStats(GameModeStats? stats);
}

/// <summary>Tells where the numbers are edited.</summary>
public abstract class GameModeDebugHint(string whatIsEdited) : IGameModeDebugStats
{
    public void ShowStats(IContainer container, GameModeStats? stats) => container.Label($"{whatIsEdited}: edit them in the stats of the arena.");

    /// <summary>
    /// Nothing to refresh, as the label doesn't depend on the stats.
    /// </summary>
    public void UpdateStats(GameModeStats? stats) { }
}

public class DrowningDebugStats() : GameModeDebugHint("Curves of the water level");

public class AcidRainDebugStats() : GameModeDebugHint("Stages of the rain");

public class FasterDebugStats() : GameModeDebugHint("Stages of the mana rush");

public class MacedoniaDebugStats() : GameModeDebugHint("Amount and size of the fruits over time, and fruits to win");
