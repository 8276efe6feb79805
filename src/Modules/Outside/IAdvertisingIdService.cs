using Engine;

namespace QModules.Outside;

/// <summary>The number by which advertisers know a device.</summary>
public interface IAdvertisingIdService
{
    /// <summary>
    /// False when the request is refused, and then nobody answers. Else the answer (id, whether tracking is allowed, error)
    /// comes later, on any thread.
    /// </summary>
    bool Request(Action<string, bool, string> reply);
}

/// <summary>A number of chance, made once for each device.</summary>
public sealed class TestAdvertisingId : IAdvertisingIdService
{
    private const string FileName = "Outside/AdvertisingId.txt";

    public bool Request(Action<string, bool, string> reply)
    {
        var id = AppFiles.Read(FileName) ?? Make();
        var isAllowed = !OutsideWorld.Has(OutsideOption.LimitedTracking);
        SideWork.Run(() => reply(id, isAllowed, "")).Unattended();
        return true;
    }

    private static string Make()
    {
        var id = Guid.NewGuid().ToString();
        AppFiles.Write(FileName, id);
        return id;
    }
}
