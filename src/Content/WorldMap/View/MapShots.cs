/*
 * Sets up the map for screenshots at three stages of progress. Each shot goes through Show, which
 * first plays the wanted progress into the player's record with Win, then loads the scene and
 * places the camera. ShowAll then moves the camera once more to take in the whole map.
 */
namespace Mirelo.Content;

internal static class MapShots
{
    /// <summary>As it greets a new player.</summary>
    [Shot("MapAtTheStart")]
    public static void ShowStart(HeadlessScreen screen) => Show(screen, wins: 0, zoom: 4.6f);

    /// <summary>With won, open and locked cells, and bridges.</summary>
    [Shot("MapOnTheWay")]
    public static void ShowOnTheWay(HeadlessScreen screen) => Show(screen, wins: 60, zoom: 7);

    /// <summary>The whole of it, from higher up than a player gets.</summary>
    [Shot("MapFromAbove")]
    public static void ShowAll(HeadlessScreen screen)
    {
        // Comes first, because the camera controller used below belongs to the scene that it
        // loads.
        Show(screen, wins: 0, zoom: 7);
        var eye = CameraControllerHexMap.Instance!;
        // Lifted before height and place are set, as both go beyond what the bounds are for.
        eye.SetIgnoreBounds(true);
        eye.m_camera.HalfHeight = 23.5f;
        // The bounds hold the lower end in X and the upper in Y, so half the sum of both corners
        // is the middle: -10 and 30 would give 10.
        eye.PlaceAt((new Vector2(eye.horizontalBounds.X, eye.verticalBounds.X) + new Vector2(eye.horizontalBounds.Y, eye.verticalBounds.Y)) / 2);
        screen.Run(1.5f);
    }

    private static void Show(HeadlessScreen screen, int wins, float zoom)
    {
        // Before the scene is loaded, so that the map is filled from the finished progress.
        Win(wins);
        SceneSetups.Register("Map", scene => MapStage.Add(scene));
        Scenes.Load("Map");
        // The new scene gets a frame to come up before its components are looked for.
        screen.Frame();
        var map = Scenes.FindComponent<HexMap>()!;
        var eye = CameraControllerHexMap.Instance!;
        map.FillFromConfig();
        eye.m_camera.HalfHeight = zoom;
        eye.PlaceAtSelectedCell();
        screen.Run(1.5f);
    }

    /// <summary>Wins the open cells one after another, and takes every prize and bridge on the way.</summary>
    internal static void Win(int count)
    {
        var record = MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData();
        // A round either wins one cell or opens one bridge, and both count: 60 rounds with 4
        // bridges win 56 cells.
        for (var i = 0; i < count; i++)
        {
            // Repeated in each round, to take what the win before has brought within reach.
            foreach (var prize in HexMapRegistry.GetAllHexMapCells())
                HexMapProgress.TakePrize(prize);
            var open = HexMapRegistry.GetAllHexMapCells().Find(cell =>
                cell.contentType == HexMapCellContentType.Battle && HexMapProgress.GetCellData(cell.position) is { isAvailable: true, isCompleted: false });
            if (open == null)
            {
                // Bridges are opened only when no battle is left to win, in the order of the
                // registry. With neither left there is nothing more to do.
                var bridge = HexMapRegistry.GetAllHexMapBridges().Find(bridge => !HexMapProgress.IsBridgeUnlocked(bridge.positionFrom, bridge.positionTo));
                if (bridge == null)
                    return;
                HexMapProgress.UnlockBridge(bridge);
                continue;
            }
            // The match result names no cell, so the cell has to be selected first.
            HexMapProgress.SelectCell(open);
            HexMapProgress.OnMatchPlayed(victory: true);
        }
        // The wins remain; only the marks of what has just happened go, so that the map doesn't
        // take old progress for news.
        record.cellsJustWon.Clear();
        record.cellsJustCollectedRewards.Clear();
        record.bridgesJustUnlocked.Clear();
        record.cellsJustUnlocked.Clear();
        record.cells.ForEach(cell => cell.justUnlocked = false);
    }
}
