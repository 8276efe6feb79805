/*
 * Builds the debug page for the hex world map and carries out its cheats. The controls for the
 * selected cell read it through Record and SelectedCellData, and their edits go through
 * ChangeCell, which updates the map without a reload. Actions that change the map setting or the
 * progress as a whole end in Restart, which loads the stage selection scene again. Both forced
 * migrations choose the map setting first and then share Migrate.
 */
namespace Mirelo;

/// <summary>The selected cell of the world map, its whole progress, and the way to the older map and back.</summary>
public class HexMapDebugMenu : ADebugMenu
{
    private const string StageSelectSceneName = "StageSelectScene";
    private const string EnableMMRVisuals = "EnableMMRVisuals";

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static HexMapProgressData Record => Progress.GetHexMapProgressData();

    /// <summary>
    /// Looked up again at each read, so a callback acts on the cell selected at that moment, not on
    /// the one selected when the page was built.
    /// </summary>
    private static HexMapCellProgressData SelectedCellData => HexMapProgress.GetCellData(Record.lastSelectedCell);

    public override string Name() => "Hex Map";

    public override void Construct(IContainer container)
    {
        ShowSelectedCellOptions(container);
        // The cell controls above don't depend on the scene, while these are shown only when stage
        // selection is the current one.
        container.ShowIf(() => Scenes.Current.Name == StageSelectSceneName, ShowMainMenuOptions);
    }

    private static void ShowSelectedCellOptions(IContainer container)
    {
        container.LabelValue("Selected", () => SelectedCellData.position);
        AddFlag("Is available", cell => cell.isAvailable, (cell, value) => cell.isAvailable = value);
        AddFlag("Is completed", cell => cell.isCompleted, (cell, value) => cell.isCompleted = value);
        AddFlag("Reward received", cell => cell.wasRewardReceived, (cell, value) => cell.wasRewardReceived = value);
        container.Label("Battles won:");
        container.IntSlider(() => SelectedCellData.battlesWon).MinMax(0, 20).OnValueChanged(value => ChangeCell(cell => cell.battlesWon = value));

        void AddFlag(string title, Func<HexMapCellProgressData, bool> get, Action<HexMapCellProgressData, bool> set) =>
            container.CheckBox(title, () => get(SelectedCellData)).OnValueChanged(value => ChangeCell(cell => set(cell, value)));
    }

    private static void ShowMainMenuOptions(IContainer container)
    {
        container.Separator();
        container.CheckBox("Hex map enabled", () => HexMapSettings.IsEnabled).OnValueChanged(enabled =>
        {
            Settings.general.hexMapEnabled = enabled;
            Restart();
        });
        AddAction("Unlock full map", UnlockFullMap);
        AddAction("Win in current cell", WinInCurrentCell);
        AddAction("Reset map progress", () => ResetHexMapProgress(restart: true));
        AddAction("Reset old progress", () => ResetOldWorldProgress(restart: true));
        // The callback ignores the new value and flips the stored number: 0 becomes 1 - 0 = 1, and
        // 1 becomes 1 - 1 = 0.
        container.CheckBox("display Debug Values", () => Preferences.GetInt(EnableMMRVisuals) == 1)
            .OnValueChanged(_ => Preferences.SetInt(EnableMMRVisuals, 1 - Preferences.GetInt(EnableMMRVisuals)));
        AddAction("Force migrate to Hex", ForceMigrateToHex);
        AddAction("Force migrate to Linear", ForceMigrateToLinear);

        void AddAction(string title, Action action) => container.Button(title).HideMenuOnClick().OnClick(action);
    }

    /// <summary>
    /// Applies an edit to the selected cell, has the progress at its position updated and then
    /// raises the event with forceUpdateAll. The local keeps the edit and the update on one cell,
    /// even if the selection moves in between.
    /// </summary>
    private static void ChangeCell(Action<HexMapCellProgressData> change)
    {
        var cell = SelectedCellData;
        change(cell);
        HexMapProgress.UpdateMapProgressAtCell(cell.position, animated: false);
        EventManager.Instance.Raise(new OnHexMapUpdated { forceUpdateAll = true });
    }

    private static void Restart() => Scenes.Load(StageSelectSceneName);

    private static void UnlockFullMap()
    {
        foreach (var cell in HexMapRegistry.GetAllHexMapCells())
            HexMapProgress.GetCellData(cell.position).isAvailable = true;
        foreach (var bridge in HexMapRegistry.GetAllHexMapBridges())
            HexMapProgress.GetBridgeData(bridge.positionFrom, bridge.positionTo).isUnlocked = true;
        Restart();
    }

    private static void WinInCurrentCell()
    {
        // The pattern also rejects a null config, so without a battle cell that is available no
        // victory is recorded and the scene isn't reloaded.
        if (HexMapProgress.GetSelectedMapConfig() is not { contentType: HexMapCellContentType.Battle } || !SelectedCellData.isAvailable)
        {
            Log.Error("can't play matches in this hex");
            return;
        }
        HexMapProgress.OnMatchPlayed(victory: true);
        Restart();
    }

    /// <summary>
    /// Empties the record in place; validation and fixing must come after that, as they work on the
    /// emptied data. Islands may be null, hence the guarded call. Pass false for restart when the
    /// caller reloads the scene itself, as ForceMigrateToHex does through Migrate.
    /// </summary>
    private static void ResetHexMapProgress(bool restart)
    {
        Record.cells.Clear();
        Record.bridges.Clear();
        Record.islands?.Clear();
        Record.lastSelectedCell = Record.lastSelectedPlayableCell = GridPosition.Unset;
        Record.cellsJustUnlocked.Clear();
        HexMapProgress.ValidateHexMapProgress();
        HexMapProgress.MaybeFixProgressData(Record);
        CameraControllerHexMap.ForgetCameraPosition();
        if (restart)
            Restart();
    }

    private static void ResetOldWorldProgress(bool restart)
    {
        Preferences.SetInt("LastUnlockedWorldIndex", 0);
        Progress.LockWorlds();
        MetagameInfo.Instance.SetSelectedWorldId(0);
        Progress.SaveToPrefs(false);
        if (restart)
            Restart();
    }

    private static void ForceMigrateToHex()
    {
        Settings.general.hexMapEnabled = true;
        ResetHexMapProgress(restart: false);
        Migrate(HexMapMigrationController.debugForceMigrationToHex);
    }

    private static void ForceMigrateToLinear()
    {
        Settings.general.hexMapEnabled = false;
        Migrate(HexMapMigrationController.debugForceMigrationToLinear);
    }

    /// <summary>
    /// The key is set before CheckMigration so that it is there when the check runs. Saving follows
    /// the check to keep what it changed, and the reload comes last.
    /// </summary>
    private static void Migrate(string key)
    {
        Preferences.SetInt(key, 1);
        HexMapMigrationController.CheckMigration(Progress.PlayerProgressData);
        Progress.SaveToPrefs(false);
        Restart();
    }
}
