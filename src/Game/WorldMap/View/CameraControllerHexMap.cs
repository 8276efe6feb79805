using System.Collections;

namespace Mirelo;

/// <summary>Tells the map whether something lies over it.</summary>
public interface IStageSelectionPopupsHandler
{
    bool IsAnyPopupVisible { get; }

    /// <summary>Also a chest, a wait, or another program's panel.</summary>
    bool IsSomethingOpen { get; }
}

/// <summary>The map's camera. Where it stood is remembered until a match is played or the game ends.</summary>
public class CameraControllerHexMap : CameraControllerBasic
{
    private static readonly AppWide<Memory> s_memory = new(() => new Memory());

    private static readonly AppWide<CameraControllerHexMap> s_instance = new();

    public HexMapSettings m_settings = null!;

    /// <summary>Without one the map isn't dragged from the open sea.</summary>
    public IStageSelectionPopupsHandler? m_stageSelectionPopupsHandler;

    private bool m_dragging;

    public static CameraControllerHexMap? Instance => s_instance.Current;

    private static GridPosition SelectedCell => MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().lastSelectedCell;

    public void SetupPopupsHandler(IStageSelectionPopupsHandler handler) => m_stageSelectionPopupsHandler = handler;

    public void PlaceAtSelectedCell() => PlaceAtCell(SelectedCell);

    public void PlaceAtCell(GridPosition position) => PlaceAt(m_settings.GetCellWorldPosition(position));

    public void AnimateToSelectedCell(bool useAnimationCurve) => AnimateToCell(SelectedCell, useAnimationCurve);

    public void AnimateToCell(GridPosition position, bool useAnimationCurve) => AnimateTo(m_settings.GetCellWorldPosition(position), useAnimationCurve);

    /// <param name="durationOverride">Seconds; 0 and less keep the curve's own.</param>
    public IEnumerator AnimateToCellAndWait(GridPosition position, bool useAnimationCurve, float durationOverride) =>
        AnimateToAndWait(m_settings.GetCellWorldPosition(position), useAnimationCurve, durationOverride);

    public IEnumerator AnimateToAndWait(Vector2 point, bool useAnimationCurve, float durationOverride)
    {
        // Else it would set out again and again for a cell at the map's edge, which never comes to the middle of the view.
        point = WithinBounds(point);
        if (IsAtPosition(point))
            yield break;
        yield return Wait.EndOfFrame;
        AnimateTo(point, useAnimationCurve, durationOverride);
        yield return Wait.Until(() => !isCameraAnimating);
    }

    public void SaveCameraPosition()
    {
        var memory = s_memory.Value;
        (memory.IsSaved, memory.Position, memory.OrthographicSize) = (true, m_camera.Position, m_camera.HalfHeight);
    }

    public static void ForgetCameraPosition() => s_memory.Value.IsSaved = false;

    /// <summary>False when there is nothing to return to.</summary>
    public bool TryRestoreCameraPosition()
    {
        var memory = s_memory.Value;
        if (!memory.IsSaved)
            return false;
        m_camera.HalfHeight = memory.OrthographicSize;
        m_camera.Position = memory.Position;
        EnsureCameraBounds();
        return true;
    }

    public void OnBeginDrag() => SetDragging(true);

    public void OnEndDrag() => SetDragging(false);

    protected override void CustomAwake()
    {
        base.CustomAwake();
        if (Instance == null)
            s_instance.Current = this;
        else
            Object.Destroy();
    }

    protected override void OnEnabled() => this.Hear<MapTouchInitiated>(OnMapTouched);

    protected override void Update()
    {
        // The wheel belongs to what lies in front.
        SetZoomBlocked(m_stageSelectionPopupsHandler is { IsSomethingOpen: true });
        CustomUpdate();
        if (m_stageSelectionPopupsHandler == null)
            return;
        if (m_stageSelectionPopupsHandler.IsAnyPopupVisible || !Input.PointerHeld)
        {
            if (m_dragging)
                SetDragging(false);
        }
        else if (Input.PointerDown && Pointers.Find(Input.PointerPosition) == null)
        {
            SetDragging(true);
        }
    }

    private void OnMapTouched(MapTouchInitiated message) => SetDragging(true);

    private void SetDragging(bool dragging)
    {
        m_dragging = dragging;
        SetUserInputIsActive(dragging);
    }

    private sealed class Memory
    {
        public bool IsSaved;
        public Vector2 Position;
        public float OrthographicSize;
    }
}
