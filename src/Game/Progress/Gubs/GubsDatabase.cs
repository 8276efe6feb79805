namespace Mirelo;

/// <summary>The looks and templates of all races.</summary>
public class GubsDatabase : SettingsAsset
{
    public GubLoadingInfo[] allGubs = [];

    public static GubLoadingInfo? GetGubLoadingInfo(GubRaceID race) =>
        Resources.Require<GubsDatabase>("Settings/Gubs/GubsDatabase").allGubs.FirstOrDefault(info => info.GetGubRaceID() == race);
}
