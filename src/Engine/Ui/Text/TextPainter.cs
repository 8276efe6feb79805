/*
 * Paints a finished layout onto a Skia canvas in passes over the same placed pieces. Draw picks
 * the passes and hands DrawLetters one colour for the shadow or outline, or null for the face,
 * where each piece finds its own colour or gradient. Sprites come last and take no part in the
 * shadow or outline. Positions count from the block's top left corner with y down, and a piece's
 * start lies on its baseline.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>All that the picture of a text depends on.</summary>
internal readonly record struct TextPicture(TextLayout Layout, VerticalGradient Face, Color Outline, float Margin);

/// <summary>Draws a broken text: shadow, outline, letters, signs, in this order, so that no outline covers a neighbour.</summary>
internal static class TextPainter
{
    private const float SpriteHeight = 1.2f;

    /// <summary>
    /// Moves the canvas by the margin and leaves it moved, so a caller that draws on must save and
    /// restore around it.
    /// </summary>
    public static void Draw(SKCanvas canvas, TextPicture picture)
    {
        var style = picture.Layout.Style;
        var size = picture.Layout.FontSize;
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        canvas.Translate(picture.Margin, picture.Margin);
        // A fully transparent outline counts as width 0, which also makes the shadow as thin as
        // the bare letters.
        var outline = picture.Outline.A > 0 ? style.OutlineWidth * size : 0;
        if (style.Shadow.A > 0)
        {
            canvas.Save();
            canvas.Translate(0, style.ShadowDrop * size);
            DrawLetters(canvas, picture, paint, outline, style.Shadow);
            canvas.Restore();
        }
        if (outline > 0)
            DrawLetters(canvas, picture, paint, outline, picture.Outline);
        DrawLetters(canvas, picture, paint, 0, null);
        DrawSprites(canvas, picture.Layout);
    }

    private static void DrawLetters(SKCanvas canvas, in TextPicture picture, SKPaint paint, float outline, Color? color)
    {
        paint.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        // A stroke lies half inside the edge, so it is doubled: an outline of 4 needs a stroke of
        // 8 to reach 4 outwards.
        paint.StrokeWidth = outline * 2;
        foreach (var placed in picture.Layout.Pieces)
        {
            if (placed.Piece.Letters is not { Glyphs.Length: > 0 } letters)
                continue;
            using var shader = color == null ? FaceShader(picture, placed) : null;
            paint.Shader = shader;
            paint.Color = color ?? placed.Piece.Look.Color ?? picture.Face.Top;
            using var blob = ToBlob(letters, placed);
            canvas.DrawText(blob, placed.Start.X, placed.Start.Y, paint);
            if (placed.Piece.Look.IsUnderlined)
                canvas.DrawRoundRect(UnderlineOf(placed), placed.Size * 0.03f, placed.Size * 0.03f, paint);
        }
        paint.Shader = null;
    }

    private static SKShader? FaceShader(in TextPicture picture, in PlacedPiece placed)
    {
        // A shader would win over the paint's colour, so a piece with a colour of its own gets
        // none.
        if (placed.Piece.Look.Color != null || picture.Face.IsOneColor)
            return null;
        return picture.Face.ToShader(placed.Start.Y - placed.Piece.Font.CapHeight * placed.Size, placed.Start.Y);
    }

    private static SKTextBlob ToBlob(ShapedText letters, in PlacedPiece placed)
    {
        using var builder = new SKTextBlobBuilder();
        var run = builder.AllocatePositionedRun(placed.Piece.Font.OfSize(placed.Size), letters.Glyphs.Length);
        letters.Glyphs.CopyTo(run.Glyphs);
        // Places are for a font size of 1 and relative to the piece; DrawText adds its start.
        for (var i = 0; i < letters.Places.Length; i++)
            run.Positions[i] = new SKPoint(letters.Places[i].X * placed.Size, letters.Places[i].Y * placed.Size);
        return builder.Build()!;
    }

    private static SKRect UnderlineOf(in PlacedPiece placed)
    {
        var top = placed.Start.Y + placed.Size * 0.12f;
        return new SKRect(placed.Start.X, top, placed.Start.X + placed.Width, top + placed.Size * 0.07f);
    }

    private static void DrawSprites(SKCanvas canvas, TextLayout layout)
    {
        foreach (var placed in layout.Pieces)
        {
            if (placed.Piece.Kind != PieceKind.Sprite || Label.LoadSprite(placed.Piece.Sprite) is not { } sprite)
                continue;
            var height = SpriteHeight * placed.Size;
            // The smaller factor keeps the proportions within both limits: at size 40 both are 48,
            // so a 100 by 50 sprite is scaled by 0.48 to 48 by 24.
            var scale = MathF.Min(height / sprite.Size.Y, placed.Width / sprite.Size.X);
            // Half the capitals' height above the baseline, so the sprite is centred on the
            // letters beside it.
            var middle = placed.Start + new Vector2(placed.Width / 2, -placed.Piece.Font.CapHeight * placed.Size / 2);
            canvas.Save();
            canvas.Translate(middle.X - sprite.Size.X * scale / 2, middle.Y - sprite.Size.Y * scale / 2);
            canvas.Scale(scale);
            sprite.DrawOriginal(canvas);
            canvas.Restore();
        }
    }
}
