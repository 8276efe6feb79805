namespace Mirelo;

/// <summary>Places a decoration as the configuration says. A pooled one keeps its decoration for the next place of the same kind.</summary>
public class HexMapDecorationWrapper : Component
{
    public SceneObject m_container = null!;
    public HexMapVisualSettings m_hexMapVisualSettings = null!;

    /// <summary>Set by whoever takes the view.</summary>
    public HexMapDecorConfig? config;

    private HexMapDecorSettings? m_decor;
    private HexMapDecoration? m_decorInstance;
    private bool m_isInitialized;

    public bool IsDecorIdValid => m_hexMapVisualSettings.mapDecor.Exists(decor => decor.DecorId == config!.decorId);

    public void Initialize()
    {
        if (m_decor?.DecorId != config!.decorId)
        {
            m_decorInstance?.Object.Destroy();
            m_decor = m_hexMapVisualSettings.GetMapDecorationTemplate(config.decorId);
            m_decorInstance = m_decor?.GetDecoration().Instantiate(m_container);
        }
        Object.LocalPosition = config.positionOffset;
        Object.LocalScale = config.scale;
        Object.Rotation = config.rotation;
        m_isInitialized = true;
    }

    protected override void OnStart()
    {
        if (!m_isInitialized && config != null)
            Initialize();
    }
}
