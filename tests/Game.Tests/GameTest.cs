using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

/// <summary>A fresh application for each test, its frames driven by hand and its log lines kept.</summary>
[OnMainThread]
public abstract class GameTest : IDisposable
{
    private static readonly string[] s_keptKeys = [PreferenceKeys.PlayerProgressData, PreferenceKeys.PreferenceVersion, "QueuedRewards"];

    protected readonly List<(LogLevel Level, string Text)> Logged = [];

    /// <summary>The messages of those kinds that the test listens to.</summary>
    protected readonly List<GameEvent> Raised = [];

    /// <summary>The game's own. Other tests play without any, as if the player had finished it.</summary>
    protected static readonly TutorialDatabase Tutorial;

    static GameTest()
    {
        App.UseContent(Content.ContentAssembly.Assembly);
        Tutorial = Resources.Require<TutorialDatabase>("Settings/Tutorial");
        UseTutorial(new TutorialDatabase());
    }

    protected GameTest()
    {
        App.Reset();
        Screen.Resize(1920, 1080);
        Rng.Seed(1);
        Desktop.Language = "en";
        Log.Written += Keep;
    }

    public virtual void Dispose()
    {
        Log.Written -= Keep;
        App.Reset();
    }

    protected IEnumerable<string> Errors => Logged.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    protected static void UseTutorial(TutorialDatabase tutorial)
    {
        Resources.Register("Settings/Tutorial", () => tutorial);
        // Another test may have put the assets back in a finished state.
        GubAssetsDatabase.Instance.tutorialDatabase = tutorial;
    }

    /// <summary>Runs the game on a configuration with one empty row in each table that it can't do without.</summary>
    protected static ConfigData UseConfig(Action<ConfigData>? fill = null)
    {
        var config = new ConfigData
        {
            general = [new General()],
            gubs = [new Gubs { id = "Origin" }],
            eventCountries = [new EventCountries()],
            leaderboard = [new Leaderboard()],
            gachaPoolItems = [new GachaPoolItems()],
            hexMapCells = [new HexMapCells()],
        };
        fill?.Invoke(config);
        Assert.True(Settings.OnConfigDataLoaded(config));
        return config;
    }

    protected static void Frame(float seconds = 0.02f) => GameLoop.FrameUndrawn(seconds);

    /// <summary>Runs frames of a fiftieth of a second for so long.</summary>
    protected static void Run(float seconds)
    {
        for (var i = 0; i < seconds * 50 - 0.01f; i++)
            Frame();
    }

    /// <summary>Runs frames until it is done. Who only waited for it would keep it from going on.</summary>
    protected static T Finish<T>(Task<T> task)
    {
        Finish((Task)task);
        return task.Result;
    }

    protected static void Finish(Task task)
    {
        for (var i = 0; i < 2000 && !task.IsCompleted; i++)
        {
            Frame();
            Thread.Sleep(1);
        }
        Assert.True(task.IsCompletedSuccessfully, "It never ended");
    }

    /// <summary>Presses on through all that "GachaScene" shows, to its end.</summary>
    protected static void TakeRewards(ScriptedPlayer player)
    {
        player.WaitFor(() => Scenes.IsLoaded("GachaScene"), what: "the rewards");
        for (var i = 0; i < 60 && Scenes.IsLoaded("GachaScene"); i++)
        {
            player.PressKey(Key.Escape);
            player.Run(0.3f);
        }
        Assert.False(Scenes.IsLoaded("GachaScene"));
    }

    /// <summary>Ends the game at once. The next one finds the progress as it was saved at the end of the frame.</summary>
    protected void EndGame()
    {
        Frame();
        var texts = s_keptKeys.Where(Preferences.HasKey).ToDictionary(key => key, key => Preferences.GetString(key));
        App.Reset();
        foreach (var (key, text) in texts)
            Preferences.SetString(key, text);
        Logged.Clear();
    }

    /// <summary>A playing game's files, as if it had ended now.</summary>
    protected static void CopyFolder(string from, string to)
    {
        // Half of a file under way is never read.
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".new", StringComparison.Ordinal)))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            Assert.True(SpinWait.SpinUntil(() => TryCopy(file, copy), TimeSpan.FromSeconds(10)), file);
        }
    }

    /// <summary>False while the game puts a new file in its place.</summary>
    private static bool TryCopy(string file, string copy)
    {
        try
        {
            File.Copy(file, copy, overwrite: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    protected void ListenTo<T>() where T : GameEvent => EventManager.Instance.AddListener<T>(new Ear<T>(Raised).Hear);

    private void Keep(LogLevel level, string text) => Logged.Add((level, text));

    private class Ear<T>(List<GameEvent> raised) where T : GameEvent
    {
        public void Hear(T message) => raised.Add(message);
    }
}
