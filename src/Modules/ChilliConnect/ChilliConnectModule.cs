namespace QModules.ChilliConnect;

/// <summary>The connection to the backend. There is none yet, so nobody is ever logged in.</summary>
public static class ChilliConnectModule
{
    public static bool isLoggedIn => false;

    public static Task<bool> LoginAsync() => Task.FromResult(isLoggedIn);
}
