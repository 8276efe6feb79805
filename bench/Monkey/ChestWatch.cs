namespace Mirelo.Bench;

/// <summary>Sees to it that each chest that opens is struck off the unopened ones, and pays no more than it shows.</summary>
internal sealed class ChestWatch
{
    private readonly Findings m_findings;
    private readonly Dictionary<CurrencyType, int> m_paid = [];
    private UnopenedGachaData[]? m_unopened;

    public ChestWatch(Findings findings)
    {
        m_findings = findings;
        EventManager.Instance.AddListener<ChestOpened>(OnOpened);
    }

    private static UnopenedGachaData[]? Unopened => MetagameInfo.Instance.PlayerProgress.GetStoredGachaValues()?.unopenedGachas;

    public void CountGain(CurrencyType currency, int amount, string origin)
    {
        if (origin.Contains(nameof(GachaRewardProvider)))
            m_paid[currency] = m_paid.GetValueOrDefault(currency) + amount;
    }

    /// <summary>After each frame: a chest gives everything within one.</summary>
    public void Check()
    {
        foreach (var (currency, paid) in m_paid)
        {
            var shown = Scenes.FindComponents<GachaOpeningScene>().SelectMany(scene => scene.Rewards).Sum(reward => reward.GetCurrency(currency));
            if (paid > shown)
                m_findings.Note("a chest pays more than it holds", $"{currency}: {paid} paid, {shown} shown");
        }
        m_paid.Clear();
        m_unopened = Unopened;
    }

    /// <summary>A chest may be won and opened in one frame, so their number tells nothing. But no array shrinks: it has to be another.</summary>
    private void OnOpened(ChestOpened _)
    {
        if (ReferenceEquals(Unopened, m_unopened))
            m_findings.Note("a chest pays without being struck off", "", $"{m_unopened?.Length ?? 0} unopened before and after");
        m_unopened = Unopened;
    }
}
