using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Win32;
using static SDL.SDL3;

namespace Engine;

/// <summary>What the machine around the window offers. Tests and tools for developers may set answers of their own.</summary>
public static class Desktop
{
    private static string? s_language;
    private static bool? s_isOnline;
    private static string? s_deviceId;

    static Desktop() => App.OnReset(Reset);

    /// <summary>The player's language in two or three letters, like "en"; empty when the machine doesn't tell.</summary>
    public static string Language
    {
        get => s_language ??= ReadLanguage();
        set => s_language = value;
    }

    /// <summary>Tells this user on this machine from all others, without saying who they are.</summary>
    public static string DeviceId
    {
        get => s_deviceId ??= ReadDeviceId();
        set => s_deviceId = value;
    }

    public static bool IsOnline
    {
        get => s_isOnline ?? NetworkInterface.GetIsNetworkAvailable();
        set => s_isOnline = value;
    }

    /// <summary>Hands an address to the player's own programs.</summary>
    public static Func<Uri, bool> Opener { get; set; } = OpenOutside;

    /// <summary>Shows a web page or begins a mail; false when that can't be done. Files and programs are never opened.</summary>
    public static bool Open(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto" && Opener(uri);

    /// <summary>Shows a message outside of the window; false when this desktop can't. Tests and tools may set another way.</summary>
    public static Func<string, string, bool> Notify { get; set; } = NotifyOutside;

    private static bool NotifyOutside(string title, string text)
    {
        // By their whole paths: else a file of that name in the folder from which the game was started would run in their place.
        string[] command = OperatingSystem.IsMacOS()
            ? ["/usr/bin/osascript", "-e", "on run texts", "-e", "display notification (item 2 of texts) with title (item 1 of texts)", "-e", "end run", title, text]
            : ["/usr/bin/notify-send", $"--app-name={App.Name}", "--", title, text];
        try
        {
            using var started = OperatingSystem.IsWindows() ? null : Process.Start(command[0], command[1..]);
            return started != null;
        }
        catch (Win32Exception)
        {
            return false; // there is no such program
        }
    }

    private static bool OpenOutside(Uri address) => SDL_OpenURL(address.AbsoluteUri);

    private static unsafe string ReadLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        return locales is { Count: > 0 } ? Marshal.PtrToStringUTF8((nint)locales[0].language) ?? "" : "";
    }

    private static string ReadDeviceId() => ReadMachineId() is { Length: > 8 } machine
        ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(machine + Environment.UserName)))[..32]
        : Guid.NewGuid().ToString("N"); // the caller keeps the one it gets

    private static unsafe string? ReadMachineId()
    {
        if (OperatingSystem.IsWindows())
            return Registry.GetValue(@"HKEY_LOCAL_MACHINE\SOFTWARE\Microsoft\Cryptography", "MachineGuid", null) as string;
        if (!OperatingSystem.IsMacOS())
            return new[] { "/etc/machine-id", "/var/lib/dbus/machine-id" }.Select(ReadIfAllowed).FirstOrDefault(text => text.Length > 8);
        Guid id;
        var longestWait = stackalloc long[] { 1, 0 }; // in seconds and nanoseconds
        return ReadMacId(&id, longestWait) == 0 ? id.ToString() : null;
    }

    /// <summary>A sandbox may hide a file, or leave a link to it that leads nowhere.</summary>
    private static string ReadIfAllowed(string file)
    {
        try
        {
            return File.ReadAllText(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    [DllImport("libc", EntryPoint = "gethostuuid")]
    private static extern unsafe int ReadMacId(Guid* id, long* longestWait);

    private static void Reset()
    {
        s_deviceId = null;
        s_language = null;
        s_isOnline = null;
        Opener = OpenOutside;
        Notify = NotifyOutside;
    }
}
