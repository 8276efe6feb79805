using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Files that neither a crash nor a damaged disk may lose. The first line is a seal that tells whether the rest is whole, and
/// each writing leaves the file before it as "name.previous", which stands in when the newest can't be read. What is damaged is
/// never overwritten but set aside.
/// </summary>
internal static class DurableFile
{
    private const string PreviousEnd = ".previous";

    /// <summary>A mark, the sum in hexadecimal digits and the end of the line.</summary>
    private const int SealLength = 18;

    /// <summary>Returns when the content is safely on the disk. Whatever happens meanwhile leaves the old one or the new one whole.</summary>
    public static void Write(string file, byte[] content) => Patiently(() =>
    {
        file = Follow(file);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var fresh = file + ".new";
        File.Delete(fresh); // a link would lead the writing elsewhere
        // A disk behind a network may notice only at the flush that it is full, and on Linux a flush that fails says nothing. Writing
        // through to the disk does.
        using (var stream = File.Create(fresh, SealLength + content.Length, FileOptions.WriteThrough))
        {
            stream.Write(SealOf(content));
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        if (File.Exists(file))
            File.Replace(fresh, file, file + PreviousEnd);
        else
            File.Move(fresh, file);
        // The new name reaches the disk with the next change of the file that is flushed, and not before.
        using var placed = File.OpenHandle(file, access: FileAccess.ReadWrite);
        RandomAccess.FlushToDisk(placed);
    });

    /// <summary>
    /// The newest content that can be read, or null. <paramref name="parse"/> throws a <see cref="FormatException"/> when it can't
    /// use a content. Only one that notices any damage itself may take files without a seal.
    /// </summary>
    public static T? Read<T>(string file, Func<byte[], T> parse, out FileDamage damage, bool mayLackSeal = false) where T : class
    {
        damage = FileDamage.None;
        var link = file;
        file = Follow(file);
        var previous = file + PreviousEnd;
        // A link still exists when it leads nowhere, say to a drive that isn't there yet. Nothing new may begin in its place.
        if (!File.Exists(file) && !File.Exists(previous))
            return File.Exists(link) ? throw new FileNotFoundException($"'{file}' isn't there") : null;
        if (TryRead(file, parse, mayLackSeal, out var reason) is { } newest)
            return newest;

        SetAside(file);
        var older = TryRead(previous, parse, mayLackSeal, out _);
        damage = older != null ? FileDamage.Repaired : FileDamage.Lost;
        if (older != null)
            PutInPlace(previous, file);
        Log.Error($"The file '{file}' is damaged ({reason}) and was set aside. {(older != null ? "The one before it stands in." : "There is no other.")}");
        return older;
    }

    private static void PutInPlace(string previous, string file)
    {
        try
        {
            File.Copy(previous, file);
        }
        catch (IOException)
        {
            // A full disk has no room for a second one.
            File.Move(previous, file, overwrite: true);
        }
    }

    /// <summary>
    /// Who keeps a file elsewhere, say in a folder that two machines share, leaves a link to it that has to stay. Links may also come
    /// with a stranger's saved game and lead to what a shell runs at its start: one to a file of another kind is itself replaced.
    /// </summary>
    private static string Follow(string file) =>
        File.Exists(file) && File.ResolveLinkTarget(file, returnFinalTarget: true)?.FullName is { } target
        && (Path.GetExtension(target) == Path.GetExtension(file) || File.Exists(target + PreviousEnd)) ? target : file;

    private static T? TryRead<T>(string file, Func<byte[], T> parse, bool mayLackSeal, out string reason) where T : class
    {
        reason = "it is missing";
        if (!File.Exists(file))
            return null;
        try
        {
            byte[] bytes = [];
            Patiently(() => bytes = File.ReadAllBytes(file));
            return parse(Unseal(bytes, mayLackSeal));
        }
        catch (FormatException error)
        {
            reason = error.Message;
            return null;
        }
    }

    /// <summary>
    /// A virus scanner or a backup may hold a file for a moment, just because it has changed. Windows then refuses it, each time for another reason.
    /// </summary>
    private static void Patiently(Action work)
    {
        for (var triesLeft = 10; ; triesLeft--)
            try
            {
                work();
                return;
            }
            catch (Exception error) when (triesLeft > 0 && (FolderClaim.IsHeld(error) || OperatingSystem.IsWindows() && error is IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(50);
            }
    }

    private static byte[] SealOf(ReadOnlySpan<byte> content) =>
        Encoding.ASCII.GetBytes($"#{Convert.ToHexString(SHA256.HashData(content).AsSpan(0, 8))}\n");

    private static byte[] Unseal(byte[] bytes, bool mayLackSeal)
    {
        // On the way from another machine an editor or a transfer may have put its mark before the text and turned all line ends.
        if (bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble))
            bytes = bytes[Encoding.UTF8.Preamble.Length..];
        if (bytes.AsSpan().IndexOf("\r\n"u8) == SealLength - 1)
            bytes = [.. bytes.Where(one => one != '\r')];
        if (bytes.Length < SealLength || bytes[0] != '#' || bytes[SealLength - 1] != '\n')
            return mayLackSeal ? bytes : throw new FormatException("it has no seal");
        var content = bytes[SealLength..];
        if (!SealFits() && content is [.., (byte)'\n'])
            content = content[..^1]; // editors end the last line too
        return SealFits() ? content : throw new FormatException("its seal doesn't fit");

        bool SealFits() => SealOf(content).AsSpan().SequenceEqual(bytes.AsSpan(0, SealLength));
    }

    private static void SetAside(string file)
    {
        if (File.Exists(file))
            File.Move(file, $"{file}.damaged-{Time.DeviceUtc:yyyyMMdd-HHmmss-fff}", overwrite: true);
    }
}

/// <summary>What happened to a stored file: nothing, the one before it stands in, or nothing of it could be read.</summary>
public enum FileDamage { None, Repaired, Lost }
