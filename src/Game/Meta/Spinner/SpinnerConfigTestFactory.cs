/*
 * Builds a wheel with 3 of 3 spins left and a fixed list of prizes, whose looks come from the
 * collection by id. SpinnerPopup needs one view for each entry, or it logs an error and fills
 * none.
 */
namespace Mirelo;

/// <summary>The only content that the wheel has.</summary>
public class SpinnerConfigTestFactory(SpinnerItemViewCollection collection)
{
    public SpinnerConfig Create() => new(3, 3,
    [
        Item("CoinsChest", 500, 2, 0),
        Item("CoinsMedium", 25, 20, 35),
        Item("GubPartBig", 15, 10, 35),
        Item("GubPass", 200, 5, 0),
        Item("GubPartMedium", 10, 12, 35),
        Item("CoinsBig", 35, 18, 35),
        Item("GubPartSmall", 5, 18, 35),
        Item("CoinsSmall", 20, 25, 35),
    ]);

    private SpinnerItemConfig Item(string viewId, int amount, float chance, float doubleChance) =>
        new(amount, chance, doubleChance, collection.GetConfigById(viewId));
}
