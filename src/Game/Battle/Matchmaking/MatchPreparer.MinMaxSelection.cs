namespace Mirelo;

public static partial class MatchPreparer
{
    /// <summary>Which strength of opponent is asked for.</summary>
    public enum MinMaxSelection
    {
        RegularStats,
        MinStats,
        MaxStats,
        ByIndex,
    }
}
