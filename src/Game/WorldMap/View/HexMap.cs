using System.Collections;

namespace Mirelo;

/// <summary>
/// The hex map on the screen: what exists of it around the camera, and which cell is selected. It never changes the player's
/// progress, only shows it. The screen fills it on its first frame with <see cref="FillFromConfig"/>; what it hears stands in
/// HexMap.Messages.cs, what it gives the streaming and the replay in HexMap.Views.cs.
/// </summary>
public partial class HexMap : Component, IHexMapSpawner, IMonoAsyncProcessor, IHexMapPoolProvider, IHexMapInstanceProvider, IHexMapAutoSelectionHandler
{
    /// <summary>An island reaches so far beyond its cells, with the way that the camera goes until the map looks again.</summary>
    private const float Shore = 3.5f;

    public Template<HexMapCell> m_cellTemplate = null!;
    public Template<HexMapBridge> m_bridgeTemplate = null!;
    public Template<HexMapDecorationWrapper> m_decorTemplate = null!;
    public Template<HexMapIslandBackground> m_islandBackgroundTemplate = null!;
    public HexMapHomeButton? m_homeButton;
    public HexMapSettings m_hexMapSettings = null!;
    public HexMapVisualSettings m_hexMapVisualSettings = null!;
    public SceneObject m_cellsContainer = null!;
    public SceneObject m_bridgesContainer = null!;
    public SceneObject m_islandsContainer = null!;
    public SceneObject m_decorContainer = null!;
    public HexMapMonoPoolCell m_hexMapMonoPoolCell = null!;
    public HexMapMonoPoolBridge m_hexMapMonoPoolBridge = null!;
    public HexMapMonoPoolDecoration m_hexMapMonoPoolDecoration = null!;
    public HexMapMonoPoolIsland m_hexMapMonoPoolIsland = null!;

    /// <summary>New views take at most one frame of this rate.</summary>
    public float m_instantiatorFPS = 60;

    private IHexMapInstantiator? m_hexMapInstantiator;
    private HexMapAutoSelectionController m_hexMapAutoSelectionController = null!;
    private float m_totalZoomRange;
    private float m_totalRangeLimit;

    /// <summary>Where the camera stood when the map last looked at what should exist, and how far it looked.</summary>
    private Vector2? m_cameraPosition;
    private float m_distanceChecked;

    public HexMapSettings HexMapSettings => m_hexMapSettings;

    public HexMapVisualSettings HexMapVisualSettings => m_hexMapVisualSettings;

    public bool IsAnimating => Eye is { isCameraAnimating: true } || IsReplaying;

    /// <summary>What changed is being played back. Menu buttons wait meanwhile.</summary>
    public bool IsReplaying => m_hexMapAutoSelectionController.IsAnimating;

    private static CameraControllerHexMap? Eye => CameraControllerHexMap.Instance;

    private static HexMapProgressData Record => MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData();

    public void FillFromConfig()
    {
        if (m_hexMapInstantiator == null)
            return;
        m_hexMapInstantiator.Setup(m_instantiatorFPS);
        var look = m_hexMapVisualSettings;
        m_totalZoomRange = look.cameraZoomOut - look.cameraZoomIn;
        m_totalRangeLimit = look.instantiatorMaxRangeLimit - look.instantiatorMinRangeLimit;
        if (!m_hexMapInstantiator.IsSegmented)
            m_hexMapInstantiator.Instantiate(look.instantiatorMaxRangeLimit, Vector2.Zero);
    }

    public void PlayAutoSelectionAnimation() => m_hexMapAutoSelectionController.PlayAutoSelection();

    /// <summary>For a player who wants to go on.</summary>
    public void HurryReplay() => m_hexMapAutoSelectionController.Hurry();

    public void StopAutoSelectionAnimation() => m_hexMapAutoSelectionController.StopAutoSelection();

    public void EnableCellButtons(bool enable) => m_hexMapInstantiator?.EnableCellButtons(enable);

    /// <summary>Finds a prize that can be collected, among the cells that exist now; null when there is none.</summary>
    public void MoveToNextReward(Action<HexMapCell?>? callback) => callback?.Invoke(FindAvailableRewardCell());

    /// <summary>Finds a bridge that can be opened, among those that exist now; null when there is none.</summary>
    public void MoveToNextBridge(Action<HexMapBridge?>? callback) => callback?.Invoke(FindAvailableBridge());

    public void MoveToNextCell(Action<HexMapCell?>? callback) =>
        Tween.After(1, () => callback?.Invoke(m_selectedCell), realTime: true, target: Object);

    public void RecreateIslands()
    {
        m_islandsContainer.DestroyChildren();
        foreach (var island in HexMapRegistry.GetAllHexMapIslands())
            SpawnNewIslandBackground(island);
    }

    Routine? IMonoAsyncProcessor.StartCoroutine(IEnumerator routine) => Run(routine);

    void IMonoAsyncProcessor.StopCoroutine(Routine? routine) => routine?.Stop();

    protected override void OnCreated()
    {
        var canvasScale = Eye?.Object.Parent?.LocalScale ?? Vector2.One;
        m_hexMapInstantiator = new HexMapPoolInstantiator(this, this, this, m_hexMapSettings, canvasScale);
        m_hexMapInstantiator.CloserInstantiationCompleted += RecalculateCachedData;
        m_hexMapInstantiator.FullInstantiationCompleted += RecalculateCachedData;
        m_hexMapInstantiator.SortNewCells += SortHexCells;
        m_hexMapMonoPoolCell.Init(15, 5, 5);
        m_hexMapMonoPoolBridge.Init(10, 2, 2);
        m_hexMapMonoPoolIsland.Init(5, 2, 2);
        m_hexMapMonoPoolDecoration.Init(10, 2, 2);
        m_hexMapAutoSelectionController = new HexMapAutoSelectionController(this, this);
        if (m_homeButton != null)
            m_homeButton.OnHomeButtonPressed += OnHomeButtonPressed;
        UpdateCameraLimits();
    }

    protected override void OnFrame()
    {
        m_hexMapAutoSelectionController.CheckFailure();
        ShowHomeButton();
        if (m_hexMapInstantiator is not { IsSegmented: true } || Camera.Main is not { } camera)
            return;
        var distance = GetDistanceToCheck(camera);
        if ((distance > m_distanceChecked || ShouldUpdateCameraPosition(camera.Position)) && m_hexMapInstantiator.Instantiate(distance, camera.Position))
            (m_cameraPosition, m_distanceChecked) = (camera.Position, distance);
    }

    protected override void OnDestroyed()
    {
        m_hexMapInstantiator?.Clear();
        m_hexMapInstantiator = null;
        m_hexMapAutoSelectionController.Clear();
        m_hexMapIslandBackgroundFactory?.Clear();
        if (m_homeButton != null)
            m_homeButton.OnHomeButtonPressed -= OnHomeButtonPressed;
        m_hexMapMonoPoolCell.Clear();
        m_hexMapMonoPoolBridge.Clear();
        m_hexMapMonoPoolDecoration.Clear();
        m_hexMapMonoPoolIsland.Clear();
    }

    private bool ShouldUpdateCameraPosition(Vector2 position) =>
        m_cameraPosition is not { } last || Vector2.Distance(position, last) > m_hexMapVisualSettings.minMagnitudePositionToUpdateView;

    /// <summary>The further out the camera is zoomed, the further things exist; in a very wide window as far as it sees.</summary>
    private float GetDistanceToCheck(Camera camera)
    {
        var zoom = m_totalZoomRange == 0 ? 0 : (camera.HalfHeight - m_hexMapVisualSettings.cameraZoomIn) / m_totalZoomRange;
        var sight = new Vector2(camera.HalfWidth, camera.HalfHeight).Length() + Shore;
        return MathF.Max(sight, m_hexMapVisualSettings.instantiatorMinRangeLimit + zoom * m_totalRangeLimit);
    }

    private void UpdateCameraLimits()
    {
        var cells = HexMapRegistry.GetAllHexMapCells();
        if (cells.Count == 0 || Eye is not { } eye)
            return;
        var margin = new Vector2(m_hexMapVisualSettings.cameraPositionLimitsOffset);
        var low = m_hexMapSettings.GetCellWorldPosition(new(cells.Min(cell => cell.position.x), cells.Min(cell => cell.position.y))) - margin;
        var high = m_hexMapSettings.GetCellWorldPosition(new(cells.Max(cell => cell.position.x), cells.Max(cell => cell.position.y))) + margin;
        eye.SetPositionBounds(low.X, high.X, low.Y, high.Y);
        eye.SetZoomBounds(m_hexMapVisualSettings.cameraZoomIn, m_hexMapVisualSettings.cameraZoomOut);
    }

    private HexMapCell? FindAvailableRewardCell() => CellsByPosition.Values.FirstOrDefault(cell =>
        cell.config!.contentType == HexMapCellContentType.Reward
        && HexMapProgress.GetCellData(cell.config.position) is { isAvailable: true, wasRewardReceived: false });

    private HexMapBridge? FindAvailableBridge() => BridgesByConfig.Values.FirstOrDefault(bridge => bridge.IsAvailableForUnlocking);

    private void ShowHomeButton()
    {
        if (Eye is { AreControlsBlocked: true })
            m_homeButton?.SetVisible(false);
        else
            m_homeButton?.UpdateVisibility(SelectedPlayableCell);
    }

    private void OnHomeButtonPressed()
    {
        // The press may come in the very frame in which somebody else takes the camera.
        if (SelectedPlayableCell.IsAlive() && Eye is { AreControlsBlocked: false })
            Eye.AnimateToCell(SelectedPlayableCell.config!.position, useAnimationCurve: true);
    }
}
