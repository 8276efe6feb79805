namespace Engine;

internal enum Wave { Sine, Triangle, Square, Saw, Noise }

/// <summary>
/// How one tone sounds: a wave, its loudness over time, a filter, and how much of it goes to the echo and the room. Also an
/// instrument, whose notes then give pitch and length. Times are in seconds, pitches in hertz. The names are those used in
/// sound texts, see <see cref="SoundText"/>.
/// </summary>
internal sealed record Tone
{
    public Wave Wave { get; init; } = Wave.Sine;

    /// <summary>When it begins.</summary>
    public float At { get; init; }

    public Slide Pitch { get; init; } = new(440, 440);

    /// <summary>Seconds that the pitch takes to glide; the whole length if 0.</summary>
    public float Glide { get; init; }

    /// <summary>Half tones up and down, and how often a second.</summary>
    public float Vibrato { get; init; }
    public float Rate { get; init; } = 5.5f;

    public float Volume { get; init; } = 0.5f;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; init; }

    /// <summary>How long it is held before it dies away within its release.</summary>
    public float Length { get; init; } = 0.2f;
    public float Attack { get; init; } = 0.003f;

    /// <summary>Seconds in which it sinks to the sustained share of its volume; not at all if 0.</summary>
    public float Decay { get; init; }
    public float Sustain { get; init; }
    public float Release { get; init; } = 0.05f;

    /// <summary>Keeps what lies below this frequency; all if 0.</summary>
    public Slide Low { get; init; }

    /// <summary>Keeps what lies above this frequency.</summary>
    public Slide High { get; init; }

    /// <summary>How much a filter stresses its own frequency, from 0 to 1.</summary>
    public float Peak { get; init; }

    /// <summary>The share of a square wave that is up.</summary>
    public float Duty { get; init; } = 0.5f;

    /// <summary>Several voices beside each other, spread over the stage and this many cents.</summary>
    public int Voices { get; init; } = 1;
    public float Detune { get; init; } = 12;

    /// <summary>A second sine at this multiple of the pitch bends the wave by this depth: bells, plucks, electric pianos.</summary>
    public float Fm { get; init; }
    public Slide Depth { get; init; } = new(1, 1);

    /// <summary>Seconds between the notes of a chord, as a thumb strikes strings.</summary>
    public float Strum { get; init; }

    /// <summary>Warmth to dirt, from 0.</summary>
    public float Drive { get; init; }

    /// <summary>Shares that go to the room and the echo.</summary>
    public float Room { get; init; }
    public float Echo { get; init; }
}
