namespace QModules.VersionChecker;

public enum EVersionStatus
{
    UP_TO_DATE,
    UPDATE_AVAILABLE,
    DEPRECATED,
    ERROR,
}

/// <summary>Compares this version with the newest and the oldest that may play. No list of versions is published yet.</summary>
public static class VersionChecker
{
    public static void Initialize()
    {
    }

    public static Task<EVersionStatus> GetVersionStatusAsync() => Task.FromResult(EVersionStatus.ERROR);

    /// <summary>Asks the player to update where that is due, and ends with the answer.</summary>
    public static Task DoDefaultFlowAsync(EVersionStatus status) => Task.CompletedTask;
}
