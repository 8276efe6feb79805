namespace Mirelo.Content;

public static class DropdownStyles
{
    public static readonly DropdownStyle Cream = new()
    {
        List = PlateStyles.Card with { Lip = 0 },
        Row = new PlateStyle { Radius = 18, Face = Color.Clear },
        ChosenRow = new PlateStyle { Radius = 18, Face = Color.FromHex("#FFDFA6") },
        Text = TextStyles.Text with { Size = 36 },
    };
}
