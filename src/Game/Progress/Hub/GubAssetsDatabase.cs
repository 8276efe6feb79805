namespace Mirelo;

/// <summary>What is built into the game and belongs to no single scene. The resource is called "GubAssetDatabase".</summary>
public partial class GubAssetsDatabase : SettingsAsset
{
    public TutorialDatabase tutorialDatabase = new();
    public CurrencyDatabase CurrencyDB = new();
    public RewardInventory rewardInventory = new();
    public IngameProducts? ingameProducts;

    public static GubAssetsDatabase Instance => Resources.Require<GubAssetsDatabase>("GubAssetDatabase");

    public int NumTutorialStages() => tutorialDatabase.tutorials.Length;
}
