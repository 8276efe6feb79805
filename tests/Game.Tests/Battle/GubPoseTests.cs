/*
 * Checks the pose of a Gub by itself, without a battle. The tests advance a GubPose by hand in
 * steps of their own choice and read the result from its matrix Whole and its Tint. A height of 1
 * is the Gub at rest in its present size, and how the time is cut into steps is part of what some
 * tests check.
 */
namespace Mirelo.Tests;

public class GubPoseTests : GameTest
{
    [Fact]
    public void BlowsThatNobodySawDontShowLater()
    {
        var (seen, unseen) = (new GubPose(), new GubPose());
        foreach (var pose in new[] { seen, unseen })
        {
            pose.Advance(1, Vector2.Zero);
            pose.Squash(Vector2.UnitY, 10);
        }
        seen.Advance(0.03f, Vector2.Zero);
        // One long step stands for the time in which nobody looked; the blow has to wear off
        // within it instead of waiting for the next view.
        unseen.Advance(2, Vector2.Zero);
        Assert.True(Height(seen) < 0.9f);
        Assert.InRange(Height(unseen), 0.95f, 1.05f);
    }

    [Fact]
    public void WhoGrowsAtOnceSwellsFromTheSizeInWhichItWasSeen()
    {
        var pose = new GubPose();
        pose.Advance(1, Vector2.Zero);
        pose.Resize(2);
        pose.Advance(0.001f, Vector2.Zero);
        // Height is relative to the new size, so a Gub that doubled starts at 1 / 2 = 0.5 and
        // swells to 1.
        Assert.InRange(Height(pose), 0.45f, 0.55f);
        for (var i = 0; i < 60; i++)
            pose.Advance(1 / 60f, Vector2.Zero);
        Assert.InRange(Height(pose), 0.95f, 1.05f);
    }

    [Fact]
    public void WhoMakesAnEntranceIsntThereBefore()
    {
        var pose = new GubPose();
        pose.Advance(1, Vector2.Zero);
        pose.Play("unit_unlock_swell", 0);
        // There is no Advance after Play: the height has to be near zero at once, or the Gub would
        // flash up before its entrance.
        Assert.InRange(Height(pose), -0.01f, 0.1f);
    }

    [Theory]
    [InlineData("unit_idle_1")]
    [InlineData("unit_idle_4")]
    [InlineData("unit_poisoned")]
    public void WhoSwaysComesToRestWithoutAJerk(string clip)
    {
        var pose = new GubPose();
        pose.Play(clip, 0);
        var angle = 0f;
        for (var i = 0; i < 180; i++)
        {
            pose.Advance(1 / 60f, Vector2.Zero);
            // The first row of a rotation holds cosine and sine, so this is the angle in radians.
            var next = MathF.Atan2(pose.Whole.M12, pose.Whole.M11);
            // At most 0.05 radians a frame, about 3 degrees; a clip that snapped back at its end
            // would exceed that.
            Assert.InRange(next - angle, -0.05f, 0.05f);
            angle = next;
        }
        Assert.Equal(0, angle, 0.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APrickHurtsForAMomentAndPoisonToTheEnd(bool isPoisoned)
    {
        var pose = new GubPose { IsPoisoned = isPoisoned };
        pose.Play("unit_poisoned", 0);
        Assert.True(TurnsGreen());
        // The second call goes on where the first stopped, so it looks at the second after the
        // clip's first one. Only real poison still shows there.
        Assert.Equal(isPoisoned, TurnsGreen());

        bool TurnsGreen()
        {
            var isGreen = false;
            // 61 frames are just over one second.
            for (var i = 0; i < 61; i++)
            {
                pose.Advance(1 / 60f, Vector2.Zero);
                isGreen |= pose.Tint != Color.White;
            }
            return isGreen;
        }
    }

    private static float Height(GubPose pose) => pose.Whole.M22;
}
