namespace Mirelo;

/// <summary>The looks and templates of all races.</summary>
public class GubsDatabase : SettingsAsset
{
    private static GubsDatabase? s_instance;

    public GubLoadingInfo[] allGubs = [];

    public static void Load(string path) => s_instance = Resources.Load<GubsDatabase>(path);

    public static GubLoadingInfo? GetGubLoadingInfo(GubRaceID race) =>
        s_instance?.allGubs.FirstOrDefault(info => info.GetGubRaceID() == race);
}
