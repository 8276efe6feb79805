namespace Mirelo.Content;

/// <summary>The buttons of the game, by what they mean.</summary>
public static class ButtonStyles
{
    /// <summary>Go, yes, buy what one can afford.</summary>
    public static readonly ButtonStyle Green = Make(Candy.Leaf);

    /// <summary>The main action of a screen.</summary>
    public static readonly ButtonStyle Gold = Make(Candy.Gold);

    /// <summary>Anything ordinary.</summary>
    public static readonly ButtonStyle Blue = Make(Candy.Sky);

    /// <summary>No, delete, leave.</summary>
    public static readonly ButtonStyle Red = Make(Candy.Berry);

    /// <summary>Videos and magic.</summary>
    public static readonly ButtonStyle Purple = Make(Candy.Grape);

    public static readonly ButtonStyle Pink = Make(Candy.Pink);

    public static readonly ButtonStyle White = Make(Candy.Milk);

    /// <summary>The round cross in a popup's corner.</summary>
    public static readonly ButtonStyle Close = Square(Candy.Berry, 88) with { Plate = PlateStyles.RoundButton(Candy.Berry) };

    /// <summary>The small plus at a counter.</summary>
    public static readonly ButtonStyle Plus = Square(Candy.Leaf, 64) with { Plate = PlateStyles.Button(Candy.Leaf) with { Radius = 20, Lip = 6, OutlineWidth = 5 } };

    /// <summary>A small one with which developers try something on a screen.</summary>
    public static readonly ButtonStyle Trial = Blue with { Size = new Vector2(160, 64), Text = TextStyles.Caption };

    /// <summary>A square one for an icon.</summary>
    public static ButtonStyle Square(Candy candy, float size = 108) => Make(candy) with { Size = new Vector2(size) };

    public static ButtonStyle Make(Candy candy) => new(PlateStyles.Button(candy), TextStyles.Button, new Vector2(300, 112));
}
