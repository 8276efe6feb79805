namespace Mirelo;

/// <summary>Shards of one race.</summary>
public class Shard
{
    public GubRaceID gubRace;
    public int count;
}
