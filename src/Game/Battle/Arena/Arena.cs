namespace Mirelo;

/// <summary>
/// The field of one match. Its template holds the grounds (polygon colliders on the layer "Terrain", outlined clockwise), the
/// players' start spots, a child named "Background" and the elements that Gubs use. There is one at a time.
/// </summary>
public class Arena : Component
{
    private static readonly AppWide<Arena> s_instance = new();

    /// <summary>Every object below it is a start spot; there are at least as many as players.</summary>
    public SceneObject m_startingSpotsTransform = null!;
    public string m_arenaID = "";

    // Room that the camera gets beyond the grounds.
    public float m_auxBottomCamLimitThreshold;
    public float m_auxTopCamLimitThreshold;
    public float m_auxRightCamLimitThreshold;
    public float m_auxLeftCamLimitThreshold;

    public Vector2 m_gravity = Physics.NormalGravity;

    /// <summary>For all grounds; without one each keeps its own.</summary>
    public GroundMaterial? m_physicsMaterial;

    // The child named "Background" gets this size and place.
    public Vector2 m_backgroundSize = new(150, 1);
    public Vector2 m_backgroundLocalPos;

    private readonly List<InteractiveElement> m_interactiveElementsToRemove = [];
    private List<InteractiveElement> m_interactiveElements = [];
    private List<PolygonCollider> m_colliders = [];
    private List<PolygonCollider> m_allGroundColliders = [];

    public static Arena? Instance { get => s_instance.Current; private set => s_instance.Current = value; }

    public string ArenaID => m_arenaID;

    /// <summary>What it was made from.</summary>
    public ArenaTemplate? Template { get; set; }

    public Color leavesColor { get; set; } = Color.White;

    public GameModeStats? gameModeStats { get; set; }

    public bool IsTutorial { get; set; }

    public IReadOnlyList<PolygonCollider> AllGroundsColliders => m_allGroundColliders;

    /// <summary>Points along the surface of each ground; null until somebody needs them.</summary>
    public List<List<Vector2>>? SlimePositions { get; set; }

    /// <summary>A new list of the start spots.</summary>
    public List<SceneObject> Spots
    {
        get
        {
            var spots = new List<SceneObject>();
            Collect(m_startingSpotsTransform);
            return spots;

            void Collect(SceneObject parent)
            {
                foreach (var child in parent.Children.Where(child => child.Active))
                {
                    spots.Add(child);
                    Collect(child);
                }
            }
        }
    }

    /// <summary>The box around all grounds, as they were drawn.</summary>
    public Rect ComputeArenaBounds()
    {
        var points = m_colliders.Where(collider => collider.IsAlive()).SelectMany(collider => collider.Paths).SelectMany(path => path).ToList();
        if (points.Count == 0)
            return default;
        return new Rect(points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
    }

    /// <summary>The same without what lies beyond the camera's reach, such as high cliffs at the sides.</summary>
    public Rect ComputeFieldBounds()
    {
        var bounds = ComputeArenaBounds();
        return new Rect(
            bounds.Min + new Vector2(m_auxLeftCamLimitThreshold, m_auxBottomCamLimitThreshold),
            bounds.Max + new Vector2(m_auxRightCamLimitThreshold, m_auxTopCamLimitThreshold));
    }

    public void InitSlimePositions(float distanceBetweenParticles, float minY) =>
        SlimePositions ??= new ArenaSlimePointsFactory(distanceBetweenParticles, minY, this).Create();

    /// <summary>One fixed step of all elements; the battle calls it after the players' steps.</summary>
    public void ArenaFixedUpdate()
    {
        if (m_interactiveElementsToRemove.Count > 0)
            m_interactiveElements.RemoveAll(m_interactiveElementsToRemove.Contains);
        m_interactiveElementsToRemove.Clear();
        foreach (var element in m_interactiveElements)
            if (element.IsAlive())
                element.InteractiveElementFixedUpdate();
    }

    /// <summary>Takes it away at once, so that another one can stand here in the same frame.</summary>
    public void Discard()
    {
        if (Instance == this)
            Instance = null;
        Object.SetActive(false);
        Object.Destroy();
    }

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        m_colliders = Object.GetAllInChildren<PolygonCollider>();
        m_allGroundColliders = [.. m_colliders.Where(collider => collider.Get<SplineShape>() != null)];
        m_interactiveElements = Object.GetAllInChildren<InteractiveElement>();
    }

    protected override void OnStart()
    {
        Physics.Gravity = m_gravity;
        if (m_physicsMaterial is { } material)
            foreach (var ground in m_allGroundColliders)
                (ground.Friction, ground.Restitution) = (material.Friction, material.Restitution);
        if (Object.Find("Background") is { } background)
            (background.LocalScale, background.LocalPosition) = (m_backgroundSize, m_backgroundLocalPos);
        this.HearAlways<InteractiveElementDestruction>(OnInteractiveElementDestruction);
    }

    private void OnInteractiveElementDestruction(InteractiveElementDestruction message)
    {
        if (message.interactiveElement is { } element && m_interactiveElements.Contains(element))
            m_interactiveElementsToRemove.Add(element);
    }

    public readonly record struct GroundMaterial(float Friction, float Restitution);
}
