/*
 * Gives shape to small groups of values from the configuration; the types check nothing
 * themselves, so rules such as costs not below 0 are kept by GameConfigValidator.
 */
namespace Mirelo;

/// <summary>An amount of a currency, as configuration rows give it.</summary>
public class Currency
{
    public CurrencyType type;
    public int amount;
}

public class GubShards
{
    public GubRaceID gubRace;
    public int amount;
}

public class WeightedGubRace
{
    public GubRaceID gubRaceId;
    public float weight;
}

public class WinstreakData
{
    public int winCount;
    public float multiplierValue;
    public int recoveryCost;
}

public class DailyMissionMultiplier
{
    public DailyMissionsSettings.GoalType goalType;
    public float multiplier;
}
