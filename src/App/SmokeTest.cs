using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Engine;

namespace Mirelo.Desktop;

/// <summary>
/// The developer's switch --smoke, for automatic checks from outside, which play with a real mouse. Tells on the console when each
/// scene was first shown, what can be touched now and where (pixels from the window's top left), and what came of it. It only looks.
/// </summary>
internal sealed class SmokeTest : Component
{
    private const float LooksEvery = 0.25f;

    private readonly HashSet<Button> m_heard = [];
    private Dictionary<SceneObject, Vector2> m_places = [];
    private double m_nextLook;
    private string m_shown = "";
    private string m_told = "";

    protected override void OnCreated() => EventManager.Instance.AddListener<SpellCasted>(OnSpellCasted);

    protected override void OnFrame()
    {
        if (Time.UnscaledNow < m_nextLook)
            return;
        m_nextLook = Time.UnscaledNow + LooksEvery;
        TellWhatCanBeTouched();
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

    /// <summary>Popups fly in, so a control counts once it stands still. Gubs never do.</summary>
    private void TellWhatCanBeTouched()
    {
        var controls = FindControls();
        var standing = controls.Where(control => m_places.TryGetValue(control.Key, out var before) && before == control.Value);
        var touchable = standing.Select(control => Describe(control.Key.Get<SpellButton>() == null ? control.Key.Name : "Spell", control.Value));
        if (GameManager.Instance is { GameHasStarted: true, GameHasEnded: false, HumanPlayer.FirstGub: { } gub })
            touchable = touchable.Append(Describe("Gub", ScriptedPlayer.PointOn(gub.Object)));
        m_places = controls;
        var now = string.Concat(touchable);
        if (now == m_told)
            return;
        m_told = now;
        Console.WriteLine($"smoke: touchable{now}");
    }

    private Dictionary<SceneObject, Vector2> FindControls()
    {
        // A button that has gone would keep its whole scene in memory.
        m_heard.RemoveWhere(button => !button.IsAlive());
        var buttons = Scenes.FindComponents<Button>().Where(button => button.CanBeUsed).ToList();
        foreach (var button in buttons.Where(m_heard.Add))
            button.Clicked += () => TellOfClick(button);
        var spells = Scenes.FindComponents<SpellButton>().Where(spell => spell.spellIsAvailable);
        return buttons.Select(button => button.Object).Concat(Scenes.FindComponents<TextField>().Select(field => field.Object)).Concat(spells.Select(spell => spell.Object))
            .Distinct().Where(ScriptedPlayer.CanReach).ToDictionary(control => control, ScriptedPlayer.PointOn);
    }

    /// <summary>What could be touched before is told anew.</summary>
    private void TellOfClick(Button button)
    {
        Console.WriteLine($"smoke: clicked {button.Name}");
        m_told = "";
    }

    private static string Describe(string name, Vector2 place) =>
        string.Create(CultureInfo.InvariantCulture, $"; {name} {place.X:0} {Screen.Size.Y - place.Y:0}");

    private static void OnSpellCasted(SpellCasted cast)
    {
        if (cast.playerIndex == GameManager.Instance?.HumanPlayer?.index)
            Console.WriteLine($"smoke: cast {cast.spellID}");
    }
}
