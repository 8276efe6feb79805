/*
 * Reads the system clock directly and always counts as protected, so Synchronise only raises the
 * success event, within the call itself.
 */
namespace Mirelo;

/// <summary>The device's clock.</summary>
public class NotProtectedTime : IProtectedTime
{
    public DateTime Now => DateTime.Now;
    public DateTime UtcNow => DateTime.UtcNow;
    public bool IsProtected => true;

    public void Invalidate()
    {
    }

    public void Restart()
    {
    }

    public void Synchronise() => EventManager.Instance.Raise(new ProtectedTimeSyncEvent { success = true });
}
