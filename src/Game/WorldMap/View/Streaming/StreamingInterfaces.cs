namespace Mirelo;

/// <summary>Decides which parts of the map have views at a time.</summary>
public interface IHexMapInstantiator
{
    Action? CloserInstantiationCompleted { get; set; }
    Action? FullInstantiationCompleted { get; set; }
    Action? SortNewCells { get; set; }

    /// <summary>Whether it follows the camera; otherwise it makes everything once.</summary>
    bool IsSegmented { get; }

    /// <summary>Makes at once what has to be there from the start.</summary>
    void Setup(float minFPSToAchieve);

    /// <summary>False while an earlier call is still at work.</summary>
    bool Instantiate(float distanceToCheck, Vector2 cameraWorldPosition);

    /// <summary>Ends it for good.</summary>
    void Clear();

    void UnlockAllItems();
    void LockItem(HexMapConfigElement element);
    void UnlockItem(HexMapConfigElement element);

    /// <summary>Also for cells that come later.</summary>
    void EnableCellButtons(bool enable);
}

/// <summary>The views that exist at the moment. The collections are the map's own: the instantiators keep them.</summary>
public interface IHexMapInstanceProvider
{
    Dictionary<HexMapCellConfig, HexMapCell> CellsByConfig { get; }
    Dictionary<HexMapBridgeConfig, HexMapBridge> BridgesByConfig { get; }
    Dictionary<HexMapDecorConfig, HexMapDecorationWrapper> DecorationsByConfig { get; }
    Dictionary<HexMapIslandConfig, HexMapIslandBackground> IslandsByConfig { get; }
    Dictionary<GridPosition, HexMapCell> CellsByPosition { get; }
    Dictionary<string, HexMapBridge> BridgesById { get; }
    List<HexMapDecorationWrapper> Decorations { get; }
    HexMapCell? SelectedCell { get; set; }
    HexMapIslandBackgroundFactory HexMapIslandBackgroundFactory { get; }
    HexMapCell? SelectedPlayableCell { get; }

    /// <summary>What the map plays back when it opens, and the selected cell.</summary>
    List<HexMapCellConfig> GetInitialCells();

    List<HexMapBridgeConfig> GetInitialBridges();
}

/// <summary>Makes views that are never given back.</summary>
public interface IHexMapSpawner
{
    HexMapCell SpawnNewCell(HexMapCellConfig config);
    HexMapBridge SpawnNewBridge(HexMapBridgeConfig config);
    HexMapDecorationWrapper SpawnNewDecoration(HexMapDecorConfig config);
    HexMapIslandBackground SpawnNewIslandBackground(HexMapIslandConfig config);
}

public interface IHexMapPoolProvider
{
    HexMapMonoPoolCell CellPool { get; }
    HexMapMonoPoolBridge BridgePool { get; }
    HexMapMonoPoolDecoration DecorationPool { get; }
    HexMapMonoPoolIsland IslandPool { get; }
}
