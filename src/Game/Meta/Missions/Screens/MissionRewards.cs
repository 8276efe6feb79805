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

    /// <summary>For one that new missions have replaced, perhaps by another of the same key.</summary>
    public static void PayWithoutMission(CurrencyType currency, int amount) => MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
        currency, amount, AnalyticsKeys.PurchaseReasons.MissionCollect, AnalyticsKeys.PurchaseTypes.Free, "");
}
