/*
 * Gives the shop two sets of names, Tab and Section; both start with Undefined, so a value never
 * set names no real block.
 */
namespace Mirelo;

/// <summary>The blocks of the shop.</summary>
public partial class Shop
{
    public enum Tab
    {
        Undefined,
        SoftCurrency,
        HardCurrency,
        MRLPoints,
        Offers,
        GubGacha,
        Gacha,
        PiggyBank,
        GubPass,
        MagicCurrency,
        ArtefactGacha,
    }

    public enum Section
    {
        Undefined,
        Resources,
        Offers,
        Gacha,
        ArtefactGacha,
    }
}
