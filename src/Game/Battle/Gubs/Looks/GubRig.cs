namespace Mirelo;

/// <summary>
/// The body of a Gub in the battle. It moves by itself: it breathes, blinks, looks where it goes, paddles in the
/// air and gets squashed where it hits something; <see cref="Play"/> adds a movement by name. All of it is worked out when
/// it is drawn, so bodies that nobody sees cost nothing.
/// </summary>
public class GubRig : Renderer
{
    private readonly GubFigure m_figure = new() { Pose = { KeepsFeetStill = true } };

    /// <summary>The body's pictures are one unit wide, and so large is it drawn.</summary>
    public float BodyWidth { get; set; } = 0.64f;

    /// <summary>The race's folder of pictures.</summary>
    public string PicturesPath { get => m_figure.PicturesPath; set => m_figure.PicturesPath = value; }

    public override Rect LocalBounds => Rect.Around(Vector2.Zero, new Vector2(BodyWidth * 2));

    /// <summary>What it goes by when it looks where it flies.</summary>
    public Body? Body { get; set; }

    public bool IsPoisoned { get => m_figure.Pose.IsPoisoned; set => m_figure.Pose.IsPoisoned = value; }

    public void SetColors(GubColorPreset colors) => m_figure.Colors = colors;

    public void SetEyeColor(Color color) => m_figure.Colors = new GubColorPreset
    {
        bodyColor = m_figure.Colors.bodyColor,
        eyeColor = color,
        irisColor = m_figure.Colors.irisColor,
    };

    /// <param name="start">Where to begin, from 0 to 1.</param>
    public void Play(string clip, float start = 0) => m_figure.Pose.Play(clip, start);

    public void Stop(string clip) => m_figure.Pose.Stop(clip);

    /// <param name="direction">Where the blow comes from, in the world.</param>
    public void Squash(Vector2 direction, float speed) => m_figure.Pose.Squash(direction.Rotate(-Object.Rotation), speed);

    /// <summary>Its object has become so many times larger at once; the body follows in a moment.</summary>
    public void Resize(float ratio) => m_figure.Pose.Resize(ratio);

    public override void Draw(Painter painter)
    {
        Move();
        m_figure.Draw(painter, BodyWidth, Tint);
    }

    public void DrawSilhouette(Painter painter, float rim, Color color)
    {
        Move();
        m_figure.DrawSilhouette(painter, BodyWidth, rim, color.WithAlpha(color.A * Tint.A));
    }

    private void Move() => m_figure.Move(Body.IsAlive() ? Body.Velocity.Rotate(-Object.Rotation) : Vector2.Zero);
}
