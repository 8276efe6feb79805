/*
 * Overwrites progress in bulk: match totals, mastery, shards and levels. Most of the methods hand
 * a small change to ChangeCatalogueGubs, which applies it to the entry of each configured race and
 * then marks the document for saving once. Levels go through SetLevel, so that the stored shard
 * price of the next level follows them.
 */
namespace Mirelo;

// For the developer pages.
public partial class PlayerProgressManager
{
    public void DebugSetVictories(int victories)
    {
        if (m_playerProgressData is not { } document || !App.IsDevelopmentBuild)
            return;
        document.totalWonMatches = victories;
        // Keeps GetTotalLostMatches from going below 0: with 3 matches played, 10 victories raise
        // the matches to 10.
        document.totalMatches = Math.Max(document.totalMatches, victories);
        SaveToPrefs(false);
    }

    public void ResetAllMastery()
    {
        ChangeCatalogueGubs(entry => entry.masteryPoints = entry.maxMasteryLevel = 0);
        PlayerProgressData.ResetMastery();
    }

    public void ResetAllShards() => ChangeCatalogueGubs(entry => entry.shards = 0);

    public void SetAllMaxLevel()
    {
        if (!App.IsDevelopmentBuild)
            return;
        ChangeCatalogueGubs(entry =>
        {
            entry.shards = 0;
            SetLevel(entry, entry.currentMaxLevel);
        });
    }

    public void ResetGubs() => ChangeCatalogueGubs(entry =>
    {
        // Level -1 means locked and 0 unlocked, so only Origin stays owned.
        SetLevel(entry, entry.gubRaceId == GubRaceID.Origin ? 0 : -1);
        entry.totalMatches = 0;
    });

    /// <summary>Unlocks the locked ones too.</summary>
    public void DowngradeGubs()
    {
        foreach (var entry in PlayerProgressData.gubProgressEntries)
            SetLevel(entry, 0);
    }

    private void ChangeCatalogueGubs(Action<GubProgressEntry> change)
    {
        foreach (var race in Gubs.GetGubsIDs())
            change(GetExistingGub(race));
        SaveToPrefs(false);
    }
}
