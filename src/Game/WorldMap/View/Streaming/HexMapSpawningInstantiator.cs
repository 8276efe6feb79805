/*
 * Holds what instantiators without streaming share: lock calls that do nothing, the button setting
 * for cells, and Spawn overloads that pass a config to the spawner. A subclass supplies Setup,
 * Instantiate and Clear, decides there what to spawn, and raises the completion callbacks itself.
 */
namespace Mirelo;

/// <summary>Base of those that make every view once and keep it. Nothing is ever given back, so locks mean nothing.</summary>
public abstract class HexMapSpawningInstantiator(IHexMapSpawner spawner, IHexMapInstanceProvider views) : IHexMapInstantiator
{
    private bool m_enableCellButtons = true;

    public Action? CloserInstantiationCompleted { get; set; }
    public Action? FullInstantiationCompleted { get; set; }
    public Action? SortNewCells { get; set; }

    public bool IsSegmented => false;

    protected IHexMapInstanceProvider Views => views;

    public abstract void Setup(float minFPSToAchieve);

    public abstract bool Instantiate(float distanceToCheck, Vector2 cameraWorldPosition);

    public abstract void Clear();

    public void UnlockAllItems() { }

    public void LockItem(HexMapConfigElement element) { }

    public void UnlockItem(HexMapConfigElement element) { }

    public void EnableCellButtons(bool enable)
    {
        // Remembered for cells spawned later; the loop covers those already in the lookup.
        m_enableCellButtons = enable;
        foreach (var cell in views.CellsByConfig.Values)
            cell.EnableButton(enable);
    }

    /// <summary>
    /// The setting is applied to the new cell at once, so one spawned after
    /// EnableCellButtons(false) starts with its button off.
    /// </summary>
    protected void Spawn(HexMapCellConfig cell) => spawner.SpawnNewCell(cell).EnableButton(m_enableCellButtons);

    protected void Spawn(HexMapBridgeConfig bridge) => spawner.SpawnNewBridge(bridge);

    protected void Spawn(HexMapIslandConfig island) => spawner.SpawnNewIslandBackground(island);

    protected void Spawn(HexMapDecorConfig decoration) => spawner.SpawnNewDecoration(decoration);
}
