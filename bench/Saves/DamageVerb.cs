/*
 * Tests how the game starts on damaged stored files. Run plays one grown player into a home, notes
 * the progress, and for each round copies that home, damages the copy and hands it to Try. Try
 * starts the game through Start, which lets Answer deal with popups, and compares the progress
 * then with the one noted. The errors and the sign that the player was told something are shared
 * static state, which Try clears before each start. One complaint is enough for exit code 1.
 */
using System.Text;
using System.Text.Json.Nodes;

namespace Mirelo.Bench;

/// <summary>
/// Damages what a grown player has stored, one place at a time, and starts the game on it. It has to reach the main menu with
/// everything that the player had, or with a word about what is lost.
/// </summary>
internal static class DamageVerb
{
    private const string Menu = "StageSelectScene";

    /// <summary>Each stands in the place of any member of the document.</summary>
    private static readonly string[] s_wrongValues = ["null", "\"text\"", "-2000000000", "2000000000", "1e300", "true", "[]", "{}", "[null]", "{\"a\":null}"];

    /// <summary>
    /// Filled by the log handler that Run adds once; it keeps collecting through all starts, so Try
    /// has to empty it.
    /// </summary>
    private static readonly List<string> s_errors = [];

    /// <summary>Whether the start had a word for the player.</summary>
    private static bool s_isTold;

    /// <summary>
    /// The progress as plain values, so that a record's own equality finds any difference between
    /// before and after.
    /// </summary>
    private readonly record struct Progress(string Nickname, int Coins, int Gems, int Gubs, int Artefacts, int Cells)
    {
        public static Progress Now
        {
            get
            {
                var hub = MetagameInfo.Instance;
                return new Progress(hub.PlayerProgress.GetPlayerNickname(), hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft),
                    hub.CurrencyManager.GetStoredAmount(CurrencyType.Hard), hub.PlayerProgress.GetGubUnlockedAmount(),
                    hub.PlayerProgress.GetArtefactProgressData().artefactsData.Count(artefact => artefact.isUnlocked),
                    hub.PlayerProgress.GetHexMapProgressData().cells.Count(cell => cell.isCompleted));
            }
        }
    }

    [Verb("damages", "N [--seed S]: damages N places of a player's stored files, starts the game on each and tells what is lost without a word")]
    public static void Run(string[] arguments)
    {
        var count = int.Parse(arguments.FirstOrDefault(argument => !argument.StartsWith('-')) ?? "100");
        var random = new SteadyRandom(int.Parse(Matches.Option(arguments, "--seed") ?? "1"));
        Log.Written += (level, message) =>
        {
            if (level == LogLevel.Error)
                s_errors.Add(message);
        };
        using var whole = new PlayerHome();
        var had = PlayForLong(whole);
        // Found once on the whole home; the paths fit each copy, because a copy holds the same
        // document until it is damaged.
        var places = FindPlaces(ReadDocument(whole));
        var bad = 0;
        for (var i = 0; i < count; i++)
        {
            using var tried = PlayerHome.CopyOf(whole);
            var isReadable = false;
            // Rounds 0, 4, 8 and so on hit raw bytes, the others replace one value. Only a
            // replaced value can set isReadable, so after damage to bytes the progress is always
            // compared.
            var damage = i % 4 == 0 ? DamageFile(tried, random)
                : DamageDocument(tried, places[random.Next(places.Count)], s_wrongValues[random.Next(s_wrongValues.Length)], out isReadable);
            if (Try(tried, isReadable ? null : had) is not { } complaint)
                continue;
            bad++;
            Console.WriteLine($"{damage}: {complaint}");
        }
        Console.WriteLine($"{count} damages, {bad} of them bad");
        Environment.ExitCode = bad == 0 ? 0 : 1;
    }

    private static Progress PlayForLong(PlayerHome home)
    {
        // Also makes sure that the untouched files work; otherwise each later complaint would say
        // nothing about the damage.
        if (!Start(home))
            throw new InvalidOperationException("The game doesn't even start on whole files: " + string.Join('\n', s_errors));
        var hub = MetagameInfo.Instance;
        ProgressVerb.GrowUp(hub);
        hub.CurrencyManager.IncreaseBalance(CurrencyType.Soft, 1234, "", "", "");
        hub.CurrencyManager.IncreaseBalance(CurrencyType.Hard, 56, "", "", "");
        GameLoop.FrameUndrawn(0.02f);
        Preferences.Flush();
        // Changes something after the first flush, so that the second has something new to write.
        hub.PlayerProgress.SetGreetingShown(true);
        GameLoop.FrameUndrawn(0.02f);
        Preferences.Flush();
        // Read before the reset, while the hub of this game is still there.
        var had = Progress.Now;
        App.Reset();
        return had;
    }

    /// <summary>Null when all is well.</summary>
    /// <param name="had">What has to be there; null when the files tell something else in good order.</param>
    private static string? Try(PlayerHome home, Progress? had)
    {
        s_errors.Clear();
        s_isTold = false;
        try
        {
            if (!Start(home))
                return "no menu. " + s_errors.FirstOrDefault();
            var has = Progress.Now;
            // Three ways to have been told: a text popup answered during the start, one still open
            // at the menu, or news that waits to be shown.
            var isTold = s_isTold || Scenes.FindComponent<SimpleTextPopup>() != null || PlayerNews.Waiting != "";
            if (had != null && has != had && !isTold)
                return $"lost without a word: {had} became {has}";
            // At the menu only errors containing "failed: " count; others may be logged about the
            // damage without making the round a bad one.
            return s_errors.Find(error => error.Contains("failed: ")) is { } failure ? $"an error at the menu: {failure}" : null;
        }
        catch (Exception error)
        {
            return error.ToString();
        }
    }

    /// <summary>Starts the game and answers whatever it asks. False when it doesn't reach the main menu.</summary>
    private static bool Start(PlayerHome home)
    {
        home.StartGame();
        var atMenu = 0;
        // Frames at the menu are added up and needn't follow each other. 60 of them, 2 s of play,
        // are a success; 3000 frames in all, 100 s, without that are a failure.
        for (var frame = 0; frame < 3000 && atMenu < 60; frame++)
        {
            GameLoop.FrameUndrawn(1 / 30f);
            if (Scenes.Current.Name == Menu)
                atMenu++;
            else if (frame % 20 == 0)
                Answer();
        }
        return atMenu == 60;
    }

    private static void Answer()
    {
        // Noted now, because the click below may close the popup long before Try looks for it.
        s_isTold |= Scenes.FindComponent<SimpleTextPopup>() != null;
        Scenes.FindComponent<UserConsentPopup>()?.OnAcceptPress();
        // Without a choice the game goes on with what is left here.
        Scenes.FindComponent<SavegamePopup>()?.CloseOrOkClicked();
        // The name goes in before the click below.
        if (Scenes.FindComponent<UserNamePopup>() is { } name)
            name.m_inputField.Text = "ANN";
        if (Scenes.FindComponent<SimplePopup>() is { } popup)
            (popup.m_okButton ?? popup.m_closeButton)?.Click();
    }

    private static string DamageFile(PlayerHome home, Random random)
    {
        // Sorted, because the order of a folder's listing isn't fixed and the same random number
        // should pick the same file. Empty files have no byte to change, and those ending in
        // .previous are left alone.
        var files = Directory.GetFiles(home.Folder, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".previous") && new FileInfo(file).Length > 0).Order(StringComparer.Ordinal).ToList();
        // Half of the hits go to the preference file at once; the other half are spread over the
        // whole list.
        var file = random.Next(2) == 0 ? home.PreferenceFile : files[random.Next(files.Count)];
        var bytes = File.ReadAllBytes(file);
        var at = random.Next(bytes.Length);
        // One in four is cut off: torn at 10 leaves bytes 0 to 9, torn at 0 leaves an empty file.
        // Otherwise a single byte gets a random value.
        var isTorn = random.Next(4) == 0;
        if (isTorn)
            bytes = bytes[..at];
        else
            bytes[at] = (byte)random.Next(256);
        File.WriteAllBytes(file, bytes);
        return $"{Path.GetRelativePath(home.Folder, file)} {(isTorn ? "torn" : "changed")} at {at}";
    }

    private static string DamageDocument(PlayerHome home, List<object> place, string value, out bool isReadable)
    {
        var document = ReadDocument(home);
        var at = document;
        // Stops at the parent, since a node is replaced through its parent. For cells, 0,
        // isCompleted it ends at the first cell.
        foreach (var step in place.SkipLast(1))
            at = step is int index ? at[index]! : at[(string)step]!;
        var wrong = JsonNode.Parse(value);
        // The same kind of value counts as readable: 2000000000 for a number of coins is simply
        // another amount, so Try gets no progress to compare. "text" in that place is of another
        // kind, and a loss must be told. A null over a null is readable too.
        var right = place[^1] is int number ? at[number] : at[(string)place[^1]];
        // A record without members, say, is one with its first values, as older versions left it.
        isReadable = wrong?.GetValueKind() == right?.GetValueKind();
        if (place[^1] is int last)
            at[last] = wrong;
        else
            at[(string)place[^1]] = wrong;
        // The document is stored as a text within the preferences, so it is turned into a string
        // again before the outer JSON is written. What stood before the first brace isn't written
        // back.
        var preferences = ReadPreferences(home);
        preferences["texts"]![PreferenceKeys.PlayerProgressData] = document.ToJsonString();
        File.WriteAllText(home.PreferenceFile, preferences.ToJsonString());
        return $"{string.Join('.', place)} = {value}";
    }

    private static JsonNode ReadDocument(PlayerHome home) =>
        JsonNode.Parse((string)ReadPreferences(home)["texts"]![PreferenceKeys.PlayerProgressData]!)!;

    /// <summary>The first line is the file's seal.</summary>
    private static JsonNode ReadPreferences(PlayerHome home)
    {
        var text = File.ReadAllText(home.PreferenceFile, Encoding.UTF8);
        return JsonNode.Parse(text[text.IndexOf('{')..])!;
    }

    /// <summary>Every member of the document, and of its lists the first two elements.</summary>
    private static List<List<object>> FindPlaces(JsonNode document)
    {
        var places = new List<List<object>>();
        Add(document, []);
        return places;

        // Notes a node before its members, and leaves out the root, so that each path has a last
        // step. {"a":[5,6,7]} gives a, a.0 and a.1. Each call gets a new list, so paths already
        // noted don't change.
        void Add(JsonNode? node, List<object> path)
        {
            if (path.Count > 0)
                places.Add(path);
            if (node is JsonObject record)
                foreach (var (name, value) in record)
                    Add(value, [.. path, name]);
            else if (node is JsonArray list)
                for (var i = 0; i < Math.Min(2, list.Count); i++)
                    Add(list[i], [.. path, i]);
        }
    }
}
