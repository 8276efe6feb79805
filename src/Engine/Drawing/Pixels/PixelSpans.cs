/*
 * Draws the pieces of a frame into some rows of an image. Draw leaves outlines to PixelOutline,
 * which comes back to Fill for its runs of pixels, and asks other pieces which pixels of each row
 * they cover. DrawRow then picks the cheapest way that fits: a fill, a copy of pixels one to one,
 * or Sample, which mixes neighbours. Whatever isn't opaque goes through Over onto what is there
 * already, so pieces must come in their order. Only the given rows are written, which lets several
 * threads draw strips of one image.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// Lays rows of an image over others. Colours are numbers of 16 bits meanwhile, and 256 stands for a whole, so that a shift
/// can divide. What is called for each row is compiled at its best from the first frame on.
/// </summary>
internal static unsafe class PixelSpans
{
    /// <summary>
    /// A place in an image is a whole number of 65536ths: 1.5 is 98304. An int so holds places
    /// below 32768.
    /// </summary>
    private const int Whole = 1 << 16;

    /// <summary>Puts a number into each of the four of 16 bits.</summary>
    private const ulong FourTimes = 0x0001_0001_0001_0001;

    /// <summary>
    /// As a factor it changes nothing: (255 * 256 + 128) &gt;&gt; 8 is 255 again.
    /// </summary>
    private static Vector128<ushort> One => Vector128.Create((ushort)256);

    /// <summary>Rounds.</summary>
    private static Vector128<ushort> Half => Vector128.Create((ushort)128);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Draw(in PixelPiece piece, PixelImage target, int top, int bottom)
    {
        if (piece.Outline != null)
        {
            piece.Outline.Draw(piece, target, top, bottom);
            return;
        }
        (top, bottom) = (Math.Max(top, piece.Bounds.Top), Math.Min(bottom, piece.Bounds.Bottom));
        for (var y = top; y < bottom; y++)
        {
            var (start, end) = piece.Span(y);
            // A row that the piece misses comes back as 0 to 0 and is left out here.
            if (start < end)
                DrawRow(piece, target.Row(y) + start, start, y, end - start);
        }
    }

    /// <param name="color">Multiplied with its alpha.</param>
    public static void Fill(uint* to, int count, Vector4 color) => Fill(to, count, ToPair(color, 255));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void DrawRow(in PixelPiece piece, uint* to, int x, int y, int count)
    {
        if (piece.Image is not { } image)
        {
            // Without a change to the right one colour does for the row, taken at the height of
            // its middle.
            if (piece.TintRight == Vector4.Zero)
                Fill(to, count, piece.Tint + piece.TintDown * (y + 0.5f));
            else
                for (var i = 0; i < count; i++)
                    Fill(to + i, 1, piece.TintAt(x + i, y));
            return;
        }
        var tint = ToTint(piece.TintAt(x, y));
        // The middle of an image's first pixel is at 0.5. Less that half, the whole part names the
        // left one of two neighbours and the rest is the share of the right one: 2.75 becomes
        // 2.25, a quarter of column 3 and the rest of column 2.
        var place = piece.TextureAt(x + 0.5f, y + 0.5f) - new Vector2(0.5f);
        if (piece.IsCopy)
        {
            Copy(image.Row((int)MathF.Round(place.Y)) + (int)MathF.Round(place.X), to, count, tint);
            return;
        }
        var sampler = new Sampler(image, place, piece.TextureRight);
        // Must be asked first, because the other two kinds read without limits. Clamped handles
        // gradients and glow as well.
        if (!sampler.IsInside(count))
            Sample<Clamped>(sampler, piece, to, x, y, count, tint);
        else if (piece.IsGradient || piece.Glow != Vector4.Zero)
            Sample<Coloured>(sampler, piece, to, x, y, count, tint);
        else
            Sample<Simple>(sampler, piece, to, x, y, count, tint);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Fill(uint* to, int count, Vector128<ushort> color)
    {
        // An opaque colour hides the ground, so it needn't be read. Colours to fill with are
        // pixels themselves and end at 255, not 256.
        if (color[3] == 255)
        {
            new Span<uint>(to, count).Fill((uint)Pack(color));
            return;
        }
        for (; count >= 2; count -= 2, to += 2)
            StorePair(to, Over(color, LoadPair(to)));
        // A pair is read, but only its first pixel is written; the other isn't part of the run.
        if (count > 0)
            *to = (uint)Pack(Over(color, LoadPair(to)));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Copy(uint* from, uint* to, int count, Vector128<ushort> tint)
    {
        var isPlain = tint == One;
        var alphas = Vector256.Create(0xFF000000u);
        for (; count >= 8; count -= 8, from += 8, to += 8)
        {
            var pixels = Vector256.Load(from);
            // Colours are multiplied with alpha, so clear pixels leave the ground as it is.
            if (pixels == Vector256<uint>.Zero)
                continue;
            // Untinted and opaque pixels replace the ground without any arithmetic. One that isn't
            // opaque sends all eight through the mixing below.
            if (isPlain && (pixels & alphas) == alphas)
            {
                pixels.Store(to);
                continue;
            }
            for (var i = 0; i < 8; i += 2)
                StorePair(to + i, Over(Times(LoadPair(from + i), tint), LoadPair(to + i)));
        }
        for (; count > 0; count--, from++, to++)
            if (*from != 0)
                *to = (uint)Pack(Over(Times(Widen(*from), tint), Widen(*to)));
    }

    /// <summary>Two pixels at once, each mixed of the four around its place.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Sample<TKind>(Sampler at, in PixelPiece piece, uint* to, int x, int y, int count, Vector128<ushort> tint) where TKind : struct
    {
        // The kind is a struct, so these comparisons are settled when the method is compiled for
        // it, and Simple carries no code for glow or gradients.
        var glow = typeof(TKind) == typeof(Simple) ? default : ToTint(piece.Glow);
        var isGradient = typeof(TKind) != typeof(Simple) && piece.IsGradient;
        for (; count > 0; count -= 2, to += 2, x += 2)
        {
            at.Read<TKind>(out var upper, out var lower, out var across, out var down);
            at.Step();
            at.Read<TKind>(out var upper2, out var lower2, out var across2, out var down2);
            at.Step();
            // The glow is multiplied with alpha too, so nothing is lost. Both steps are already
            // taken, which keeps the sampler in line with the target.
            if ((upper | lower | upper2 | lower2) == 0)
                continue;
            var above = Vector256.WidenLower(Vector256.Create(upper, upper2, 0, 0).AsByte());
            var below = Vector256.WidenLower(Vector256.Create(lower, lower2, 0, 0).AsByte());
            // First mixes the upper with the lower row, for the left and right neighbour of both
            // pixels at once.
            var columns = Mix(above, below, Vector256.Create(down, down, down2, down2).AsUInt16());
            // Of both pixels the left columns first, then the right ones.
            var ordered = Vector256.Shuffle(columns.AsUInt64(), Vector256.Create(0ul, 2, 1, 3)).AsUInt16();
            var pixels = Mix(ordered.GetLower(), ordered.GetUpper(), Vector128.Create(across, across2).AsUInt16());
            if (typeof(TKind) != typeof(Simple))
            {
                // Taken at the first pixel and used for both of the pair.
                if (isGradient)
                    tint = ToTint(piece.TintAt(x, y));
                // Rounding can carry the sum too far: 255 at half tint is 128, and with a glow of
                // a half 256.
                pixels = Vector128.Min(Times(pixels, tint) + Times(Alphas(pixels), glow), Vector128.Create((ushort)255));
            }
            else
            {
                pixels = Times(pixels, tint);
            }
            var result = Over(pixels, LoadPair(to));
            // Past an odd end the second pixel may belong to a strip that another thread draws, so
            // it must not be written.
            if (count > 1)
                StorePair(to, result);
            else
                *to = (uint)Pack(result);
        }
    }

    private static Vector128<ushort> Over(Vector128<ushort> pixels, Vector128<ushort> ground)
    {
        var alphas = Alphas(pixels);
        // The shift adds 1 from an alpha of 128 on, so that 255 leaves 256 - 255 - 1 = 0 of the
        // ground, while 0 leaves all 256. The largest product, 255 * 256 + 128, still fits into 16
        // bits.
        return pixels + Vector128.ShiftRightLogical(ground * (One - alphas - Vector128.ShiftRightLogical(alphas, 7)) + Half, 8);
    }

    private static Vector128<ushort> Alphas(Vector128<ushort> pixels) =>
        Vector128.Shuffle(pixels, Vector128.Create((ushort)3, 3, 3, 3, 7, 7, 7, 7));

    private static Vector128<ushort> Times(Vector128<ushort> pixels, Vector128<ushort> factors) =>
        Vector128.ShiftRightLogical(pixels * factors + Half, 8);

    /// <summary>The sums may run over in between; what comes out is right again.</summary>
    private static Vector128<ushort> Mix(Vector128<ushort> a, Vector128<ushort> b, Vector128<ushort> share) =>
        Vector128.ShiftRightLogical(Vector128.ShiftLeft(a, 8) + (b - a) * share + Half, 8);

    /// <summary>
    /// From 200 to 100 with a share of 64: 51200 - 6400 + 128, shifted by 8, is 175.
    /// </summary>
    private static Vector256<ushort> Mix(Vector256<ushort> a, Vector256<ushort> b, Vector256<ushort> share) =>
        Vector256.ShiftRightLogical(Vector256.ShiftLeft(a, 8) + (b - a) * share + Vector256.Create((ushort)128), 8);

    /// <summary>
    /// Reads 8 bytes even where one pixel is wanted; the spare room behind an image's pixels allows
    /// that at its very end.
    /// </summary>
    private static Vector128<ushort> LoadPair(uint* from) => Vector128.WidenLower(Vector128.CreateScalarUnsafe(*(ulong*)from).AsByte());

    private static Vector128<ushort> Widen(uint pixel) => Vector128.WidenLower(Vector128.CreateScalar((ulong)pixel).AsByte());

    private static void StorePair(uint* to, Vector128<ushort> pixels) => *(ulong*)to = Pack(pixels);

    /// <summary>
    /// Sums above 255 stop there instead of running over into the next colour. The lower half of
    /// the result is the first pixel alone.
    /// </summary>
    private static ulong Pack(Vector128<ushort> pixels) => Vector128.NarrowWithSaturation(pixels, pixels).AsUInt64().ToScalar();

    /// <summary>
    /// A factor, so a whole is 256 and a tint of 1 keeps colours exact.
    /// </summary>
    private static Vector128<ushort> ToTint(Vector4 color) => ToPair(color, 256);

    /// <summary>The same for two pixels, in their order of colours.</summary>
    private static Vector128<ushort> ToPair(Vector4 color, int whole)
    {
        // A gradient can run beyond its corners' colours, as can a shape's beyond its two heights.
        var limited = Vector128.MinNative(Vector128.MaxNative(color.AsVector128(), Vector128<float>.Zero), Vector128<float>.One);
        var scaled = Vector128.ConvertToInt32Native(limited * whole + Vector128.Create(0.5f));
        // From red, green, blue to the blue, green, red of the pixels.
        var ordered = Vector128.Shuffle(scaled, Vector128.Create(2, 1, 0, 3));
        return Vector128.Narrow(ordered, ordered).AsUInt16();
    }

    /// <summary>Walks through an image along a row of the screen.</summary>
    private struct Sampler
    {
        private readonly uint* m_pixels;
        private readonly int m_width;
        private readonly int m_height;
        /// <summary>
        /// Both belong to one pixel to the right on the screen; the second is the change of the
        /// image's row, which a turned piece has.
        /// </summary>
        private readonly int m_right;
        private readonly int m_down;
        private int m_x;
        private int m_y;

        public Sampler(PixelImage image, Vector2 start, Vector2 step)
        {
            m_pixels = image.Row(0);
            (m_width, m_height) = (image.Width, image.Height);
            // Half a step of the 256 that are told apart between two pixels, so that places are rounded.
            (m_x, m_y) = ((int)(start.X * Whole) + 128, (int)(start.Y * Whole) + 128);
            (m_right, m_down) = ((int)(step.X * Whole), (int)(step.Y * Whole));
        }

        /// <summary>Whether all pixels of the way have neighbours on the image.</summary>
        public readonly bool IsInside(int count)
        {
            // One more, since they are read in pairs.
            var (x, y) = (m_x + (long)m_right * count, m_y + (long)m_down * count);
            // Places change evenly, so both ends speak for all between. The last column and row
            // don't count as inside, since their neighbours would lie beyond; an image one pixel
            // wide is never inside.
            return Math.Min(x, m_x) >= 0 && Math.Min(y, m_y) >= 0
                && Math.Max(x, m_x) < (long)(m_width - 1) * Whole && Math.Max(y, m_y) < (long)(m_height - 1) * Whole;
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public readonly void Read<TKind>(out ulong upper, out ulong lower, out ulong across, out ulong down)
        {
            var (x, y) = (m_x, m_y);
            // At the upper limit the share of the neighbour is 0, so what is read beyond the edge
            // has no weight.
            if (typeof(TKind) == typeof(Clamped))
                (x, y) = (Math.Clamp(x, 0, (m_width - 1) * Whole), Math.Clamp(y, 0, (m_height - 1) * Whole));
            var from = m_pixels + (long)(y >> 16) * m_width + (x >> 16);
            upper = *(ulong*)from;
            lower = *(ulong*)(from + m_width);
            // The upper 8 bits of the fraction: 2.25 is 147456, shifted 576, and as a byte 64 of
            // 256.
            across = (byte)(x >> 8) * FourTimes;
            down = (byte)(y >> 8) * FourTimes;
        }

        public void Step()
        {
            // The steps were cut to whole 65536ths, so over 4000 pixels a place drifts by less
            // than 0.07. Each row starts afresh.
            m_x += m_right;
            m_y += m_down;
        }
    }

    /// <summary>One colour for all.</summary>
    private struct Simple;

    /// <summary>With a colour that changes or is added.</summary>
    private struct Coloured;

    /// <summary>The same, where the image ends; its last pixels go on.</summary>
    private struct Clamped;
}
