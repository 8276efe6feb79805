namespace Mirelo;

/// <summary>The currencies: coins, gems, battle points of the season pass, the two of the leaderboards, and magic dust for artefacts.</summary>
public enum CurrencyType
{
    Soft,
    Hard,
    BattlePoint,
    LeaderboardToken,
    LeaderboardPoint,
    MagicCurrency,
}
