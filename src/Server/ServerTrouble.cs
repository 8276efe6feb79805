using System.Net;

namespace Mirelo.Server;

/// <summary>What goes wrong on purpose, for tests and developers.</summary>
public sealed record ServerTrouble
{
    /// <summary>
    /// The calls that it befalls, by a part of their names: "/time", "/packages/catalog", "LogIn", "GET_DATA_INTERFACE SAVEGAME";
    /// empty for all.
    /// </summary>
    public string At { get; init; } = "";

    public bool IsOffline { get; init; }
    public HttpStatusCode? Status { get; init; }
    public TimeSpan Delay { get; init; }

    /// <summary>Stands in the place of the right answer.</summary>
    public string? Body { get; init; }

    /// <summary>The work is done, but its answer is lost.</summary>
    public bool LosesAnswer { get; init; }
}
