/*
 * Holds one attribution answer and writes it into event properties in two forms.
 * UpdateWithAdjustAttribution copies the answer in, Populate writes it under names that carry this
 * object's suffix, and PopulateSimulatedAppsFlyerConversionData writes a few of the same values
 * under fixed names. Because of the suffix, two objects can fill one map without overwriting each
 * other.
 */
using System.Text.Json.Serialization;
using QModules.Outside;

namespace QModules.Analytics;

public partial class InstallParameters
{
    /// <summary>One answer of the attribution service.</summary>
    public class FromAdjust
    {
        public string adid = "";
        public string network = "";
        public string adgroup = "";
        public string campaign = "";
        public string creative = "";
        public string clickLabel = "";
        public string trackerName = "";
        public string trackerToken = "";
        public string costType = "";
        public double costAmount;
        public string costCurrency = "";

        /// <summary>
        /// Marked for the serializer although private, since a record read back without its suffix
        /// would write its properties under other names.
        /// </summary>
        [JsonInclude]
        private string m_suffix = "";

        /// <summary>
        /// Tells a cost of zero from no cost at all, which costAmount alone can't do, as both are
        /// stored as 0.
        /// </summary>
        [JsonInclude]
        private bool m_haveCost;

        /// <summary>
        /// Used by the field initializers in InstallParameters, which set no suffix.
        /// </summary>
        public FromAdjust()
        {
        }

        public FromAdjust(string suffix) => m_suffix = suffix;

        /// <summary>
        /// Replaces each value of the earlier answer but keeps the suffix, so the property names
        /// stay the same.
        /// </summary>
        public void UpdateWithAdjustAttribution(Attribution attribution)
        {
            adid = attribution.adid;
            network = attribution.network;
            adgroup = attribution.adgroup;
            campaign = attribution.campaign;
            creative = attribution.creative;
            clickLabel = attribution.clickLabel;
            trackerName = attribution.trackerName;
            trackerToken = attribution.trackerToken;
            m_haveCost = attribution.costAmount != null;
            costType = attribution.costType;
            costAmount = attribution.costAmount ?? 0;
            costCurrency = attribution.costCurrency;
        }

        public void Populate(Dictionary<string, object?> properties)
        {
            properties[GetName(nameof(adid))] = adid;
            properties[GetName(nameof(network))] = network;
            properties[GetName(nameof(adgroup))] = adgroup;
            properties[GetName(nameof(campaign))] = campaign;
            properties[GetName(nameof(creative))] = creative;
            properties[GetName(nameof(clickLabel))] = clickLabel;
            properties[GetName(nameof(trackerName))] = trackerName;
            properties[GetName(nameof(trackerToken))] = trackerToken;
            // Without a cost the three cost properties are left out, rather than reported with an
            // amount of 0 that nobody measured.
            if (!m_haveCost)
                return;
            properties[GetName(nameof(costType))] = costType;
            properties[GetName(nameof(costAmount))] = costAmount;
            properties[GetName(nameof(costCurrency))] = costCurrency;
        }

        /// <summary>The same under the names of the service that was used before.</summary>
        public void PopulateSimulatedAppsFlyerConversionData(Dictionary<string, object?> properties)
        {
            properties["media_source"] = NetworkNameSimplifier.Simplify(network);
            properties["campaign"] = campaign;
            properties["af_siteid"] = adgroup;
            properties["adset"] = adgroup;
            properties["af_ad"] = creative;
        }

        /// <summary>
        /// With the suffix "init", adid becomes "adjust_adid_init". The callers pass nameof, so
        /// renaming a field also renames the reported property.
        /// </summary>
        private string GetName(string field) => $"adjust_{field}_{m_suffix}";

        /// <summary>
        /// Maps several network names to one by exact, case-sensitive match: "Instagram Installs"
        /// gives "Facebook Ads", and a name not listed, such as "Organic", comes back unchanged.
        /// </summary>
        public static class NetworkNameSimplifier
        {
            public const string GOOGLE_AD_WORDS = "googleadwords_int";
            public const string FACEBOOK_ADS = "Facebook Ads";
            public const string SNAPCHAT = "snapchat_int";
            public const string TWITTER = "Twitter";

            public static string Simplify(string network) => network switch
            {
                "Google Ads ACI" or "Google Ads ACE" or "Google Ads Pre-registration" or "Google Ads Shopping" or "Google Ads Search"
                    or "Google Ads Display" or "Google Ads Video" => GOOGLE_AD_WORDS,
                "Facebook Installs" or "Off-Facebook Installs" or "Instagram Installs" or "Facebook Messenger Installs" => FACEBOOK_ADS,
                "Snapchat Audience Network" or "Snapchat Installs" => SNAPCHAT,
                "Twitter Installs" or "Twitter Audience Platform" => TWITTER,
                _ => network,
            };
        }
    }
}
