namespace Mirelo;

/// <summary>Leads a new player over the main menu.</summary>
public class Tutorial9MenuProcessor : BaseTutorialProcessor;

/// <summary>Leads a new player to the first prize on the map.</summary>
public class Tutorial9MenuHexRewardProcessor : BaseTutorialProcessor;
