/*
 * Writes real log files into a temporary folder of its own and reads them back, to check how old
 * files are renamed and how repeated warnings are thinned out. Each LogFile is disposed before its
 * text is read, and Dispose removes the folder after the test.
 */
namespace Engine.Tests;

public class LogFileTests : IDisposable
{
    private readonly string m_folder = Directory.CreateTempSubdirectory("log").FullName;

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    [Fact]
    public void EachStartBeginsAFileAndThreeOlderOnesStay()
    {
        // With each start the older files move up one number: after five, log.txt holds start 5,
        // log.3.txt holds start 2, and start 1 is gone.
        for (var start = 1; start <= 5; start++)
            using (new LogFile(m_folder))
                Log.Info($"start {start}");

        Assert.Equal(["log.1.txt", "log.2.txt", "log.3.txt", "log.txt"], Directory.GetFiles(m_folder).Select(Path.GetFileName).Order(StringComparer.Ordinal));
        Assert.Contains("start 5", File.ReadAllText(Path.Combine(m_folder, "log.txt")));
        Assert.StartsWith($"{App.Name} {App.Version} on ", File.ReadAllText(Path.Combine(m_folder, "log.txt")));
        Assert.Contains("start 2", File.ReadAllText(Path.Combine(m_folder, "log.3.txt")));
    }

    [Fact]
    public void AWarningThatComesOftenIsCountedInsteadOfWritten()
    {
        using (new LogFile(m_folder))
            for (var i = 0; i < 25; i++)
            {
                // Of 25 equal warnings only the first and the tenth leave a line, the tenth with
                // its count, while each of the 25 errors is written.
                Log.Warning("fallen");
                Log.Error("broken");
            }

        var lines = File.ReadAllLines(Path.Combine(m_folder, "log.txt"));
        Assert.Equal(25, lines.Count(line => line.EndsWith("broken", StringComparison.Ordinal)));
        // Cuts off whatever stands before the message, so the comparison does not depend on how a
        // line begins.
        Assert.Equal(["fallen", "fallen (10 times by now)"], lines.Where(line => line.Contains("fallen")).Select(line => line[(line.IndexOf("fallen", StringComparison.Ordinal))..]));
    }
}
