namespace Mirelo;

/// <summary>Which strength of opponent is asked for.</summary>
public partial class MatchPreparer
{
    public enum MinMaxSelection
    {
        RegularStats,
        MinStats,
        MaxStats,
        ByIndex,
    }
}
