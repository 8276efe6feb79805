/*
 * Checks the path from song text to sound: SoundText.Read parses notes, SoundMaker.Make renders
 * them to interleaved stereo samples, and AudioSource plays clips made from such text. The first
 * tests look at the parsed score and the raw samples. The last two step frames by hand and watch
 * only IsPlaying, so they need no audible output.
 */
namespace Engine.Tests.Sound;

public class SoundTests : EngineTest
{
    private const string Song =
        """
        tempo 120
        room 0.5
        instrument organ wave=saw voices=2 low=2000 release=0.4 room=0.3
        instrument drum pitch=120>50 length=0.1 decay=0.2   # glides down
        chord F F4+A4+C5
        part a
          organ/4 F C4+E4 . F#4!
          drum x . x, .
        song a a
        """;

    /// <summary>
    /// At tempo 120 a beat lasts 0.5 s. The organ's four steps take a beat each, so part a lasts 2
    /// s and the song, playing it twice, 4 s. The drum line lasts only 0.5 s and is repeated four
    /// times per part: 2 hits × 4 × 2 parts = 16 notes.
    /// </summary>
    [Fact]
    public void ASongGetsItsNotesAtTheirTimesAndRepeatsShortLines()
    {
        var score = SoundText.Read(Song);
        Assert.Equal(4, score.LoopLength);
        var organ = score.Notes.Where(note => note.Tone.Wave == Wave.Saw).ToList();
        Assert.Equal([349, 440, 523, 262, 330, 370], organ.Take(6).Select(note => (int)MathF.Round(note.Tone.Pitch.From)));
        // The seventh note is the first of the repeated part, hence 2 s.
        Assert.Equal([0.0, 0, 0, 0.5, 0.5, 1.5, 2], organ.Take(7).Select(note => Math.Round(note.At, 1)));
        Assert.Equal(16, score.Notes.Count - organ.Count);
    }

    [Theory]
    [InlineData("tone wave=wobble", "wobble")]
    [InlineData("tone wave=saw\ntone colour=red", "Line 2")]
    [InlineData("part a\n  piano C4", "piano")]
    [InlineData("instrument a wave=saw\npart p\n  a H4\nsong p", "Line 3")]
    [InlineData("song nowhere", "nowhere")]
    public void ATextThatMakesNoSenseIsRefusedWithItsLine(string text, string says) =>
        Assert.Contains(says, Assert.Throws<FormatException>(() => SoundText.Read(text)).Message);

    [Fact]
    public void ALoopHasNoSeam()
    {
        var samples = SoundMaker.Make(SoundText.Read(Song));
        Assert.Equal(4 * 48000 * 2, samples.Length);
        var largest = 0;
        // Steps of two stay on the left channel. The jump from its last sample to its first may
        // not exceed the largest one inside the loop.
        for (var i = 2; i < samples.Length; i += 2)
            largest = Math.Max(largest, Math.Abs(samples[i] - samples[i - 2]));
        Assert.InRange(Math.Abs(samples[0] - samples[^2]), 0, largest);
        // The organ's last chord rings on into the beginning.
        var quiet = SoundMaker.Make(SoundText.Read(Song.Replace("F#4!", ".", StringComparison.Ordinal)));
        // These 2000 values are 1000 stereo frames, about 21 ms, long before the first F#4 begins
        // at 1.5 s.
        Assert.NotEqual(quiet.Take(2000), samples.Take(2000));
    }

    [Theory]
    [InlineData("tone pitch=200 length=0.5 volume=0.01")]
    [InlineData("tone pitch=3000 length=0.5 volume=5\ntone wave=square pitch=3000 length=0.5 volume=5")]
    [InlineData("tone wave=noise length=0.5 drive=1")]
    public void SoftAndLoudTextsComeOutAlikeAndNeverClipped(string text)
    {
        var samples = SoundMaker.Make(SoundText.Read(text));
        using var mix = new Mix(samples.Length / 2, loops: false);
        for (var i = 0; i < mix.Length; i++)
            (mix.Left[i], mix.Right[i]) = (samples[i * 2] / 32768f, samples[i * 2 + 1] / 32768f);
        // Volumes of 0.01 and 5 must land in the same narrow range of levels.
        Assert.InRange(Level.Measure(mix, mix.Length, wholeLength: false), -15.5f, -13);
        Assert.InRange(samples.Max(), 1000, 32000);
    }

    [Fact]
    public void WithoutASoundCardAllRunsOnInSilence()
    {
        var clip = new AudioClip("beep", "tone length=0.4 release=0.1");
        var source = new SceneObject("source").Add<AudioSource>();
        source.PlayOnce(clip);
        Frames(20);
        source.PlayOnce(clip);
        Frames(10);
        // The second beep has run for 10 frames here and for 30 at the next check.
        Assert.True(source.IsPlaying);
        Frames(20);
        Assert.False(source.IsPlaying);

        (source.Clip, source.Loops) = (clip, true);
        source.Play();
        // One beep was over within 30 frames, so only looping can fill 100.
        Frames(100);
        Assert.True(source.IsPlaying);
        source.Object.SetActive(false);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void ASoundIsNotBentByTheNextOneOfItsSource()
    {
        var source = new SceneObject("source").Add<AudioSource>();
        source.PlayOnce(new AudioClip("thunder", "tone length=0.9 release=0.1"));
        source.Pitch = 4;
        source.PlayOnce(new AudioClip("beep", "tone length=0.4 release=0.1"));
        // At pitch 4 the thunder would last a quarter as long and be over well before this.
        Frames(50);
        Assert.True(source.IsPlaying);
        Frames(15);
        Assert.False(source.IsPlaying);
    }
}
