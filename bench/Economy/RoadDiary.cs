namespace Mirelo.Bench;

/// <summary>Writes down what happens to a player on the way over the map: each match, what was new, and where money came from and went.</summary>
internal sealed class RoadDiary
{
    public const string Shards = "Shards";
    public const string ArtefactShards = "ArtefactShards";

    private readonly bool m_isTold;
    private readonly HashSet<string> m_met = [];
    private readonly List<string> m_news = [];

    public RoadDiary(bool isTold)
    {
        m_isTold = isTold;
        var events = EventManager.Instance;
        events.AddListener<GubUnlocked>(message => m_news.Add($"Gub {message.gubRaceId}"));
        events.AddListener<GubUpgraded>(message => NoteLevel(message.gubRaceId.ToString(), Progress.GetGubLevel(message.gubRaceId)));
        events.AddListener<ArtefactUnlocked>(message => m_news.Add($"artefact {message.artefactId}"));
        events.AddListener<ArtefactUpgraded>(message => NoteLevel(message.artefactId!, ArtefactManager.Instance.GetArtefactLevel(message.artefactId!)));
        events.AddListener<OnHexMapIslandUnlocked>(message => m_news.Add($"island {message.islandId}"));
        events.AddListener<OnCurrencyChanged>(change => Note(change.currencyType.ToString(), change.newValue - change.oldValue));
        events.AddListener<ShardsAmountChanged>(change => Note(Shards, change.count));
        events.AddListener<ArtefactShardsAmountChanged>(change => Note(ArtefactShards, change.count));
    }

    /// <param name="Island">The furthest one that the player had reached.</param>
    /// <param name="Gap">By how much the cell was rated above the player.</param>
    /// <param name="IsForTrophies">Nothing else was left to do but to win a cell again.</param>
    /// <param name="News">Since the match before: what was found, trained, reached or met for the first time.</param>
    public record Match(bool Won, float Seconds, int Island, GubRaceID Race, int Level, float Gap, bool IsForTrophies, string[] News, bool HasCoinsToSpare, bool HasDustToSpare);

    public record Flow(int Island, string Currency, string Errand, int Amount);

    public List<Match> Matches { get; } = [];

    public List<Flow> Flows { get; } = [];

    /// <summary>What the player is doing.</summary>
    public string Errand { get; set; } = "";

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static int Island => HexMapProgress.GetUnlockedIslands();

    /// <summary>Opponents and modes are news the first time.</summary>
    public void Meet(string whom)
    {
        if (m_met.Add(whom))
            m_news.Add(whom);
    }

    public void Write(bool won, float seconds, float gap, bool isForTrophies)
    {
        var race = MetagameInfo.Instance.PlayerGubSelected;
        var match = new Match(won, seconds, Island, race, Progress.GetGubLevel(race) + 1, gap, isForTrophies, [.. m_news], RoadTraining.HasCoinsToSpare, RoadTraining.HasDustToSpare);
        m_news.Clear();
        Matches.Add(match);
        if (m_isTold)
            Tell(match);
    }

    private void Note(string currency, int amount) => Flows.Add(new Flow(Island, currency, Errand, amount));

    /// <summary>The first one comes with the thing itself.</summary>
    private void NoteLevel(string name, int index)
    {
        if (index > 0)
            m_news.Add($"level {name} {index + 1}");
    }

    private void Tell(Match match)
    {
        var wallet = MetagameInfo.Instance.CurrencyManager;
        Console.WriteLine($"{Matches.Count,4} island {match.Island,2} {(match.Won ? "won " : "lost")} {match.Seconds,4:0} s  {match.Race} {match.Level}, gap {match.Gap:0}  "
            + $"{wallet.GetStoredAmount(CurrencyType.Soft)} coins, {wallet.GetStoredAmount(CurrencyType.Hard)} gems, {wallet.GetStoredAmount(CurrencyType.MagicCurrency)} dust  "
            + string.Join(", ", match.News));
    }
}
