using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Gathers textured, coloured quads of one page and draws them in one call. A quad's corners are given in its order around
/// it; two equal ones make a triangle.
/// </summary>
internal sealed class QuadBatch
{
    // Indices have 16 bits.
    private const int MostQuads = 16384;

    // The canvas takes whole arrays, so there is one set of them for each power of two.
    private readonly Buffers?[] m_buffers = new Buffers?[15];
    private SKPoint[] m_corners = new SKPoint[256];
    private SKPoint[] m_texture = new SKPoint[256];
    private SKColor[] m_colors = new SKColor[256];
    private int m_count;
    private PicturePage? m_page;
    private ColorEffect m_effect;

    public void Add(SKCanvas canvas, PicturePage page, in ColorEffect effect, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> texture, ReadOnlySpan<SKColor> colors)
    {
        if (m_count == MostQuads || m_count > 0 && (page != m_page || effect != m_effect))
            Flush(canvas);
        m_page = page;
        m_effect = effect;
        var at = m_count * 4;
        if (at == m_corners.Length)
            Grow();
        for (var i = 0; i < 4; i++)
        {
            m_corners[at + i] = new SKPoint(corners[i].X, corners[i].Y);
            m_texture[at + i] = new SKPoint(texture[i].X, texture[i].Y);
            m_colors[at + i] = colors[i];
        }
        m_count++;
    }

    public void Flush(SKCanvas canvas)
    {
        if (m_count == 0)
            return;
        var power = BitOperations.Log2((uint)m_count * 2 - 1);
        var buffers = m_buffers[power] ??= new Buffers(1 << power);
        buffers.Fill(m_corners, m_texture, m_colors, m_count * 4);
        var paint = m_page!.Paint;
        paint.ColorFilter = ColorEffectFilters.Of(m_effect);
        canvas.ResetMatrix();
        // The shorter call with the arrays leaves its copy of them to the garbage collector, which doesn't know how large it is.
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, buffers.Corners, buffers.Texture, buffers.Colors, buffers.Indices);
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        m_count = 0;
    }

    private void Grow()
    {
        Array.Resize(ref m_corners, m_corners.Length * 2);
        Array.Resize(ref m_texture, m_texture.Length * 2);
        Array.Resize(ref m_colors, m_colors.Length * 2);
    }

    private sealed class Buffers
    {
        public readonly SKPoint[] Corners;
        public readonly SKPoint[] Texture;
        public readonly SKColor[] Colors;
        public readonly ushort[] Indices;
        private int m_used;

        public Buffers(int quads)
        {
            Corners = new SKPoint[quads * 4];
            Texture = new SKPoint[quads * 4];
            Colors = new SKColor[quads * 4];
            Indices = new ushort[quads * 6];
            ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
            for (var i = 0; i < Indices.Length; i++)
                Indices[i] = (ushort)(i / 6 * 4 + order[i % 6]);
        }

        /// <summary>What is left over from an earlier, longer batch shrinks to nothing.</summary>
        public void Fill(SKPoint[] corners, SKPoint[] texture, SKColor[] colors, int count)
        {
            Array.Copy(corners, Corners, count);
            Array.Copy(texture, Texture, count);
            Array.Copy(colors, Colors, count);
            if (m_used > count)
                Array.Clear(Corners, count, m_used - count);
            m_used = count;
        }
    }
}
