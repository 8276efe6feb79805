namespace Mirelo;

/// <summary>The body of a Gub, put together from its parts, one unit wide. It moves as its pose says, whenever it is drawn.</summary>
public class GubFigure
{
    private const float LongestStep = 0.05f;

    private GubBodyPart[] m_parts = [];
    private string m_picturesPath = "";
    private double m_drawnAt;

    public readonly GubPose Pose = new();

    public GubColorPreset Colors { get; set; } = new() { bodyColor = Color.White, eyeColor = Color.White, irisColor = Color.Black };

    /// <summary>Without eyes to look out of, like those that count for nobody any more.</summary>
    private bool IsAsleep => Colors.eyeColor.A == 0;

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

    /// <param name="velocity">Where it moves, in its own directions.</param>
    public void Draw(Painter painter, float width, Color tint, Vector2 velocity)
    {
        var passed = Math.Min((float)(Time.Now - m_drawnAt), LongestStep);
        m_drawnAt = Time.Now;
        Pose.Advance(passed, velocity);

        painter.Save();
        painter.Transform(Matrix3x2.CreateScale(width));
        painter.Transform(Pose.Whole);
        tint *= Pose.Tint;
        foreach (var part in m_parts)
            if (Pose.Shows(part) || IsAsleep && part.role == GubBodyPart.PartRole.Eyelid)
                Draw(painter, part, part.Area, ColorOf(part) * tint);
        painter.Restore();
    }

    /// <summary>The outline of the whole body, filled with one colour, as it was drawn last.</summary>
    /// <param name="rim">How far it reaches beyond the body, whose width is 1.</param>
    public void DrawSilhouette(Painter painter, float width, float rim, Color color)
    {
        painter.Save();
        painter.SetEffect(new ColorEffect(color.WithAlpha(1), 1, Color.White, 0));
        painter.Transform(Matrix3x2.CreateScale(width));
        painter.Transform(Pose.Whole);
        foreach (var part in m_parts)
            if (part.IsOutside)
                Draw(painter, part, part.Area.Grow(rim), Color.White.WithAlpha(color.A));
        painter.Restore();
    }

    private void Draw(Painter painter, GubBodyPart part, Rect area, Color color)
    {
        painter.Save();
        painter.Transform(Pose.PlaceOf(part));
        painter.Draw(part.Sprite, area, color);
        painter.Restore();
    }

    private Color ColorOf(GubBodyPart part) => part.tint switch
    {
        GubBodyPart.PartTint.Body => Colors.bodyColor,
        GubBodyPart.PartTint.Eye => Colors.eyeColor,
        GubBodyPart.PartTint.Iris => Colors.irisColor,
        _ => Color.White,
    };
}
