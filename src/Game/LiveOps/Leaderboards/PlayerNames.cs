/*
 * Draws a name at random from a fixed list and doesn't remember which were given, so two calls may
 * return the same one.
 */
namespace Mirelo;

/// <summary>Names for players who don't exist.</summary>
public static partial class PlayerNames
{
    private static readonly string[] s_names =
    [
        "Milo", "Pippa", "Otto", "Wanda", "Bruno", "Lotte", "Nils", "Fenja", "Juno", "Tilda", "Rafi", "Mika", "Oona", "Bodo",
        "Suki", "Theo", "Yara", "Gus", "Nola", "Emil", "Zora", "Pablo", "Ines", "Kofi", "Maeve", "Hugo", "Lumi", "Dario",
    ];

    public static string GetRandomName() => s_names.TakeRandom()!;
}
