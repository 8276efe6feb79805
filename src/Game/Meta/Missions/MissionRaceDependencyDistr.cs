using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>For which Gubs a mission may ask, and how often for each.</summary>
public class MissionRaceDependencyDistr(MissionGubDistributions row)
{
    public readonly string id = row.id;
    public readonly bool onlyOwnedGubs = row.onlyOwnedGubs;
    public readonly List<WeightedGubRace> weightedRaceList = row.weightedList;

    /// <summary>Empty when the player owns none of them.</summary>
    public List<WeightedGubRace> WeightedGubRaceList => onlyOwnedGubs
        ? weightedRaceList.FindAll(entry => MetagameInfo.Instance.PlayerProgress.IsGubUnlocked(entry.gubRaceId))
        : weightedRaceList;
}
