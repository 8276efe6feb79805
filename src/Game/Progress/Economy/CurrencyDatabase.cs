namespace Mirelo;

/// <summary>The currencies that the wallet knows.</summary>
public class CurrencyDatabase : SettingsAsset
{
    public CurrencyInfo[] GameCurrencies = [];
}

public class CurrencyInfo : SettingsAsset
{
    public CurrencyType CurrencyType;

    /// <summary>What old saved games without a wallet of their own begin with; new players begin with nothing.</summary>
    public int StartingAmount;

    public string AnalyticsID = "";

    /// <summary>Its sign within texts: "&lt;sprite=0&gt;".</summary>
    public int RichTextIconIndex;

    public Sprite? Sprite;
}
