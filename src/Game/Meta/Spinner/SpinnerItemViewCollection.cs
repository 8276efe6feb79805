/*
 * Finds the look of a prize by its id; the first match wins, and an unknown id is logged and gives
 * null.
 */
namespace Mirelo;

public class SpinnerItemViewCollection : SettingsAsset
{
    public List<SpinnerItemViewConfig> itemsConfigs = [];

    public SpinnerItemViewConfig? GetConfigById(string id)
    {
        var config = itemsConfigs.Find(config => config.id == id);
        if (config == null)
            QDebug.LogError($"Can't get spinner config with id {id}");
        return config;
    }
}
