/*
 * Draws 110 pieces whose places follow only from their index and the time since the start, so no
 * piece keeps a state of its own. Draw passes that time to DrawPiece, which wraps each fall around
 * to the top.
 */
namespace Mirelo.Content;

/// <summary>Coloured paper that flutters down over its whole rectangle, or a gentle rain.</summary>
internal sealed class FallingPaper : Graphic
{
    private const int Count = 110;

    private static readonly Color[] s_colors = [Candy.Gold.Full, Candy.Berry.Light, Candy.Leaf.Full, Candy.Sky.Light, Candy.Grape.Light, Candy.Pink.Full];

    private readonly Sprite m_paper = Resources.Require<Sprite>("Pictures/Effects/Confetti");
    private readonly Sprite m_drop = Resources.Require<Sprite>("Pictures/Effects/Drop");
    private double m_began;

    public bool IsRain { get; set; }

    protected override void OnStart() => m_began = Time.Now;

    public override void Draw(Painter painter)
    {
        var passed = (float)(Time.Now - m_began);
        for (var i = 0; i < Count; i++)
            DrawPiece(painter, i, passed);
    }

    private void DrawPiece(Painter painter, int i, float passed)
    {
        var area = UiRect.Rect;
        var (column, pace, phase) = (Share(i, 0.618f), Share(i, 0.414f), Share(i, 0.732f));
        // Counts the falls a piece has made; phase delays the first one. For paper with i = 1,
        // pace is 0.414 and phase 0.732, so it falls 0.218 times a second and first appears after
        // about 3.4 s.
        var way = passed * (IsRain ? 0.75f + 0.3f * pace : 0.16f + 0.14f * pace) - phase;
        // Nothing hangs in the air when it begins.
        if (way < 0)
            return;
        var sway = IsRain ? 0 : MathF.Sin(passed * (1.5f + pace) + i) * 40;
        // Each fall runs from 40 above the area to 40 below it, so the jump back to the top
        // happens outside the rectangle.
        var place = new Vector2(area.Min.X + column * area.Width + sway, area.Max.Y + 40 - way % 1 * (area.Height + 80));
        painter.Save();
        painter.Transform(Matrix3x2.CreateTranslation(place));
        if (IsRain)
        {
            painter.Draw(m_drop, Rect.Around(Vector2.Zero, new Vector2(14, 26)), Candy.Sky.Light.WithAlpha(0.45f));
        }
        else
        {
            // Turned around its own axis, paper gets narrow.
            var turn = Matrix3x2.CreateRotation(passed * (1 + pace) + i);
            // The scale comes first and the rotation after it, so the piece narrows along its own
            // axis whichever way it is turned. A negative sine mirrors it.
            painter.Transform(Matrix3x2.CreateScale(1, MathF.Sin(passed * (3 + 2 * pace) + i)) * turn);
            painter.Draw(m_paper, Rect.Around(Vector2.Zero, new Vector2(22 + 14 * pace)), s_colors[i % s_colors.Length]);
        }
        painter.Restore();
    }

    /// <summary>Spreads numbers evenly between 0 and 1.</summary>
    private static float Share(int i, float step) => i * step % 1;
}
