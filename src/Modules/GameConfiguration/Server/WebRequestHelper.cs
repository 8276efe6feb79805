using Engine;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>Sends the module's web requests and leaves a line about each in the log.</summary>
internal static class WebRequestHelper
{
    public static Task<HttpReply> StartWebRequest(string url, Func<string, Task<HttpReply>> send)
    {
        GameConfigDebug.Log("SendRequest :: url: " + url);
        return send(url);
    }
}
