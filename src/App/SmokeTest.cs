using System.Diagnostics;
using System.Numerics;
using Engine;

namespace Mirelo.Desktop;

/// <summary>
/// The developer's switch --smoke, for automatic checks from outside. Tells on the console when each scene was first shown
/// and where a button can be clicked (pixels from the window's top left). Once that button answered it lets the game run on
/// for two seconds and quits; when nobody clicks, the program fails after a minute.
/// </summary>
internal sealed class SmokeTest : Component
{
    private const float Patience = 60;
    private const float PlaysOn = 2;

    private Button? m_button;
    private Vector2 m_place;
    private double m_answered = double.MaxValue;
    private string m_shown = "";

    protected override void OnFrame()
    {
        PointOutButton();
        if (Time.UnscaledNow > m_answered + PlaysOn)
            App.Quit();
        if (m_answered == double.MaxValue && Time.UnscaledNow > Patience)
        {
            Console.WriteLine("smoke: no button was clicked");
            Environment.ExitCode = 3;
            App.Quit();
        }
    }

    protected override void OnEndOfFrame()
    {
        if (m_shown == Scenes.Current.Name)
            return;
        m_shown = Scenes.Current.Name;
        var process = Process.GetCurrentProcess();
        var here = process.Threads.Cast<ProcessThread>().FirstOrDefault(thread => thread.Id == process.Id)?.TotalProcessorTime ?? default;
        Console.WriteLine($"smoke: first picture of {m_shown} after {(DateTime.Now - process.StartTime).TotalMilliseconds:0} ms and {Time.FrameCount} frames; "
            + $"{process.TotalProcessorTime.TotalMilliseconds:0} ms of work, {here.TotalMilliseconds:0} ms of it on the main thread");
    }

    /// <summary>Popups fly in, so a button counts once it stands still.</summary>
    private void PointOutButton()
    {
        var button = Scenes.FindComponents<Button>().Find(CanBeClicked);
        if (button == null)
            return;
        var place = ScriptedPlayer.PointOn(button.Object);
        var standsStill = place == m_place;
        m_place = place;
        if (!standsStill || button == m_button)
            return;
        m_button = button;
        Console.WriteLine($"smoke: button {place.X:0} {Screen.Size.Y - place.Y:0} {button.Object.FullName}");
        button.Clicked += () =>
        {
            Console.WriteLine("smoke: the button answered");
            m_answered = Math.Min(m_answered, Time.UnscaledNow);
        };
    }

    private static bool CanBeClicked(Button button) =>
        button.Enabled && button.Interactable && Pointers.Find(ScriptedPlayer.PointOn(button.Object))?.GetInParents<Button>() == button;
}
