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

    /// <summary>Whether a race can be tuned to the human's opponents, and to which ratings.</summary>
    /// <param name="intersection">Length of the overlap; below 0 the gap.</param>
    public readonly record struct PreAdjustedGubInfo(bool adjustable, float intersection, float lowBound, float highBound);
}
