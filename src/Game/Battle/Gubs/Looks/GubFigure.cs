namespace Mirelo;

/// <summary>The body of a Gub, put together from its parts, one unit wide. It moves as its pose says, whenever it is drawn.</summary>
public class GubFigure
{
    private const float LongestStep = 0.05f;

    private static readonly Dictionary<Look, (Sprite Sprite, Rect Area)> s_joined = [];

    private GubBodyPart[] m_parts = [];
    private string m_picturesPath = "";
    private double m_drawnAt;

    public readonly GubPose Pose = new();

    public GubColorPreset Colors { get; set; } = new() { bodyColor = Color.White, eyeColor = Color.White, irisColor = Color.Black };

    /// <summary>Where its feet stand, seen from its middle.</summary>
    public float Bottom => m_parts.Where(part => part.IsOutside).Select(part => part.Area.Min.Y + part.Pivot.Y).DefaultIfEmpty(-0.5f).Min();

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
        if (!IsAsleep)
            tint *= Pose.Tint;
        var resting = 0;
        for (var i = 0; i < m_parts.Length; i++)
        {
            var part = m_parts[i];
            if (!Pose.Shows(part) && !(IsAsleep && part.role == GubBodyPart.PartRole.Eyelid))
                continue;
            if (Pose.IsAtRest(part))
            {
                resting |= 1 << i;
                continue;
            }
            DrawResting(painter, resting, tint);
            resting = 0;
            Draw(painter, part, part.Sprite, part.Area, ColorOf(part) * tint);
        }
        DrawResting(painter, resting, tint);
        painter.Restore();
    }

    /// <summary>The outline of the whole body, filled with one colour, as it was drawn last.</summary>
    /// <param name="rim">How far it reaches beyond the body, whose width is 1.</param>
    public void DrawSilhouette(Painter painter, float width, float rim, Color color)
    {
        painter.Save();
        painter.Transform(Matrix3x2.CreateScale(width));
        painter.Transform(Pose.Whole);
        foreach (var part in m_parts)
            if (part.IsOutside)
                Draw(painter, part, part.Silhouette, part.Area.Grow(rim), color);
        painter.Restore();
    }

    /// <summary>Parts that lie on each other without moving are one picture, shared by all Gubs that look so.</summary>
    /// <param name="parts">A bit for each.</param>
    private void DrawResting(Painter painter, int parts, Color tint)
    {
        if (parts == 0)
            return;
        var look = new Look(m_picturesPath, parts, Colors.bodyColor, Colors.eyeColor);
        if (!s_joined.TryGetValue(look, out var joined))
            s_joined[look] = joined = Join(parts);
        painter.Draw(joined.Sprite, joined.Area, tint);
    }

    private (Sprite Sprite, Rect Area) Join(int parts)
    {
        var layers = m_parts.Where((_, i) => (parts >> i & 1) != 0)
            .Select(part => (part.Sprite, new Rect(part.Area.Min + part.Pivot, part.Area.Max + part.Pivot), ColorOf(part))).ToList();
        return (SpriteLayers.Join(layers, out var area), area);
    }

    private void Draw(Painter painter, GubBodyPart part, Sprite sprite, Rect area, Color color)
    {
        painter.Save();
        painter.Transform(Pose.PlaceOf(part));
        painter.Draw(sprite, area, color);
        painter.Restore();
    }

    private Color ColorOf(GubBodyPart part) => part.tint switch
    {
        GubBodyPart.PartTint.Body => Colors.bodyColor,
        GubBodyPart.PartTint.Eye => Colors.eyeColor,
        GubBodyPart.PartTint.Iris => Colors.irisColor,
        _ => Color.White,
    };

    private readonly record struct Look(string Race, int Parts, Color Body, Color Eyes);
}
