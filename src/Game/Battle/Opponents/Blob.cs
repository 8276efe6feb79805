namespace Mirelo;

/// <summary>Gubs of one player that stand close together.</summary>
public class Blob
{
    /// <summary>From the smallest x to the greatest.</summary>
    public List<Gub> Gubs { get; } = [];

    public Gub BiggestGub { get; set; } = null!;

    /// <summary>The one with the greatest x. The two names are the wrong way round on purpose: the agents' tuning relies on it.</summary>
    public Gub LeftmostGub => Gubs[^1];

    public Gub RightmostGub => Gubs[0];

    public int NumGubs => Gubs.Count;

    public Vector2 Center => Helpers.MedianGubsPosition(Gubs);

    /// <summary>None of them has gone since.</summary>
    public bool IsValid => Gubs.TrueForAll(gub => gub.IsAlive());

    /// <summary>The Gub at the end nearer to x, or at the given end.</summary>
    public Gub NearestGubToOrdinate(float x, bool checkOnlyOneSide, CastingSide castingSide, out float distance)
    {
        var (left, right) = (MathF.Abs(LeftmostGub.XCoord - x), MathF.Abs(RightmostGub.XCoord - x));
        var isRight = checkOnlyOneSide ? castingSide == CastingSide.Right : right <= left;
        distance = isRight ? right : left;
        return isRight ? RightmostGub : LeftmostGub;
    }
}
