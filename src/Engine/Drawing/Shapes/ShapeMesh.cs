using System.Numerics;
using Clipper2Lib;
using SkiaSharp;

namespace Engine;

/// <summary>
/// An outline cut into triangles. The GPU draws them in no time, while a large path would be
/// computed by the processor in every frame.
/// </summary>
internal sealed class ShapeMesh : IDisposable
{
    private const int Decimals = 4;

    private readonly SKVertices m_vertices;

    public ShapeMesh(List<Vector2> outline)
    {
        var clean = Clipper.Union([new PathD(outline.Select(point => new PointD(point.X, point.Y)))], [], FillRule.NonZero, Decimals);
        Clipper.Triangulate(clean, Decimals, out var triangles);
        var corners = triangles.SelectMany(triangle => triangle).Select(corner => new SKPoint((float)corner.x, (float)corner.y)).ToArray();
        m_vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, corners, null);
    }

    public void Draw(SKCanvas canvas, SKPaint paint) => canvas.DrawVertices(m_vertices, SKBlendMode.Modulate, paint);

    public void Dispose() => m_vertices.Dispose();
}
