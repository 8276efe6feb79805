/*
 * Sets a rating record to the configured starting skill and clears its match history.
 */
namespace Mirelo;

public static partial class MMRManager
{
    public static void ResetPlayerMMR(MMRData data)
    {
        data.playerSkill = Settings.matchMaking.startingPlayerSkill;
        data.matchesHistory = "";
    }
}
