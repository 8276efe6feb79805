namespace Mirelo;

/// <summary>A price or a gift in one currency.</summary>
public class CurrencyItem
{
    public CurrencyType type;
    public int amount;
}
