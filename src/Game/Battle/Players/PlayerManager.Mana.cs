namespace Mirelo;

// Mana: it comes back with time, faster at a sunflower.
public partial class PlayerManager
{
    private float m_currentManaPoints;
    private float m_increasedManaRate;
    private bool m_manaRateIsOld;
    private bool m_underManaRateBonus;
    private float m_externalManaRegenerationMultiplier = 1;

    public delegate void OnManaChanged(float manaPoints);

    /// <summary>Raised for the human.</summary>
    public event OnManaChanged? onManaChanged;

    public bool ManaPointsSetupCompleted { get; private set; }

    public float manaPoints
    {
        get => m_currentManaPoints;
        set => m_currentManaPoints = MathF.Max(0, value);
    }

    public bool hasFullManaPoints => m_currentManaPoints >= playerConfiguration.GetMaxManaPoints() - 1e-5f;

    /// <summary>Asked for again in each fixed step in which a Gub touches a sunflower.</summary>
    public void EnableManaRegenBonus(float rate)
    {
        m_increasedManaRate = rate;
        m_manaRateIsOld = false;
        if (!playerInfo.human || m_underManaRateBonus)
            return;
        m_underManaRateBonus = true;
        GameManager.Instance?.ToggleManaRateBonusFeedback(true);
    }

    public void SetExternalManaRegenerationMultiplier(float multiplier) => m_externalManaRegenerationMultiplier = multiplier;

    private void SetStartMana()
    {
        var start = Settings.general.startMana + playerInfo.startManaBonus;
        // A bonus may begin beyond the full bar, which then takes nothing away.
        manaPoints = playerConfiguration.IsFullManaStart() ? Math.Max(start, playerConfiguration.GetMaxManaPoints()) : start;
        if (playerInfo.human)
            onManaChanged?.Invoke(m_currentManaPoints);
        ManaPointsSetupCompleted = true;
        foreach (var gub in m_aliveGubs)
            for (var size = 0; size < playerConfiguration.GetAdditionalSizesStart(); size++)
                gub.UpgradeSize(playVFX: true);
    }

    private void RegenerateMana()
    {
        var secondsPerPoint = Settings.general.manaGenerationTime;
        if (secondsPerPoint <= 0)
            return;
        var isFull = hasFullManaPoints;
        if (isFull && !m_underManaRateBonus)
        {
            m_increasedManaRate = 0;
            // What is missing by rounding would never come.
            m_currentManaPoints = MathF.Max(m_currentManaPoints, playerConfiguration.GetMaxManaPoints());
            return;
        }
        var rate = isFull ? 0 : BaseManaRate();
        var gain = rate * m_externalManaRegenerationMultiplier;
        // The two don't add up, but a sunflower must not slow down a mode that is faster than it.
        if (m_increasedManaRate > 0)
            gain = MathF.Max(gain, m_increasedManaRate + rate);
        m_currentManaPoints += gain * playerInfo.manaRegenBonus * Time.Delta / secondsPerPoint;
        // At a sunflower the human may fill up beyond the bar.
        if (!m_underManaRateBonus)
            m_currentManaPoints = MathF.Min(m_currentManaPoints, playerConfiguration.GetMaxManaPoints());
        if (!playerInfo.human)
            return;
        if (m_increasedManaRate == 0 && m_underManaRateBonus)
        {
            m_underManaRateBonus = false;
            GameManager.Instance?.ToggleManaRateBonusFeedback(false);
        }
        onManaChanged?.Invoke(m_currentManaPoints);
    }

    private float BaseManaRate() =>
        playerInfo.human && MetagameInfo.Instance.MatchSettingsOverride is { } match ? match.gubPointMultiplicationRate : 1;

    /// <summary>Frames and fixed steps don't alternate evenly, so a request holds until a whole step passed without a new one.</summary>
    private void ForgetOldManaBonus()
    {
        if (m_manaRateIsOld)
            m_increasedManaRate = 0;
        m_manaRateIsOld = true;
    }
}
