namespace Mirelo.Content;

internal static class MapShots
{
    /// <summary>As it greets a new player.</summary>
    [Shot("MapAtTheStart")]
    public static void ShowStart(HeadlessScreen screen) => Show(screen, wins: 0, zoom: 4.6f);

    /// <summary>With won, open and locked cells, and bridges.</summary>
    [Shot("MapOnTheWay")]
    public static void ShowOnTheWay(HeadlessScreen screen) => Show(screen, wins: 60, zoom: 7);

    /// <summary>One picture for each island.</summary>
    [Shot("MapIslands")]
    public static void ShowIslands(HeadlessScreen screen) => Show(screen, wins: 0, zoom: 7);

    internal static void Show(HeadlessScreen screen, int wins, float zoom, GridPosition? at = null)
    {
        Win(wins);
        SceneSetups.Register("Map", scene => MapStage.Add(scene));
        Scenes.Load("Map");
        screen.Frame();
        var map = Scenes.FindComponent<HexMap>()!;
        var eye = CameraControllerHexMap.Instance!;
        map.FillFromConfig();
        eye.m_camera.HalfHeight = zoom;
        if (at == null)
            eye.PlaceAtSelectedCell();
        else
            eye.PlaceAtCell(at.Value);
        screen.Run(1.5f);
    }

    /// <summary>Wins the open cells one after another, and takes every prize and bridge on the way.</summary>
    internal static void Win(int count)
    {
        var record = MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData();
        for (var i = 0; i < count; i++)
        {
            foreach (var prize in HexMapRegistry.GetAllHexMapCells())
                HexMapProgress.TakePrize(prize);
            var open = HexMapRegistry.GetAllHexMapCells().Find(cell =>
                cell.contentType == HexMapCellContentType.Battle && HexMapProgress.GetCellData(cell.position) is { isAvailable: true, isCompleted: false });
            if (open == null)
            {
                var bridge = HexMapRegistry.GetAllHexMapBridges().Find(bridge => !HexMapProgress.IsBridgeUnlocked(bridge.positionFrom, bridge.positionTo));
                if (bridge == null)
                    return;
                HexMapProgress.UnlockBridge(bridge);
                continue;
            }
            HexMapProgress.SelectCell(open);
            HexMapProgress.OnMatchPlayed(victory: true);
        }
        record.cellsJustWon.Clear();
        record.cellsJustCollectedRewards.Clear();
        record.bridgesJustUnlocked.Clear();
        record.cellsJustUnlocked.Clear();
        record.cells.ForEach(cell => cell.justUnlocked = false);
    }
}
