using System.Globalization;

namespace Engine;

/// <summary>A passage of one look, or a sign within the text.</summary>
internal readonly record struct TextSpan(string Text, int Sprite, SpanLook Look)
{
    public bool IsSprite => Sprite >= 0;
}

/// <summary>What the tags around a passage ask for. A size of 0 is the label's own; below 0 it is a factor of it.</summary>
internal readonly record struct SpanLook(Color? Color, float Size, bool IsBold, bool IsUnderlined, int Link)
{
    public static readonly SpanLook Plain = new(null, 0, false, false, -1);

    public float SizeIn(float fontSize) => Size == 0 ? fontSize : Size > 0 ? Size : -Size * fontSize;
}

/// <summary>
/// Reads a text with the tags <c>&lt;color=#RRGGBB&gt; &lt;size=40&gt; &lt;size=80%&gt; &lt;b&gt; &lt;u&gt; &lt;link&gt;</c>, which may
/// be nested, and <c>&lt;sprite=N&gt;</c>. Links are numbered in order. What is no such tag stays as it is written.
/// </summary>
internal static class RichText
{
    /// <summary>What is larger can't be drawn in any reasonable time. Some texts come from a server.</summary>
    private const float LargestSize = 10_000;

    private const int DeepestNesting = 100;

    public static List<TextSpan> Parse(string text)
    {
        var spans = new List<TextSpan>();
        var open = new List<(string Tag, SpanLook Before)>();
        var look = SpanLook.Plain;
        var links = 0;
        var from = 0;
        for (var at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at))
        {
            var end = text.IndexOf('>', at);
            if (end < 0)
                break;
            at = text.LastIndexOf('<', end); // no tag holds another sign of that kind
            var tag = text[(at + 1)..end];
            if (!IsTag(tag))
            {
                at++;
                continue;
            }
            AddText(spans, text[from..at], look);
            from = at = end + 1;
            if (SpriteOf(tag) is { } sprite)
                spans.Add(new TextSpan("", sprite, look));
            else if (tag[0] == '/')
                look = Close(open, tag[1..], look);
            else if (open.Count < DeepestNesting)
            {
                open.Add((NameOf(tag), look));
                look = Apply(look, tag, ref links);
            }
        }
        AddText(spans, text[from..], look);
        return spans;
    }

    private static void AddText(List<TextSpan> spans, string text, SpanLook look)
    {
        if (text.Length > 0)
            spans.Add(new TextSpan(text, -1, look));
    }

    private static bool IsTag(string tag) => tag switch
    {
        "b" or "u" or "link" or "/b" or "/u" or "/link" or "/color" or "/size" => true,
        _ => SpriteOf(tag) != null || ColorOf(tag) != null || SizeOf(tag) != null,
    };

    private static string NameOf(string tag) => tag.Split('=')[0];

    private static string? ValueOf(string tag, string name) =>
        tag.StartsWith(name + "=", StringComparison.Ordinal) ? tag[(name.Length + 1)..].Trim('"') : null;

    private static int? SpriteOf(string tag) =>
        int.TryParse(ValueOf(tag, "sprite"), NumberStyles.None, CultureInfo.InvariantCulture, out var index) ? index : null;

    private static Color? ColorOf(string tag) =>
        ValueOf(tag, "color") is { } value && Color.TryFromHex(value, out var color) ? color : null;

    private static float? SizeOf(string tag)
    {
        if (ValueOf(tag, "size") is not { } value)
            return null;
        var isPercent = value.EndsWith('%');
        if (!float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var size) || size is not (> 0 and <= LargestSize))
            return null;
        return isPercent ? -size / 100 : size;
    }

    private static SpanLook Apply(SpanLook look, string tag, ref int links) => NameOf(tag) switch
    {
        "b" => look with { IsBold = true },
        "u" => look with { IsUnderlined = true },
        "link" => look with { Link = links++ },
        "color" => look with { Color = ColorOf(tag) },
        _ => look with { Size = SizeOf(tag)!.Value },
    };

    /// <summary>Goes back to the look before the tag was opened; a tag that was never opened closes nothing.</summary>
    private static SpanLook Close(List<(string Tag, SpanLook Before)> open, string tag, SpanLook look)
    {
        var index = open.FindLastIndex(one => one.Tag == tag);
        if (index < 0)
            return look;
        look = open[index].Before;
        open.RemoveRange(index, open.Count - index);
        return look;
    }
}
