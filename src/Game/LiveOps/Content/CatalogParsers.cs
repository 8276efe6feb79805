/*
 * Gives each kind of catalog document a holder with one Data field, which stays null until a value
 * is assigned.
 */
namespace Mirelo;

/// <summary>The bodies of the catalog's documents.</summary>
public class LeaderboardEventParser
{
    public LeaderboardEvent? Data;
}

public class OnlineOfferLocalizedParser
{
    public OnlineOffer? Data;
}

public class OnlineOfferNotLocalizedParser
{
    public OnlineOfferNotLocalized? Data;
}

public class OnlineMessageLocalizedParser
{
    public OnlineMessage? Data;
}

public class OnlineMessageNotLocalizedParser
{
    public OnlineMessageNotLocalized? Data;
}
