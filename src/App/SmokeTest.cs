using System.Diagnostics;
using Engine;

namespace Mirelo.Desktop;

/// <summary>
/// The developer's switch --smoke, for automatic checks: tells on the console when the first picture was shown, waits for a
/// click, plays on for a second and quits. Without a click it quits after a while and the program fails.
/// </summary>
internal sealed class SmokeTest : Component
{
    private const float Patience = 30;

    private double? m_clicked;
    private bool m_isShown;

    protected override void OnFrame()
    {
        if (Input.PointerUp && m_clicked == null)
        {
            m_clicked = Time.UnscaledNow;
            Console.WriteLine($"smoke: clicked at {Input.PointerPosition.X:0} {Input.PointerPosition.Y:0}");
        }
        if (m_clicked != null && Time.UnscaledNow > m_clicked + 1)
            App.Quit();
        if (m_clicked == null && Time.UnscaledNow > Patience)
        {
            Console.WriteLine("smoke: nobody clicked");
            Environment.ExitCode = 3;
            App.Quit();
        }
    }

    protected override void OnEndOfFrame()
    {
        if (m_isShown)
            return;
        m_isShown = true;
        var sinceStart = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Console.WriteLine($"smoke: first picture after {sinceStart.TotalMilliseconds:0} ms");
    }
}
