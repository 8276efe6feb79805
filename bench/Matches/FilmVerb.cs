/*
 * Plays one match and hooks into its steps to save pictures of the whole field, then prints the
 * result. Save borrows the game's own camera and puts it back, because the match goes on with it.
 */
namespace Mirelo.Bench;

/// <summary>A match to look through, picture by picture: who met whom, what turned it, how it ended.</summary>
internal static class FilmVerb
{
    [Verb("film", "DIR [--every SECONDS] [--seed S and all else that \"matches\" takes]: plays a match and draws the whole field every few seconds")]
    public static void Run(string[] arguments)
    {
        var every = float.Parse(Matches.Option(arguments, "--every") ?? "8");
        using var screen = new HeadlessScreen(1280, 560);
        var next = every;
        var result = MatchRunner.Play(Matches.ReadPlan(arguments, int.Parse(Matches.Option(arguments, "--seed") ?? "1")), watch: seconds =>
        {
            // The end is drawn even when no picture is due: with 8 seconds and an end at 20,
            // pictures come at about 8, 16 and 20.
            if (seconds < next && GameManager.Instance is not { GameHasEnded: true })
                return;
            next += every;
            Save(screen, Path.Combine(arguments[0], $"{seconds:000}.png"));
        });
        Console.WriteLine(Matches.Describe(result));
    }

    private static void Save(HeadlessScreen screen, string file)
    {
        var (camera, field) = (Camera.Main!, GameManager.Instance!.CurrentArena!.ComputeFieldBounds());
        var (place, height) = (camera.Position, camera.HalfHeight);
        // Fits the full width: a field 40 wide at 1280x560 gives 20 / 2.286 = 8.75.
        camera.HalfHeight = field.Width / 2 / camera.Aspect;
        camera.Position = new Vector2(field.Center.X, field.Min.Y + camera.HalfHeight);
        screen.Save(file);
        (camera.Position, camera.HalfHeight) = (place, height);
    }
}
