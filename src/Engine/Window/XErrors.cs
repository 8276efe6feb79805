using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// On an X display a request that fails ends the process, unless somebody listens. A broken graphics driver fails so, and the
/// game can do without it: until this is disposed, such errors are left to those who look at the result.
/// </summary>
internal sealed unsafe class XErrors : IDisposable
{
    private readonly delegate* unmanaged<nint, nint> m_setHandler;
    private readonly nint m_usual;

    public XErrors()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "XSetErrorHandler", out var address))
            return;
        m_setHandler = (delegate* unmanaged<nint, nint>)address;
        m_usual = m_setHandler((nint)(delegate* unmanaged<nint, nint, int>)&Ignore);
    }

    public void Dispose()
    {
        if (m_setHandler != null)
            m_setHandler(m_usual);
    }

    [UnmanagedCallersOnly]
    private static int Ignore(nint display, nint error) => 0;
}
