/*
 * Packs a mission's kind and race into one number, kind * 1000 + race + 1, and unpacks it by
 * division and remainder. PlayMatchesWithGub (11) with race 4 gives 11005, which reads back as 11
 * and 4.
 */
using System.Globalization;
using System.Text.Json.Serialization;

namespace Mirelo;

/// <summary>Names one mission: its kind and, for missions tied to a creature, the race.</summary>
[JsonConverter(typeof(MissionKeyTypeConverter))]
public readonly record struct MissionKey(int id)
{
    /// <summary>
    /// Races must lie between -1 and 998, or they spill into the kind.
    /// </summary>
    private const int m_missionIdMultiplier = 1000;

    public MissionKey(DailyMissionsSettings.DailyMissionId missionId, GubRaceID gubRaceId)
        : this((int)missionId * m_missionIdMultiplier + (int)gubRaceId + 1)
    {
    }

    public DailyMissionsSettings.DailyMissionId GetDailyMissionIdFromKeyValue() =>
        (DailyMissionsSettings.DailyMissionId)(id / m_missionIdMultiplier);

    public GubRaceID GetGubRaceIDFromKeyValue() => (GubRaceID)(id % m_missionIdMultiplier - 1);

    public override string ToString() => id.ToString(CultureInfo.InvariantCulture);
}
