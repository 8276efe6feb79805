namespace Mirelo;

/// <summary>The numbers of a mode, given to each arena of that mode.</summary>
public class GameModeStats : SettingsAsset
{
    /// <summary>The match has a countdown after which the water rises; never in a tutorial.</summary>
    public bool suddenDeath = true;

    /// <summary>A player wins when it has enough Gubs.</summary>
    public bool winByGubsQuantity = true;
}

public class ClassicGameModeStats : GameModeStats;
