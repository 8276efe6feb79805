namespace Engine;

/// <summary>
/// A sound or a piece of music among the resources: a text of the form that <see cref="SoundText"/> describes, in a file
/// *.sound. It is made audible in the background, once, when it is first needed.
/// </summary>
public sealed class AudioClip
{
    internal const string FileEnd = ".sound";

    private readonly Score m_score;
    private readonly Lazy<Task<short[]>> m_samples;

    internal AudioClip(string path, string text)
    {
        Path = path;
        m_score = SoundText.Read(text);
        m_samples = new Lazy<Task<short[]>>(() => Task.Run(() => SoundMaker.Make(m_score)));
    }

    public string Path { get; }

    /// <summary>Music does; it can be played on without a seam.</summary>
    public bool Loops => m_score.LoopLength > 0;

    /// <summary>Its length, which for an effect includes what rings on.</summary>
    public float Seconds => m_samples is { IsValueCreated: true, Value.IsCompletedSuccessfully: true }
        ? m_samples.Value.Result.Length / 2f / Mix.Rate
        : m_score.Seconds;

    /// <summary>Left and right by turns, 48000 pairs a second. Asking starts the work.</summary>
    internal Task<short[]> Samples => m_samples.Value;

    public override string ToString() => Path;

    /// <summary>Writes it to a sound file, to be heard or measured elsewhere.</summary>
    public void SaveWav(string file)
    {
        var samples = Samples.GetAwaiter().GetResult();
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("RIFF"u8);
        writer.Write(36 + samples.Length * 2);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Mix.Rate);
        writer.Write(Mix.Rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(samples.Length * 2);
        writer.Write(System.Runtime.InteropServices.MemoryMarshal.AsBytes<short>(samples));
    }
}
