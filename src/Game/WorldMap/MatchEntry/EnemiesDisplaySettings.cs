namespace Mirelo;

/// <summary>How large opponents are shown before a battle: the more there are, the smaller.</summary>
public class EnemiesDisplaySettings : SettingsAsset
{
    public List<DisplaySettings> m_settingsList = [];

    public enum DisplayMode
    {
        LargeIcons,
        SmallIcons,
        SmallIconsWithScrollPanel,
    }

    /// <summary>Of the layout for the largest number that is reached; null when there is none for so few.</summary>
    public DisplaySettings? GetDisplaySettings(int enemiesCount)
    {
        if (enemiesCount <= 0)
            throw new ArgumentException($"there must be at least 1 enemy, current enemies {enemiesCount}", nameof(enemiesCount));
        return m_settingsList.Where(settings => settings.minEnemies <= enemiesCount).MaxBy(settings => settings.minEnemies);
    }

    public DisplaySettings? GetDisplaySettings(DisplayMode mode) => m_settingsList.Find(settings => settings.displayMode == mode);

    public record DisplaySettings(DisplayMode displayMode, int minEnemies, float enemyContainerScale, float spacing);
}
