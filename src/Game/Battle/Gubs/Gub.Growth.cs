namespace Mirelo;

// Health fills up with time. A full bar makes the Gub throw out a young one or grow, as its race does.
public partial class Gub
{
    private const float SmallestGrowth = 0.5f;
    private const float LargestGrowth = 1.5f;
    private const float EffectScale = 0.75f;
    private const float ShrinkingSeconds = 0.1f;

    /// <summary>Health comes from meals alone.</summary>
    public bool disableIncreasingHealthByTime;

    protected float maximumHP = Settings.general.maximumHealthPoints;

    private float m_sizeFactor = 1;
    private float m_healthGrowth;
    private float m_hpIncreaseFactor;

    public float currentHP { get; set; }

    /// <summary>1 is the size at birth.</summary>
    public float sizeFactor
    {
        get => m_sizeFactor;
        set => SetSizeFactor(value);
    }

    /// <summary>Steps above the size at birth.</summary>
    public int sizeLevel
    {
        get
        {
            var step = Settings.general.upgradeSizeStep;
            return step > 0 ? (int)MathF.Round((m_sizeFactor - 1) / step) : 0;
        }
    }

    public void IncreaseHealthPoints(float value) => currentHP += value;

    /// <summary>Every Gub grows a little faster or slower than its brothers.</summary>
    public void ToggleNoHealthGrowth(bool toggle)
    {
        m_healthGrowth = toggle || disableIncreasingHealthByTime
            ? 0
            : playerInfo.healthRegen * Rng.Range(SmallestGrowth, LargestGrowth) * m_hpIncreaseFactor * (playerInfo.mmrInfo.reproductionRateMultiplier + 1);
    }

    public virtual void UpgradeSize(bool playVFX)
    {
        if (playVFX)
            m_visual.PlayEffect(PoolLocator.EffectType.Grow, EffectScale * m_sizeFactor, rotate: true, follow: true);
        var steps = playerManager.playerConfiguration.GetGrowSpellMultipler();
        sizeFactor += steps * Settings.general.upgradeSizeStep;
        maximumHP += steps * Settings.general.upgradeHealthPoints;
    }

    public void DowngradeSize(bool playVFX)
    {
        if (sizeLevel <= 0)
            return;
        if (playVFX)
            m_visual.PlayEffect(PoolLocator.EffectType.Shrink, EffectScale * m_sizeFactor, rotate: true, follow: true);
        var steps = playerManager.playerConfiguration.GetShrinkSpellMultipler();
        sizeFactor = MathF.Max(1, m_sizeFactor - steps * Settings.general.upgradeSizeStep);
        maximumHP = MathF.Max(Settings.general.maximumHealthPoints, maximumHP - steps * Settings.general.upgradeHealthPoints);
    }

    private void InitGrowth() =>
        m_hpIncreaseFactor = IsTutorial && playerInfo.human
            ? Settings.general.tutorialReproductionRateMultiplier
            : Settings.general.reproductionRateMultiplier;

    private void SetSizeFactor(float value)
    {
        if (value == m_sizeFactor)
            return;
        var ratio = value / m_sizeFactor;
        // Who is held on the ground meanwhile would grow into it.
        m_freezingPosition.Y += (value - m_sizeFactor) * BoxSize.Y / 2;
        m_sizeFactor = value;
        Object.LocalScale = new Vector2(value);
        m_visual.OnGrow(value);
        m_collision.OnGrown();
        m_physics.OnSizeChanged(ratio);
        // Not at once: rain makes all smaller that it falls on, one after another.
        if (ratio < 1)
            this.DoWithDelay(m_collision.OnShrunk, ShrinkingSeconds);
    }

    private void RecalcHealthPoints()
    {
        if (GameManager.Instance is { IsPaused: true })
            return;
        // A configured maximum below 1 would never be used up.
        var fullBar = MathF.Max(1, maximumHP);
        while (currentHP >= fullBar)
        {
            currentHP -= fullBar;
            ActOnFullHealth();
            fullBar = MathF.Max(1, maximumHP);
        }
        currentHP += Time.Delta * m_healthGrowth * playerManager.gubReproduceRate;
    }

    private void ActOnFullHealth()
    {
        switch (playerManager.spellCastedOnMaxHP)
        {
            case SpellID.Offspring: CreateOffspring(triggeredBySpell: false); break;
            case SpellID.Grow: UpgradeSize(playVFX: false); break;
        }
    }

    private void CheckNeedsShrinking()
    {
        for (; GetBattleData.needToShrinkAmount > 0; GetBattleData.needToShrinkAmount--)
            DowngradeSize(playVFX: false);
    }
}
