namespace Mirelo;

/// <summary>Names for players who don't exist.</summary>
public static partial class PlayerNames
{
    private static readonly string[] s_names = ["Milo", "Pippa", "Otto", "Wanda", "Bruno", "Lotte", "Nils", "Fenja"];

    public static string GetRandomName() => s_names.TakeRandom()!;
}
