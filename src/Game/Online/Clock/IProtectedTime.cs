namespace Mirelo;

/// <summary>A clock that moving the device's own clock does not change, once it is synchronised.</summary>
public interface IProtectedTime
{
    DateTime Now { get; }
    DateTime UtcNow { get; }

    /// <summary>Whether the clock may be trusted.</summary>
    bool IsProtected { get; }

    void Invalidate();
    void Restart();

    /// <summary>The end is told by <see cref="ProtectedTimeSyncEvent"/>.</summary>
    void Synchronise();
}
