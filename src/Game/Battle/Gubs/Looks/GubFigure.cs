namespace Mirelo;

/// <summary>The body of a Gub, put together from its parts, one unit wide. It moves as its pose says, whenever it is drawn.</summary>
public class GubFigure
{
    private static readonly Dictionary<Look, (Sprite Sprite, Rect Area)> s_joined = [];

    private GubBodyPart[] m_parts = [];
    private string m_picturesPath = "";
    private double m_movedAt = Time.Now;

    public readonly GubPose Pose = new();

    public GubColorPreset Colors { get; set; } = new() { bodyColor = Color.White, eyeColor = Color.White, irisColor = Color.Black };

    public bool WasJustSeen => Time.Now - m_movedAt < 0.5;

    /// <summary>When what it does for its own pleasure is over, whichever picture shows it by then.</summary>
    public double BusyUntil { get; set; }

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

    /// <summary>Takes the pose of this moment. Whoever draws a part of it first says so; more calls in a frame change nothing.</summary>
    /// <param name="velocity">Where it moves, in its own directions.</param>
    public void Move(Vector2 velocity)
    {
        if (m_movedAt == Time.Now)
            return;
        Pose.Advance((float)(Time.Now - m_movedAt), velocity);
        m_movedAt = Time.Now;
    }

    public void Draw(Painter painter, float width, Color tint)
    {
        if (!IsAsleep)
            tint *= Pose.Tint;
        DrawParts(painter, width, 0, tint);
    }

    /// <summary>The outline of the whole body, filled with one colour.</summary>
    /// <param name="rim">How far it reaches beyond the body, whose width is 1.</param>
    public void DrawSilhouette(Painter painter, float width, float rim, Color color) => DrawParts(painter, width, rim, color);

    /// <summary>Neighbouring parts that move alike are one picture, shared by all Gubs that look so.</summary>
    private void DrawParts(Painter painter, float width, float rim, Color tint)
    {
        painter.Save();
        painter.Transform(Matrix3x2.CreateScale(width));
        painter.Transform(Pose.Whole);
        var (together, movement) = (0, Matrix3x2.Identity);
        for (var i = 0; i < m_parts.Length; i++)
        {
            var part = m_parts[i];
            if (rim > 0 ? !part.IsOutside : !Shows(part))
                continue;
            var own = Pose.MovementOf(part);
            if (own != movement)
            {
                DrawTogether(painter, together, movement, rim, tint);
                (together, movement) = (0, own);
            }
            together |= 1 << i;
        }
        DrawTogether(painter, together, movement, rim, tint);
        painter.Restore();
    }

    /// <param name="parts">A bit for each.</param>
    private void DrawTogether(Painter painter, int parts, in Matrix3x2 movement, float rim, Color tint)
    {
        if (parts == 0)
            return;
        var look = rim > 0
            ? new Look(m_picturesPath, parts, rim, Color.White, Color.White, Color.White)
            : new Look(m_picturesPath, parts, rim, Colors.bodyColor, Colors.eyeColor, Colors.irisColor);
        if (!s_joined.TryGetValue(look, out var joined))
            s_joined[look] = joined = Join(look);
        painter.Save();
        painter.Transform(movement);
        painter.Draw(joined.Sprite, joined.Area, tint);
        painter.Restore();
    }

    private (Sprite Sprite, Rect Area) Join(Look look)
    {
        var layers = m_parts.Where((_, i) => (look.Parts >> i & 1) != 0)
            .Select(part => look.Rim > 0 ? (part.Silhouette, part.Area.Grow(look.Rim), Color.White) : (part.Sprite, part.Area, ColorOf(part))).ToList();
        return (SpriteLayers.Join(layers, out var area), area);
    }

    private bool Shows(GubBodyPart part) => Pose.Shows(part) || IsAsleep && part.role == GubBodyPart.PartRole.Eyelid;

    private Color ColorOf(GubBodyPart part) => part.tint switch
    {
        GubBodyPart.PartTint.Body => Colors.bodyColor,
        GubBodyPart.PartTint.Eye => Colors.eyeColor,
        GubBodyPart.PartTint.Iris => Colors.irisColor,
        _ => Color.White,
    };

    /// <param name="Parts">A bit for each.</param>
    /// <param name="Rim">More than 0 for a silhouette.</param>
    private readonly record struct Look(string Race, int Parts, float Rim, Color Body, Color Eyes, Color Irises);
}
