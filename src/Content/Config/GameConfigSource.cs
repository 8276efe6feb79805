using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Content;

/// <summary>
/// Where the built-in configuration is written by hand: one file for each subject beside this one.
/// <c>bench config --write</c> turns it into Resources/Configs/GameConfig.json, which the game reads.
/// </summary>
public static class GameConfigSource
{
    public static ConfigData Build()
    {
        var config = new ConfigData { variant = "default" };
        var rewards = new RewardBook();
        BattleSource.Fill(config);
        GubSource.Fill(config);
        ArtefactSource.Fill(config);
        MapSource.Fill(config, rewards);
        ChestSource.Fill(config);
        PassSource.Fill(config, rewards);
        MissionSource.Fill(config);
        LiveOpsSource.Fill(config);
        config.rewards = [.. rewards.Rows];
        return config;
    }
}
