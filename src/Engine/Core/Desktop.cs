using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

/// <summary>What the machine around the window offers. Tests and tools for developers may set answers of their own.</summary>
public static class Desktop
{
    private static string? s_language;
    private static bool? s_isOnline;

    static Desktop() => App.OnReset(Reset);

    /// <summary>The player's language in two or three letters, like "en"; empty when the machine doesn't tell.</summary>
    public static string Language
    {
        get => s_language ??= ReadLanguage();
        set => s_language = value;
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

    private static bool OpenOutside(Uri address) => SDL_OpenURL(address.AbsoluteUri);

    private static unsafe string ReadLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        return locales is { Count: > 0 } ? Marshal.PtrToStringUTF8((nint)locales[0].language) ?? "" : "";
    }

    private static void Reset()
    {
        s_language = null;
        s_isOnline = null;
        Opener = OpenOutside;
    }
}
