namespace Mirelo;

/// <summary>What a passive artefact changes of its player's figures, once, before the match.</summary>
/// <param name="shownValues">For texts that tell what it does.</param>
public abstract class PassiveArtefactEffect(PassiveArtefactEffect.PassiveArtefactOrderPriority priority, params object[] shownValues)
{
    public enum PassiveArtefactOrderPriority
    {
        ApplyFirst,
        ApplySecond,
    }

    public PassiveArtefactOrderPriority GetPriority() => priority;

    public abstract void ModifyPlayerStats(MatchInfo.PlayerInfo player);

    public string GetStatString(string template) => string.Format(template, shownValues);

    public string GetEvolveString(string template) => string.Format(template, shownValues);

    protected static int Percent(float share) => (int)MathF.Round(share * 100);
}
