/*
 * Holds the saved state of one piggy bank and derives the rest from the settings of its tier. Only
 * the tier's index is saved, so capacity, gain and price follow the present PiggyBankDatabase.
 */
using System.Text.Json.Serialization;

namespace Mirelo;

public partial class PiggyBankController
{
    /// <summary>The present piggy bank as saved. Without tiers it has no room and is never full.</summary>
    public class CurrentPiggyData
    {
        private int m_tier;

        public int currencyProgress;
        public bool started;
        public DateTime expireDate;

        /// <summary>What a full one could not take.</summary>
        public int missedGems;

        public int tier
        {
            get => m_tier;
            // Keeps the index within the tiers: with 3 of them, setting 3 gives 2, so advancing
            // from the last stays there. Without a database it is 0.
            set => m_tier = Math.Clamp(value, 0, Math.Max(0, (PiggyBankDatabase.Instance?.GetMaxTier() ?? 0) - 1));
        }

        [JsonIgnore]
        public PiggyTierSettings? settings => PiggyBankDatabase.Instance?.GetTierSettings(tier);

        [JsonIgnore]
        public int capacity => settings?.capacity ?? 0;

        [JsonIgnore]
        public int gainsPerBattle => settings?.gainsPerBattle ?? 0;

        /// <summary>
        /// Equality is enough for a bank that fills up, because AddProgress stops at the capacity:
        /// 95 and 10 more of 100 give 100.
        /// </summary>
        [JsonIgnore]
        public bool isFull => capacity > 0 && currencyProgress == capacity;

        [JsonIgnore]
        public float progressPercentage => capacity == 0 ? 0 : (float)currencyProgress / capacity;

        [JsonIgnore]
        public int secondsLeft => (int)(expireDate - Time.DeviceLocal).TotalSeconds;

        [JsonIgnore]
        public string ProgressText => $"{currencyProgress}/{capacity}";

        public string GetPrice() => settings == null ? "" : OfferPurchase.FindProduct(settings.associatedIAP)?.priceString ?? "";

        public void AddProgress(int amount) => currencyProgress = Math.Clamp(currencyProgress + amount, 0, capacity);
    }
}
