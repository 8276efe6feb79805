namespace Mirelo;

/// <summary>The fruits in play. The mode's rules implement it.</summary>
public interface IMacedoniaFruitsProvider
{
    List<MacedoniaFruit> ListSpawnedMacedoniaFruits { get; }
}
