/*
 * Turns the diary's matches and flows into a printed report and changes nothing in them. Print
 * writes the overall figures first, then calls PrintIslands, PrintSources and PrintOdds for the
 * tables. It is meant to run after the walk and needs at least one match, as the median is picked
 * by position. News is told apart by how its text begins, so these prefixes have to agree with
 * what RoadDiary writes.
 */
namespace Mirelo.Bench;

/// <summary>What a player's way over the map was like: whether there was always something to look forward to.</summary>
internal sealed class RoadSummary(RoadDiary diary)
{
    /// <summary>
    /// Both the columns and the filter for flows: each name must equal the text that the diary
    /// notes, which is the enum's name or one of its two constants.
    /// </summary>
    private static readonly string[] s_currencies =
        [nameof(CurrencyType.Soft), RoadDiary.Shards, nameof(CurrencyType.MagicCurrency), RoadDiary.ArtefactShards, nameof(CurrencyType.Hard), nameof(CurrencyType.BattlePoint)];

    /// <summary>
    /// Gaps are rounded to the nearest multiple of this: 70 / 50 = 1.4 goes to 50, and 80 / 50 =
    /// 1.6 to 100.
    /// </summary>
    private const float StepOfGap = 50;

    private readonly List<RoadDiary.Match> m_matches = diary.Matches;

    public void Print()
    {
        // For an even number the median is the upper of the middle two: of 4 matches, the third
        // shortest.
        Console.WriteLine($"{m_matches.Count} matches, {Share(m_matches, match => match.Won)} won, median {m_matches.Select(match => match.Seconds).Order().ElementAt(m_matches.Count / 2):0} s");
        Console.WriteLine($"longest wait for something new {LongestWait(_ => true)}, for more than a level {LongestWait(news => !news.StartsWith("level"))}");
        Console.WriteLine($"longest run of wins {LongestRun(won: true)}, of losses {LongestRun(won: false)}");
        Console.WriteLine($"matches on won cells, for the trophies of a bridge {m_matches.Count(match => match.IsForTrophies)}");
        // Prints the numbers of the matches, from 1, in which such news came; a number appears
        // twice if the match had two of a kind.
        foreach (var kind in new[] { "Gub", "artefact", "island", "mode", "opponent" })
            Console.WriteLine($"{kind,-9} {string.Join(" ", m_matches.SelectMany((match, i) => match.News.Where(news => news.StartsWith(kind)).Select(_ => i + 1)))}");
        PrintIslands();
        PrintSources();
        PrintOdds();
    }

    private string LongestWait(Func<string, bool> counts)
    {
        // Measures from one match with counting news to the next, and from the last one to the
        // end. With news at indices 0, 3 and 9 of 10 matches the gaps are 3, 6 and 1, so it says
        // "6 matches from 4 on". Max compares lengths first, so among equal waits the latest wins.
        // At least one match must have news that counts.
        var moments = m_matches.Select((match, i) => (match, i)).Where(entry => entry.match.News.Any(counts)).Select(entry => entry.i).Append(m_matches.Count).ToList();
        var (length, from) = moments.Zip(moments.Skip(1), (from, to) => (to - from, from)).Max();
        return $"{length} matches from {from + 1} on";
    }

    private int LongestRun(bool won)
    {
        var (longest, run) = (0, 0);
        // Any other outcome sets the run back to 0: won, won, lost, won gives 2.
        foreach (var match in m_matches)
            longest = Math.Max(longest, run = match.Won == won ? run + 1 : 0);
        return longest;
    }

    /// <summary>What came in and went out, and how often there was more than enough of it.</summary>
    private void PrintIslands()
    {
        Console.WriteLine($"island matches  won {string.Concat(s_currencies.Select(currency => $"{currency,16}"))}   coins, dust to spare");
        foreach (var matches in m_matches.GroupBy(match => match.Island))
            Console.WriteLine($"{matches.Key,6}{matches.Count(),8}{Share(matches, match => match.Won),5} {string.Concat(s_currencies.Select(currency => Sum(matches.Key, currency)))}"
                + $"{Share(matches, match => match.HasCoinsToSpare),8}{Share(matches, match => match.HasDustToSpare),6}");
    }

    private string Sum(int island, string currency)
    {
        // Amounts are signed, with spending below zero: 500, -200 and 100 are shown as "600-200".
        var amounts = diary.Flows.Where(flow => flow.Island == island && flow.Currency == currency).Select(flow => flow.Amount).ToList();
        return $"{$"{amounts.Where(amount => amount > 0).Sum()}-{-amounts.Where(amount => amount < 0).Sum()}",16}";
    }

    private void PrintSources()
    {
        // Only income is listed, the most fruitful errand first.
        foreach (var currency in s_currencies)
            Console.WriteLine($"{currency} from {string.Join(", ", diary.Flows.Where(flow => flow.Currency == currency && flow.Amount > 0)
                .GroupBy(flow => flow.Errand).Select(flows => (flows.Key, Amount: flows.Sum(flow => flow.Amount))).OrderByDescending(sum => sum.Amount).Select(sum => $"{sum.Key} {sum.Amount}"))}");
    }

    /// <summary>What <c>RoadBattles</c> needs to draw the winner.</summary>
    private void PrintOdds() => Console.WriteLine("won by the cell's rating above the player's: " + string.Join(", ", m_matches
        .GroupBy(match => MathF.Round(match.Gap / StepOfGap) * StepOfGap).OrderBy(group => group.Key).Select(group => $"{group.Key:0}: {Share(group, match => match.Won)} of {group.Count()}")));

    private static string Share(IEnumerable<RoadDiary.Match> matches, Func<RoadDiary.Match, bool> test) => $"{100f * matches.Count(test) / matches.Count():0}%";
}
