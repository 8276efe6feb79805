namespace Mirelo;

/// <summary>The place of a cell on the hex map; rows with an odd y are shifted right by half a cell.</summary>
public record struct GridPosition(int x, int y)
{
    public static readonly GridPosition Unset = new(-999999, -999999);

    public override readonly string ToString() => $"({x}, {y})";
}
