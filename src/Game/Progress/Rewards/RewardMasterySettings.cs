namespace Mirelo;

/// <summary>The trophies for a match, by the highest mastery level that the Gub has reached.</summary>
public class RewardMasterySettings : SettingsAsset
{
    public List<RewardSettings> m_settings = [];

    /// <summary>So many trophies more or less, at random.</summary>
    public int m_spread = 5;

    private static RewardMasterySettings Instance => Resources.Require<RewardMasterySettings>("Settings/RewardsMasterySettigs");

    /// <summary>0 for a level without an entry.</summary>
    public static int GetResultTrophies(int currentMasteryLevel, bool won)
    {
        if (currentMasteryLevel < 0 || currentMasteryLevel >= Instance.m_settings.Count)
            return 0;
        var settings = Instance.m_settings[currentMasteryLevel];
        return won ? settings.winTrophies : settings.loseTrophies;
    }

    public static int GetSpread() => Instance.m_spread;

    public class RewardSettings
    {
        public int winTrophies;
        public int loseTrophies;
    }
}
