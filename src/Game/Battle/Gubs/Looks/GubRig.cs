namespace Mirelo;

/// <summary>
/// The body of a Gub, drawn from its parts. It moves by itself: it breathes, blinks, looks where it goes, paddles in the
/// air and gets squashed where it hits something; <see cref="Play"/> adds a movement by name. All of it is worked out when
/// it is drawn, so bodies that nobody sees cost nothing.
/// </summary>
public class GubRig : Renderer
{
    private const float LongestStep = 0.05f;

    /// <summary>The body's pictures are one unit wide, and so large is it drawn.</summary>
    public float BodyWidth { get; set; } = 0.64f;

    private readonly GubPose m_pose = new();
    private GubBodyPart[] m_parts = [];
    private string m_picturesPath = "";
    private Color m_bodyColor = Color.White;
    private Color m_eyeColor = Color.White;
    private Color m_irisColor = Color.Black;
    private double m_drawnAt;

    /// <summary>The race's folder of pictures.</summary>
    public string PicturesPath
    {
        get => m_picturesPath;
        set
        {
            if (value == m_picturesPath)
                return;
            m_picturesPath = value;
            m_parts = GubBodyPart.Load(value);
        }
    }

    public override Rect LocalBounds => Rect.Around(Vector2.Zero, new Vector2(BodyWidth * 2));

    /// <summary>What it goes by when it looks where it flies.</summary>
    public Body? Body { get; set; }

    public void SetColors(GubColorPreset colors)
    {
        m_bodyColor = colors.bodyColor;
        m_eyeColor = colors.eyeColor;
        m_irisColor = colors.irisColor;
    }

    public void SetEyeColor(Color color) => m_eyeColor = color;

    /// <param name="start">Where to begin, from 0 to 1.</param>
    public void Play(string clip, float start = 0) => m_pose.Play(clip, start);

    public void Stop(string clip) => m_pose.Stop(clip);

    /// <param name="direction">Where the blow comes from, in the world.</param>
    public void Squash(Vector2 direction, float speed) => m_pose.Squash(direction.Rotate(-Object.Rotation), speed);

    public override void Draw(Painter painter)
    {
        var passed = Math.Min((float)(Time.Now - m_drawnAt), LongestStep);
        m_drawnAt = Time.Now;
        m_pose.Advance(passed, Body.IsAlive() ? Body.Velocity.Rotate(-Object.Rotation) : Vector2.Zero);

        painter.Save();
        painter.Transform(Matrix3x2.CreateScale(BodyWidth));
        painter.Transform(m_pose.Whole);
        foreach (var part in m_parts)
            Draw(painter, part);
        painter.Restore();
    }

    private void Draw(Painter painter, GubBodyPart part)
    {
        if (!m_pose.Shows(part))
            return;
        painter.Save();
        painter.Transform(m_pose.PlaceOf(part));
        painter.Draw(part.Sprite, part.Area, ColorOf(part) * Tint);
        painter.Restore();
    }

    private Color ColorOf(GubBodyPart part) => part.tint switch
    {
        GubBodyPart.PartTint.Body => m_bodyColor,
        GubBodyPart.PartTint.Eye => m_eyeColor,
        GubBodyPart.PartTint.Iris => m_irisColor,
        _ => Color.White,
    };
}
