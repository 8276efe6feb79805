namespace Engine.Tests;

public class AnimationCurveTests
{
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0, 2)]
    [InlineData(1, 3)]
    [InlineData(1.5, 3.5)]
    [InlineData(9, 4)]
    public void A_line_is_straight_and_ends_flat(float time, float value) =>
        Assert.Equal(value, AnimationCurve.Linear(2, 4, 2).Evaluate(time), 5);

    [Fact]
    public void Easing_starts_slowly_and_passes_through_its_keys()
    {
        var curve = new AnimationCurve(new(0, 0), new(1, 1), new(2, 0.5f));
        Assert.True(curve.Evaluate(0.1f) < 0.05f);
        Assert.Equal(0.5f, curve.Evaluate(0.5f), 5);
        Assert.Equal(1, curve.Evaluate(1), 5);
        Assert.Equal((2, 0.5f), (curve.Duration, curve.Evaluate(2)));
    }
}
