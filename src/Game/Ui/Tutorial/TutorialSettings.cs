namespace Mirelo;

/// <summary>One stage of the tutorial: the screen that runs it, what leads through it, and for battles the match.</summary>
public class TutorialSettings : SettingsAsset
{
    private const string ArenaFolder = "Arenas/Tutorial/";

    public Template<BaseTutorialProcessor>? tutorialProcessor;
    public string arenaName = "";
    public MatchSettings? matchSettings;
    public ProcessorType processorType;

    /// <summary>After this battle the game goes straight on to the next stage.</summary>
    public bool ignoreResultScreen;

    public int forcedTrophiesWon;
    public int forcedSoftCurrencyWon;

    public bool IsStageSelectionTutorial() => processorType == ProcessorType.StageSelectionScreen;

    public bool IsGameplayTutorial() => processorType == ProcessorType.Gameplay;

    public bool IsGubSelectionTutorial() => processorType == ProcessorType.GubSelectionScreen;

    public bool IsShopTutorial() => processorType == ProcessorType.ShopScreen;

    public bool IsGubPassTutorial() => processorType == ProcessorType.GubPassScreen;

    public bool IsGubInfoTutorial() => processorType == ProcessorType.GubInfoScreen;

    public T? GetArenaAsset<T>() where T : class => Resources.Load<T>(ArenaFolder + arenaName);
}

public enum ProcessorType
{
    StageSelectionScreen,
    Gameplay,
    GubSelectionScreen,
    ShopScreen,
    GubPassScreen,
    GubInfoScreen,
}
