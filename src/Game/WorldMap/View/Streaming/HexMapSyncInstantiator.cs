/*
 * Spawns all registered cells, bridges, islands and decorations in Instantiate, whatever the range
 * and camera position.
 */
namespace Mirelo;

/// <summary>Makes the whole map within one call, for small maps and tools.</summary>
public sealed class HexMapSyncInstantiator(IHexMapSpawner spawner, IHexMapInstanceProvider views) : HexMapSpawningInstantiator(spawner, views)
{
    public override void Setup(float minFPSToAchieve) { }

    public override bool Instantiate(float distanceToCheck, Vector2 cameraWorldPosition)
    {
        // The element type of each list picks the matching Spawn overload.
        HexMapRegistry.GetAllHexMapCells().ForEach(Spawn);
        HexMapRegistry.GetAllHexMapBridges().ForEach(Spawn);
        HexMapRegistry.GetAllHexMapIslands().ForEach(Spawn);
        HexMapRegistry.GetAllHexMapDecorations().ForEach(Spawn);
        // Raised before Instantiate returns, so a handler has to be set beforehand.
        FullInstantiationCompleted?.Invoke();
        return true;
    }

    public override void Clear() { }
}
