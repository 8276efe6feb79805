using System.Collections;

namespace Mirelo;

/// <summary>The device's clock.</summary>
public class NotProtectedTime : IProtectedTime
{
    public DateTime Now => Time.DeviceLocal;
    public DateTime UtcNow => Time.DeviceUtc;
    public bool IsProtected => true;

    public void Invalidate()
    {
    }

    public void Restart()
    {
    }

    /// <summary>Has nobody to ask, but answers as late as one who has.</summary>
    public void Synchronise() => AppRoutines.Start(nameof(NotProtectedTime), Answer());

    private static IEnumerator Answer()
    {
        yield return Wait.EndOfFrame;
        EventManager.Instance.Raise(new ProtectedTimeSyncEvent { success = true });
    }
}
