namespace Mirelo;

public static partial class GubPassFullConfig
{
    /// <summary>Reads the configuration; the boot calls it once that is there.</summary>
    public static void Initialize()
    {
    }

    /// <summary>The season in which new players learn what a pass is.</summary>
    public static string GetTutorialId() => "reserve_tutorial_season_id";

    public static GubPassFallbackSettings? GetFallbackSettings() => null;
}
