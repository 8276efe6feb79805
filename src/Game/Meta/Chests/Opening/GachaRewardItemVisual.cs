namespace Mirelo;

/// <summary>One thing, large in the middle of the screen. There is one of these for each kind of thing.</summary>
public partial class GachaRewardItemVisual : Component
{
    private const string ShardsItemProgress = "ShardsItemProgress";

    public GachaOpeningScene m_scene = null!;

    /// <summary>All that can be seen. It carries the animations.</summary>
    public SceneObject m_visual = null!;
    public ClipPlayer m_animation = null!;
    public string m_animName = "";

    /// <summary>For a Gub that the chest chose by itself.</summary>
    public string m_surpriseAnimName = "";

    public string m_hidingAnimationName = "";

    /// <summary>Seconds in which the bar fills with new shards.</summary>
    public float m_shardNumberTime = 1;

    private float m_animatingShardsBarTime;
    private int m_newShardsAmount;
    private int m_startingShards;
    private GubRaceID m_gubRaceId;
    private bool m_isIndividual;
    private bool m_isSurpriseReward;

    public void Show(bool isShown) => m_visual.SetActive(isShown);

    public void PlayShowAnimation()
    {
        if (!m_isSurpriseReward || !m_animation.Play(m_surpriseAnimName))
            m_animation.Play(m_animName);
    }

    /// <summary>False when it has none.</summary>
    public bool PlayHidingAnimation() => m_animation.Play(m_hidingAnimationName);

    public void OnMainAnimationFinished() => m_scene.OnItemShown();

    public void OnHidingAnimationComplete() => m_scene.OnItemHidden();

    public void OnVisualAppeared()
    {
        RevealRarity();
        if (m_newShardsAmount <= 0)
            return;
        m_animatingShardsBarTime = m_shardNumberTime;
        m_shardsClip?.Play(ShardsItemProgress);
    }

    public void OnShardsFinishedAnimating() => ShowUpgradeMark();

    protected override void OnFrame()
    {
        if (m_animatingShardsBarTime <= 0)
            return;
        m_animatingShardsBarTime -= Time.Delta;
        var share = m_shardNumberTime > 0 ? Math.Clamp(1 - m_animatingShardsBarTime / m_shardNumberTime, 0, 1) : 0;
        m_shardsBar!.Init(m_gubRaceId, (int)MathF.Ceiling(share * m_newShardsAmount), m_startingShards);
        if (m_animatingShardsBarTime <= 0)
            OnShardsFinishedAnimating();
    }
}
