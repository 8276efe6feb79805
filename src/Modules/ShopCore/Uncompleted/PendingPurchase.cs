using System.Text.Json.Serialization;
using QModules.Outside;

namespace QModules.ShopCore;

/// <summary>A purchase that this device has begun, as it is stored.</summary>
public class PendingPurchase : IUncompletedPurchase
{
    public string m_gameItemId = "";
    public string m_storeItemId = "";
    public string m_placement = "";
    public bool m_trackToAmplitude;
    public bool m_trackToAdjust;

    /// <summary>May still be paid, even days later: once somebody agrees, or in spite of an error. A refusal is never told, so the record stays.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public bool m_isDeferred;

    public PendingPurchase()
    {
    }

    public PendingPurchase(string gameItemId, string storeItemId, string placement) =>
        (m_gameItemId, m_storeItemId, m_placement) = (gameItemId, storeItemId, placement);

    /// <summary>With the transaction that the store delivered for it.</summary>
    [JsonIgnore]
    public StoreProduct? Delivered { get; set; }

    [JsonIgnore]
    public string gameItemId => m_gameItemId;

    [JsonIgnore]
    public string storeItemId => m_storeItemId;

    [JsonIgnore]
    public string placement => m_placement;

    [JsonIgnore]
    public bool trackToAmplitude
    {
        get => m_trackToAmplitude;
        set => m_trackToAmplitude = value;
    }

    [JsonIgnore]
    public bool trackToAdjust
    {
        get => m_trackToAdjust;
        set => m_trackToAdjust = value;
    }

    public override string ToString() => PlainJson.Write(this);
}
