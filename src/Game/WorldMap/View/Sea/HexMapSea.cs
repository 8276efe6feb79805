namespace Mirelo;

/// <summary>The water around the islands. Its colour changes from world to world, and small waves come and go all over it.</summary>
public class HexMapSea : Renderer
{
    /// <summary>One wave for each square of this size.</summary>
    private const float Spacing = 1.9f;

    private static readonly Rect s_everywhere = new(new Vector2(-1e6f), new Vector2(1e6f));

    public Camera m_camera = null!;
    public Sprite[] m_waves = [];
    public MapClimate? m_climate;

    public override Rect LocalBounds => s_everywhere;

    public override bool DrawsInWorld => true;

    public override void Draw(Painter painter)
    {
        var view = m_camera.View.Grow(1);
        for (var x = (int)MathF.Floor(view.Min.X / Spacing); x * Spacing < view.Max.X; x++)
            for (var y = (int)MathF.Floor(view.Min.Y / Spacing); y * Spacing < view.Max.Y; y++)
                DrawWave(painter, x, y);
    }

    protected override void OnLateFrame()
    {
        if (m_climate == null)
            return;
        var color = Vector3.Zero;
        foreach (var (look, share) in m_climate.SharesAt(m_camera.Position))
            color += new Vector3(look.sea.R, look.sea.G, look.sea.B) * share;
        m_camera.Background = new Color(color.X, color.Y, color.Z);
    }

    /// <summary>Each swells, drifts and fades, then comes up again elsewhere in its square.</summary>
    private void DrawWave(Painter painter, int x, int y)
    {
        var time = (float)(Time.Now / 5) + Noise(x, y, 0) * 7;
        var (round, age) = ((int)time, time - MathF.Floor(time));
        var sprite = m_waves[(int)(Noise(x, y, round) * m_waves.Length * 0.999f)];
        var place = new Vector2(x + Noise(x, y, round + 1), y + Noise(x, y, round + 2)) * Spacing + new Vector2((age - 0.5f) * 0.5f, 0);
        var strength = MathF.Sin(age * MathF.PI);
        painter.Draw(sprite, Rect.Around(place, sprite.WorldSize * (0.7f + 0.3f * strength)), Color.White.WithAlpha(0.5f * strength));
    }

    /// <summary>The same for the same numbers, from 0 to 1.</summary>
    private static float Noise(int x, int y, int z)
    {
        var mixed = (uint)(x * 73856093 ^ y * 19349663 ^ z * 83492791);
        mixed = (mixed ^ mixed >> 13) * 1274126177;
        return (mixed >> 8) / (float)(1 << 24);
    }
}
