/*
 * Keeps two attribution answers, the first and the latest, together with conversion data, and adds
 * them to events. InitializeUserData fills a new record, each UpdateWithAdjustAttribution stores
 * the changed record, and Populate adds nothing until an answer has come.
 */
using System.Text.Json.Serialization;
using QModules.Outside;

namespace QModules.Analytics;

/// <summary>Where the player came from: what was heard first, and what was heard last.</summary>
public partial class InstallParameters : AUserData
{
    public const string PLAYER_PREFS_KEY = "Analytics_InstallParameters";

    [JsonInclude]
    private FromAdjust m_adjustInit = new();

    [JsonInclude]
    private FromAdjust m_adjustAct = new();

    [JsonInclude]
    private AppsFlyerConversionData m_appsFlyerConversionData = new();

    [JsonInclude]
    private bool m_haveBeenReceived;

    [JsonInclude]
    private bool m_hasTimedOut;

    [JsonIgnore]
    public bool haveBeenReceived => m_haveBeenReceived;

    /// <summary>Events need not wait any longer.</summary>
    [JsonIgnore]
    public bool canBeSent => m_haveBeenReceived || m_hasTimedOut;

    public override void InitializeUserData()
    {
        // The suffixes keep the two answers apart in one property map, as adjust_network_init and
        // adjust_network_act.
        m_adjustInit = new FromAdjust("init");
        m_adjustAct = new FromAdjust("act");
        m_appsFlyerConversionData = AppsFlyerConversionData.Load();
    }

    public override bool IsValid() => true;

    public void UpdateWithAdjustAttribution(Attribution attribution)
    {
        // Must be tested before the flag is set below: only the first answer reaches m_adjustInit,
        // while m_adjustAct takes each one.
        if (!m_haveBeenReceived)
            m_adjustInit.UpdateWithAdjustAttribution(attribution);
        m_haveBeenReceived = true;
        m_adjustAct.UpdateWithAdjustAttribution(attribution);
        Save();
    }

    /// <summary>Looks once a second, at most so many seconds.</summary>
    public async Task WaitUntilCanBeSent(float maxWaitTime)
    {
        // With 2.5 the loop can wait three times, at 0, 1 and 2; with 0 it does not wait at all.
        for (var waited = 0; waited < maxWaitTime && !m_haveBeenReceived; waited++)
            await FrameDelay.Seconds(1);
        m_hasTimedOut = true;
    }

    public override void Populate(Dictionary<string, object?> properties)
    {
        if (!m_haveBeenReceived)
            return;
        m_adjustInit.Populate(properties);
        m_adjustAct.Populate(properties);
        // Stored conversion data wins; otherwise the first answer, not the latest, supplies the
        // substitute.
        if (m_appsFlyerConversionData.exists)
            m_appsFlyerConversionData.Populate(properties);
        else
            m_adjustInit.PopulateSimulatedAppsFlyerConversionData(properties);
    }
}
