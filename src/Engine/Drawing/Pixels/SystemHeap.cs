using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The C library's own store of memory, from which all pictures come.</summary>
internal static unsafe class SystemHeap
{
    private const int LargestRest = -1;
    private const int SmallestOwnPiece = -3;

    /// <summary>
    /// The library on Linux learns to keep ever larger pieces, and the gaps between them grow from scene to scene. With these
    /// two set it learns nothing: a picture goes back to the system at once, small things stay at hand.
    /// </summary>
    public static void ReturnLargePieces()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out var address))
            return;
        var set = (delegate* unmanaged<int, int, int>)address;
        set(SmallestOwnPiece, 256 << 10);
        set(LargestRest, 32 << 20);
    }
}
