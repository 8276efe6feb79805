namespace Mirelo;

// The ways out of the game. A dying Gub is switched off at once; its owner lets it go with its next update.
public partial class Gub
{
    private static readonly Color UnteamedColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>Seconds until a zombie falls to dust.</summary>
    public float m_zombiDestoyTime = 10;

    /// <summary>A body is drawn anew for each colour it takes, so it greys in a few steps.</summary>
    private const int ZombieShades = 8;

    private bool m_unteamed;
    private float m_zombiProgress;
    private int m_zombieShade;

    /// <summary>Greyed: it lies about, but counts for nobody, and nobody eats it.</summary>
    public bool isUnteamed => m_unteamed;

    public bool IsZombie { get; private set; }

    /// <summary>From 0 to 1, where enemy slime has turned it into a zombie.</summary>
    public float ZombiProgress
    {
        get => m_zombiProgress;
        set => SetAsZombieProgress(value);
    }

    public void Kill()
    {
        if (!m_isDestroying && !m_unteamed)
            Die();
    }

    /// <summary>It left the arena and goes without the show of other deaths.</summary>
    public void KillByBounds()
    {
        if (m_isDestroying)
            return;
        m_isDestroying = true;
        playerManager.HasDrowned = false;
        Object.SetActive(false);
        EventManager.Instance.Raise(new GubFell { gub = this });
    }

    public void KillByDrowning()
    {
        if (Settings.general.suddenDeathUnteam)
            Unteam();
        else
            Kill();
        playerManager.HasDrowned = true;
    }

    public void Unteam()
    {
        if (m_isDestroying || m_unteamed)
            return;
        m_unteamed = true;
        playerManager.HasDrowned = false;
        m_physics.OnUnteamed();
        m_visual.colorPreset = new GubColorPreset { bodyColor = UnteamedColor };
        m_visual.ShowAsOwn(false);
        playerManager.RegisterGubKill(this);
        playerManager.AddUnteamed(this);
    }

    public void SetAsZombie()
    {
        if (m_isDestroying || m_unteamed || IsZombie)
            return;
        IsZombie = true;
        Unteam();
        Get<GubSlime>()?.Destroy();
        this.DoWithDelay(Die, m_zombiDestoyTime);
    }

    private void SetAsZombieProgress(float progress)
    {
        m_zombiProgress = Math.Clamp(progress, 0, 1);
        var shade = (int)MathF.Ceiling(m_zombiProgress * ZombieShades);
        if (shade != m_zombieShade)
            ShowZombieShade(shade);
        if (m_zombiProgress == 1)
            SetAsZombie();
    }

    /// <summary>It closes its eyes until it has recovered.</summary>
    private void ShowZombieShade(int shade)
    {
        m_zombieShade = shade;
        m_visual.colorPreset = shade == 0
            ? DefaultColorPreset
            : new GubColorPreset { bodyColor = Color.Lerp(DefaultColorPreset.bodyColor, UnteamedColor, shade / (float)ZombieShades) };
    }

    private void Die()
    {
        if (m_isDestroying)
            return;
        m_isDestroying = true;
        playerManager.HasDrowned = false;
        m_visual.PlayDeathAnimation();
        Object.SetActive(false);
    }

    private void Leave()
    {
        if (m_unteamed)
            playerManager.RemoveUnteamedGub(this);
        else
            playerManager.RegisterGubKill(this);
        Destroyed?.Invoke();
    }
}
