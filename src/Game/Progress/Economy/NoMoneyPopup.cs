namespace Mirelo;

/// <summary>Offers to buy the amount of a currency that lacks. It can't be seen yet.</summary>
public class NoMoneyPopup : Component
{
    public static void Offer(CurrencyType currency, int lackingAmount)
    {
    }
}
