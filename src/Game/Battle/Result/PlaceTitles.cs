namespace Mirelo;

/// <summary>What a player's place in the ranking is called.</summary>
public static class PlaceTitles
{
    private static readonly string[] s_places = ["MRL_STR_1ST_PLACE", "MRL_STR_2ND_PLACE", "MRL_STR_3RD_PLACE"];

    /// <param name="rank">0 is the first place.</param>
    public static string Get(int rank)
    {
        if (rank >= 0 && rank < s_places.Length)
            return Localization.GetTranslation(s_places[rank]);
        Log.Info($"[ui] Invalid player rank: {rank + 1}");
        return Localization.GetTranslation("MRL_STR_DEFEAT");
    }
}
