namespace Mirelo;

public static partial class MMRManager
{
    /// <summary>What a rating is made of.</summary>
    public class EloInfo
    {
        public float skill;
        public int victories;
        public float upgrades;
        public float bakedMMR;

        /// <summary>A fixed rating, where there is one, replaces the computed one.</summary>
        public float elo => bakedMMR > 0 ? bakedMMR : skill + upgrades;

        public float opponentLowRange =>
            elo + Settings.matchMaking.mmrRangeWinrateLowerSlope * victories - Settings.matchMaking.mmrRangeLowerIntercept;

        public float opponentHighRange =>
            elo + Settings.matchMaking.mmrRangeWinrateHigherSlope * victories + Settings.matchMaking.mmrRangeHigherIntercept;
    }

    /// <summary>What matchmaking decides for one player.</summary>
    public class MMRInfo
    {
        public int gubLevel;
        public GubRaceID gubRaceId;
        public EloInfo eloInfo = new();
        public float reproductionRateMultiplier;
        public bool isNightmare;
        public float preNightmareMmr;
        public int passiveArtefactsNumber;
    }
}
