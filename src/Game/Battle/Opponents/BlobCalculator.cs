namespace Mirelo;

/// <summary>Knows the blobs of all players, as each was last looked at.</summary>
public static class BlobCalculator
{
    /// <summary>The widest gap between neighbours in one blob.</summary>
    public const float MinimumBlobDistance = 2;

    private static Dictionary<int, List<Blob>> s_allBlobs = [];

    static BlobCalculator() => App.OnReset(Initialize);

    /// <summary>By player index.</summary>
    public static Dictionary<int, List<Blob>> AllBlobs => s_allBlobs;

    /// <summary>Forgets all at the start of a match.</summary>
    public static void Initialize() => s_allBlobs = [];

    /// <summary>Looks at a player's Gubs anew, and at the human's too, whom everybody has an eye on.</summary>
    public static List<Blob> Compute(PlayerManager playerManager)
    {
        if (!playerManager.playerInfo.human && !Sandbox.instance.IsAlive())
            CalculateHumanBlobs();
        var blobs = Group(playerManager.GetAliveGubs());
        s_allBlobs[playerManager.index] = blobs;
        foreach (var list in s_allBlobs.Values)
            SortByHeight(list);
        return blobs;
    }

    public static void CalculateHumanBlobs()
    {
        if (GameManager.Instance?.HumanPlayer is { } human)
            Compute(human);
    }

    public static List<Blob> GetAllEnemyBlobs(int playerIndex)
    {
        var enemies = new List<Blob>();
        foreach (var (index, blobs) in s_allBlobs)
            if (index != playerIndex)
                enemies.AddRange(blobs.Where(static blob => blob.IsValid));
        return enemies;
    }

    /// <summary>
    /// The nearest in height, below (left) or above. The lowest blob of the player's main rival stands in when there is
    /// none on that side; null when that rival has no Gubs.
    /// </summary>
    public static Blob? GetNearestEnemyBlob(int playerIndex, Blob blob, bool left)
    {
        if (s_allBlobs.GetValueOrDefault(playerIndex == 0 ? 1 : 0) is not { Count: > 0 } rivals)
            return null;
        var height = blob.Center.Y;
        var (nearest, distance) = (rivals[0], rivals[0].Center.Y - height);
        foreach (var (index, blobs) in s_allBlobs)
        {
            if (index == playerIndex)
                continue;
            foreach (var other in blobs)
            {
                var way = other.Center.Y - height;
                if (left ? way < 0 && way > distance : way > 0 && way < distance)
                    (nearest, distance) = (other, way);
            }
        }
        return nearest;
    }

    /// <summary>Leaves the player's own list in the order of x.</summary>
    private static List<Blob> Group(List<Gub> gubs)
    {
        gubs.Sort(static (a, b) => a.XCoord.CompareTo(b.XCoord));
        var blobs = new List<Blob>();
        Blob? current = null;
        foreach (var gub in gubs)
        {
            if (current == null || gub.XCoord - current.Gubs[^1].XCoord > MinimumBlobDistance)
                blobs.Add(current = new Blob { BiggestGub = gub });
            current.Gubs.Add(gub);
            if (gub.sizeFactor > current.BiggestGub.sizeFactor)
                current.BiggestGub = gub;
        }
        return blobs;
    }

    private static void SortByHeight(List<Blob> blobs)
    {
        if (blobs.Count < 2)
            return;
        var byHeight = blobs.OrderBy(static blob => blob.Center.Y).ToList();
        blobs.Clear();
        blobs.AddRange(byHeight);
    }
}
