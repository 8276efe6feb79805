/*
 * Logs when a mission chest becomes available, when the info of a chest is asked for and when a
 * chest is opened, with its type and, where given, the reason or origin.
 */
namespace Mirelo;

public partial class AnalyticsController
{
    public void GachaChestOpened(string chestType, string reason) =>
        LogEvent("GACHA_CHEST_OPENED", ("chest_type", chestType), ("reason", reason));

    public void OnGachaInfoButtonPressed(string chestType, string from) =>
        LogEvent("POPUP_GACHA_INFO", ("chest_type", chestType), ("from", from));

    public void OnMissionChestAvailable(EngagementChestData chest) =>
        LogEvent("MISSIONS_CHEST_AVAILABLE", ("chest_type", chest.chestId));
}
