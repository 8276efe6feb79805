namespace Mirelo;

/// <summary>Lets the passive artefacts of a player act on its figures, once, before the match.</summary>
public static class PassiveArtefactEffectManager
{
    /// <summary>All installed artefacts, the active ones too, add their power.</summary>
    public static void ApplyPassiveEffects(MatchInfo.PlayerInfo playerInfo)
    {
        var effects = playerInfo.installedArtefacts
            .Where(artefact => !artefact.isActive)
            .Select(artefact => PassiveArtefactEffectFactory.GetEffect(artefact.effectId, artefact.customParam1, artefact.customParam2))
            .OfType<PassiveArtefactEffect>()
            .Order(Comparer<PassiveArtefactEffect>.Create(ComparePriorities))
            .ToList();
        foreach (var effect in effects)
            effect.ModifyPlayerStats(playerInfo);
        playerInfo.battleSettings.power += playerInfo.installedArtefacts.Sum(artefact => artefact.powerIncrease);
    }

    public static int ComparePriorities(PassiveArtefactEffect a, PassiveArtefactEffect b) => a.GetPriority().CompareTo(b.GetPriority());

    /// <summary>Changes the given stats in place and returns them.</summary>
    public static GubBattleSettings ModifyBattleStats(GubBattleSettings battleSettings, List<MatchInfo.GameplayArtefactData> installedArtefacts)
    {
        var player = new MatchInfo.PlayerInfo { battleSettings = battleSettings, installedArtefacts = installedArtefacts };
        ApplyPassiveEffects(player);
        return player.battleSettings;
    }

    /// <summary>The same with what the human has installed on a race.</summary>
    public static GubBattleSettings ModifyBattleStats(GubBattleSettings battleSettings, GubRaceID race) =>
        ModifyBattleStats(battleSettings, MatchPreparer.GetHumanArtefacts(race));
}
