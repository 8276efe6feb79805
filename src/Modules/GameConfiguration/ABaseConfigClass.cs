namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>A row of a configuration table. Its public fields are the keys of the row.</summary>
public abstract class ABaseConfigClass
{
    public string id = "";
}
