namespace Mirelo;

public enum MacedoniaItemCameraVisibility { Unknown, Visible, Left, Right }

/// <summary>Something of the fruit mode in the arena. It knows on which side of the view one has to look for it.</summary>
public class MacedoniaWorldItem : Component
{
    private Camera? m_gameCamera;

    protected IPauseGameProcessor? m_pauseGameProcessor;

    /// <summary>Raised when it enters or leaves the view, and when it goes out of play.</summary>
    public event Action? CameraVisibilityChanged;

    public MacedoniaItemCameraVisibility CameraVisibility { get; private set; }

    public void SetGameCamera(Camera? camera, IPauseGameProcessor pauseGameProcessor) =>
        (m_gameCamera, m_pauseGameProcessor) = (camera, pauseGameProcessor);

    public virtual void Clear()
    {
        CameraVisibility = MacedoniaItemCameraVisibility.Unknown;
        m_gameCamera = null;
        m_pauseGameProcessor = null;
        CameraVisibilityChanged?.Invoke();
    }

    protected override void OnFrame()
    {
        if (m_gameCamera == null || m_pauseGameProcessor is not { IsPaused: false })
            return;
        var visibility = Classify(m_gameCamera.WorldToViewport(Object.Position));
        if (visibility == CameraVisibility)
            return;
        CameraVisibility = visibility;
        CameraVisibilityChanged?.Invoke();
    }

    /// <summary>Above and below the view counts for the half on which it is.</summary>
    private static MacedoniaItemCameraVisibility Classify(Vector2 place)
    {
        if (place is { X: >= 0 and <= 1, Y: >= 0 and <= 1 })
            return MacedoniaItemCameraVisibility.Visible;
        return place.X < 0.5f ? MacedoniaItemCameraVisibility.Left : MacedoniaItemCameraVisibility.Right;
    }
}
