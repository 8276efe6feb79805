namespace Mirelo;

/// <summary>Shows a small stage of living Gubs within a popup. It lies far away from the battle and goes with the window.</summary>
public class DemonstrationWindow : Component
{
    /// <summary>With a camera, ground to stand on and a script.</summary>
    public Template m_stageTemplate = null!;
    public CameraImage m_image = null!;

    private static readonly Vector2 s_farAway = new(0, 400);

    private SceneObject? m_stage;

    protected override void OnStart()
    {
        m_stage = m_stageTemplate.Instantiate(position: s_farAway);
        m_image.Camera = m_stage.GetInChildren<Camera>();
    }

    protected override void OnDestroyed() => m_stage.OrNull()?.Destroy();
}
