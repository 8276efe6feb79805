/*
 * Holds the outcome of a login, with FromError copying the details of a failed reply.
 */
namespace QModules.ChilliConnect;

/// <summary>How a login ended; without an id it has failed.</summary>
public record LoginResult(string? chilliConnectId, string? catalogVersion)
{
    /// <summary>
    /// Also 0 after a success, and 0 is UnexpectedError too, so wasSuccessful has to be asked
    /// first.
    /// </summary>
    public int errorCode { get; init; }
    public string errorCodeName { get; init; } = "";
    public string errorDescription { get; init; } = "";
    public MultiTypeDictionary? errorData { get; init; }

    public bool wasSuccessful => !string.IsNullOrEmpty(chilliConnectId);

    public static LoginResult FromError(ChilliReply reply) => new(null, null)
    {
        errorCode = (int)reply.errorCode,
        errorCodeName = reply.errorCode.ToString(),
        errorDescription = reply.errorDescription,
        errorData = reply.errorData,
    };
}
