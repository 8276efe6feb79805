namespace Mirelo;

/// <summary>The stages of the tutorial in the order in which they are played.</summary>
public class TutorialDatabase : SettingsAsset
{
    public TutorialSettings[] tutorials = [];

    /// <summary>Leads from the main menu to the screen of the current stage.</summary>
    public Template<BaseTutorialProcessor>? wayBack;
}
