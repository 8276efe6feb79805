/*
 * Derives the public text styles from two private bases with "with" expressions. A change to a
 * base reaches its whole group, except where a style sets the value itself.
 */
namespace Mirelo.Content;

/// <summary>The type sizes of ART.md. The first group is white with an outline, for coloured grounds; the second is ink, for cream.</summary>
public static class TextStyles
{
    /// <summary>
    /// Both bases must stay above the styles made from them, because static fields are initialised
    /// in the order they are written.
    /// </summary>
    private static readonly TextStyle s_white = new()
    {
        Font = "Nunito-Black",
        Face = "#FFFFFF #FFFFFF #FFF3DC",
        Outline = Palette.Outline,
        OutlineWidth = 0.1f,
        Shadow = Palette.Outline,
        ShadowDrop = 0.07f,
        Tracking = 0.015f,
    };

    private static readonly TextStyle s_ink = new() { Font = "Nunito-Bold", BoldFont = "Nunito-Black", Face = Palette.Ink };

    public static readonly TextStyle Title = s_white with { Size = 72 };
    public static readonly TextStyle Heading = s_white with { Size = 48 };
    public static readonly TextStyle Button = s_white with { Size = 42 };
    public static readonly TextStyle Number = s_white with { Size = 36 };
    public static readonly TextStyle Caption = s_white with { Size = 28 };

    /// <summary>
    /// Takes the heavy font as its normal one, which s_ink has only as BoldFont.
    /// </summary>
    public static readonly TextStyle InkHeading = s_ink with { Font = "Nunito-Black", Size = 48 };
    public static readonly TextStyle InkNumber = s_ink with { Font = "Nunito-Black", Size = 36 };
    public static readonly TextStyle Text = s_ink with { Size = 30, LineHeight = 1.25f };
    public static readonly TextStyle SmallPrint = s_ink with { Size = 24, LineHeight = 1.25f };
}
