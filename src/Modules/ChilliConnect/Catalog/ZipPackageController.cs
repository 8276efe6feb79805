using Engine;

namespace QModules.ChilliConnect;

/// <summary>Fetches a package of texts.</summary>
public static class ZipPackageController
{
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(12);

    /// <summary>Always answers, for better or worse; only a body that is no archive throws.</summary>
    public static async Task<ZipPackageResponse> Download(string url)
    {
        var reply = await Http.Get(url, s_patience);
        if (reply.IsSuccess)
            return new ZipPackageResponse { wasSuccessful = true, data = Zip.ReadTexts(reply.Bytes) };
        return new ZipPackageResponse
        {
            error = reply.Status.ToString(),
            errorText = reply.Failure,
        };
    }
}

public class ZipPackageResponse
{
    public bool wasSuccessful;
    public Dictionary<string, string> data = [];
    public string error = "";
    public string errorText = "";
}
