/*
 * Checks AnimationCurve at its keys, between them, beyond both ends and at NaN, along with the
 * line that Linear makes and a curve without keys.
 */
namespace Engine.Tests;

public class AnimationCurveTests
{
    /// <summary>
    /// From 1 to 3 the slopes of 3 match the rise from 2 to 8, so time 2 gives 5. From 3 to 4 the
    /// curve is flat at both ends, which gives 7.942 at 3.05 and 4 halfway.
    /// </summary>
    private static readonly AnimationCurve s_curve = new(new(1, 2, 0, 3), new(3, 8, 3, 0), new(4, 0));

    [Theory]
    [InlineData(float.NegativeInfinity, 2)]
    [InlineData(0, 2)]
    [InlineData(2, 5)]
    [InlineData(2.5f, 6.5f)]
    [InlineData(3, 8)]
    [InlineData(3.05f, 7.942f)]
    [InlineData(3.5f, 4)]
    [InlineData(4, 0)]
    [InlineData(9, 0)]
    [InlineData(float.PositiveInfinity, 0)]
    [InlineData(float.NaN, 0)]
    public void ItRunsThroughItsKeysAndStaysAtItsEnds(float time, float value) =>
        Assert.Equal(value, s_curve.Evaluate(time), 4);

    /// <summary>
    /// The line climbs from 2 to 4 in 2 units of time, so 1.5 gives 3.5 and 9 stays at 4.
    /// </summary>
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0, 2)]
    [InlineData(1, 3)]
    [InlineData(1.5, 3.5)]
    [InlineData(9, 4)]
    public void ALineIsStraightAndEndsFlat(float time, float value) =>
        Assert.Equal(value, AnimationCurve.Linear(2, 4, 2).Evaluate(time), 5);

    [Fact]
    public void ItLastsUntilItsLastKeyAndAnEmptyOneIs0() =>
        Assert.Equal((4f, 0f, 0f), (s_curve.Duration, new AnimationCurve().Duration, new AnimationCurve().Evaluate(1)));
}
