namespace Mirelo;

/// <summary>The end of the world: four edges around the arena, and a check for those who slipped through.</summary>
public class SceneBoundaryController : Component
{
    /// <summary>Between the field and its edges, as a part of the field's size.</summary>
    private const float Gap = 0.1f;

    public SceneBoundaryEdge m_leftEdge = null!;
    public SceneBoundaryEdge m_rightEdge = null!;
    public SceneBoundaryEdge m_topEdge = null!;
    public SceneBoundaryEdge m_bottomEdge = null!;

    private Rect m_world;

    /// <param name="horizontalBounds">Smallest and largest x of the camera.</param>
    /// <param name="verticalBounds">Smallest and largest y of the camera; the top edge stays where it was put.</param>
    public void SetBounds(Vector2 horizontalBounds, Vector2 verticalBounds)
    {
        var (left, right, bottom, top) = (HalfSizeOf(m_leftEdge).X, HalfSizeOf(m_rightEdge).X, HalfSizeOf(m_bottomEdge).Y, HalfSizeOf(m_topEdge).Y);
        var field = new Rect(
            new Vector2(horizontalBounds.X, verticalBounds.X),
            new Vector2(horizontalBounds.Y, m_topEdge.Object.LocalPosition.Y - top));
        m_world = new Rect(field.Min - new Vector2(left, 0), field.Max + new Vector2(right, 0));

        var (middle, gap) = (field.Center, field.Size * Gap);
        m_leftEdge.Object.LocalPosition = new Vector2(field.Min.X - gap.X - left, middle.Y);
        m_rightEdge.Object.LocalPosition = new Vector2(field.Max.X + gap.X + right, middle.Y);
        m_bottomEdge.Object.LocalPosition = new Vector2(middle.X, field.Min.Y - gap.Y - bottom);
        m_topEdge.Object.LocalPosition = m_topEdge.Object.LocalPosition with { X = middle.X };
        foreach (var side in new[] { m_leftEdge, m_rightEdge })
            side.Object.LocalScale = side.Object.LocalScale with { Y = 3.6f * field.Height };
        foreach (var side in new[] { m_bottomEdge, m_topEdge })
            side.Object.LocalScale = side.Object.LocalScale with { X = 1.2f * field.Width };
    }

    public void PerformManualGubCheck()
    {
        if (GameManager.Instance is not { GameHasStarted: true } game)
            return;
        foreach (var player in game.GetPlayerManagerList())
            foreach (var gub in player.GetAliveGubs())
                if (!gub.isBeingDestroyed && !m_world.Contains(gub.Object.Position))
                {
                    Log.Warning("Gub was outside of the level area and was killed, but using manual check!");
                    gub.KillByBounds();
                }
    }

    protected override void OnFrame() => PerformManualGubCheck();

    private static Vector2 HalfSizeOf(SceneBoundaryEdge edge) => new Vector2(edge.GetWidth(), edge.GetHeight()) * edge.Object.LocalScale / 2;
}
