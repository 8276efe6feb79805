namespace Mirelo;

/// <summary>Chooses the computer opponents of a match and tunes them to the human's rating.</summary>
public static partial class MMRManager
{
    /// <summary>Whether enemies may come as nightmares.</summary>
    public enum NightmareTreatment
    {
        Normal,
        ForceOn,
        ForceOff,
    }

    /// <param name="currentWorldProgress">Trophies won within the world.</param>
    /// <param name="minMax">The two ends of what could come, instead of a draw.</param>
    public static List<MMRInfo> CreateEnemies(MMRInfo humanMMRInfo, int enemiesCount, WorldID worldId, int currentWorldProgress,
        MatchSettings? overrideMatchSettings, bool minMax, NightmareTreatment nightmare)
    {
        var races = overrideMatchSettings?.enemiesPool is { Count: > 0 } pool ? pool : MetagameInfo.Instance.GubsData.GetGubsIDs();
        return [.. Enumerable.Range(0, enemiesCount).Select(_ => new MMRInfo
        {
            gubRaceId = races.TakeRandom(),
            gubLevel = humanMMRInfo.gubLevel,
            eloInfo = humanMMRInfo.eloInfo,
            preNightmareMmr = humanMMRInfo.eloInfo.elo,
        })];
    }
}
