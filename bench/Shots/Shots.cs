/*
 * Draws the pictures that the other classes describe and saves them as PNG files. Run filters what
 * All yields by name and, for each size, resets the application, fixes chance and time, loads the
 * settings, lets the shot act on a new HeadlessScreen and saves the result. All gathers scenes,
 * methods marked with Shot and the generated lists into one sequence of names and actions. After
 * saving, Criticise looks for bad texts, except in galleries. The language is static, so that
 * Speak can set it again after a reset.
 */
using System.Reflection;
using Mirelo.Content;
using QModules.Localization;

namespace Mirelo.Bench;

/// <summary>Draws everything that can be looked at to files, without a display.</summary>
internal static class Shots
{
    private static readonly (int Width, int Height)[] s_sizes = [(1920, 1080), (960, 540)];

    private static string s_language = "English";

    [Verb("shots", "DIR [NAME [WIDTHxHEIGHT [LANGUAGE]]]: draws every scene and marked picture, or those whose name holds NAME, to PNG files at two sizes or this one; LONGEST is a language too")]
    public static void Run(string[] arguments)
    {
        var folder = arguments.FirstOrDefault("shots");
        var wanted = arguments.ElementAtOrDefault(1) ?? "";
        s_language = arguments.ElementAtOrDefault(3) ?? s_language;
        var sizes = arguments.Length > 2 ? [ReadSize(arguments[2])] : s_sizes;
        var isAnyDrawn = false;
        // An empty name is contained in all names, so leaving NAME out draws everything. The case
        // of the letters doesn't matter: "hud" finds HudStart.
        foreach (var (name, show) in All().Where(shot => shot.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase)))
            foreach (var (width, height) in sizes)
            {
                // The reset comes first, as what follows belongs to the new state. Each size
                // starts from here too, so no picture depends on the one before it.
                App.Reset();
                // So that the same code draws the same pictures, to be compared.
                Rng.Seed(1);
                Time.Device = new HandClock(new DateTimeOffset(2030, 1, 1, 13, 0, 0, TimeSpan.Zero));
                Speak();
                Settings.LoadBuiltIn();
                GachaSettings.Initialize();
                GubPassFullConfig.Initialize();
                _ = GubPassSeasonManager.Instance;
                using var screen = new HeadlessScreen(width, height);
                show(screen);
                screen.Settle(20);
                var file = Path.Combine(folder, $"{name}-{width}.png");
                screen.Save(file);
                Console.WriteLine($"shot {file} png");
                isAnyDrawn = true;
                // Comes after the save, because the critic lets the scene run on for two seconds.
                if (!IsGallery(name))
                    Criticise(screen);
            }
        if (isAnyDrawn)
            return;
        Console.WriteLine($"No scene or marked picture has '{wanted}' in its name");
        // A misspelt name draws nothing, and the exit code lets a calling script notice.
        Environment.ExitCode = 1;
    }

    /// <summary>Shows things small, half covered or at the edge on purpose.</summary>
    private static bool IsGallery(string name) => name == "Offers" || name.StartsWith("Ui") || name.StartsWith("DebugMenu");

    /// <summary>Tells of texts that are cut off or lie over each other, below the file's name.</summary>
    private static void Criticise(HeadlessScreen screen)
    {
        using var findings = new Findings(screen, null);
        var critic = new ScreenCritic(findings);
        // Looks twice, two seconds apart, to catch texts that appear or move meanwhile.
        critic.Look();
        screen.Run(2);
        critic.Look();
    }

    /// <summary>After each reset of the application.</summary>
    internal static void Speak()
    {
        Engine.Desktop.Language = "en";
        Speak(s_language);
    }

    /// <param name="language">Or one of the modes for developers.</param>
    internal static void Speak(string language)
    {
        // The debug modes are tried first, and their names must match in case; all other text goes
        // on as a language.
        if (Enum.TryParse<DebugMode>(language, out var mode))
            Localization.StartDebugMode(mode);
        else
            Localization.SetLanguage(language);
    }

    /// <summary>Like "960x540".</summary>
    internal static (int Width, int Height) ReadSize(string text)
    {
        // Needs a small x between two whole numbers: "960X540" fails in int.Parse, and "960" alone
        // in reading the second side.
        var sides = text.Split('x');
        return (int.Parse(sides[0]), int.Parse(sides[1]));
    }

    /// <summary>
    /// Yields lazily, so later names are made while earlier pictures are already drawn, between
    /// resets. No shot may rely on state from the time it was listed.
    /// </summary>
    private static IEnumerable<(string Name, Action<HeadlessScreen> Show)> All()
    {
        foreach (var scene in SceneSetups.Names)
            yield return (scene, screen =>
            {
                Scenes.Load(scene);
                screen.Run(2);
            });
        // A marked method must be static, take a HeadlessScreen and return nothing, or
        // CreateDelegate throws when the sequence reaches it, even if the filter would have
        // dropped its name.
        foreach (var assembly in (Assembly[])[ContentAssembly.Assembly, Assembly.GetExecutingAssembly()])
            foreach (var (method, mark) in MarkedMethods.Find<ShotAttribute>(assembly))
                yield return (mark.Name, method.CreateDelegate<Action<HeadlessScreen>>());
        foreach (var shot in ArenaShots.All().Concat(ArenaShots.Lands()).Concat(ArtefactShots.All()).Concat(SpellShots.All()))
            yield return shot;
    }
}
