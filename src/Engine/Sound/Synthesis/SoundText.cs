using System.Globalization;

namespace Engine;

/// <summary>
/// Reads the description of a sound. A line is a word and what belongs to it; # begins a remark.
/// <code>
/// loudness -3                      decibels against other sounds
/// room 1.2                         seconds that the room rings
/// echo 0.3 0.4                     seconds between repeats, and what is left each time
/// tone wave=square pitch=B5 length=0.08        any settings of <see cref="Tone"/>; 400>900 glides
/// </code>
/// Music says its tempo (quarter notes a minute; a step is a sixteenth), its instruments (the same settings as a tone), parts,
/// and in which order they make the song, which then loops:
/// <code>
/// tempo 96
/// swing 0.2                        how late every second step comes
/// instrument bass wave=triangle decay=0.4
/// chord F F4+A4+C5                 from now on F is this chord
/// part verse
///   bass C2 - . C2 | G1 - . .      a note; - holds it; . rests; | is for the eye
///   drum x . x, .                  x: the instrument's own pitch; after a note: ! strong, a comma soft
///   strings/4 F C4+E4+G4           each sign lasts 4 steps
/// song verse verse
/// </code>
/// A line that goes on with the same instrument continues it; a shorter one than others is repeated.
/// </summary>
internal sealed class SoundText
{
    private const int StepsInBeat = 4;

    private readonly Score m_score = new();
    private readonly Dictionary<string, Tone> m_instruments = [];
    private readonly Dictionary<string, string> m_chords = [];
    private readonly Dictionary<string, Part> m_parts = [];
    private Part? m_part;
    private float m_tempo = 120;
    private float m_swing;
    private int m_songSteps;

    private SoundText() { }

    private float StepLength => 60 / m_tempo / StepsInBeat;

    /// <summary>Throws <see cref="FormatException"/> with the line that can't be understood.</summary>
    public static Score Read(string text)
    {
        var reader = new SoundText();
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = Words(line);
            if (words.Length == 0)
                continue;
            try
            {
                reader.ReadLine(words);
            }
            catch (Exception error) when (error is FormatException or ArgumentException or KeyNotFoundException or IndexOutOfRangeException)
            {
                throw new FormatException($"Line {number}, '{line.Trim()}': {error.Message}");
            }
        }
        return reader.m_score;
    }

    /// <summary>A remark begins with a # that stands alone, since notes have it too (F#4).</summary>
    private static string[] Words(string line) =>
        [.. line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).TakeWhile(word => !word.StartsWith('#'))];

    private void ReadLine(string[] words)
    {
        switch (words[0])
        {
            case "loudness": m_score.Loudness = Number(words[1]); break;
            case "room": m_score.Room = Number(words[1]); break;
            case "echo": (m_score.EchoTime, m_score.EchoFeedback) = (Number(words[1]), Number(words[2])); break;
            case "tone": AddTone(ToneText.Read(words.Skip(1))); break;
            case "tempo": m_tempo = Number(words[1]); break;
            case "swing": m_swing = Number(words[1]); break;
            case "instrument": m_instruments[words[1]] = ToneText.Read(words.Skip(2)); break;
            case "chord": m_chords[words[1]] = words[2]; break;
            case "part": m_parts[words[1]] = m_part = new Part(); break;
            case "song": AddSong(words.Skip(1)); break;
            default: ReadTrack(words); break;
        }
    }

    private void AddTone(Tone tone) => m_score.Notes.Add(new Note(tone, tone.At, 1));

    private void ReadTrack(string[] words)
    {
        var name = words[0].Split('/');
        if (m_part == null || !m_instruments.ContainsKey(name[0]))
            throw new FormatException($"there is no instrument '{name[0]}'");
        m_part.Add(name[0], words.Skip(1).Select(Notes), name.Length > 1 ? int.Parse(name[1], CultureInfo.InvariantCulture) : 1);
    }

    /// <summary>A sign with its chord written out. A wrong note fails here, in its own line.</summary>
    private string Notes(string sign)
    {
        var name = sign.TrimEnd('!', ',');
        var notes = m_chords.GetValueOrDefault(name, name);
        foreach (var note in notes.Split('+'))
            if (note is not ("x" or "." or "-" or "|"))
                ToneText.Hertz(note);
        return notes + sign[name.Length..];
    }

    private void AddSong(IEnumerable<string> parts)
    {
        foreach (var name in parts)
        {
            var part = m_parts[name];
            foreach (var (instrument, signs) in part.Tracks)
                AddTrack(m_instruments[instrument], signs, part.Steps);
            m_songSteps += part.Steps;
        }
        m_score.LoopLength = m_songSteps * StepLength;
    }

    private void AddTrack(Tone instrument, List<string> signs, int steps)
    {
        for (var step = 0; step < steps; step++)
        {
            var sign = signs[step % signs.Count];
            if (sign is "." or "-")
                continue;
            var held = 1;
            while (step + held < steps && signs[(step + held) % signs.Count] == "-")
                held++;
            AddNotes(instrument, sign, m_songSteps + step, held);
        }
    }

    private void AddNotes(Tone instrument, string sign, int step, int held)
    {
        var strength = sign[^1] switch { '!' => 1.3f, ',' => 0.55f, _ => 1 };
        var at = (step + (step % 2 == 1 ? m_swing : 0)) * StepLength;
        foreach (var name in sign.TrimEnd('!', ',').Split('+'))
        {
            var tone = name == "x" ? instrument : ToneText.AtPitch(instrument, ToneText.Hertz(name), held * StepLength * 0.95f);
            // Hands are never quite even.
            var ease = m_score.Notes.Count * 0.618f % 1;
            m_score.Notes.Add(new Note(tone, at + ease * 0.005f, strength * (0.92f + 0.16f * ease)));
            at += instrument.Strum;
        }
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private sealed class Part
    {
        public Dictionary<string, List<string>> Tracks { get; } = [];

        public int Steps => Tracks.Values.Max(track => track.Count);

        public void Add(string instrument, IEnumerable<string> signs, int stepsEach)
        {
            if (!Tracks.TryGetValue(instrument, out var track))
                Tracks[instrument] = track = [];
            foreach (var sign in signs.Where(sign => sign != "|"))
            {
                track.Add(sign);
                for (var i = 1; i < stepsEach; i++)
                    track.Add(sign == "." ? "." : "-");
            }
        }
    }
}
