/*
 * Times an idle window twice through Meter, first empty and then with a canvas of 120 buttons, so
 * that the difference is the price of the elements.
 */
using Mirelo.Content;

namespace Mirelo.Bench;

/// <summary>What a full screen costs while nobody touches it.</summary>
internal static class UiBench
{
    private const int WarmUp = 60;
    private const int Frames = 300;

    [Verb("ui", "a resting screen of about 500 elements in a window of 1280 x 720: milliseconds and bytes a frame")]
    public static void Run(string[] arguments)
    {
        App.Reset();
        using var window = new GameWindow("User interface") { IsPaced = false };
        Console.WriteLine($"ui-opengl {window.UsesOpenGl} bool");
        Meter.Measure("ui-empty", WarmUp, Frames, window.Frame);
        // Fill runs while this line is put together, so the canvas must not come before the empty
        // measurement.
        Console.WriteLine($"ui-elements {Fill(new SceneObject("Canvas").Add<Canvas>())} objects");
        Meter.Measure("ui-full", WarmUp, Frames, window.Frame);
    }

    private static int Fill(Canvas canvas)
    {
        var grid = canvas.AddGrid(12, new Vector2(150, 90), new Vector2(6, 6));
        // Labels run from 0 to 119 * 37 = 4403, each a different text.
        for (var i = 0; i < 120; i++)
            grid.AddButton(ButtonStyles.Blue with { Size = new Vector2(150, 90) }, (i * 37).ToString(), icon: "Pictures/Icons/Star");
        return canvas.Object.GetAllInChildren<UiRect>().Count;
    }
}
