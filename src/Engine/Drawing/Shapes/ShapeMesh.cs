using System.Numerics;
using Clipper2Lib;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The area within an outline. What changes with each frame the GPU draws as triangles, since it would have to compute a large
/// path every time; they have no soft edges. The processor, and what is drawn once and kept, takes the clean outlines.
/// </summary>
internal sealed class ShapeMesh
{
    private const int Decimals = 4;

    private readonly PathsD m_clean;
    private SKVertices? m_triangles;
    private SKPath? m_path;

    public ShapeMesh(List<Vector2> outline)
    {
        m_clean = Clipper.Union([new PathD(outline.Select(point => new PointD(point.X, point.Y)))], [], FillRule.NonZero, Decimals);
        Outlines = [.. m_clean.Select(part => part.Select(corner => new Vector2((float)corner.x, (float)corner.y)).ToArray())];
    }

    /// <summary>Around the shape and, the other way round, around its holes.</summary>
    public Vector2[][] Outlines { get; }

    public void Draw(SKCanvas canvas, SKPaint paint, bool isKept = false)
    {
        if (isKept || canvas.Context == null)
            canvas.DrawPath(Path, paint);
        else
            canvas.DrawVertices(Triangles, SKBlendMode.Modulate, paint);
    }

    /// <summary>Narrows the canvas to the shape; without soft edges, which cost a lot and lie under the outline.</summary>
    public void Clip(SKCanvas canvas) => canvas.ClipPath(Path);

    private SKPath Path => m_path ??= MakePath();

    private SKVertices Triangles => m_triangles ??= MakeTriangles();

    private SKPath MakePath()
    {
        using var path = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (var part in Outlines)
            path.AddPoly([.. part.Select(point => new SKPoint(point.X, point.Y))]);
        return path.Detach();
    }

    private SKVertices MakeTriangles()
    {
        Clipper.Triangulate(m_clean, Decimals, out var triangles);
        var corners = triangles.SelectMany(triangle => triangle).Select(corner => new SKPoint((float)corner.x, (float)corner.y)).ToArray();
        return SKVertices.CreateCopy(SKVertexMode.Triangles, corners, corners, null);
    }
}
