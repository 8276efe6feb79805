/*
 * Runs a migration from the menu's side in two phases. CheckMigrationVisual picks the direction,
 * then ShowMigrationPopup starts loading the popup's scene and changes the progress at once,
 * keeping the result in a field. When the popup is done, or Clear is called,
 * ClearHexMapMigrationPopup resets the pending flag, raises the event that lets the map play the
 * result back, and unloads the scene.
 */
namespace Mirelo;

// How the main menu shows a migration: an explanation first, while the progress changes behind it, then the map plays it back.
public partial class HexMapMigrationController
{
    private HexMapMigrationPopup? m_hexMapMigrationPopup;
    private HexMigrationData? m_hexMigrationData;
    private MigrationDataToLinear? m_migrationDataToLinear;

    /// <summary>Decided once a visit to the menu.</summary>
    public HexMapMigrationType CurrentMigrationType { get; private set; }

    public static bool IsShowing => Scenes.IsLoaded(HexMapMigrationPopup.SCENE_NAME);

    public HexMapMigrationType CheckMigrationVisual()
    {
        // The answer is kept, None included, so resetting the pending flags later does not change
        // it for this controller.
        if (CurrentMigrationType == HexMapMigrationType.Unknown)
            CurrentMigrationType = ShouldMigrateToHexMap() ? HexMapMigrationType.HexMapIntro
                : ShouldMigrateToOldMap() ? HexMapMigrationType.OldMapIntro
                : HexMapMigrationType.None;
        return CurrentMigrationType;
    }

    /// <summary>
    /// Call CheckMigrationVisual first: the direction it stored selects the migration here, the
    /// popup's pages and the closing step.
    /// </summary>
    public void ShowMigrationPopup()
    {
        Scenes.Load(HexMapMigrationPopup.SCENE_NAME, additive: true).Completed += OnSetupMigration;
        if (CurrentMigrationType == HexMapMigrationType.HexMapIntro)
            MigrateToHex();
        else if (CurrentMigrationType == HexMapMigrationType.OldMapIntro)
            MigrateToLinear();
    }

    /// <summary>The menu goes; what the popup still had to set off happens now.</summary>
    public void Clear() => ClearHexMapMigrationPopup();

    private void MigrateToHex()
    {
        m_hexMigrationData = DoMigrationLogicToHex();
        // The data is null on a map without a start cell; nothing is selected then, but the map is
        // still told to update.
        if (m_hexMigrationData?.cellToSelect is { } cell)
            HexMapProgress.SelectCell(cell);
        EventManager.Instance.Raise(new OnHexMapUpdated { forceUpdateAll = true });
    }

    private void MigrateToLinear()
    {
        m_migrationDataToLinear = DoMigrationLogicToLinear();
        // Announces the rewards while the popup is still up; OnMigratedToOld raises the animation
        // event with the same rewards and multiplier afterwards.
        EventManager.Instance.Raise(new NeedToPrepareLinearMigration
        {
            rewardsToShow = m_migrationDataToLinear.rewardsToProvide,
            multiplier = m_migrationDataToLinear.multiplier,
        });
    }

    private void OnSetupMigration(SceneLoad load)
    {
        m_hexMapMigrationPopup = Scenes.FindComponent<HexMapMigrationPopup>()!;
        m_hexMapMigrationPopup.PopupShown = ClearHexMapMigrationPopup;
        // Setup must precede Show, because it chooses the page lists that the first page is read
        // from.
        m_hexMapMigrationPopup.Setup(CurrentMigrationType);
        m_hexMapMigrationPopup.Show();
    }

    private void ClearHexMapMigrationPopup()
    {
        // Before the scene has finished loading there is no popup, so this does nothing and the
        // pending flag stays set.
        if (m_hexMapMigrationPopup is not { } popup)
            return;
        // Emptied before any event is raised, so a handler that leads back here finds nothing to
        // close and the migration is not finished twice.
        m_hexMapMigrationPopup = null;
        if (CurrentMigrationType == HexMapMigrationType.OldMapIntro)
            OnMigratedToOld();
        else
            OnMigratedToHex();
        popup.PopupShown = null;
        popup.Clear();
        Scenes.Unload(HexMapMigrationPopup.SCENE_NAME);
    }

    private void OnMigratedToHex()
    {
        // The flag falls only now, although the progress was saved when the popup was requested.
        // If the game ends in between, the migration is still pending and runs again, which its
        // logic has to tolerate.
        Record.needToMigrateToHexMap = false;
        Progress.SaveToPrefs(false);
        if (m_hexMigrationData is { } data)
            EventManager.Instance.Raise(new NeedToShowHexMigration { steps = data.animationSteps, newCellToSelect = data.cellToSelect });
        m_hexMigrationData = null;
    }

    private void OnMigratedToOld()
    {
        Record.needToMigrateToLinearMap = false;
        Progress.SaveToPrefs(false);
        // Without a stored result no animation is requested; with one, it is released afterwards
        // so that it plays back once.
        if (m_migrationDataToLinear is { } data)
            EventManager.Instance.Raise(new NeedToAnimateLinearMigration { rewardsToShow = data.rewardsToProvide, multiplier = data.multiplier });
        m_migrationDataToLinear = null;
    }
}
