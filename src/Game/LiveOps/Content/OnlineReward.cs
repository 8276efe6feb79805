namespace Mirelo;

/// <summary>One thing that server content grants: an id of the server's own grammar and an amount.</summary>
public class OnlineReward
{
    public string id = "";
    public int amount;
}
