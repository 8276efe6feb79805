/*
 * Loads every clip under Sounds and checks its length: loops 30 to 180 seconds, others 0.03 to 8.
 */
namespace Mirelo.Tests;

public class SoundsTests
{
    [Fact]
    public void EverySoundTextCanBeRead()
    {
        var clips = Resources.PathsIn("Sounds").Select(Resources.Require<AudioClip>).ToList();
        Assert.NotEmpty(clips);
        Assert.All(clips, clip => Assert.InRange(clip.Seconds, clip.Loops ? 30 : 0.03f, clip.Loops ? 180 : 8));
    }
}
