namespace Engine;

/// <summary>
/// Holds a data folder for one copy of the program, since two would overwrite each other's files: for as long as it runs, or for
/// one change. The system lets go of it when the program ends, however that happens.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    private const int LockedOnLinux = 11;
    private const int LockedOnMac = 35;
    private const int LockedOnWindows = unchecked((int)0x80070020);

    private readonly FileStream? m_lock;

    private FolderClaim(FileStream? held) => m_lock = held;

    /// <summary>Null when another copy holds the folder. One that can't be written needs no holding.</summary>
    /// <param name="isPrivate">If there is none yet, the new one is for this user's eyes only.</param>
    public static FolderClaim? Take(string folder, bool isPrivate = false)
    {
        try
        {
            // Windows closes the user's own folders to others anyway.
            if (isPrivate && !OperatingSystem.IsWindows())
                Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
            Directory.CreateDirectory(folder);
            return new FolderClaim(new FileStream(Path.Combine(folder, "InUse"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException error) when (IsHeld(error))
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return new FolderClaim(null);
        }
    }

    /// <summary>Whether somebody else has the file open and lets nobody in.</summary>
    internal static bool IsHeld(Exception error) => error is IOException { HResult: LockedOnLinux or LockedOnMac or LockedOnWindows };

    public void Dispose() => m_lock?.Dispose();
}
