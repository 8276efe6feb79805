/*
 * Logs a finished match, taking its result from the report.
 */
namespace Mirelo;

public partial class AnalyticsController
{
    public void OnMatchPlayed(bool isTutorial)
    {
    }

    public void OnMatchFinished(MatchReport report) => LogEvent("GAME_MATCH_COMPLETED", ("result", report.result));
}
