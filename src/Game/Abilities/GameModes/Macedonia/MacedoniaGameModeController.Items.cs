/*
 * Takes marks and fruits from the arena's pools, follows them while they are in play and gives
 * them back. SpawnTimer picks a place, keeps it on the stage and puts a mark there; SpawnFruit
 * later sends that mark away and drops a fruit at the same place. Watch and Unwatch keep the
 * shared list from which OnCameraVisibilityChanged counts what lies beyond each side of the view.
 * PreparePools must run before the first spawn, and ClearItems drops the pools again.
 */
namespace Mirelo;

// The fruits, and the marks where they will fall.
public partial class MacedoniaGameModeController
{
    /// <summary>
    /// An entry outlives the fall of its fruit: SpawnFruit only starts the mark's exit, and the
    /// entry goes when that animation reports its end.
    /// </summary>
    private readonly Dictionary<MacedoniaSpawnFruitStage, MacedoniaWorldFruitTimer> m_fruitTimerDictionary = [];
    private readonly List<MacedoniaWorldItem> m_listMacedoniaWorldItem = [];
    private MacedoniaMonoPoolFruit? m_poolMacedoniaFruit;
    private MacedoniaMonoPoolWorldFruitTimer? m_poolMacedoniaWorldFruitTimer;
    private int m_fruitIndex;

    /// <summary>The fruits in play, in the order in which they fell.</summary>
    public List<MacedoniaFruit> ListSpawnedMacedoniaFruits { get; set; } = [];

    private void PreparePools(IMacedoniaArenaFruitSpawnerProvider arena)
    {
        (m_poolMacedoniaFruit, m_poolMacedoniaWorldFruitTimer) = (arena.MacedoniaMonoPoolFruit, arena.MacedoniaMonoPoolWorldFruitTimer);
        m_poolMacedoniaFruit.Init(4, 1, 1);
        m_poolMacedoniaWorldFruitTimer.Init(4, 1, 1);
        m_fruitIndex = 0;
    }

    private void ClearItems()
    {
        foreach (var item in m_listMacedoniaWorldItem)
            item.CameraVisibilityChanged -= OnCameraVisibilityChanged;
        m_listMacedoniaWorldItem.Clear();
        foreach (var fruit in ListSpawnedMacedoniaFruits)
        {
            // Detached before Clear, so that no event can reach CleanFruit and change this list
            // while it is being walked.
            Listen(fruit, false);
            fruit.Clear();
        }
        ListSpawnedMacedoniaFruits.Clear();
        foreach (var timer in m_fruitTimerDictionary.Values)
            timer.Disappeared -= OnWorldFruitTimerDisappeared;
        m_fruitTimerDictionary.Clear();
        m_poolMacedoniaFruit?.Clear();
        m_poolMacedoniaWorldFruitTimer?.Clear();
        m_poolMacedoniaFruit = null;
        m_poolMacedoniaWorldFruitTimer = null;
    }

    private void SpawnTimer(MacedoniaSpawnFruitStage stage, int index)
    {
        stage.warning = true;
        stage.spawnFruitPosition = m_macedoniaFruitSpawnerProvider!.GetFreeSpawnPosition();
        var timer = m_poolMacedoniaWorldFruitTimer!.GetFreeElement(m_poolMacedoniaWorldFruitTimer.PoolContainer)!;
        timer.Object.Name = $"MacedoniaWorldFruitTimer_{index}";
        timer.Disappeared += OnWorldFruitTimerDisappeared;
        // Setup leaves the mark Idle, so it must come before Appear; the other way round it could
        // hop in the middle of its entrance.
        timer.Setup(stage.spawnFruitPosition, pauseGameProcessor!);
        timer.Appear();
        Watch(timer);
        m_fruitTimerDictionary[stage] = timer;
    }

    private void SpawnFruit(MacedoniaSpawnFruitStage stage)
    {
        (stage.warning, stage.spawned, stage.warningSeconds) = (false, true, 0);
        m_fruitTimerDictionary[stage].Disappear();
        var fruit = m_poolMacedoniaFruit!.GetFreeElement(m_poolMacedoniaFruit.PoolContainer)!;
        fruit.Object.Name = $"Fruit_{m_fruitIndex++}";
        Listen(fruit, true);
        fruit.Object.Position = stage.spawnFruitPosition;
        fruit.Setup(stage.size);
        ListSpawnedMacedoniaFruits.Add(fruit);
        Watch(fruit);
    }

    private void Listen(MacedoniaFruit fruit, bool listen)
    {
        // Removing first keeps each handler attached at most once, however often this is called;
        // attached twice, one bite would count as two fruits.
        fruit.BiggerGubTouched -= OnFruitBiggerGubTouched;
        fruit.SceneBoundaryTouched -= CleanFruit;
        fruit.EatAnimationFinished -= CleanFruit;
        fruit.DestroyAnimationFinished -= CleanFruit;
        if (!listen)
            return;
        fruit.BiggerGubTouched += OnFruitBiggerGubTouched;
        fruit.SceneBoundaryTouched += CleanFruit;
        fruit.EatAnimationFinished += CleanFruit;
        fruit.DestroyAnimationFinished += CleanFruit;
    }

    /// <summary>
    /// The fruit stays in ListSpawnedMacedoniaFruits until its eat animation ends and CleanFruit
    /// runs. A player who is no longer alive gets no fruit added.
    /// </summary>
    private void OnFruitBiggerGubTouched(MacedoniaFruit fruit, Gub gub)
    {
        // Nobody needs to look for it any more, though it still vanishes for a moment.
        m_listMacedoniaWorldItem.Remove(fruit);
        OnCameraVisibilityChanged();
        if (!gub.playerManager.IsAlive())
            return;
        gub.playerManager.Fruits++;
        ShowFruits(gub.playerManager);
    }

    private void CleanFruit(MacedoniaFruit fruit)
    {
        Listen(fruit, false);
        ListSpawnedMacedoniaFruits.Remove(fruit);
        Unwatch(fruit);
        m_poolMacedoniaFruit!.ReturnElement(fruit);
    }

    private void OnWorldFruitTimerDisappeared(MacedoniaWorldFruitTimer timer)
    {
        timer.Disappeared -= OnWorldFruitTimerDisappeared;
        // The event brings the mark, not its stage, so the key is searched by value; First throws
        // if the mark is not there.
        m_fruitTimerDictionary.Remove(m_fruitTimerDictionary.First(entry => entry.Value == timer).Key);
        Unwatch(timer);
        m_poolMacedoniaWorldFruitTimer!.ReturnElement(timer);
    }

    private void Watch(MacedoniaWorldItem item)
    {
        item.CameraVisibilityChanged += OnCameraVisibilityChanged;
        item.SetGameCamera(cameraProvider!.CameraControllerGame?.GameCamera, pauseGameProcessor!);
        m_listMacedoniaWorldItem.Add(item);
    }

    // It leaves the list first, so that the count which follows is right.
    private void Unwatch(MacedoniaWorldItem item)
    {
        m_listMacedoniaWorldItem.Remove(item);
        // The base Clear raises CameraVisibilityChanged, so the handler stays attached until after
        // it; detached earlier, the bar would go on showing this item.
        item.Clear();
        item.CameraVisibilityChanged -= OnCameraVisibilityChanged;
    }

    private void OnCameraVisibilityChanged()
    {
        // Both sides are counted afresh from the list, so no running total can drift. Items that
        // are in view or not yet classified add to neither.
        m_macedoniaBar?.SetLeftFruits(m_listMacedoniaWorldItem.Count(item => item.CameraVisibility == MacedoniaItemCameraVisibility.Left));
        m_macedoniaBar?.SetRightFruits(m_listMacedoniaWorldItem.Count(item => item.CameraVisibility == MacedoniaItemCameraVisibility.Right));
    }
}
