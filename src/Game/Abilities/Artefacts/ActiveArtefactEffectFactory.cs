/*
 * Maps the effect id in a player's artefact data to a new effect object, which takes its cooldown,
 * uses and parameters from that same data.
 */
namespace Mirelo;

public static class ActiveArtefactEffectFactory
{
    /// <summary>Null for an effect that is not known.</summary>
    public static ActiveArtefactEffect? Create(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex)
    {
        // An id without a case here falls through to the warning, so a new effect class can't be
        // created by its id until it is listed.
        switch (data.effectId)
        {
            case ArtefactEffectIds.TRANQUILITY: return new ActiveEffectTranquility(data, ownerPlayerIndex);
            // Id and class bear different names here; the data must carry the id.
            case ArtefactEffectIds.BLORVA: return new ActiveEffectWallox(data, ownerPlayerIndex);
            case ArtefactEffectIds.LIGHTNING: return new ActiveEffectLightning(data, ownerPlayerIndex);
            case ArtefactEffectIds.FLOOD: return new ActiveEffectFlood(data, ownerPlayerIndex);
            case ArtefactEffectIds.GUB_RAIN: return new ActiveEffectGubRain(data, ownerPlayerIndex);
            case ArtefactEffectIds.MERGE: return new ActiveEffectMerge(data, ownerPlayerIndex);
            case ArtefactEffectIds.SUNDEL: return new ActiveEffectSundel(data, ownerPlayerIndex);
            case ArtefactEffectIds.LEVITATE: return new ActiveEffectLevitate(data, ownerPlayerIndex);
            case ArtefactEffectIds.REPEL: return new ActiveEffectRepel(data, ownerPlayerIndex);
            case ArtefactEffectIds.METEOR_SHOWER: return new ActiveEffectMeteorShower(data, ownerPlayerIndex);
        }
        // Both ids are logged, and the caller has to cope with the null.
        Log.Warning($"Couldn't create artefact effect '{data.effectId}' for artefact '{data.artefactId}'.");
        return null;
    }
}
