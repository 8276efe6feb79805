using System.Text.Json;
using Engine;

namespace QModules.Outside;

/// <summary>Knows which advertisement brought a player, and what that player brings in.</summary>
public interface IAttribution
{
    void TrackAdRevenue(AdRevenue revenue);
}

public sealed record AdRevenue(string source, double revenue, string currency, string network, string unit, string placement);

/// <summary>Writes a line for each call.</summary>
public sealed class LoggedAttribution : IAttribution
{
    public void TrackAdRevenue(AdRevenue revenue) => AppFiles.AddLine("analytics-attribution.jsonl", JsonSerializer.Serialize(revenue));
}
