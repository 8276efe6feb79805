/*
 * Builds the controls of a running battle, or a label when the scene has no GameManager. Update
 * refills the list of players while the page is displayed, and ShowForEach watches that same list
 * to keep one section for each player. ShowGameplayOptions runs even when no battle exists, so its
 * handlers and getters look up the game, camera or timer at the time of use and accept that it may
 * be missing.
 */
namespace Mirelo;

/// <summary>The running battle: its players and their artefacts, forced ends, and the speed of the game.</summary>
public class GameplayDebugMenu : ADebugMenu
{
    /// <summary>
    /// Stays the same instance and only its content changes, because ShowForEach holds a reference
    /// to it.
    /// </summary>
    private readonly List<PlayerManager> m_playerManagers = [];

    public override string Name() => "Gameplay";

    public override void Update()
    {
        // Cleared before the test, so that the players of a finished battle do not stay in the
        // list.
        m_playerManagers.Clear();
        if (GameManager.Instance is { } game)
            m_playerManagers.AddRange(game.GetPlayerManagerList());
    }

    public override void Construct(IContainer container)
    {
        container.ShowIf(IsInGameplay, ShowGameplayOptions);
        container.ShowIf(() => !IsInGameplay(), block => block.Label("Not in a gameplay."));
    }

    private static bool IsInGameplay() => Scenes.FindComponent<GameManager>() != null;

    private void ShowGameplayOptions(IContainer container)
    {
        container.ShowForEach(m_playerManagers, (block, player) => block.Section(NameOf(player), section => BattlePlayerBlock.Construct(section, player)), withBackground: false)
            .CustomNaming(NameOf)
            .ShowEverything(true);
        container.Separator();
        AddOutcome("Win by KILL", game => game.KillEnemies());
        AddOutcome("Lose by DEATH", game => game.KillHumanPlayer());
        AddOutcome("Win by AMOUNT", game => game.ForceWinByAmount());
        AddOutcome("Lose by AMOUNT", game => game.ForceLoseByAmount());
        container.Separator();
        // Without a camera controller the box reads as unchecked, and a click on it does nothing.
        container.CheckBox("Ignore camera bounds", () => CameraControllerGame.Instance?.isIgnoringBounds ?? false)
            .OnValueChanged(ignore => CameraControllerGame.Instance?.SetIgnoreBounds(ignore));
        container.Button("Force Sudden Death").HideMenuOnClick().OnClick(ForceSuddenDeath);
        container.Separator();
        container.Label("Game speed:");
        // The lower end lies just above 0, so the slider can slow the game a hundredfold but not
        // stop its time.
        container.FloatSlider(() => Time.Scale).MinMax(0.01f, 5).OnValueChanged(speed => Time.Scale = speed);
        container.LabelValue("Arena", () => GameManager.Instance?.CurrentArena?.m_arenaID ?? "");

        // Finds the game at the click, not while building; if the battle has ended by then,
        // nothing happens.
        void AddOutcome(string title, Action<GameManager> force) => container.Button(title).HideMenuOnClick().OnClick(() =>
        {
            if (Scenes.FindComponent<GameManager>() is { } game)
                force(game);
        });
    }

    /// <summary>
    /// The index counts from 0, so the first player reads as #1. The number also keeps apart two
    /// players with the same nickname.
    /// </summary>
    private static string NameOf(PlayerManager player) => $"#{player.index + 1} - {player.playerInfo.nickname}";

    private static void ForceSuddenDeath()
    {
        if (Scenes.FindComponent<SuddenDeathTimer>() is { } timer)
            timer.ForceSuddenDeath();
        else
            QDebug.LogError("No SuddenDeathTimer on scene, is this still valid??");
    }
}
