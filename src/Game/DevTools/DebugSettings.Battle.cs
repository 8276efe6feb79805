namespace Mirelo;

public static partial class DebugSettings
{
    /// <summary>Large families grow slower, small ones faster.</summary>
    public static bool RubberBanding { get; set; }

    /// <summary>Every race counts as offered, so that it can come as a nightmare.</summary>
    public static bool ForceNightmare { get; set; }
}
