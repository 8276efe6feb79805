using System.Numerics;
using Clipper2Lib;
using SkiaSharp;

namespace Engine;

/// <summary>
/// An outline cut into triangles. The GPU draws them in no time, while it would have to compute a large path in every
/// frame. Textures are drawn faster along the path by the processor.
/// </summary>
internal sealed class ShapeMesh
{
    private const int Decimals = 4;

    private readonly SKVertices m_vertices;
    private readonly SKPath m_path;

    public ShapeMesh(List<Vector2> outline)
    {
        var clean = Clipper.Union([new PathD(outline.Select(point => new PointD(point.X, point.Y)))], [], FillRule.NonZero, Decimals);
        Clipper.Triangulate(clean, Decimals, out var triangles);
        Outlines = [.. clean.Select(part => part.Select(corner => new Vector2((float)corner.x, (float)corner.y)).ToArray())];
        using var path = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (var part in clean)
            path.AddPoly([.. part.Select(point => new SKPoint((float)point.x, (float)point.y))]);
        m_path = path.Detach();
        var corners = triangles.SelectMany(triangle => triangle).Select(corner => new SKPoint((float)corner.x, (float)corner.y)).ToArray();
        m_vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, corners, null);
    }

    /// <summary>Around the shape and, the other way round, around its holes.</summary>
    public Vector2[][] Outlines { get; }

    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        if (canvas.Context == null)
            canvas.DrawPath(m_path, paint);
        else
            canvas.DrawVertices(m_vertices, SKBlendMode.Modulate, paint);
    }

    /// <summary>Narrows the canvas to the shape; without soft edges, which cost a lot and lie under the outline.</summary>
    public void Clip(SKCanvas canvas) => canvas.ClipPath(m_path);
}
