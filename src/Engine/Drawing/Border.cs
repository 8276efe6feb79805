namespace Engine;

/// <summary>The unstretched edges of a nine-slice picture, in the picture's own units.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public bool IsNone => Left == 0 && Bottom == 0 && Right == 0 && Top == 0;
}
