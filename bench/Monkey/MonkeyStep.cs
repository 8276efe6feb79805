using System.Globalization;

namespace Mirelo.Bench;

/// <summary>A thing that a monkey does, as <see cref="MonkeyHands"/> does it. Places are shares of the screen's size.</summary>
internal readonly record struct MonkeyStep(MonkeyDeed Deed, string What = "", float X = 0, float Y = 0, float N = 0)
{
    public static MonkeyStep Read(string line)
    {
        var parts = line.Split('|');
        return new MonkeyStep(Enum.Parse<MonkeyDeed>(parts[0]), parts[1], Number(2), Number(3), Number(4));

        float Number(int part) => float.Parse(parts[part], CultureInfo.InvariantCulture);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Deed}|{What}|{X}|{Y}|{N}");
}
