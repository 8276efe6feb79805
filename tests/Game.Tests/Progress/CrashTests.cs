using System.Diagnostics;
using System.Globalization;

namespace Mirelo.Tests;

/// <summary>
/// Kills a playing game at random moments, often while it writes. The next start has to find a whole document, with all
/// that had reached the disk before.
/// </summary>
public class CrashTests : ProgressTest
{
    [Fact]
    public void AKilledGameLosesNothingThatWasWritten()
    {
        var folder = Directory.CreateTempSubdirectory("crash-").FullName;
        var file = Path.Combine(folder, "preferences.json");
        var before = 0;
        App.Reset();
        for (var round = 0; round < 5; round++)
        {
            var seen = PlayAndKill(file, TimeSpan.FromMilliseconds(Random.Shared.Next(0, 500)));

            Settings.OnConfigDataLoaded(Config);
            Preferences.Open(file);
            var rounds = Wallet.GetTotalEarnt(CurrencyType.Soft) / 10;

            Assert.Equal("", PlayerNews.Waiting);
            Assert.True(rounds >= Math.Max(before, seen), $"{rounds} rounds were saved, {before} in the run before, {seen} told");
            PlayedGame.AssertWhole(rounds);
            before = rounds;
            App.Reset(); // lets go of the file before the next game takes it
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Returns the last round that the game told to be on the disk.</summary>
    private static int PlayAndKill(string file, TimeSpan after)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(CrashTests).Assembly.Location, file]) { RedirectStandardOutput = true };
        using var game = Process.Start(start)!;
        var told = game.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The game ended by itself");
        Thread.Sleep(after);
        game.Kill();
        while (game.StandardOutput.ReadLine() is { } line)
            told = line.EndsWith('.') ? line : told; // the last one may be torn
        game.WaitForExit();
        return int.Parse(told.TrimEnd('.'), CultureInfo.InvariantCulture);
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
            GameLoop.FrameUndrawn(0.02f);
            if (wallet.GetTotalEarnt(CurrencyType.Hard) % 10 != 1)
                continue;
            Preferences.Flush();
            Console.WriteLine(wallet.GetTotalEarnt(CurrencyType.Hard) + ".");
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
