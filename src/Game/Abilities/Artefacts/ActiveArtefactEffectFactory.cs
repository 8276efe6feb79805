namespace Mirelo;

public static class ActiveArtefactEffectFactory
{
    /// <summary>Null for an effect that is not known.</summary>
    public static ActiveArtefactEffect? Create(MatchInfo.GameplayArtefactData data, int playerIndex) => null;
}
