using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Memory for pixels. What was given back is used again, because the system takes longer to hand out new memory than one
/// needs to fill it.
/// </summary>
internal static unsafe class PixelMemory
{
    private const nuint Step = 1 << 20;
    private const int MostFree = 12;

    private static readonly List<Block> s_free = [];

    /// <summary>At least so many bytes; all clear.</summary>
    public static Block Take(nuint bytes)
    {
        var size = (bytes + Step - 1) / Step * Step;
        lock (s_free)
        {
            var known = s_free.FindIndex(block => block.Bytes >= size && block.Bytes <= size * 3 / 2);
            if (known >= 0)
            {
                var block = s_free[known];
                s_free.RemoveAt(known);
                NativeMemory.Clear(block.Start, bytes);
                return block;
            }
        }
        return new Block(NativeMemory.AllocZeroed(size), size);
    }

    public static void GiveBack(Block block)
    {
        lock (s_free)
        {
            s_free.Add(block);
            if (s_free.Count <= MostFree)
                return;
            NativeMemory.Free(s_free[0].Start);
            s_free.RemoveAt(0);
        }
    }

    internal readonly struct Block(void* start, nuint bytes)
    {
        public void* Start { get; } = start;

        public nuint Bytes { get; } = bytes;
    }
}
