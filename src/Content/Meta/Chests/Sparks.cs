/*
 * Draws short-lived pieces as one graphic, without an object for each. Throw stores how each piece
 * starts and when; Draw works out place, turn, size and fading from its age alone, so nothing is
 * moved step by step, and OnFrame drops the pieces that are too old.
 */
namespace Mirelo.Content;

/// <summary>Coins, stars and glitter that fly out of the middle of a large rectangle and fall.</summary>
internal sealed class Sparks : Graphic
{
    private const float Lifetime = 1.3f;
    private const float Gravity = -1700;

    private readonly List<Spark> m_sparks = [];

    /// <summary>Larger pieces on the same ways.</summary>
    public float PieceScale { get; set; } = 1;

    /// <summary>
    /// Takes the kinds in turn. With a count above zero there must be at least one kind, or the
    /// remainder divides by zero.
    /// </summary>
    public void Throw(int count, params ReadOnlySpan<(string Picture, Color Color)> kinds)
    {
        for (var i = 0; i < count; i++)
        {
            var (picture, color) = kinds[i % kinds.Length];
            // All around, but rather upwards.
            var direction = Rng.ForLooks.NextSingle() * MathF.Tau;
            // Gives 350 to 1250. Upwards, 0.8 of that plus 450 makes anything from -550 to 1450.
            var speed = 350 + 900 * Rng.ForLooks.NextSingle();
            m_sparks.Add(new Spark(
                Resources.Require<Sprite>(picture),
                color,
                new Vector2(MathF.Cos(direction) * speed, MathF.Sin(direction) * speed * 0.8f + 450),
                (24 + 40 * Rng.ForLooks.NextSingle()) * PieceScale,
                Rng.ForLooks.NextSingle() * 12 - 6,
                Time.Now));
        }
    }

    public override void Draw(Painter painter)
    {
        foreach (var spark in m_sparks)
            DrawSpark(painter, spark, (float)(Time.Now - spark.Born));
    }

    protected override void OnFrame() => m_sparks.RemoveAll(spark => Time.Now - spark.Born > Lifetime);

    private void DrawSpark(Painter painter, Spark spark, float age)
    {
        var place = UiRect.Rect.Center + spark.Speed * age + new Vector2(0, Gravity * age * age / 2);
        painter.Save();
        // Turns first and moves second, so a piece spins around its own middle.
        painter.Transform(Matrix3x2.CreateRotation(spark.Spin * age) * Matrix3x2.CreateTranslation(place));
        var left = 1 - age / Lifetime;
        // Shrinks to half its size. It stays opaque for two thirds of its life, about 0.87
        // seconds, and then fades.
        painter.Draw(spark.Picture, Rect.Around(Vector2.Zero, new Vector2(spark.Size * (0.5f + 0.5f * left))), spark.Color.WithAlpha(MathF.Min(1, left * 3)));
        painter.Restore();
    }

    private sealed record Spark(Sprite Picture, Color Color, Vector2 Speed, float Size, float Spin, double Born);
}
