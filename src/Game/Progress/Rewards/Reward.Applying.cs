/*
 * Hands a bundle's contents to the managers that own each kind of thing, then saves the progress
 * once. Each grant is its own attempt, so one failure leaves the following ones running. Resolve
 * has to run first: rarities and shards for a "given" Gub or artefact that are still open are only
 * logged here.
 */
namespace Mirelo;

public partial class Reward
{
    /// <summary>
    /// Gives everything but the chests, which their own scene opens. The three texts go to analytics. Applying twice gives
    /// twice. What can't be given is logged and keeps nothing from the rest.
    /// </summary>
    public void Apply(string reason, string type, string subreason, bool sendVisualEvent)
    {
        var hub = MetagameInfo.Instance;
        foreach (var (currency, amount) in currencies)
            Attempt.To($"give {amount} {currency}", () => hub.CurrencyManager.IncreaseBalance(currency, amount, reason, type, subreason));
        // Trophies go to the race that is selected at this moment, not to one named by the bundle.
        if (trophies != 0)
            Attempt.To("give trophies", () => MasteryManager.AddGubMasteryPoints(hub.PlayerGubSelected, trophies));
        if (energy != 0)
            Attempt.To("give energy", () => EnergyManager.Instance.AddEnergy(energy, reason));
        // Gubs come before shards, and artefacts before theirs, because a bundle may hold shards
        // for the very thing it unlocks.
        foreach (var race in gubs)
            Attempt.To($"give {race}", () => hub.PlayerProgress.UnlockGub(race, reason, sendVisualEvent));
        foreach (var (race, amount) in shards.Where(entry => entry.Value != 0))
            Attempt.To($"give shards of {race}", () => ShardManager.AddGubShards(race, amount, reason));
        foreach (var artefactId in artefactIds)
            Attempt.To($"give {artefactId}", () => ArtefactManager.Instance.UnlockArtefact(artefactId, reason));
        foreach (var (artefactId, amount) in artefactShards.Where(entry => entry.Value != 0))
            Attempt.To($"give shards of {artefactId}", () => ArtefactShardManager.AddShards(artefactId, amount, reason));
        ReportUnresolved();
        hub.PlayerProgress.SaveToPrefs(false);
    }

    /// <summary>
    /// Logs one error for each open rarity, but one in all for each open shard amount.
    /// </summary>
    private void ReportUnresolved()
    {
        foreach (var _ in randomGubsOfRarity)
            QDebug.LogError("trying to apply a random rarity reward");
        if (shardsForGubGiven > 0)
            QDebug.LogError("trying to give abstract shards for gub");
        if (shardsForArtefactGiven > 0)
            QDebug.LogError("trying to give abstract shards for artefact");
    }
}
