/*
 * Loads the clips under Sounds one by one, saves each as a WAV file, and prints its length and the
 * time it took.
 */
using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>Makes all sounds and writes them to files, to listen to them and to measure them.</summary>
internal static class Sounds
{
    [Verb("sounds", "DIR [NAME]: writes every sound, or those whose name holds NAME, to WAV files")]
    public static void Run(string[] arguments)
    {
        var folder = arguments.FirstOrDefault("sounds");
        // An empty name is contained in every path, so without a second argument all sounds are
        // written.
        var wanted = arguments.ElementAtOrDefault(1) ?? "";
        Directory.CreateDirectory(folder);
        foreach (var path in Resources.PathsIn("Sounds").Where(path => path.Contains(wanted, StringComparison.OrdinalIgnoreCase)))
        {
            var start = Stopwatch.GetTimestamp();
            var clip = Resources.Require<AudioClip>(path);
            clip.SaveWav(Path.Combine(folder, Path.GetFileName(path) + ".wav"));
            Console.WriteLine($"{Path.GetFileName(path)}-length {clip.Seconds:0.00} s");
            // The time covers both loading the clip and writing the file.
            Console.WriteLine($"{Path.GetFileName(path)}-making {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
        }
    }
}
