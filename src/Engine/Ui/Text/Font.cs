using System.Globalization;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>Letters ready to be drawn: their numbers in the font and their places, for a font size of 1.</summary>
internal sealed record ShapedText(string Text, ushort[] Glyphs, SKPoint[] Places, float Width);

/// <summary>One font file: shapes words with their kerning and gives the letters to draw.</summary>
internal sealed class Font
{
    private const int UnitsPerSize = 1024;

    private readonly SKTypeface m_typeface;
    private readonly HarfBuzzSharp.Font m_shaper;
    private readonly Dictionary<float, SKFont> m_sizes = [];
    private readonly HarfBuzzSharp.Buffer m_buffer = new();

    public Font(string name, SKData data)
    {
        m_typeface = SKTypeface.FromData(data) ?? throw new InvalidDataException($"Font '{name}' is no readable font");
        using var blob = new Blob(data.Data, (int)data.Size, MemoryMode.ReadOnly, () => data.Dispose());
        using var face = new Face(blob, 0);
        m_shaper = new HarfBuzzSharp.Font(face);
        m_shaper.SetScale(UnitsPerSize, UnitsPerSize);
        m_shaper.SetFunctionsOpenType();
        CapHeight = OfSize(100).Metrics.CapHeight / 100;
    }

    /// <summary>The height of a capital letter at a font size of 1.</summary>
    public float CapHeight { get; }

    public SKFont OfSize(float size)
    {
        if (!m_sizes.TryGetValue(size, out var font))
            m_sizes[size] = font = new SKFont(m_typeface, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        return font;
    }

    /// <summary>Spaces and marks of direction need no picture.</summary>
    public bool Has(string text) => OfSize(100).ContainsGlyphs(
        string.Concat(text.Where(sign => !char.IsWhiteSpace(sign) && char.GetUnicodeCategory(sign) != UnicodeCategory.Format)));

    public ShapedText Shape(string text, float tracking)
    {
        m_buffer.ClearContents();
        m_buffer.AddUtf16(text);
        m_buffer.GuessSegmentProperties();
        m_shaper.Shape(m_buffer);
        var infos = m_buffer.GlyphInfos;
        var positions = m_buffer.GlyphPositions;
        var glyphs = new ushort[infos.Length];
        var places = new SKPoint[infos.Length];
        var x = 0f;
        for (var i = 0; i < infos.Length; i++)
        {
            glyphs[i] = (ushort)infos[i].Codepoint;
            places[i] = new SKPoint(x + positions[i].XOffset / (float)UnitsPerSize, -positions[i].YOffset / (float)UnitsPerSize);
            x += positions[i].XAdvance / (float)UnitsPerSize + tracking;
        }
        return new ShapedText(text, glyphs, places, x);
    }
}
