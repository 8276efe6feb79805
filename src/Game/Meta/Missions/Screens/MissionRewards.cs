namespace Mirelo;

public static class MissionRewards
{
    /// <summary>The reward and the end of the mission reach the saved document together. A mission that was collected or has gone pays nothing.</summary>
    public static void Pay(MissionKey key, bool isGubPass, CurrencyType currency, int amount)
    {
        if (DailyMissionsManager.instance.GetDailyMissionState(key, isGubPass) != DailyMissionsManager.DailyMissionState.Completed)
            return;
        PayWithoutMission(currency, amount);
        EventManager.Instance.Announce(new DailyMissionCollected { missionKey = key, isGubPass = isGubPass });
    }

    /// <summary>For one that has no room beside the new missions.</summary>
    public static void PayWithoutMission(CurrencyType currency, int amount) => MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
        currency, amount, AnalyticsKeys.PurchaseReasons.MissionCollect, AnalyticsKeys.PurchaseTypes.Free, "");
}
