using System.Diagnostics;
using System.Globalization;

namespace Mirelo.Tests;

/// <summary>Kills a playing game at random moments. The next start has to find a whole document from just before.</summary>
public class CrashTests : ProgressTest
{
    private static readonly TimeSpan s_mayBeLost = TimeSpan.FromSeconds(1.5);

    [Fact]
    public void A_killed_game_loses_no_more_than_a_moment()
    {
        var folder = Directory.CreateTempSubdirectory("crash-").FullName;
        var file = Path.Combine(folder, "preferences.json");
        var before = 0;
        for (var round = 0; round < 3; round++)
        {
            var seen = PlayAndKill(file, TimeSpan.FromMilliseconds(Random.Shared.Next(5, 1900)));

            App.Reset();
            Settings.OnConfigDataLoaded(Config);
            Preferences.Open(file);
            var rounds = Wallet.GetTotalEarnt(CurrencyType.Soft) / 10;

            Assert.False(SetAsideProgress.MustTellPlayer);
            Assert.True(rounds >= Math.Max(before, seen), $"{rounds} rounds were saved, {before} before, {seen} well before the end");
            PlayedGame.AssertWhole(rounds);
            before = rounds;
        }
        App.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Returns the rounds that were played some time before the end.</summary>
    private static int PlayAndKill(string file, TimeSpan after)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(CrashTests).Assembly.Location, file]) { RedirectStandardOutput = true };
        using var game = Process.Start(start)!;
        var reports = new List<(TimeSpan Time, int Rounds)>();
        var clock = Stopwatch.StartNew();
        TimeSpan? end = null;
        while (end == null || clock.Elapsed < end)
        {
            var line = game.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The game ended by itself");
            reports.Add((clock.Elapsed, int.Parse(line, CultureInfo.InvariantCulture)));
            end ??= clock.Elapsed + after;
        }
        game.Kill();
        game.WaitForExit();
        return reports.LastOrDefault(report => report.Time < clock.Elapsed - s_mayBeLost).Rounds;
    }
}

/// <summary>What the second process does: each frame changes coins, shards, trophies and artefacts together.</summary>
internal static class PlayedGame
{
    private static void Main(string[] arguments)
    {
        App.UseContent(Content.ContentAssembly.Assembly);
        Settings.OnConfigDataLoaded(ProgressTest.MakeConfig());
        Preferences.Open(arguments[0]);
        var wallet = MetagameInfo.Instance.CurrencyManager;
        while (true)
        {
            new Reward { currencies = { [CurrencyType.Soft] = 10, [CurrencyType.Hard] = 1 } }.Apply("", "", "", false);
            MetagameInfo.Instance.PlayerProgress.OnMatchCompleted(new Reward(), won: true, isTutorial: false);
            if (wallet.GetTotalEarnt(CurrencyType.Hard) == 3)
                MetagameInfo.Instance.PlayerProgress.UpgradeGubLevel(GubRaceID.Origin, "", false);
            GameLoop.Frame(0.02f);
            GameLoop.EndFrame();
            Console.WriteLine(wallet.GetTotalEarnt(CurrencyType.Hard));
            Thread.Sleep(1);
        }
    }

    public static void AssertWhole(int rounds)
    {
        var hub = MetagameInfo.Instance;
        Assert.Equal(
            (rounds * 10, rounds, rounds, rounds, rounds < 3 ? 0 : 1),
            (hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft), hub.CurrencyManager.GetStoredAmount(CurrencyType.Hard),
                hub.PlayerProgress.GetTotalWonMatches(), hub.PlayerProgress.GetGubTotalMatches(GubRaceID.Origin),
                hub.PlayerProgress.GetGubLevel(GubRaceID.Origin)));
    }
}
