namespace Mirelo;

public static partial class GachaSettings
{
    public static string? GetGachaTitleStringId(string gachaId) => FindRow(gachaId)?.title;

    /// <summary>Chests may share their looks; one without settings has those of its own name.</summary>
    public static string GetGachaVisualId(string gachaId) => FindRow(gachaId)?.visualId ?? gachaId;

    private static QModules.GameConfiguration.ConfigLoader.Gachas? FindRow(string gachaId) =>
        Settings.data.gachas.FirstOrDefault(row => row.gachaName == gachaId);
}
