/*
 * Checks that a curve passes through its keys, holds its end values outside them, and gives 0 for
 * value and length when it has no keys.
 */
namespace Engine.Tests.Animation;

public class CurveTests
{
    /// <summary>
    /// The last key has the value 0, so that is what later times such as 9 must give.
    /// </summary>
    private static readonly AnimationCurve s_curve = new(new(1, 2, 0, 3), new(3, 8, 3, 0), new(4, 0));

    [Theory]
    [InlineData(float.NegativeInfinity, 2)]
    [InlineData(0, 2)]
    [InlineData(2, 5)]
    [InlineData(2.5f, 6.5f)]
    [InlineData(3, 8)]
    [InlineData(9, 0)]
    [InlineData(float.PositiveInfinity, 0)]
    [InlineData(float.NaN, 0)]
    public void It_runs_through_its_keys_and_stays_at_its_ends(float time, float value) =>
        Assert.Equal(value, s_curve.Evaluate(time), 4);

    [Fact]
    public void An_empty_one_is_0()
    {
        Assert.Equal((0f, 0f), (new AnimationCurve().Evaluate(1), new AnimationCurve().Duration));
        Assert.Equal(4, s_curve.Duration);
    }
}
