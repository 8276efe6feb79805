namespace Mirelo;

/// <summary>At which end of a blob a decision acts.</summary>
public enum CastingSide
{
    Left,
    Right,
}
