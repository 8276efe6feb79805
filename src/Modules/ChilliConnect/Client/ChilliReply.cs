namespace QModules.ChilliConnect;

public enum ChilliErrorCode
{
    UnexpectedError = 0,
    CouldNotConnect = 1,
    InvalidRequest = 1007,
    ExpiredSession = 1003,
    PlayerNotFound = 2002,
    KeyNotFound = 4001,
    ScriptNotFound = 10001,
    ScriptError = 10002,
}

/// <summary>How an operation of the backend ended: with data, or with an error.</summary>
public class ChilliReply
{
    /// <summary>Null after an error.</summary>
    public MultiTypeDictionary? data { get; private init; }
    public ChilliErrorCode errorCode { get; private init; }
    public string errorDescription { get; private init; } = "";
    public MultiTypeDictionary? errorData { get; private init; }

    /// <summary>For the results of the module: the number and the name of the code.</summary>
    public string errorText => $"{(int)errorCode} :: {errorCode}";

    public static ChilliReply FromData(MultiTypeDictionary data) => new() { data = data };

    public static ChilliReply FromError(ChilliErrorCode code, string description, MultiTypeDictionary? details = null) =>
        new() { errorCode = code, errorDescription = description, errorData = details };
}
