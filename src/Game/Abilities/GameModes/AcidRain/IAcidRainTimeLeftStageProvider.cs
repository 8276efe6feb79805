namespace Mirelo;

/// <summary>How long it takes until the next acid rain. The mode's rules implement it.</summary>
public interface IAcidRainTimeLeftStageProvider
{
    /// <summary>0 while it rains; the largest number when no rain will come.</summary>
    float CurrentSecondsNextRainStage { get; }

    float TotalSecondsNextRainStage { get; }
}
