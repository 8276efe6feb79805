/*
 * Gives the developers' menu and the sandbox one shared set of colours, plates and text styles, so
 * that a change here shows in both.
 */
namespace Mirelo.Content;

/// <summary>The developers' menu: dense, plain and dark, so that nobody takes it for a part of the game.</summary>
internal static class DebugStyles
{
    public const float RowHeight = 58;

    public static readonly TextStyle Text = new() { Font = "Nunito-Bold", Size = 26 };
    public static readonly TextStyle Key = Text with { Face = Color.FromHex("#B9AEE0") };

    /// <summary>
    /// The last two hex digits are the alpha, F2 or about 95 %, so a little of the game shows
    /// through the panel.
    /// </summary>
    public static readonly PlateStyle Panel = new() { Radius = 22, Face = Color.FromHex("#231A3EF2"), Outline = Color.FromHex("#6A59A8"), OutlineWidth = 3 };
    public static readonly PlateStyle Block = new() { Radius = 16, Face = Color.FromHex("#3A2E62") };
    public static readonly PlateStyle Button = new() { Radius = 14, Face = Color.FromHex("#3568C9"), Lip = 5, LipColor = Color.FromHex("#23458A") };
    public static readonly PlateStyle Closed = new() { Radius = 14, Face = Color.FromHex("#4A3C7C") };
    public static readonly PlateStyle Open = new() { Radius = 14, Face = Color.FromHex("#C9791A") };
    public static readonly PlateStyle Box = new() { Radius = 10, Face = Color.FromHex("#171029"), Outline = Color.FromHex("#8E7FC8"), OutlineWidth = 3 };
    public static readonly PlateStyle Handle = new() { Radius = 26, Face = Color.FromHex("#7FB1FF"), Outline = Color.FromHex("#171029"), OutlineWidth = 4 };

    /// <summary>
    /// Copies from Panel, Open and Text while the class initialises. Static fields are set from top
    /// to bottom, so this one has to stay below them or it would find them unset. The list takes
    /// the panel's colour without the alpha digits, so nothing shows through it.
    /// </summary>
    public static readonly DropdownStyle Dropdown = new()
    {
        List = Panel with { Face = Color.FromHex("#231A3E") },
        Row = new PlateStyle { Radius = 10, Face = Color.Clear },
        ChosenRow = Open with { Radius = 10 },
        Text = Text,
        RowHeight = 50,
        Margin = 10,
        MostRows = 10,
    };
}
