/*
 * Ranks races by rarity; the catalogue converts each configured value to it.
 */
namespace Mirelo;

public enum GubRarity
{
    Common,
    Rare,
    Epic,
    Legendary,
    Absolute,
}
