/*
 * Kills a buying game again and again and checks its money after each kill. The same verb serves
 * both processes: Run starts its own assembly with the child mark, and that process goes into
 * BuyingGame.Play, which never returns by itself. The child prints "ready." and a line for each
 * confirmed purchase, and KillGame passes these to the account. Then Load starts the game on the
 * same folder in the first process, and the account compares. Load must treat both processes
 * alike, or chests would be counted by different rules.
 */
using System.Diagnostics;
using Mirelo.Server;
using QModules;
using QModules.ChilliConnect;
using QModules.Outside;

namespace Mirelo.Bench;

/// <summary>
/// Money is safe whatever happens: a second process boots the game and buys, resumes, opens and plays as fast as it can, is
/// killed at a random moment, and what the store charged and the game confirmed is held against what the player owns.
/// </summary>
internal static class KillsVerb
{
    private const string ChildMark = "--child";

    [Verb("kills", "N [SEED]: kills a buying game N times and counts what was lost or given twice")]
    public static void Run(string[] arguments)
    {
        // The child's arguments are the mark, the folder and the seed.
        if (arguments.FirstOrDefault() == ChildMark)
        {
            BuyingGame.Play(arguments[1], int.Parse(arguments[2]));
            return;
        }
        var count = int.Parse(arguments.FirstOrDefault("30"));
        var random = new Random(arguments.Length > 1 ? int.Parse(arguments[1]) : Environment.TickCount);
        // One folder for all rounds, so each game starts on what the last kill left behind.
        var folder = Directory.CreateTempSubdirectory("kills-").FullName;
        var account = new MoneyAccount();
        for (var round = 1; round <= count; round++)
        {
            KillGame(folder, random, account);
            Load(folder);
            account.Check();
            if (round % 20 == 0 || round == count)
                Console.WriteLine($"after {round} kills: {account}");
            App.Reset();
        }
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"lost {account.Lost}\ntwice {account.Twice}");
        // Without a single confirmed purchase the run fails too, as it would have shown nothing.
        Environment.ExitCode = account.Lost + account.Twice == 0 && account.Confirmed > 0 ? 0 : 1;
    }

    /// <summary>The next start, up to the point at which the player could play.</summary>
    public static void Load(string folder)
    {
        App.Reset();
        Preferences.Open(Path.Combine(folder, "Preferences.json"));
        AppFiles.Open(folder);
        Engine.Desktop.IsOnline = true;
        _ = new GameServer(ServerAddress.Inside);
        // Has to come before FillChests, which changes the settings loaded here.
        Settings.LoadBuiltIn();
        BuyingGame.FillChests();
        GameLoop.FrameUndrawn(0.02f);
        // Not awaited: the frames below run until the login is through.
        ChilliConnectModule.LoginAsync().Unattended();
        while (!ChilliConnectModule.isLoggedIn)
            GameLoop.FrameUndrawn(0.02f);
        while (!ShopManager.Instance.IsInitializationAttempted)
            GameLoop.FrameUndrawn(0.02f);
        GameLoop.FrameUndrawn(0.02f);
    }

    private static void KillGame(string folder, Random random, MoneyAccount account)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(KillsVerb).Assembly.Location, "kills", ChildMark, folder, $"{random.Next()}"]) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var game = Process.Start(start)!;
        // Somebody has to read the errors, or a full pipe would stop the child.
        game.BeginErrorReadLine();
        // A third of the kills hit the start, where the last run's purchases are made up for.
        if (random.Next(3) > 0)
            _ = game.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The game ended by itself");
        // Counted from "ready." in two thirds of the rounds, otherwise from the start of the
        // process. Lines printed meanwhile wait in the pipe.
        Thread.Sleep(random.Next(0, 1500));
        game.Kill();
        // Reads on after the kill until the pipe ends, so that purchases confirmed just before it
        // count. "bought abc." gives abc; "ready." is passed over when the wait above was skipped.
        while (game.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith("bought ", StringComparison.Ordinal) && line.EndsWith('.')) // the last one may be torn
                account.Confirm(line["bought ".Length..^1]);
        game.WaitForExit();
    }
}

/// <summary>What the second process does.</summary>
internal static class BuyingGame
{
    public const string CoinsForGems = "coins_for_gems_1000";
    public const string ChestForGems = "gacha_Standard";
    public const int CoinsOfMatch = 7;
    public const int PointsOfChest = 13;

    public static void Play(string folder, int seed)
    {
        var random = new Random(seed);
        // Chests are opened below, at once and without a show.
        SceneSetups.Register("GachaScene", _ => { });
        KillsVerb.Load(folder);
        Scenes.Load("ShopScene");
        // Only after Load, so that the start itself isn't disturbed by these failures.
        EventManager.Instance.AddListener<ChestOpened>(_ => FailSometimes(random));
        EventManager.Instance.AddListener<OnCurrencyChanged>(_ => FailSometimes(random));
        ((TestStore)OutsideWorld.Store).Answerer = _ => random.Next(5) > 0 ? new StoreAnswer() : new StoreAnswer(PurchaseFailureReason.UserCancelled);
        var shop = ShopManager.Instance;
        // Only products whose content the account knows, as others couldn't be checked.
        var products = shop.VerifiedProductList!.Where(product => MoneyAccount.ContentOf(product.gameItemId) != null).ToArray();
        // KillGame waits for this as the first line of output.
        Console.WriteLine("ready.");
        while (true)
        {
            // Two of six cases buy from the store, so about a third of the steps do.
            switch (random.Next(6))
            {
                case 0 or 1:
                    var product = products[random.Next(products.Length)];
                    shop.Purchase(product, isBought => Tell(isBought, product.gameItemId), "", "", false);
                    break;
                case 2:
                    shop.Purchase(CoinsForGems, null, "", "", null, false);
                    break;
                case 3:
                    shop.Purchase(ChestForGems, null, "", "", null, false);
                    break;
                case 4:
                    OpenChest();
                    break;
                default:
                    // The 7 coins come from this line; the match below is reported with an empty
                    // reward, so that it adds none of its own.
                    new Reward { currencies = { [CurrencyType.Soft] = CoinsOfMatch } }.Apply("", "", "", false);
                    MetagameInfo.Instance.PlayerProgress.OnMatchCompleted(new Reward(), won: true, isTutorial: false);
                    break;
            }
            // One to four frames, so that the next step may begin while a purchase is still under
            // way.
            for (var frames = random.Next(4); frames >= 0; frames--)
                GameLoop.FrameUndrawn(0.02f);
        }
    }

    /// <summary>All chests hold the same, so that it can be counted.</summary>
    public static void FillChests()
    {
        // Each chest draws exactly one item from a pool that has only one, with 13 as both least
        // and most: a chest is worth 13 points, whatever the luck.
        foreach (var row in Settings.data.gachas)
            (row.poolName, row.itemsMin, row.itemsMax, row.multiplier) = ("points", 1, 1, 1);
        // Of several rows with the same name the first stays.
        Settings.data.gachas = [.. Settings.data.gachas.DistinctBy(row => row.gachaName)];
        Settings.data.gachaPoolItems = [new() { poolName = "points", id = "points", itemType = "Currency_BattlePoint", min = PointsOfChest, max = PointsOfChest, weight = 1, luckIncrement = 1 }];
        GachaSettings.Initialize();
    }

    /// <summary>Whoever hears of things must not come between the player and them.</summary>
    private static void FailSometimes(Random random)
    {
        // Throws for about one event in four, in the middle of the change of money that is being
        // announced.
        if (random.Next(4) == 0)
            throw new InvalidOperationException("on purpose");
    }

    private static void Tell(bool isBought, string id)
    {
        // The full stop marks a whole line; KillGame drops a line without it.
        if (isBought)
            Console.WriteLine($"bought {id}.");
    }

    private static void OpenChest()
    {
        // Takes the first chest that waits, and does nothing when there is none.
        if (GachaManager.GetUnopenedGachas() is [var chest, ..])
            GachaRewardProvider.ProvideChest(new(chest.type, null, chest.reason));
    }
}
