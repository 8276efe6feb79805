/*
 * Shows one milestone's reward as an icon, a tooltip and an animation state. Setup comes first, as
 * it stores the amount and currency from which the tooltip is written; SetMultiplier then scales
 * that amount, and SetState drives the animator.
 */
namespace Mirelo;

/// <summary>A gift on the trophy road: what it is, and whether it waits, is just being paid or was paid.</summary>
public class StageRewardMilestone : Component
{
    public Image m_currencySprite = null!;

    /// <summary>With the parameters "claiming" and "claimed".</summary>
    public StateAnimator? m_animator;
    public SceneObject m_tooltip = null!;
    public Label m_tooltipText = null!;

    /// <summary>
    /// Counted from the start of the milestone's world, not from zero trophies; StageSelectionCard
    /// finds the marker by it.
    /// </summary>
    private int m_trophiesToUnlock;
    private int m_amount;
    private CurrencyType m_currencyType;

    public int GetTrophiesToUnlock() => m_trophiesToUnlock;

    public void Setup(TrophyRoadMilestone milestone)
    {
        (m_trophiesToUnlock, m_amount, m_currencyType) = (milestone.trophiesToUnlock, milestone.amount, milestone.currencyType);
        // Without a sprite for the currency the image keeps the one it has.
        if (MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(m_currencyType) is { } sprite)
            m_currencySprite.Sprite = sprite;
        UpdateText();
    }

    public void SetState(bool claiming, bool claimed)
    {
        // Never both at once.
        m_animator?.SetBool("claiming", false);
        m_animator?.SetBool("claimed", claimed);
        m_animator?.SetBool("claiming", claiming);
        if (claiming || claimed)
            m_tooltip.SetActive(false);
    }

    public void SetMultiplier(float multiplier)
    {
        if (multiplier <= 0)
            return;
        // Changes the stored amount, so calls build on each other: 10 times 1.5 gives 15, and a
        // second 1.5 gives 22.5, which rounds to the even 22.
        m_amount = (int)MathF.Round(m_amount * multiplier);
        UpdateText();
    }

    private void UpdateText()
    {
        var reward = $"<sprite={MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(m_currencyType)}> {m_amount}";
        m_tooltipText.Word(() => string.Format(Localization.GetTranslation("MRL_STR_TOOLTIP_HELP_TROPHY_ROAD_REWARD"), reward));
    }
}
