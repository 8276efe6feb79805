/*
 * Reports the unlocking, upgrading and selecting of artefacts and the flow of their shards. The
 * public methods all pass through LogArtefact, which joins the artefact's common parameters with
 * those of the event.
 */
namespace Mirelo;

// Events of the artefacts. Levels are told counted from 1.
public partial class AnalyticsController
{
    public void OnArtefactUnlocked(string artefactId, string reason) => LogArtefact("ARTEFACT_ARTEFACT_UNLOCKED", artefactId, ("reason", reason));

    /// <summary>
    /// Levels come in counted from 0, so both the level and the maximum are raised by one: newLevel
    /// 4 is reported as 5.
    /// </summary>
    public void OnArtefactUpgraded(string artefactId, int newLevel) =>
        LogArtefact("ARTEFACT_ARTEFACT_UPGRADED", artefactId, ("level", newLevel + 1), ("max_level", ArtefactManager.Instance.GetMaxLevel(artefactId) + 1));

    public void OnArtefactSelected(string artefactId) => LogArtefact("ARTEFACT_ARTEFACT_SELECTED", artefactId);

    public void OnArtefactShardsGained(string artefactId, int value, string reason) =>
        LogArtefact("ARTEFACT_SHARDS_GAINED", artefactId, ("value", value), ("reason", reason));

    public void OnArtefactShardsSpent(string artefactId, int value, int level) =>
        LogArtefact("ARTEFACT_SHARDS_SPENT", artefactId, ("value", value), ("level", level + 1));

    /// <summary>
    /// The common parameters stand first, and Make lets the later value win, so an event's own
    /// parameter replaces a common one of the same key.
    /// </summary>
    private void LogArtefact(string eventName, string artefactId, params (string Key, object? Value)[] parameters) => LogEvent(eventName,
        [.. ArtefactManager.Instance.GetCommonAnalyticsParams(artefactId).Select(common => (common.Key, (object?)common.Value)), .. parameters]);
}
