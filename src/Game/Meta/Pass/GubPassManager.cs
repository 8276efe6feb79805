namespace Mirelo;

/// <summary>The season pass.</summary>
public static partial class GubPassManager
{
    public static void OnBPsEarned(int points)
    {
    }
}
