using System.Text;

namespace Engine;

/// <summary>
/// What came of a request: a status from the server, good or bad, or no reply at all (<see cref="IsNetworkError"/>: no
/// connection, no such host, out of time), which <see cref="Error"/> puts into words.
/// </summary>
public sealed record HttpReply(int Status, byte[] Bytes, string Error)
{
    public bool IsNetworkError => Status == 0;

    public bool IsSuccess => Status is >= 200 and < 300;

    /// <summary>For the log: what kind of failure it is, and the <see cref="Error"/>.</summary>
    public string Failure => (IsNetworkError ? "NetworkError: " : "HttpError: ") + Error;

    /// <summary>In UTF-8, unless a mark at its beginning says otherwise. The mark is no part of it.</summary>
    public string Text => new StreamReader(new MemoryStream(Bytes), Encoding.UTF8).ReadToEnd();
}
