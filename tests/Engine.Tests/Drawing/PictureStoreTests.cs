/*
 * Checks which pictures PictureStore keeps, makes again, delays and packs on its pages. The store
 * is static, so the constructor empties it before each test and Dispose puts its settings back and
 * empties it again. The Get helpers ask it for rasters, and m_made counts how often it had to call
 * the drawing code.
 */
using SkiaSharp;

namespace Engine.Tests;

public class PictureStoreTests : IDisposable
{
    /// <summary>
    /// Read before the constructor and any test body run, so Dispose can restore the limit.
    /// </summary>
    private readonly long m_limit = PictureStore.MemoryLimit;
    private int m_made;

    public PictureStoreTests() => PictureStore.Clear();

    public void Dispose()
    {
        PictureStore.MemoryLimit = m_limit;
        PictureStore.MayDelay = false;
        PictureStore.Clear();
    }

    [Fact]
    public void MemoryStaysWithinItsLimitAndWhatWentIsMadeAgain()
    {
        // Twelve pictures of 4 MB need 48 MB, so this limit of 40 MB forces some out. The oldest
        // is drawn again below, while the newest is still there.
        PictureStore.MemoryLimit = 40 << 20;
        var sets = Enumerable.Range(0, 12).Select(_ => new RasterSet()).ToList();
        foreach (var set in sets)
        {
            // Each takes 4 MB on a page of its own.
            PictureStore.BeginFrame();
            Get(set, 1000, 1.001f);
            PictureStore.BeginFrame();
        }
        PictureStore.BeginFrame();
        Assert.InRange(PictureStore.MemoryUsed, 1, PictureStore.MemoryLimit);

        m_made = 0;
        Get(sets[^1], 1000, 1.001f);
        Assert.Equal(0, m_made);
        Get(sets[0], 1000, 1.001f);
        Assert.Equal(1, m_made);
    }

    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(0.7f, false, 0)]
    [InlineData(1.5f, false, 1)]
    [InlineData(0.3f, false, 1)]
    [InlineData(0.7f, true, 1)]
    public void AnImageServesForNearbySizesUnlessItHasToBeExact(float scale, bool exact, int made)
    {
        // An image made at scale 1 serves for 0.7 but not for 0.3 or 1.5, and an exact request at
        // 0.7 draws anew.
        var set = new RasterSet();
        Get(set, 100, 1);
        m_made = 0;

        Get(set, 100, scale, exact);
        Assert.Equal(made, m_made);
    }

    [Fact]
    public void ManyNewPicturesAreSharpOneAfterAnotherWithinTheTimeOfAFrame()
    {
        PictureStore.MayDelay = true;
        PictureStore.BeginFrame();
        var slow = new RasterSet();
        var next = new RasterSet();
        // The sleep uses up the frame's time for new pictures, so the next one comes at a quarter
        // of its scale until another frame begins.
        PictureStore.Get(slow, new Vector2(100), 1, false, this, static (_, _) => Thread.Sleep(10));
        Assert.Equal(0.25f, Get(next, 100, 1).Scale);
        PictureStore.BeginFrame();
        Assert.Equal(1, Get(next, 100, 1).Scale);
    }

    [Fact]
    public void LowPicturesAmongHighOnesStillFitOnOnePage()
    {
        for (var i = 0; i < 8; i++)
        {
            // Eight widths of 90 need two rows on a page 512 wide. These take 400 of its height,
            // so the small pictures must fill the strips that are left.
            Get(new RasterSet(), new Vector2(90, 200));
            for (var k = 0; k < 8; k++)
                Get(new RasterSet(), new Vector2(20));
        }
        Assert.Equal(512 * 512 * 4, PictureStore.MemoryUsed);
    }

    /// <summary>A ground's outline runs along the whole arena.</summary>
    [Fact]
    public void APlainStripTakesNoMoreMemoryWhereItIsLong()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        var painter = new Painter();
        painter.Begin(surface.Canvas, new Vector2(64));
        // All texture points are the same, so the length of 3000 needs no pixels of its own.
        painter.Quad(null, [new(0, 0), new(3000, 0), new(3000, 9), new(0, 9)], [new(0.5f), new(0.5f), new(0.5f), new(0.5f)], [Color.White, Color.White, Color.White, Color.White]);
        painter.End();
        Assert.Equal(512 * 512 * 4, PictureStore.MemoryUsed);
        using var pixels = surface.PeekPixels();
        // Row 60 from the top is about 3.5 above the bottom, inside the strip's height of 9.
        Assert.Equal(SKColors.White, pixels.GetPixelColor(32, 60));
    }

    private Raster Get(RasterSet set, Vector2 size) => PictureStore.Get(set, size, 1, false, this, static (_, _) => { });

    /// <summary>
    /// The test itself is passed as the state, so the static callback can count without capturing.
    /// </summary>
    private Raster Get(RasterSet set, float size, float scale, bool exact = false) =>
        PictureStore.Get(set, new Vector2(size), scale, exact, this, static (SKCanvas _, PictureStoreTests test) => test.m_made++);
}
