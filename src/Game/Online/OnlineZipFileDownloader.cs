/*
 * Downloads an archive and hands its texts to a callback. Download returns at once; DownloadAsync
 * waits for the reply, and OnRequestComplete picks the callback from the reply's success and from
 * what TryDecompress makes of the bytes.
 */
namespace Mirelo;

/// <summary>Fetches an archive of texts; one of the two callbacks hears how it ended.</summary>
public class OnlineZipFileDownloader(Action<Dictionary<string, string>> onDownloaded, Action<int, string> onDownloadedError)
{
    private static readonly TimeSpan m_timeout = TimeSpan.FromSeconds(20);

    public void Download(string url) => DownloadAsync(url).Unattended();

    private async Task DownloadAsync(string url)
    {
        Log.Info("[Online] SendRequest :: url: " + url);
        OnRequestComplete(await Http.Get(url, m_timeout));
    }

    private void OnRequestComplete(HttpReply reply)
    {
        if (!reply.IsSuccess)
        {
            onDownloadedError(reply.Status, reply.Failure);
            return;
        }
        Log.Info($"[Online] Response data size: {reply.Bytes.Length} bytes");
        // Only null means failure, so an empty dictionary still counts as downloaded. The error
        // callback then gets the status of a successful request, and only the text tells what went
        // wrong.
        if (TryDecompress(reply.Bytes, out var fault) is { } texts)
            onDownloaded(texts);
        else
            onDownloadedError(reply.Status, "Download didn't succeed, but also didn't failed correctly: " + fault);
    }

    private static Dictionary<string, string>? TryDecompress(byte[] archive, out string fault)
    {
        fault = "";
        try
        {
            return Zip.ReadTexts(archive);
        }
        catch (InvalidDataException error)
        {
            fault = error.Message;
            return null;
        }
    }
}
