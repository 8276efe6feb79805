/*
 * Fills the section of one player with live values of the battle. Construct writes the general and
 * battle values, then calls ShowMatchmaking if the match has a record of the player, and lets
 * ShowArtefact build a block for each installed artefact. A plain argument is read once while
 * building, as with nicknames, ids and levels; a lambda is read again while the widget is
 * displayed. The lambdas hold the given player, record and effect for as long as the widgets
 * exist.
 */
namespace Mirelo;

/// <summary>What <see cref="GameplayDebugMenu"/> shows of one player.</summary>
internal static class BattlePlayerBlock
{
    public static void Construct(IContainer container, PlayerManager player)
    {
        container.LabelValue("Name", player.playerInfo.nickname);
        container.LabelValue("Gub Race", () => player.GubRaceID);
        // Rounds down, so 3.9 points read as 3 and a point appears only when it is complete.
        container.LabelValue("Mana points", () => (int)MathF.Floor(player.manaPoints));
        container.LabelValue("Casting enabled", () => player.spellsCastingEnabled);
        container.Separator();
        container.Label("Battle stats:");
        container.LabelValue("Attack", () => player.GetBattleSettings.attack);
        container.LabelValue("Defence", () => player.GetBattleSettings.defence);
        container.LabelValue("Power", () => player.GetBattleSettings.power);
        container.Separator();
        // Looked up once, by index. If the list or the matching entry is missing at that moment,
        // the matchmaking values are left out and do not appear later.
        if (MatchInfo.instance.playersInfos?.Find(info => info.index == player.index) is { } record)
            ShowMatchmaking(container, player, record);
        container.Separator();
        container.Label("Artefacts:");
        container.ShowForEach(player.playerInfo.installedArtefacts, (block, artefact) => ShowArtefact(block, player, artefact), withBackground: true)
            .CustomNaming(artefact => artefact.artefactId)
            .ShowEverything(true);
    }

    private static void ShowMatchmaking(IContainer container, PlayerManager player, MatchInfo.PlayerInfo record)
    {
        container.Label("Matchmaking stats:");
        container.LabelValue("Gub level", () => record.mmrInfo.gubLevel);
        container.LabelValue("Elo", () => record.mmrInfo.eloInfo.elo);
        container.LabelValue("Skill", () => record.mmrInfo.eloInfo.skill);
        container.LabelValue("Upgrades", () => record.mmrInfo.eloInfo.upgrades);
        container.LabelValue("Gub reproduce rate", () => player.gubReproduceRate);
        // Tested once while building: the rows below are made only for a human player.
        if (!record.human)
            return;
        container.LabelValue("Victories", () => record.mmrInfo.eloInfo.victories);
        container.LabelValue("Enemy range low", () => record.mmrInfo.eloInfo.opponentLowRange);
        container.LabelValue("Enemy range high", () => record.mmrInfo.eloInfo.opponentHighRange);
    }

    private static void ShowArtefact(IContainer container, PlayerManager player, MatchInfo.GameplayArtefactData artefact)
    {
        // Both blocks are built whatever the artefact is, and isActive decides which one shows.
        // ShowActive therefore also runs for a passive artefact; if it finds no effect there, its
        // error label stays hidden.
        container.ShowIf(() => artefact.isActive, block => ShowActive(block, player, artefact));
        container.ShowIf(() => !artefact.isActive, block =>
        {
            block.LabelValue("Passive effect", artefact.artefactId);
            block.LabelValue("Level", artefact.level);
        });
    }

    private static void ShowActive(IContainer container, PlayerManager player, MatchInfo.GameplayArtefactData artefact)
    {
        // Taken once, and the widgets below keep this effect. If there is none at build time, the
        // block holds only the error label, even if an effect turns up later.
        if (player.GetActiveArtefact(artefact.artefactId) is not { } effect)
        {
            container.Label("ERROR!");
            return;
        }
        container.LabelValue("Active effect", artefact.artefactId);
        container.LabelValue("Level", artefact.level);
        container.LabelValue("Uses left", () => effect.usesLeft);
        // One decimal is enough to watch it run down: 2.34 reads as 2.3.
        container.LabelValue("Cooldown", () => Math.Round((double)effect.cooldownLeft, 1));
        container.LabelValue("Can be cast", () => effect.canBeCast);
        container.ShowIf(() => effect.controlMode == ActiveArtefactEffect.ControlMode.TapToActivate, block => block.Button("Activate").OnClick(() =>
        {
            // A use is added and the cooldown cleared before the cast, so that neither a spent
            // effect nor a waiting one holds it back.
            effect.AddUses(1);
            effect.SetCooldown(0);
            player.CastArtefactSpell(effect.artefactData.artefactId, Vector2.Zero);
        }));
        container.Button("Reset cooldown").OnClick(() => effect.SetCooldown(0));
        // The button goes away by itself once the effect is infinite, since the condition is read
        // again in each displayed frame.
        container.ShowIf(() => !effect.isInfinite, block => block.Button("Infinite").OnClick(effect.MakeInfinite));
    }
}
