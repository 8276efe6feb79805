namespace Mirelo.Content;

internal static class ChestLooks
{
    private const string Folder = "Pictures/Chests/";

    /// <summary>Each chest has a look of its own name, so the same entries serve those who ask by a chest's id.</summary>
    [Asset("Settings/GachaSettings")]
    public static GachaItemVisualSettings Make() => new()
    {
        gachaItemVisuals = [.. Resources.PathsIn("Pictures/Chests").Where(path => Resources.Exists(path + "Open")).Select(path => new GachaItemVisualSettings.GachaItemVisualData
        {
            gachaId = path[Folder.Length..],
            gachaIcon = Resources.Require<Sprite>(path),
            openIcon = Resources.Require<Sprite>(path + "Open"),
        })],
    };
}
