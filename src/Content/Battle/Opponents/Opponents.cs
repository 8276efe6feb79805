using static Mirelo.ArtefactEffectIds;
using static Mirelo.Content.Senses;
using static Mirelo.SpellID;

namespace Mirelo.Content;

/// <summary>The minds of the computer players, one for each mode. The other modes begin with what is right in the classic one.</summary>
internal static class Opponents
{
    private static readonly Mind s_classic = new Mind()
        .Spell(Offspring, 0.5f, Crowd(1, 10, 0, 3), Hunters(4, 0, -2))
        .Spell(Grow, 0.5f, Rivals(5, 0, 10), EnemyAway(1, 8, 2, 0), Lead(-0.5f, 0.5f, 4, -2), Size(1, 5, 0, -4))
        .Spell(Subdivide, -3, Size(1, 3, 0, 10), Crowd(1, 8, 0, 4), Prey(3, 0, -6))
        .Spell(Shrink, -1, Poison(1, 0, 12))
        .Spell(Jump, -0.5f, Early(-12), Crowd(2, 4, -5, 0), Hunters(3, 0, 6), Prey(4, 0, 5), Lead(-0.25f, 0.25f, -1, 5), WaterBelow(0.5f, 3, 5, 0), TreeAway(1, 8, 0, 1))
        .Spell(Explosion, -1.2f, Early(-6), Crowd(1, 3, -4, 0), Hunters(3, 0, 8), Prey(4, 0, 6))
        .Spell(Attract, -0.7f, Prey(4, 0, 10), Hunters(2, 0, -6))
        .Spell(Impulse, 0.5f, Early(-6), Crowd(2, 10, 0, 4), Lacking(gub => gub.GetState().impulseFactor < 2))
        .Spell(Slide, 0, Slope(5, 30, 0, 3), Crowd(1, 8, 0, 2), Prey(4, 0, 3), Lacking(gub => gub.GetPhysics.GetState().friction > 0.1f))
        .Spell(Tower, -1.5f, Crowd(1, 3, -8, 0), Crowd(3, 10, 0, 2), WaterBelow(0.5f, 4, 6, 0), Hunters(3, 0, 4))
        .Spell(Fog, 0, Hunters(3, 0, 6), Crowd(2, 10, 0, 1), EnemyAway(2, 8, 2, -4))
        .Spell(Mirror, 0, Early(-6), Crowd(1, 3, -3, 0), Hunters(3, 0, 5), Prey(4, 0, 5), Lead(-0.25f, 0.25f, -1, 3), EnemyAway(1, 8, 2, -5))
        // Balloons multiply only by swelling and bursting, a child for each size: a full circle counts more than all else.
        .More(Grow, 0, GubsHit(GubRaceID.Balloon, 12, 0, 80))
        .More(Subdivide, 0, SizesHit(GubRaceID.Balloon, 24, -10, 100))
        .Artefact(LIGHTNING, 1, Noticed(), EnemyAway(2, 12, 1, 0))
        .Artefact(REPEL, -2.2f, EnemyAway(1, 5, 3, 0), Lead(-0.25f, 0.25f, 2, 0))
        .Artefact(SUNDEL, -1, WaterBelow(1, 4, 5, 0), SuddenDeath(0, 2), Time(-1, 1.6f))
        .Artefact(GUB_RAIN, -1.5f, Crowd(3, 10, 0, 3), EnemyAway(2, 8, 1, 0))
        .Artefact(LEVITATE, -2, EnemyAway(1, 6, 2, 0), Lead(-0.25f, 0.25f, 2, 0), WaterBelow(0.5f, 3, 3, 0))
        .Artefact(BLORVA, -1.2f, EnemyAway(2, 6, 3, 0), Lead(-0.25f, 0.25f, 1, 0))
        .Artefact(TRANQUILITY, 1, Noticed(), Time(0, 1))
        .Artefact(FLOOD, -2.5f, Noticed(), Swamped(10, 0, 10), SuddenDeath(0, -10))
        .Artefact(MERGE, -2, Crowd(4, 12, 0, 4), EnemyAway(1, 6, 2, 0))
        .Artefact(METEOR_SHOWER, 1, Noticed(), EnemyAway(3, 12, 0, 1));

    [Asset("GameModes/Classic/AI/ClassicAIAgent")]
    public static Template<AIAgent> Classic() => s_classic.Build("ClassicAIAgent");

    /// <summary>The water comes all the time: up, and in good time.</summary>
    [Asset("GameModes/Drowning/AI/DrowningAIAgent")]
    public static Template<AIAgent> Drowning() => new Mind(s_classic)
        .More(Jump, 0.5f, WaterBelow(1, 5, 4, 0), Slope(5, 30, 0, 1))
        .More(Tower, 0.5f, WaterBelow(1, 6, 3, 0))
        .More(Impulse, 0.5f, WaterBelow(1, 6, 2, 0))
        .More(Slide, -0.5f, WaterBelow(1, 5, -3, 0))
        .More(Offspring, 0, WaterBelow(0.5f, 3, -1, 0))
        .Artefact(FLOOD, -1) // the tide doesn't heed it
        .Build("DrowningAIAgent");

    /// <summary>Mana comes in floods, so the dear spells pay and nobody needs to wait for the best moment.</summary>
    [Asset("GameModes/Faster/AI/FasterAIAgent")]
    public static Template<AIAgent> Faster() => new Mind(s_classic)
        .More(Explosion, 0.5f)
        .More(Attract, -2)
        .More(Mirror, -1.5f)
        .More(Subdivide, 0, Size(1, 3, 0, 4))
        .More(Grow, 0.5f)
        .Build("FasterAIAgent");

    /// <summary>Rain shrinks and kills under the open sky: into the shelters before it, and large enough to stand it.</summary>
    [Asset("GameModes/AcidRain/AI/AcidRainAIAgent")]
    public static Template<AIAgent> AcidRain() => new Mind(s_classic)
        .More(Jump, -1.5f, Rain(2, 0), ShelterAway(0.5f, 10, -2, 1.5f))
        .More(Slide, -1.5f, Rain(1, 0), ShelterAway(1, 8, -1, 1))
        .More(Grow, 1.5f, Rain(1, 0), ShelterAway(0, 4, -1, 1))
        .More(Tower, -1, Rain(1, 0), ShelterAway(0, 4, -1, 1))
        .More(Shrink, 0, Rain(-2, 0))
        .More(Subdivide, 0, Rain(-1, 0), ShelterAway(0, 4, 2, -1))
        .More(Offspring, 0, ShelterAway(0, 6, 1, 0))
        .Build("AcidRainAIAgent");

    /// <summary>Fruits win. Only who is as large as a fruit can eat it, and somebody has to be there.</summary>
    [Asset("GameModes/Macedonia/AI/MacedoniaAIAgent")]
    public static Template<AIAgent> Macedonia() => new Mind(s_classic)
        .More(Grow, 0, LeadOverFruit(-0.6f, 0.1f, 3, -2))
        .More(Jump, -0.5f, FruitAway(1, 7, 1.5f, 0))
        .More(Attract, 0.2f, FruitAway(0.5f, 2.5f, 1.5f, 0), LeadOverFruit(-0.2f, 0.2f, -1, 2))
        .More(Subdivide, 0, FruitAway(1, 8, -2, 0))
        .More(Shrink, 0, FruitAway(1, 8, -2, 0))
        .More(Offspring, 0, FruitAway(1, 8, -0.5f, 0.5f))
        .Build("MacedoniaAIAgent");
}
