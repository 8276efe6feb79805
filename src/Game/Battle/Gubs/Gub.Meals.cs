/*
 * Runs a meal from the check of the prey to its effects on the eater: health, infection and
 * tiredness. Tiredness uses up eatingAbility, and when that is spent a size is only noted in
 * needToShrinkAmount; CheckNeedsShrinking takes it off later through DowngradeSize.
 */
namespace Mirelo;

// Meals. Each one tires the eater a little; after some of them it gets a size smaller.
public partial class Gub
{
    private const float NothingLeft = 0.0001f;

    /// <summary>In the tutorial a meal tires less.</summary>
    public float m_tutorialEatMultiplier = 0.33f;

    public BattleData GetBattleData { get; private set; } = null!;

    /// <summary>Writes every meal to the log.</summary>
    public bool ShouldLogEvents { get; set; }

    public virtual void ConsumeOtherGub(Gub? other)
    {
        if (!IsEdible(other) || IsZombie)
            return;
        // Kill only switches the prey off, so its size, race and defence can still be read below.
        other.Kill();
        playerManager.OnGubConsumed(other.playerIndex);
        if (playerInfo.hasCarnivorousBonus)
            IncreaseHealthOnEat(playerInfo.carnivorousSettings, other);
        CatchInfection(other);
        CalculateShrinkOnConsume(other);
    }

    public void IncreaseHealthOnEat(CarnivorousGubSettings? settings, Gub other)
    {
        // The added 1 makes prey of birth size count too: base 2, factor 3 and level 1 give 2 + 3
        // * 2 = 8.
        if (settings != null)
            currentHP += settings.baseValue + settings.gubSizeFactor * (other.sizeLevel + 1);
    }

    public void CalculateShrinkOnConsume(Gub other)
    {
        m_visual.OnMeal();
        // With attack 5, defence 2 and a minimum of 1, three such meals cost a size, each taking a
        // third of the ability.
        var meals = Math.Max(Settings.general.minGubsConsumeBeforeShrink, GetBattleData.attack - other.GetBattleData.defence);
        if (meals == 0)
            return;
        var cost = 1f / meals * (IsTutorial ? m_tutorialEatMultiplier : 1);
        GetBattleData.eatingAbility -= cost;
        // Repeated subtraction of fractions may stop just above zero, so a tiny rest counts as
        // used up.
        var shrinks = GetBattleData.eatingAbility < NothingLeft;
        if (shrinks)
        {
            GetBattleData.needToShrinkAmount++;
            GetBattleData.eatingAbility = 1;
        }
        if (ShouldLogEvents)
            Log.Info($"[gameplay] gub attack {GetBattleData.attack} enemy defence {other.GetBattleData.defence} power delta {meals} "
                + $"shrink by {cost} need shrink {shrinks}, new capacity {GetBattleData.eatingAbility}");
    }

    protected static bool IsEdible([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] Gub? other) =>
        other.IsAlive() && !other.isBeingDestroyed && !other.isUnteamed;

    /// <summary>Whoever eats a poisonous Gub dies of it after a while.</summary>
    protected void CatchInfection(Gub prey)
    {
        // While an infection runs, another poisonous meal neither restarts its timer nor changes
        // whose it is.
        if (prey.GetGubRaceId != GubRaceID.Poisonous || isInfected)
            return;
        m_infection = new Infection { timer = Settings.general.infectionDuration, infectionPlayerIndex = prey.playerIndex };
        m_visual.OnInfected(prey.playerIndex);
    }
}
