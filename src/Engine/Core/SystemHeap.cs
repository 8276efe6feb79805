using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The C library's own store of memory, from which all pictures come. On Linux it learns to keep ever larger pieces and returns
/// little to the system, so the gaps between pictures would grow from scene to scene.
/// </summary>
internal static unsafe class SystemHeap
{
    private const int LargestRest = -1;
    private const int SmallestOwnPiece = -3;

    private static readonly delegate* unmanaged<nuint, int> s_trim = (delegate* unmanaged<nuint, int>)Find("malloc_trim");

    static SystemHeap()
    {
        var set = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (set == null)
            return;
        // Either of them also ends the learning.
        set(SmallestOwnPiece, 2 << 20);
        set(LargestRest, 32 << 20);
    }

    /// <summary>Returns to the system what a scene left behind; takes a few milliseconds at most.</summary>
    public static void Tidy()
    {
        if (s_trim != null)
            s_trim(0);
    }

    private static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, function, out var address)
            ? address : 0;
}
