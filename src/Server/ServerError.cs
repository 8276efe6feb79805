namespace Mirelo.Server;

/// <summary>Ends a request with an error that its sender can read.</summary>
internal sealed class ServerError(int code, string message) : Exception(message)
{
    public const int InvalidRequest = 1007;
    public const int ExpiredSession = 1003;
    public const int PlayerNotFound = 2002;
    public const int KeyNotFound = 4001;
    public const int ScriptNotFound = 10001;
    public const int ScriptFailed = 10002;

    public int Code { get; } = code;
}
