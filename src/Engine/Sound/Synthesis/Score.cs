namespace Engine;

/// <summary>One tone at its time, as strong as it is struck.</summary>
internal readonly record struct Note(Tone Tone, float At, float Strength);

/// <summary>A whole sound or piece of music, ready to be made audible.</summary>
internal sealed class Score
{
    public List<Note> Notes { get; } = [];

    /// <summary>Decibels more or less than other sounds.</summary>
    public float Loudness { get; set; }

    /// <summary>Seconds until the room has died away.</summary>
    public float Room { get; set; } = 0.8f;

    public float EchoTime { get; set; } = 0.25f;
    public float EchoFeedback { get; set; } = 0.35f;

    /// <summary>The seconds after which it starts over; 0 if it doesn't.</summary>
    public float LoopLength { get; set; }

    /// <summary>The length with all that rings on.</summary>
    public float Seconds
    {
        get
        {
            if (LoopLength > 0 || Notes.Count == 0)
                return LoopLength;
            var dry = Notes.Max(note => note.At + note.Tone.Length + note.Tone.Release);
            var rings = Notes.Exists(note => note.Tone.Room > 0) ? Room : 0;
            var repeats = Notes.Exists(note => note.Tone.Echo > 0) ? EchoTime * (2 + 7 * EchoFeedback) : 0;
            return dry + rings + repeats;
        }
    }
}
