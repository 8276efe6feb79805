/*
 * Checks that a sprite prepared for a camera needs no more drawing when it is shown, and looks the
 * same as an unprepared one. Look renders a ball to bytes, and times counts the calls of the
 * drawing code.
 */
using SkiaSharp;

namespace Engine.Tests;

public class PreparedSpriteTests : EngineTest
{
    [Fact]
    public void IsDrawnOnceAndLooksTheSame()
    {
        var camera = new SceneObject("Camera").Add<Camera>(made => made.HalfHeight = 1);
        var times = 0;
        var usual = Look();

        // Look has already drawn an unprepared ball, which must not count.
        times = 0;
        var sprite = MakeSprite();
        using (new HeadlessScreen(200, 200))
        {
            // The first one is for a view that nobody ever sees.
            foreach (var height in (float[])[4, 1])
            {
                // Ends at 1, the height at which the usual look was taken.
                camera.HalfHeight = height;
                _ = sprite.Prepare(camera);
                Frame();
            }
        }
        // One drawing for each height; showing the sprite afterwards must add none.
        Assert.Equal(2, times);
        Assert.Equal(usual, Look(sprite));
        Assert.Equal(2, times);

        Sprite MakeSprite() => new("Ball", new Vector2(100), canvas =>
        {
            times++;
            using var paint = new SKPaint { Color = SKColors.Red, IsAntialias = true };
            canvas.DrawCircle(50, 50, 45, paint);
        });

        byte[] Look(Sprite? shown = null)
        {
            var thing = new SceneObject("Ball");
            thing.Add<SpriteRenderer>(made => made.Sprite = shown ?? MakeSprite());
            using var screen = new HeadlessScreen(200, 200);
            using var image = screen.Draw();
            // Removes the ball, and the frame carries that out, so the next look doesn't show two.
            thing.Destroy();
            Frame();
            using var pixels = SKBitmap.FromImage(image);
            return pixels.Bytes;
        }
    }
}
