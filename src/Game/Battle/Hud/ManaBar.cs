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
        FitNodes(mana);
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

    /// <summary>One more in each frame in which the mana doesn't fit; those beyond the bar go as soon as they are empty.</summary>
    private void FitNodes(float mana)
    {
        if (mana > m_nodes.Count)
            CreateManaBarNode();
        while (m_nodes.Count > m_initialNodeAmount && mana <= m_nodes.Count - 1)
        {
            m_nodes[^1].Object.Destroy();
            m_nodes.RemoveAt(m_nodes.Count - 1);
        }
    }
}
