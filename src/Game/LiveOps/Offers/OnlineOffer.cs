namespace Mirelo;

/// <summary>An offer of the server's catalog.</summary>
public partial class OnlineOffer
{
    public string id = "";
    public string? product_id;
    public string? offer_type;
    public int offer_duration_seconds;
}
