namespace Mirelo;

/// <summary>Moves a layer of the background by a share of the camera's way, so that it looks far away.</summary>
public class ParallaxCameraFollow : Component
{
    public float m_parallaxFactor = 1;

    /// <summary>The main camera when it is not set.</summary>
    public SceneObject? m_transformToFollow;

    private Vector2 m_lastKnownPos;

    protected override void OnFrame()
    {
        if (Camera.Main is not { } camera)
            return;
        if (!m_transformToFollow.IsAlive())
            m_transformToFollow = camera.Object;
        var followed = m_transformToFollow.Position;
        Object.Position += (followed - m_lastKnownPos) * m_parallaxFactor;
        m_lastKnownPos = followed;
    }
}
