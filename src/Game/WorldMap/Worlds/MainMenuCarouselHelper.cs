namespace Mirelo;

/// <summary>Where the worlds of the linear map stand when the main menu opens.</summary>
public static class MainMenuCarouselHelper
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>The last world that is open and was introduced.</summary>
    public static int GetWorldIndexToShowInCarousel()
    {
        var worlds = MetagameInfo.Instance.WorldsData.GetWorldsIds();
        var index = worlds.Count - 1;
        while (index > 0 && !(WorldProgress.GetWorldInfo(worlds[index]).isUnlocked && Progress.IsWorldIntroduced(index)))
            index--;
        return Math.Max(0, index);
    }

    /// <summary>The world after the selected one is open, and the player doesn't know it yet.</summary>
    public static bool NeedToShowWorldUnlockPopup()
    {
        var next = MetagameInfo.Instance.GetSelectedWorldInd() + 1;
        return next < MetagameInfo.Instance.WorldsData.GetWorldsCount() && Progress.IsWorldUnlocked(next) && !Progress.IsWorldIntroduced(next);
    }
}
