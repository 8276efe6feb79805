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

    public void Synchronise() => EventManager.Instance.Raise(new ProtectedTimeSyncEvent { success = true });
}
