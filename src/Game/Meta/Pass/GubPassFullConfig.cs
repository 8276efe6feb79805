namespace Mirelo;

public static partial class GubPassFullConfig
{
    /// <summary>The season in which new players learn what a pass is.</summary>
    public static string GetTutorialId() => "reserve_tutorial_season_id";
}
