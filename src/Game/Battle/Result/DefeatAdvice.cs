namespace Mirelo;

/// <summary>What helps next time, by how the match was lost.</summary>
public static class DefeatAdvice
{
    /// <returns>The identifier of the text; null for who has given up.</returns>
    public static string? Choose(MatchInfo match) => match.resultReason switch
    {
        ResultReasonTypes.FORFEIT => null,
        ResultReasonTypes.POINTS => "MRL_STR_TIP_CROWD",
        ResultReasonTypes.FRUITS => "MRL_STR_GAME_MODE_MACEDONIA_PREMATCH_DESCRIPTION",
        _ => match.humanDrowned ? "MRL_STR_TIP_WATER" : "MRL_STR_TIP_BIG_EATS_SMALL",
    };
}
