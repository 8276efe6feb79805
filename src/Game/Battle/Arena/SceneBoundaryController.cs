namespace Mirelo;

/// <summary>The end of the world: four edges around the arena, and a check for those who slipped through.</summary>
public class SceneBoundaryController : Component
{
    public SceneBoundaryEdge m_leftEdge = null!;
    public SceneBoundaryEdge m_rightEdge = null!;
    public SceneBoundaryEdge m_topEdge = null!;
    public SceneBoundaryEdge m_bottomEdge = null!;

    private float m_xMinBound;
    private float m_xMaxBound;
    private float m_yMinBound;
    private float m_yMaxBound;

    /// <param name="horizontalBounds">Smallest and largest x of the camera.</param>
    /// <param name="verticalBounds">Smallest and largest y of the camera; the top edge stays where it was put.</param>
    public void SetBounds(Vector2 horizontalBounds, Vector2 verticalBounds)
    {
        var (left, right, bottom) = (horizontalBounds.X, horizontalBounds.Y, verticalBounds.X);
        var (leftWidth, rightWidth) = (SizeOf(m_leftEdge).X, SizeOf(m_rightEdge).X);
        var (bottomHeight, topHeight) = (SizeOf(m_bottomEdge).Y, SizeOf(m_topEdge).Y);
        var topY = m_topEdge.Object.LocalPosition.Y;
        var topLower = topY - topHeight / 2;

        m_xMinBound = MathF.Min(left, right) - leftWidth / 2;
        m_xMaxBound = MathF.Max(left, right) + rightWidth / 2;
        m_yMinBound = MathF.Min(bottom, topLower);
        m_yMaxBound = MathF.Max(bottom, topLower);

        var (width, height) = (right - left, topLower - bottom);
        var (middleX, middleY) = ((left + right) / 2, (bottom + topLower) / 2);
        m_leftEdge.Object.LocalPosition = new Vector2(left - 0.1f * width - leftWidth / 2, middleY);
        m_rightEdge.Object.LocalPosition = new Vector2(right + 0.1f * width + rightWidth / 2, middleY);
        m_bottomEdge.Object.LocalPosition = new Vector2(middleX, bottom - 0.1f * height - bottomHeight / 2);
        m_topEdge.Object.LocalPosition = new Vector2(middleX, topY);
        foreach (var side in new[] { m_leftEdge, m_rightEdge })
            side.Object.LocalScale = side.Object.LocalScale with { Y = 3.6f * height };
        foreach (var side in new[] { m_bottomEdge, m_topEdge })
            side.Object.LocalScale = side.Object.LocalScale with { X = 1.2f * width };
    }

    public void PerformManualGubCheck()
    {
        if (GameManager.Instance is not { GameHasStarted: true } game)
            return;
        foreach (var player in game.GetPlayerManagerList())
            foreach (var gub in player.GetAliveGubs())
                if (!gub.isBeingDestroyed && IsOutside(gub.Object.Position))
                {
                    Log.Warning("Gub was outside of the level area and was killed, but using manual check!");
                    gub.KillByBounds();
                }
    }

    protected override void OnFrame() => PerformManualGubCheck();

    private bool IsOutside(Vector2 position) =>
        position.X < m_xMinBound || position.X > m_xMaxBound || position.Y < m_yMinBound || position.Y > m_yMaxBound;

    private static Vector2 SizeOf(SceneBoundaryEdge edge) => new Vector2(edge.GetWidth(), edge.GetHeight()) * edge.Object.LocalScale;
}
