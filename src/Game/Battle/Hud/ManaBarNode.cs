namespace Mirelo;

/// <summary>One point of mana.</summary>
public class ManaBarNode : Component
{
    public Image m_fillBar = null!;

    /// <summary>Over a point that isn't complete, or nine tenths of one would look like a whole.</summary>
    public Color m_partColor = Color.White;
    public ClipPlayer m_nodeAnimation = null!;
    public Clip m_nodeGlowAnimationClip = null!;

    /// <summary>Played when the point is complete.</summary>
    public Clip? m_fullClip;
    public SceneObject m_glow = null!;

    public void SetFill(float amount)
    {
        if (amount >= 1 && m_fillBar.FillAmount < 1 && !m_nodeAnimation.IsPlaying)
            m_nodeAnimation.Play(m_fullClip);
        m_fillBar.FillAmount = amount;
        m_fillBar.Color = amount < 1 ? m_partColor : Color.White;
    }

    public void Glow(bool play)
    {
        if (play)
        {
            m_nodeAnimation.Play(m_nodeGlowAnimationClip.Name);
            return;
        }
        m_nodeAnimation.Stop();
        m_glow.SetActive(false);
    }
}
