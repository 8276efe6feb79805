namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>Takes the text of a configuration, or hears that there is none.</summary>
public interface IGameConfigurationParser
{
    Task ParseData(string text);

    Task HandleFailure();
}
