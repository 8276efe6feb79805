using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>Repeats a step and prints what it costs.</summary>
internal static class Meter
{
    /// <param name="prepare">Comes before each step and isn't timed.</param>
    public static void Measure(string name, int warmUp, int count, Action step, Action? prepare = null)
    {
        for (var i = 0; i < warmUp; i++)
        {
            prepare?.Invoke();
            step();
        }
        var times = new double[count];
        var work = Process.GetCurrentProcess().TotalProcessorTime;
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < count; i++)
        {
            prepare?.Invoke();
            var start = Stopwatch.GetTimestamp();
            step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        work = Process.GetCurrentProcess().TotalProcessorTime - work;

        Array.Sort(times);
        Console.WriteLine($"{name}-mean {times.Average():0.00} ms");
        Console.WriteLine($"{name}-median {times[count / 2]:0.00} ms");
        Console.WriteLine($"{name}-slowest {times[count * 99 / 100]:0.00} ms");
        // Of all threads together; unlike the others it hardly depends on what else the machine does.
        Console.WriteLine($"{name}-work {work.TotalMilliseconds / count:0.00} ms");
        Console.WriteLine($"{name}-garbage {garbage / count} bytes");
    }
}
