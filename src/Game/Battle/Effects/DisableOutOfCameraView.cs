namespace Mirelo;

/// <summary>Switches decorations off while they are far outside the camera's view.</summary>
public class DisableOutOfCameraView : Component
{
    public RenderingPositionProvider m_renderingPositionProvider = null!;

    /// <summary>Its children are hidden, so it must not be above this component itself.</summary>
    public SceneObject m_parentRoot = null!;

    // How far outside the picture still counts as seen, in parts of its size.
    public float m_minDeltaViewport = -0.2f;
    public float m_maxDeltaViewport = 1.2f;

    private readonly List<SceneObject> m_listActiveChildren = [];

    /// <summary>Many of them begin together; so they look for the first time in different frames.</summary>
    private int m_framesToWait = Rng.ForLooks.Next(5, 15);
    private Vector2 m_cameraPosition = new(float.NaN);
    private float m_cameraZoom;
    private bool m_enabled = true;

    protected override void OnFrame()
    {
        if (m_framesToWait > 0)
        {
            m_framesToWait--;
            return;
        }
        if (Camera.Main is not { } camera || camera.Position == m_cameraPosition && camera.HalfHeight == m_cameraZoom)
            return;
        (m_cameraPosition, m_cameraZoom) = (camera.Position, camera.HalfHeight);
        var isVisible = IsNear(camera.WorldToViewport(m_renderingPositionProvider.GetPosition()));
        if (isVisible == m_enabled)
            return;
        m_enabled = isVisible;
        if (isVisible)
            ShowChildren();
        else
            HideChildren();
    }

    private bool IsNear(Vector2 place) =>
        place.X >= m_minDeltaViewport && place.X <= m_maxDeltaViewport && place.Y >= m_minDeltaViewport && place.Y <= m_maxDeltaViewport;

    private void HideChildren()
    {
        m_listActiveChildren.Clear();
        m_listActiveChildren.AddRange(m_parentRoot.Children.Where(child => child.Active));
        foreach (var child in m_listActiveChildren)
            child.SetActive(false);
    }

    private void ShowChildren()
    {
        foreach (var child in m_listActiveChildren)
            if (child.IsAlive())
                child.SetActive(true);
        m_listActiveChildren.Clear();
    }
}
