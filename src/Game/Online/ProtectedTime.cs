namespace Mirelo;

/// <summary>The clock for everything that the player must not hurry by changing the device's time.</summary>
public static class ProtectedTime
{
    public static IProtectedTime Instance { get; private set; } = new NotProtectedTime();
}
