namespace Mirelo;

/// <summary>Lets the passive artefacts of a player act on its figures, once, before the match.</summary>
public static class PassiveArtefactEffectManager
{
    public static void ApplyPassiveEffects(MatchInfo.PlayerInfo playerInfo)
    {
    }
}
