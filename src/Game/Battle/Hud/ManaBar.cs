namespace Mirelo;

/// <summary>The human's mana, a node for each point. It grows while a sunflower gives more than fits.</summary>
public class ManaBar : Component, IManaBarNodesProvider
{
    public Template<ManaBarNode> m_manaBarNodePrefab = null!;
    public UiRect m_manaBarNodesContainer = null!;
    public Label m_manaText = null!;

    /// <summary>Full for so long, it shakes.</summary>
    public float m_shakeDelay;
    public StateAnimator m_animator = null!;

    /// <summary>A light that runs over the full bar.</summary>
    public SceneObject manaBlink = null!;

    public FasterGameModeManaBarController m_fasterGameModeManaBarController = null!;

    private readonly List<ManaBarNode> m_nodes = [];
    private float m_manaBarTimeFull;
    private int m_initialNodeAmount;
    private float m_lastManaValue;

    public List<ManaBarNode> ListManaBarNode => m_nodes;

    public IFasterGameModeManaBarController FasterGameModeManaBarController => m_fasterGameModeManaBarController;

    private static PlayerManager Human => GameManager.Instance!.HumanPlayer!;

    public void Setup(int nodesCount)
    {
        m_nodes.Clear();
        for (var i = 0; i < nodesCount; i++)
            CreateManaBarNode();
        m_initialNodeAmount = nodesCount;
    }

    public void CreateManaBarNode() => m_nodes.Add(m_manaBarNodePrefab.Instantiate(m_manaBarNodesContainer.Object));

    public void UpdateValues()
    {
        var mana = Human.manaPoints;
        m_manaText.Text = ((int)mana).ToString();
        manaBlink.SetActive(mana >= m_initialNodeAmount);
        if (mana > m_nodes.Count)
            CreateManaBarNode();
        if (mana < m_lastManaValue && m_lastManaValue > m_initialNodeAmount)
            RemoveNodes(Math.Min(Up(m_lastManaValue - mana), Up(m_lastManaValue - m_initialNodeAmount)));
        m_lastManaValue = mana;
        for (var i = 0; i < m_nodes.Count; i++)
            m_nodes[i].SetFill(Math.Clamp(mana - i, 0, 1));
    }

    public void ToggleManaRateBonusFeedback(bool toggle) => m_animator.SetBool("Glow", toggle);

    /// <summary>Reminds the player of mana that lies idle.</summary>
    public void UpdateManabarShake()
    {
        if (Get<ShakeHUDTransition>() is not { } shake)
            return;
        if (GameManager.Instance.IsAlive() && Human.hasFullManaPoints)
        {
            m_manaBarTimeFull += Time.Delta;
            if (m_manaBarTimeFull >= m_shakeDelay && !shake.IsShaking)
                shake.StartShaking();
        }
        else if (shake.IsShaking)
        {
            m_manaBarTimeFull = 0;
            shake.StopShaking();
        }
    }

    protected override void OnFrame()
    {
        if (GameManager.Instance is { GameHasStarted: true })
            UpdateValues();
    }

    private void RemoveNodes(int count)
    {
        // Never into the bar as it was at first: the nodes come one a frame and may be fewer than the mana says.
        count = Math.Min(count, m_nodes.Count - m_initialNodeAmount);
        for (; count > 0; count--)
        {
            m_nodes[^1].Object.Destroy();
            m_nodes.RemoveAt(m_nodes.Count - 1);
        }
    }

    private static int Up(float value) => (int)MathF.Ceiling(value);
}
