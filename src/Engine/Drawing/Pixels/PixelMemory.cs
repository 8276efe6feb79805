using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Memory for pixels. The system takes many times longer to hand out new memory than one needs to fill it, so what was given
/// back is used again, and a spare block of each size in use is made beside the frames.
/// </summary>
internal static unsafe class PixelMemory
{
    /// <summary>Smaller ones are handed out in no time; pages of pictures are such, and many.</summary>
    private const nuint Large = 2 << 20;
    private const nuint MostFree = 96 << 20;

    private static readonly List<Block> s_free = [];
    private static readonly HashSet<nuint> s_inPreparation = [];

    /// <summary>At least so many bytes; all clear.</summary>
    public static Block Take(nuint bytes)
    {
        if (bytes < Large)
            return new Block(NativeMemory.AllocZeroed(bytes), bytes);
        // Few sizes, so that one is mostly there.
        var size = BitOperations.RoundUpToPowerOf2(bytes);
        Block? known = null;
        lock (s_free)
        {
            var at = s_free.FindIndex(block => block.Bytes == size);
            if (at >= 0)
            {
                known = s_free[at];
                s_free.RemoveAt(at);
            }
            if (size <= MostFree && !s_free.Exists(block => block.Bytes == size) && s_inPreparation.Add(size))
                Task.Run(() => Prepare(size)).Unattended();
        }
        if (known is not { } old)
            return new Block(NativeMemory.AllocZeroed(size), size);
        NativeMemory.Clear(old.Start, bytes);
        return old;
    }

    /// <summary>Sees to it that there are blocks which will soon be needed, as far as there is room for them.</summary>
    public static void Expect(nuint bytes, int count)
    {
        var size = BitOperations.RoundUpToPowerOf2(bytes);
        lock (s_free)
            count = Math.Min(count, (int)(MostFree / size)) - s_free.Count(block => block.Bytes == size);
        if (count > 0)
            Task.Run(() =>
            {
                for (var i = 0; i < count; i++)
                    Prepare(size);
            }).Unattended();
    }

    public static void GiveBack(Block block)
    {
        if (block.Bytes < Large)
        {
            NativeMemory.Free(block.Start);
            return;
        }
        lock (s_free)
        {
            s_free.Add(block);
            while (s_free.Aggregate((nuint)0, (sum, free) => sum + free.Bytes) > MostFree)
            {
                NativeMemory.Free(s_free[0].Start);
                s_free.RemoveAt(0);
            }
        }
    }

    private static void Prepare(nuint size)
    {
        var start = NativeMemory.Alloc(size);
        // Only what was written to is there.
        NativeMemory.Clear(start, size);
        lock (s_free)
            s_inPreparation.Remove(size);
        GiveBack(new Block(start, size));
    }

    internal readonly struct Block(void* start, nuint bytes)
    {
        public void* Start { get; } = start;

        public nuint Bytes { get; } = bytes;
    }
}
