using System.Diagnostics;
using System.Numerics;
using Engine;

namespace Mirelo.Desktop;

/// <summary>
/// The developer's switch --smoke, for automatic checks from outside. Tells on the console when the first picture was shown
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
    private bool m_isShown;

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
        if (m_isShown)
            return;
        m_isShown = true;
        var sinceStart = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Console.WriteLine($"smoke: first picture after {sinceStart.TotalMilliseconds:0} ms");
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
