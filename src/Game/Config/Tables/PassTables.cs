/*
 * Holds the settings of the gub pass as plain data, with rows that name a free and a paid reward
 * by string for a number of points.
 */
using QModules.GameConfiguration.SpecialTypes;

namespace QModules.GameConfiguration.ConfigLoader;

public class GubPass : ABaseConfigClass
{
    public int seasonMatchesBeforeGubpassAppearance;
    public bool showGubPassEverySeason;
    /// <summary>
    /// A Duration although the name promises seconds, so code that needs a number has to convert
    /// it.
    /// </summary>
    public Duration lengthSeconds = new();
    public string inAppId = "";
    public List<string> sequence = [];
    public int gubpassForcedPopupShownLimit;
    public int gubpassPopupShowMatchFrame;
}

public class GubPassRewards : ABaseConfigClass
{
    public string season = "";
    public bool repeated;
    public int points;
    public string freeRewardId = "";
    public string paidRewardId = "";
}

public class GubPassFallback : ABaseConfigClass
{
    public string rewardFrom = "";
    public string rewardTo = "";
}
