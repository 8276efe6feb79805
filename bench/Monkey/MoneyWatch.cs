using System.Diagnostics;
using QModules.Outside;

namespace Mirelo.Bench;

/// <summary>Hears of every change of money, and finds what is paid twice, paid for nothing, or charged and never given.</summary>
internal sealed class MoneyWatch(Findings findings, Diary diary)
{
    /// <summary>Nobody does the same thing twice on purpose within this time.</summary>
    private const double SecondsOfOneDeed = 1.5;

    /// <summary>Two Gubs of one level cost the same. Two chests or missions may pay the same; they have watches of their own.</summary>
    private static readonly string[] s_repetitive = [nameof(GachaRewardProvider), nameof(MissionRewards), nameof(DailyMissionPlate), nameof(GubLevelUp)];

    private readonly Dictionary<string, double> m_changes = [];
    private readonly List<Payment> m_payments = [];
    private MissionWatch m_missions = null!;
    private ChestWatch m_chests = null!;
    private bool m_hasOneDevice;
    private double m_now;
    private long m_goods;
    private int m_gemsGiven;

    private readonly record struct Payment(string What, long GoodsBefore, double Due);

    private static MetagameInfo Hub => MetagameInfo.Instance;

    /// <summary>With each start of the game.</summary>
    /// <param name="hasOneDevice">Only then the store's books tell what all the gems came from.</param>
    public void Begin(bool hasOneDevice)
    {
        m_hasOneDevice = hasOneDevice;
        (m_missions, m_chests) = (new MissionWatch(findings), new ChestWatch(findings));
        m_changes.Clear();
        m_payments.Clear();
        EventManager.Instance.AddListener<OnCurrencyChanged>(OnMoney);
        EventManager.Instance.AddListener<RewardedVideoRewarded>(OnVideo);
    }

    public void Check(double now)
    {
        m_now = now;
        if (!Fortune.HasPlayer)
            return;
        m_missions.Check();
        m_chests.Check();
        m_goods = CountGoods();
        foreach (var payment in m_payments.Where(payment => payment.Due <= now && m_goods <= payment.GoodsBefore))
            findings.Note("nothing for the money", payment.What);
        m_payments.RemoveAll(payment => payment.Due <= now);
        if (EnergyManager.Instance.currentEnergy < 0)
            findings.Note("less than nothing", "energy");
    }

    /// <summary>What the store charged has to be there once all is quiet.</summary>
    public void CheckStore()
    {
        var charges = StoreRecords.Load().transactions;
        if (charges.Find(charge => !charge.isConfirmed) is { } open)
            findings.Note("a purchase stays open", open.productId);
        // The store may have been away at this start, and with it what each product holds.
        if (!m_hasOneDevice || ShopManager.Instance.VerifiedProductList is not { Count: > 0 })
            return;
        var gemsPaid = charges.Sum(GemsIn);
        if (gemsPaid != m_gemsGiven)
            findings.Note("gems paid and given differ", $"{gemsPaid} paid, {m_gemsGiven} given");
    }

    private static int GemsIn(StoreRecords.Transaction charge) =>
        ShopManager.Instance.VerifiedProductList!.FirstOrDefault(product => product.storeItemId == charge.productId) is { } product
            && MoneyAccount.ContentOf(product.gameItemId) is { currencyType: CurrencyType.Hard } gems ? gems.currencyAmount : 0;

    /// <summary>Grows with everything that money can buy.</summary>
    private static long CountGoods()
    {
        const long level = 1000000;
        var data = Hub.PlayerProgress.PlayerProgressData;
        return data.gubProgressEntries.Sum(gub => gub.gubLevel * level + gub.shards)
            + data.artefacts.artefactsData.Sum(artefact => artefact.level * level + (artefact.isUnlocked ? 1 : 0))
            + data.gachaProgress.totalChestsOpened + (data.gachaStoredValues.unopenedGachas?.Length ?? 0)
            + data.currencyData.currencyEntries.Values.Sum(entry => (long)entry.earnt)
            + EnergyManager.Instance.energyGainedOverall + data.winstreak;
    }

    private void OnMoney(OnCurrencyChanged change)
    {
        var (amount, origin) = (change.newValue - change.oldValue, FindOrigin());
        var what = $"{change.currencyType} {amount:+0;-0} by {origin}";
        diary.Write(what);
        if (change.newValue < 0)
            findings.Note("less than nothing", what);
        if (m_changes.TryGetValue(what, out var before) && m_now - before < SecondsOfOneDeed && origin != "" && !s_repetitive.Any(origin.Contains))
            findings.Note("paid twice", what, $"{m_now - before:0.00} s apart");
        m_changes[what] = m_now;
        if (amount > 0)
            CountGain(change.currencyType, amount, origin);
        if (amount < 0 && Fortune.HasPlayer && change.currencyType is CurrencyType.Soft or CurrencyType.Hard)
            m_payments.Add(new Payment(what, CountGoods(), m_now + 1));
    }

    private void CountGain(CurrencyType currency, int amount, string origin)
    {
        if (currency == CurrencyType.Hard && origin.Contains(nameof(ShopManager)))
            m_gemsGiven += amount;
        m_missions.CountGain(origin);
        m_chests.CountGain(currency, amount, origin);
    }

    /// <summary>Whoever asked for it may have gone meanwhile.</summary>
    private void OnVideo(RewardedVideoRewarded video)
    {
        diary.Write($"a video is paid: {video.placement}");
        if (video.placement != AdsManager.Placement.RefreshMission)
            m_payments.Add(new Payment($"a video for {video.placement}", m_goods, m_now + 2));
    }

    private static string FindOrigin() => string.Join(" < ", new StackTrace().GetFrames().Select(frame => frame.GetMethod())
        .Where(method => method?.DeclaringType is { Namespace: "Mirelo" } type && type.Name is not (nameof(CurrencyManager) or nameof(EventManager)) && !type.Name.Contains("DisplayClass"))
        .Select(method => $"{method!.DeclaringType!.Name}.{method.Name}").Take(5));
}
