namespace Mirelo;

/// <summary>The trophies for a match, by the highest mastery level that the Gub has reached.</summary>
public class RewardMasterySettings : SettingsAsset
{
    private static RewardMasterySettings s_instance = new();

    public List<RewardSettings> m_settings = [];

    /// <summary>So many trophies more or less, at random.</summary>
    public int m_spread = 5;

    public static void Load(string path) => s_instance = Resources.Require<RewardMasterySettings>(path);

    /// <summary>0 for a level without an entry.</summary>
    public static int GetResultTrophies(int currentMasteryLevel, bool won)
    {
        if (currentMasteryLevel < 0 || currentMasteryLevel >= s_instance.m_settings.Count)
            return 0;
        var settings = s_instance.m_settings[currentMasteryLevel];
        return won ? settings.winTrophies : settings.loseTrophies;
    }

    public static int GetSpread() => s_instance.m_spread;

    public class RewardSettings
    {
        public int winTrophies;
        public int loseTrophies;
    }
}
