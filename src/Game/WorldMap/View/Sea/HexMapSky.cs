/*
 * Draws the weather of the nearby worlds, weighted by the shares that MapClimate gives for the
 * camera's position. No particle is stored: place, depth and angle are worked out in each Draw
 * from the index and the time, then wrapped into the view.
 */
namespace Mirelo;

/// <summary>The weather over land and sea: snow, petals, sparks, whatever the nearest worlds have.</summary>
public class HexMapSky : Renderer
{
    private const float LeastShare = 0.08f;

    private static readonly Rect s_everywhere = new(new Vector2(-1e6f), new Vector2(1e6f));

    public Camera m_camera = null!;
    public MapClimate? m_climate;

    public override Rect LocalBounds => s_everywhere;

    public override bool DrawsInWorld => true;

    public override void Draw(Painter painter)
    {
        if (m_climate == null)
            return;
        foreach (var (look, share) in m_climate.SharesAt(m_camera.Position))
        {
            // Strength starts from 0 at the threshold, so weather fades in without a jump: a share
            // of 0.33 gives 0.5, and 0.58 or more gives 1.
            if (look.weather != null && share > LeastShare)
                Draw(painter, look.weather, MathF.Min(1, (share - LeastShare) * 2));
        }
    }

    /// <summary>Things that leave the view come in again on the other side, wherever the camera goes.</summary>
    private void Draw(Painter painter, MapWeather weather, float strength)
    {
        var view = m_camera.View.Grow(1);
        // Kept below 10000, because large floats lose the fine steps that smooth motion needs.
        var time = (float)(Time.Now % 10000);
        for (var i = 0; i < weather.Amount; i++)
        {
            // Golden ratios spread them evenly.
            var (a, b) = (i * 0.618034f % 1, i * 0.754878f % 1);
            // From 0.55 to just under 1. Lower values make a thing slower, smaller and fainter, so
            // it seems farther off.
            var depth = 0.55f + 0.45f * (i * 0.569840f % 1);
            var place = new Vector2(a * 40, b * 40) + weather.Speed * time * depth;
            place.X += MathF.Sin(time * 1.3f + i) * weather.Sway;
            place = view.Min + new Vector2(Wrap(place.X - view.Min.X, view.Width), Wrap(place.Y - view.Min.Y, view.Height));
            painter.Save();
            // Rotation comes first, so each thing turns about its own centre and not about the
            // world's origin.
            painter.Transform(Matrix3x2.CreateRotation(AngleOf(weather, time, i)) * Matrix3x2.CreateTranslation(place));
            var size = weather.Sprite.Size * (weather.Size * depth / weather.Sprite.Size.Y);
            painter.Draw(weather.Sprite, Rect.Around(Vector2.Zero, size), weather.Tint.WithAlpha(weather.Tint.A * strength * depth));
            painter.Restore();
        }
    }

    private static float AngleOf(MapWeather weather, float time, int index)
    {
        // The quarter turn fits sprites drawn pointing up: a speed of (0, 1) gives angle 0.
        if (weather.FacesMotion)
            return MathF.Atan2(weather.Speed.Y, weather.Speed.X) - MathF.PI / 2;
        // The index sets the things apart, else they would all turn in step.
        return weather.Spin == 0 ? 0 : time * weather.Spin + index;
    }

    /// <summary>
    /// Floor instead of %, which keeps the sign: -3 in a length of 20 becomes 17, not -3.
    /// </summary>
    private static float Wrap(float value, float length) => value - MathF.Floor(value / length) * length;
}
