using System.Numerics;

namespace Engine;

/// <summary>
/// A text in its rectangle. It knows the tags of <see cref="RichText"/>: &lt;color=#F00&gt; &lt;size=40&gt; &lt;b&gt; &lt;u&gt; &lt;link&gt;
/// and &lt;sprite=N&gt;. <see cref="Text"/> gives back the very string it was given.
/// </summary>
public sealed class Label : Graphic, ILayout
{
    private string m_text = "";
    private Func<string>? m_wording;
    private int m_edition;
    private TextStyle m_style = new();
    private float? m_fontSize;
    private List<TextPiece>? m_pieces;
    private TextLayout? m_layout;
    private Vector2 m_layoutBox;
    private VerticalGradient? m_face;
    private Color? m_outline;

    /// <summary>Where the pictures of &lt;sprite=N&gt; lie among the resources.</summary>
    public static string SpritePath { get; set; } = "Pictures/TextSprites/";

    /// <summary>What stands there now. Setting it ends what <see cref="Say"/> and <see cref="Word"/> began.</summary>
    public string Text
    {
        get
        {
            if (m_wording != null && m_edition != Translation.Edition)
                AskAgain();
            return m_text;
        }
        set
        {
            m_wording = null;
            Write(value);
        }
    }

    /// <summary>Shows the text of an identifier, always in the player's language. Other words stand as they are.</summary>
    public void Say(string identifier) => Word(() => Translation.Find(identifier));

    /// <summary>For a text that is put together: asks for it now, and again whenever the language has changed. When it fails, the words stay as they are.</summary>
    public void Word(Func<string> wording)
    {
        m_wording = wording;
        AskAgain();
    }

    public TextStyle Style
    {
        get => m_style;
        set
        {
            m_style = value;
            ForgetPieces();
        }
    }

    /// <summary>The style's own size unless set.</summary>
    public float FontSize
    {
        get => m_fontSize ?? m_style.Size;
        set => Change(ref m_fontSize, value);
    }

    /// <summary>Where the text stands in its rectangle, see <see cref="Anchor"/>; lines align to the same side.</summary>
    public Vector2 Align { get; set => Change(ref field, value); } = Anchor.Center;

    /// <summary>Shows tags as they are written, for what players type.</summary>
    public bool IsPlain
    {
        get;
        set
        {
            field = value;
            ForgetPieces();
        }
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wraps { get; set => Change(ref field, value); } = true;

    /// <summary>Chooses the largest size between the two below at which the text fits into its rectangle.</summary>
    public bool AutoSizes { get; set => Change(ref field, value); }
    public float MinFontSize { get; set => Change(ref field, value); } = 18;
    public float MaxFontSize { get; set => Change(ref field, value); } = 72;

    /// <summary>Makes the rectangle as wide or as high as the text.</summary>
    public bool FitWidth { get; set => Change(ref field, value); }
    public bool FitHeight { get; set => Change(ref field, value); }

    /// <summary>With <see cref="FitWidth"/>, text that would get wider than this becomes smaller; 0 is no limit.</summary>
    public float MaxWidth { get; set => Change(ref field, value); }

    /// <summary>The letters' colour; the style's gradient unless set.</summary>
    public VerticalGradient Face
    {
        get => m_face ?? m_style.Face;
        set => m_face = value;
    }

    public Color OutlineColor
    {
        get => m_outline ?? m_style.Outline;
        set => m_outline = value;
    }

    /// <summary>The font size in use, with automatic sizing the one it chose for its present text and rectangle.</summary>
    public float ChosenFontSize => CurrentLayout.FontSize;

    /// <summary>The size of the text as it stands now.</summary>
    public Vector2 TextSize => CurrentLayout.Size;

    public int LineCount => CurrentLayout.LineCount;

    private TextLayout CurrentLayout
    {
        get
        {
            var text = Text;
            var box = UiRect.Size;
            if (m_layout != null && (m_layoutBox == box || !DependsOnBox))
                return m_layout;
            m_layoutBox = box;
            m_pieces ??= TextPiece.Cut(text, m_style, IsPlain);
            var wraps = Wraps && !FitWidth;
            return m_layout = TextLayouts.Get(m_pieces, text, m_style, IsPlain, ChooseSize(m_pieces, box, wraps), wraps ? box.X : float.PositiveInfinity, Align.X);
        }
    }

    private float ChooseSize(List<TextPiece> pieces, Vector2 box, bool wraps)
    {
        if (FitWidth)
            return MaxWidth > 0 ? TextLayout.Fit(pieces, m_style, new Vector2(MaxWidth, float.PositiveInfinity), false, MathF.Min(MinFontSize, FontSize), FontSize) : FontSize;
        return AutoSizes ? TextLayout.Fit(pieces, m_style, box, wraps, MinFontSize, MathF.Max(MinFontSize, MaxFontSize)) : FontSize;
    }

    private bool DependsOnBox => AutoSizes || Wraps && !FitWidth;

    /// <summary>The number of the link under a point of the screen, or -1. The lines reach as far up and down as the label does.</summary>
    public int LinkAt(Vector2 screenPoint)
    {
        var local = Canvas.ScreenToElement(screenPoint, Object);
        var corner = TopLeft(CurrentLayout);
        var point = new Vector2(local.X - corner.X, corner.Y - local.Y);
        if (UiRect.Rect.Contains(local))
            point.Y = Math.Clamp(point.Y, 0, CurrentLayout.Size.Y);
        foreach (var placed in CurrentLayout.Pieces)
        {
            var top = placed.Line * CurrentLayout.LineHeight;
            if (placed.Piece.Look.Link >= 0 && point.Y >= top && point.Y <= top + CurrentLayout.LineHeight
                && point.X >= placed.Start.X && point.X <= placed.Start.X + placed.Width)
                return placed.Piece.Look.Link;
        }
        return -1;
    }

    /// <summary>A text may be larger than its rectangle.</summary>
    internal override float Reach => base.Reach + MathF.Max(CurrentLayout.Size.X, CurrentLayout.Size.Y);

    public override void Draw(Painter painter)
    {
        if (Text.Length == 0)
            return;
        var layout = CurrentLayout;
        var margin = MathF.Ceiling(layout.FontSize * (0.3f + m_style.OutlineWidth + m_style.ShadowDrop) + layout.Overhang);
        var corner = TopLeft(layout);
        var area = new Rect(corner - new Vector2(0, layout.Size.Y), corner + new Vector2(layout.Size.X, 0)).Grow(margin);
        painter.Cached(new TextPicture(layout, Face, OutlineColor, margin), area, Color, TextPainter.Draw);
    }

    bool ILayout.Arrange()
    {
        if (!FitWidth && !FitHeight)
            return false;
        var before = UiRect.Size;
        var text = CurrentLayout.Size;
        var size = new Vector2(FitWidth ? text.X : before.X, FitHeight ? text.Y : before.Y);
        if (Vector2.DistanceSquared(size, before) < 0.0001f)
            return false;
        UiRect.Size = size;
        return true;
    }

    internal float LineHeight => CurrentLayout.LineHeight;

    /// <summary>Where a caret stands before a letter of a plain text, in local units, in the middle of its line.</summary>
    internal Vector2 CaretAt(int index)
    {
        var corner = TopLeft(CurrentLayout);
        // An empty text has no line yet: the caret waits where the first one will be.
        if (LineCount == 0)
            return corner + new Vector2(0, (0.5f - Align.Y) * LineHeight);
        var caret = CurrentLayout.CaretAt(index);
        return new Vector2(corner.X + caret.X, corner.Y - caret.Y);
    }

    /// <summary>The place between two letters of a plain text that lies nearest to a local point.</summary>
    internal int IndexAt(Vector2 point)
    {
        var (nearest, least) = (0, float.PositiveInfinity);
        for (var index = 0; index <= m_text.Length; index++)
        {
            // The line counts first.
            var distance = Vector2.Abs(CaretAt(index) - point);
            var misfit = distance.X + MathF.Max(0, distance.Y - LineHeight / 2) * 1000;
            if (misfit < least)
                (nearest, least) = (index, misfit);
        }
        return nearest;
    }

    internal static Sprite? LoadSprite(int index) => Resources.Load<Sprite>(SpritePath + index);

    /// <summary>The block's upper left corner in local units.</summary>
    private Vector2 TopLeft(TextLayout layout)
    {
        var rect = UiRect.Rect;
        var free = rect.Size - layout.Size;
        return new Vector2(rect.Min.X + free.X * Align.X, rect.Max.Y - free.Y * (1 - Align.Y));
    }

    private void AskAgain()
    {
        m_edition = Translation.Edition;
        try
        {
            Write(m_wording!());
        }
        catch (Exception error)
        {
            Log.Error($"'{Object.FullName}' can't be worded: {error}");
        }
    }

    private void Write(string text)
    {
        var isSame = m_text == text;
        m_text = text;
        if (!isSame)
            ForgetPieces();
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        m_layout = null;
    }

    private void ForgetPieces() => (m_pieces, m_layout) = (null, null);
}
