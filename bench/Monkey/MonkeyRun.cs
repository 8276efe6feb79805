namespace Mirelo.Bench;

/// <summary>What a monkey did, as a file that can be repeated and cut by hand: the seed, then a line for each step.</summary>
internal sealed record MonkeyRun(int Seed, List<MonkeyStep> Steps)
{
    public static MonkeyRun Read(string file)
    {
        var lines = File.ReadAllLines(file).Where(line => line.Length > 0 && line[0] != '#').ToList();
        return new MonkeyRun(int.Parse(lines[0]), [.. lines.Skip(1).Select(MonkeyStep.Read)]);
    }

    public void Write(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllLines(file, [Seed.ToString(), .. Steps.Select(step => step.ToString())]);
    }

    /// <summary>Leaves out ever smaller pieces as long as the fault stays.</summary>
    /// <param name="tries">So often at most.</param>
    public MonkeyRun Shorten(Func<MonkeyRun, bool> showsFault, int tries)
    {
        var shortest = this;
        for (var piece = Steps.Count / 2; piece > 0; piece /= 2)
            for (var from = shortest.Steps.Count - piece; from >= 0; from -= piece)
            {
                if (tries-- <= 0)
                    return shortest;
                var shorter = shortest with { Steps = [.. shortest.Steps[..from], .. shortest.Steps[(from + piece)..]] };
                if (showsFault(shorter))
                    shortest = shorter;
                from = Math.Min(from, shortest.Steps.Count);
            }
        return shortest;
    }
}
