/*
 * Turns a target rating into a level, a number of passive artefacts and a change of reproduction
 * for one race. AdjustGubToElo first settles targets beyond either end of what the race can reach,
 * then places the level by the target's share of the way between them and adds artefacts for what
 * the level leaves open. Make builds the result on each path. GetEndsOfLevels relies on the same
 * rounding of levels, so the two have to change together.
 */
namespace Mirelo;

// Tunes one computer player to a rating: by its level, then by passive artefacts, and the rest by how fast it grows.
public static partial class MMRManager
{
    public static (int level, EloInfo record, float reproduction, int passiveArtefacts) AdjustGubToElo(GubRaceID race, float targetElo, bool isNightmare)
    {
        var start = GetAIBaseMMR(race);
        Log.Info($"[matchmaking] adjustng gub {race} to {targetElo}; from {start}");
        // A nightmare race is not slowed down for a low target. It goes on below, where the share
        // becomes 0 and it ends at level 0 without artefacts or offset.
        if (targetElo <= start && !isNightmare)
        {
            Log.Info("[ArtefactsMatchmaking] target below base, setting 0 passive artefacts");
            return Make(race, 0, 0, -LimitOffset(targetElo - start));
        }
        var (maxLevel, growth, slotGrowth) = (Gubs.GetMaxLevel(race), Gubs.GetAiUpgradeRatingGrowth(race), Gubs.GetSlotUpgradeRatingGrowth(race));
        var slotsAtMax = GetPassiveSlots(race, maxLevel, isNightmare);
        var maxPossible = GetMaxPossibleMMR(race, slotsAtMax);
        // Everything is used up at this point, so only faster reproduction is left, and its limit
        // may still leave the race short of the target.
        if (targetElo >= maxPossible)
        {
            Log.Info($"[ArtefactsMatchmaking] target above max possible MMR {maxPossible}, setting {slotsAtMax} passive artefacts");
            return Make(race, maxLevel, slotsAtMax, LimitOffset(targetElo - maxPossible));
        }

        // With a base of 1000 and a maximum of 1320, a target of 1200 gives 0.625, which is level
        // 6 of 10.
        var fraction = MathF.Max(0, (targetElo - start) / (maxPossible - start));
        var level = (int)MathF.Round(fraction * maxLevel);
        var slots = GetPassiveSlots(race, level, isNightmare);
        var atLevel = start + growth * level;
        // At a growth of 20, level 6 gives 1120. The missing 80 at 30 per artefact round to 3, if
        // the level has that many slots, which makes 1210. Rounding can therefore pass the target.
        var passive = targetElo > atLevel ? Math.Min(slots, (int)MathF.Round((targetElo - atLevel) / slotGrowth)) : 0;
        var withSlots = atLevel + slotGrowth * passive;
        var offset = targetElo <= start ? 0 : LimitOffset(targetElo - withSlots);
        if (fraction >= 0.5f && !isNightmare)
            offset = -offset;
        var result = Make(race, level, passive, offset);
        Log.Info($"[ArtefactsMatchmaking] resulting level {level} gives {atLevel}, then {passive}(max {slots}) artefacts change it to {withSlots}, "
            + $"and finally we add multiplier of {result.reproduction}");
        return result;
    }

    /// <summary>
    /// The first and the last target of each level on the way from one rating to another. A race often has less power just after it has gained a level
    /// than just before, with all its artefacts.
    /// </summary>
    private static IEnumerable<float> GetEndsOfLevels(GubRaceID race, float low, float high)
    {
        const float beside = 0.01f;
        var (start, maxLevel) = (GetAIBaseMMR(race), Gubs.GetMaxLevel(race));
        var span = GetMaxPossibleMMR(race, GetPassiveSlots(race, maxLevel, isNightmare: false)) - start;
        // Rounding changes the level halfway between two steps: from 1000 with a span of 320 and
        // 10 levels, at 1016, 1048 and so on. Without levels the range is empty and nothing is
        // divided by zero.
        var changes = Enumerable.Range(0, maxLevel).Select(level => start + (level + 0.5f) / maxLevel * span).Where(change => low < change && change < high);
        return [low, .. changes.SelectMany(change => new[] { change - beside, change + beside }), high];
    }

    private static float GetMaxPossibleMMR(GubRaceID race, int slots) =>
        GetAIBaseMMR(race) + Gubs.GetAiUpgradeRatingGrowth(race) * Gubs.GetMaxLevel(race) + Gubs.GetSlotUpgradeRatingGrowth(race) * slots;

    private static int GetPassiveSlots(GubRaceID race, int level, bool isNightmare) =>
        Gubs.GetArtefactStats(race, level, isNightmare, isBot: true).unlockedPassiveSlots;

    /// <summary>
    /// Drops the sign of the distance, so callers decide the direction themselves.
    /// </summary>
    private static float LimitOffset(float distance) => MathF.Min(MathF.Abs(distance), Settings.matchMaking.maxReproductionRateOffset);

    private static (int level, EloInfo record, float reproduction, int passiveArtefacts) Make(GubRaceID race, int level, int passiveArtefacts, float offset)
    {
        // The offset counts as skill and the level as upgrades. Passive artefacts are returned
        // beside the record and are not part of its rating.
        var record = new EloInfo
        {
            skill = Gubs.GetAISkill(race) + offset,
            upgrades = Gubs.GetAiUpgradeRatingBase(race) + Gubs.GetAiUpgradeRatingGrowth(race) * level,
        };
        // The offset keeps its sign in the product, so the returned reproduction is a change
        // around 0 and not a complete rate.
        var step = offset < 0 ? Settings.matchMaking.reproductionRateDecreaseStep : Settings.matchMaking.reproductionRateIncreaseStep;
        return (level, record, offset * step, passiveArtefacts);
    }
}
