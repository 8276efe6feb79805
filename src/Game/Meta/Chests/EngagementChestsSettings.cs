namespace Mirelo;

/// <summary>The chests that battle points buy: first those of the tutorial, each once, then the others round and round.</summary>
public class EngagementChestsSettings : SettingsAsset
{
    public List<EngagementChestData> tutorialChests = [];
    public List<EngagementChestData> engagementChests = [];

    private static EngagementChestsSettings Instance => Resources.Require<EngagementChestsSettings>("Settings/EngagementChestsSettings");

    public static int GetTutorialChestAmount() => Instance.tutorialChests.Count;

    public static int GetEngagementChestAmount() => Instance.engagementChests.Count;

    public static EngagementChestData GetTutorialChestByIdx(int index) =>
        Get(Instance.tutorialChests, index, isTutorial: true, "Wrong index for tutorialChests chest! returning first element as fallback idx: ");

    public static EngagementChestData GetEngagementChestByIdx(int index) =>
        Get(Instance.engagementChests, index, isTutorial: false, "Wrong index for engagement chest! returning first element as fallback idx: ");

    /// <summary>In battle points, of the chest that the player is collecting for.</summary>
    public static int GetCurrentChestPrice()
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        var tutorialIndex = progress.GetCurrentTutorialChestIdx();
        var chest = tutorialIndex < GetTutorialChestAmount()
            ? GetTutorialChestByIdx(tutorialIndex)
            : GetEngagementChestByIdx(progress.GetCurrentEngagementChestIdx());
        return chest.battlePointPrice;
    }

    private static EngagementChestData Get(List<EngagementChestData> chests, int index, bool isTutorial, string complaint)
    {
        if (index < 0 || index >= chests.Count)
        {
            QDebug.LogError(complaint + index);
            index = 0;
        }
        return chests[index] with { IsTutorial = isTutorial, Index = index };
    }
}

public record EngagementChestData(string chestId, int battlePointPrice)
{
    /// <summary>Which of the two lists it stands in, and where.</summary>
    public bool IsTutorial { get; init; }

    public int Index { get; init; }

    public override string ToString() => $"Id: {chestId}, index: {Index}, tutorial: {IsTutorial}";
}
