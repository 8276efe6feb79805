namespace Mirelo;

/// <summary>Where acid rain reaches the ground of an arena, and where one is safe from it.</summary>
public interface IAcidRainArenaProvider
{
    List<Rect> ListOpenedAreas { get; }

    List<Rect> ListCoveredAreas { get; }

    AcidRainMonoPoolShrinkVFX AcidRainMonoPoolShrinkVFX { get; }

    void Clear();
}
