using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>All chests and the rules for what they hold, read from the configuration once, at the boot. Before that there are none.</summary>
public class GachaSettings
{
    private static readonly AppWide<GachaSettings> s_instance = new();

    private readonly List<GachaSetting> m_gachaSettings = [];
    private readonly GachaItemSetting m_itemSettings;
    private readonly GachaItemVisualSettings m_visualItemSettings = Resources.Require<GachaItemVisualSettings>("Settings/GachaSettings");

    private GachaSettings(ConfigData config) => m_itemSettings = new GachaItemSetting(config);

    public static void Initialize()
    {
        var made = s_instance.Value = new GachaSettings(Settings.data);
        foreach (var rows in Settings.data.gachas.GroupBy(row => row.gachaName))
            made.m_gachaSettings.Add(ParseGachaSetting(Settings.data, rows.Key, rows));
    }

    public static GachaSetting? GetGachaSettings(string gachaId) => s_instance.Current?.m_gachaSettings.Find(chest => chest.gachaId == gachaId);

    public static List<string>? GetAllGachaIds() => s_instance.Current?.m_gachaSettings.ConvertAll(chest => chest.gachaId);

    public static GachaItemSetting? GetGachaItemSettings() => s_instance.Current?.m_itemSettings;

    /// <summary>Chests may share their looks; one without settings has those of its own name.</summary>
    public static string GetGachaVisualId(string gachaId) => GetGachaSettings(gachaId)?.visualId ?? gachaId;

    /// <summary>Looks an entry up as it stands, without asking for the chest's visual id.</summary>
    public static GachaItemVisualSettings.GachaItemVisualData? GetGachaVisuals(string id) => s_instance.Current?.m_visualItemSettings.GetChestVisualData(id);

    public static string? GetGachaTitleStringId(string gachaId) => GetGachaSettings(gachaId)?.titleStringId;

    /// <summary>Seconds from one free chest to the next. The last of a row is followed by a longer pause.</summary>
    public static int GetFreeBoxTimer()
    {
        var free = Settings.FreeGacha;
        if (!free.isPopupActive)
            return (int)Settings.general.gachaFreeBoxTimer.secondsValue;
        var isLast = MetagameInfo.Instance.PlayerProgress.GetActiveChestIdInChestCard() == free.chstsCount - 1;
        return (int)MathF.Round((isLast ? free.popupCooldownTimer : free.chestsCooldownTimer).secondsValue);
    }

    public static int GetLongestFreeBoxTimer()
    {
        var free = Settings.FreeGacha;
        return free.isPopupActive
            ? (int)MathF.Round(MathF.Max(free.popupCooldownTimer.secondsValue, free.chestsCooldownTimer.secondsValue))
            : GetFreeBoxTimer();
    }

    private static GachaSetting ParseGachaSetting(ConfigData config, string gachaId, IEnumerable<Gachas> rows)
    {
        var title = new OneText($"Title string of gacha '{gachaId}'", $"Title string ID of gacha '{gachaId}'");
        var multiplier = new OneValue($"Multiplier of gacha '{gachaId}'");
        var visualId = new OneText($"Visual ID of gacha '{gachaId}'", $"Visual ID of gacha '{gachaId}'");
        var pools = new List<PoolListItem>();
        foreach (var row in rows)
        {
            multiplier.Add(row.multiplier);
            title.Add(row.title);
            visualId.Add(row.visualId);
            pools.Add(new PoolListItem(new GachaPoolSettings(config, row.poolName), row.itemsMin, row.itemsMax));
        }
        return new GachaSetting(gachaId, title.Get("MRL_STR_CHEST_NAME_STANDARD"), visualId.Get("Standard"), multiplier.Get(1), pools);
    }

    public record GachaSetting(string gachaId, string titleStringId, string visualId, float multiplier, List<PoolListItem> poolSettingsList);

    /// <summary>A pool of a chest, and how many things the chest takes out of it.</summary>
    public record PoolListItem(GachaPoolSettings poolSettings, int numberOfItemsMin, int numberOfItemsMax);
}
