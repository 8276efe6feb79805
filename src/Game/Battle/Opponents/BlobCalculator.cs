namespace Mirelo;

/// <summary>Knows the blobs of all players.</summary>
public static class BlobCalculator
{
    /// <summary>The widest gap between neighbours in one blob.</summary>
    public const float MinimumBlobDistance = 2;

    private static Dictionary<int, List<Blob>> s_allBlobs = [];

    /// <summary>By player index.</summary>
    public static Dictionary<int, List<Blob>> AllBlobs => s_allBlobs;

    /// <summary>Forgets all at the start of a match.</summary>
    public static void Initialize() => s_allBlobs = [];
}
