using System.Collections;

namespace Mirelo;

/// <summary>Plays back on the map what changed since it was last shown.</summary>
public interface IHexMapAutoSelectionHandler
{
    /// <summary>A running one begins anew.</summary>
    void PlayAutoSelectionAnimation();

    void StopAutoSelectionAnimation();
}

/// <summary>
/// Plays back what the record lists as changed: shows everything as it was before, then one change after another, each taken
/// off its list, and selects what has opened last. If the game ends meanwhile, the rest is played on the next visit. The steps
/// stand in HexMapAutoSelectionController.Replay.cs, those of a migration between the maps in ...Migration.cs.
/// </summary>
public sealed partial class HexMapAutoSelectionController(IMonoAsyncProcessor processor, IHexMapInstanceProvider views)
{
    private Routine? m_mapAnimation;
    private HexMap? m_hexMap;
    private bool m_isInputLocked;
    private bool m_isMenuBlocked;
    private bool m_isHurried;

    public bool IsAnimating => m_mapAnimation != null;

    private static HexMapProgressData Record => MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData();

    private static CameraControllerHexMap Eye => CameraControllerHexMap.Instance!;

    public void PlayAutoSelection() => Play(Replay());

    /// <summary>Brings the running replay to its end within a few frames.</summary>
    public void Hurry() => m_isHurried = true;

    public void PlayMigration(List<HexMapMigrationController.HexMigrationAnimationStep> steps, HexMapCellConfig? cellToSelect) =>
        Play(ShowMigration(steps, cellToSelect));

    /// <summary>Gives the map back to the player.</summary>
    public void StopAutoSelection()
    {
        processor.StopCoroutine(m_mapAnimation);
        m_mapAnimation = null;
        if (m_isInputLocked)
            LockHexMapInput(false);
        if (m_isMenuBlocked)
            BlockMenu(false);
    }

    /// <summary>Called each frame: a replay that failed must not keep the map from the player.</summary>
    public void CheckFailure()
    {
        if (m_isInputLocked && m_mapAnimation is not { IsRunning: true })
            StopAutoSelection();
    }

    public void Clear()
    {
        processor.StopCoroutine(m_mapAnimation);
        m_mapAnimation = null;
    }

    /// <summary>During the tutorial its own steps decide what may be pressed.</summary>
    public void LockHexMapInput(bool lockInput)
    {
        m_isInputLocked = lockInput;
        if (!MetagameInfo.Instance.TutorialStagesFinished)
            return;
        m_hexMap = m_hexMap.OrNull() ?? Scenes.FindComponent<HexMap>();
        m_hexMap?.EnableCellButtons(!lockInput);
        CameraControllerHexMap.Instance?.SetControlsBlocked(lockInput);
    }

    /// <summary>Shows which bridges at a cell can be opened now.</summary>
    public void EnableAdjacentBridges(HexMapCellConfig cell)
    {
        foreach (var bridge in cell.connections.Select(connection => connection.bridge))
        {
            if (!HexMapProgress.IsBridgeUnlocked(bridge.positionFrom, bridge.positionTo)
                && HexMapProgress.ShouldBridgeBeUnlocked(bridge.positionFrom, bridge.positionTo))
                views.BridgesById.GetValueOrDefault(bridge.id)?.SetToReadyToUnlockState();
        }
    }

    private void Play(IEnumerator routine)
    {
        StopAutoSelection();
        m_isHurried = false;
        m_mapAnimation = processor.StartCoroutine(routine);
    }

    private void Finish()
    {
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
        m_mapAnimation = null;
        LockHexMapInput(false);
    }

    private void BlockMenu(bool block)
    {
        m_isMenuBlocked = block;
        EventManager.Instance.Raise(new ShouldChangeMenuTouchBlock { enable = block });
    }
}
