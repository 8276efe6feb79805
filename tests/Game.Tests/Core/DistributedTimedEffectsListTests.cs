/*
 * Checks a list of effects that each run out after their own duration and are folded into one
 * total. Time passes through Frame and the list takes note of it in Update, so the tests call both
 * in this order. GetTotal starts from the constructor's value and applies the aggregation function
 * to the effects.
 */
namespace Mirelo.Tests;

public class DistributedTimedEffectsListTests : GameTest
{
    [Fact]
    public void ASecondCastNeverShortensTheFirst()
    {
        var blocked = new DistributedTimedEffectsList<bool, bool>(false);
        blocked.SetAggregationFunction((total, value) => total || value);
        blocked.Add(true, 5);
        Wait(1);
        blocked.Add(true, 3);

        // The second effect would end at 4 seconds and the first ends at 5, so the total holds at
        // 4.9 and is gone at 5.1.
        Wait(3.9f);
        Assert.True(blocked.GetTotal());
        Wait(0.2f);
        Assert.False(blocked.GetTotal());
        Assert.True(blocked.empty);
        Assert.Equal(0, blocked.MaxDurationLeftPercentage());

        void Wait(float seconds)
        {
            // Subtracting 0.01 keeps a rounding error from adding a step: 3.9 seconds give 39
            // frames.
            for (var i = 0; i < seconds * 10 - 0.01f; i++)
            {
                Frame(0.1f);
                blocked.Update();
            }
        }
    }

    [Fact]
    public void TheShareLeftIsMeasuredAgainstTheLongestEffect()
    {
        var list = new DistributedTimedEffectsList<float, float>(1);
        // A list that has not held an effect yet answers 1, while one whose effects ran out
        // answers 0.
        Assert.Equal(1, list.MaxDurationLeftPercentage());
        list.SetAggregationFunction((total, value, duration) => total + value * duration.percentageCompleted);
        list.Add(10, 0.1f);
        Frame(0.08f);
        list.Update();
        list.Add(10, 0.03f);

        // The effects have 0.02 and 0.03 seconds left, and the larger is divided by the longest
        // duration: 0.03 / 0.1 = 0.3. The total is 1 + 10 × 0.8 + 10 × 0 = 9.
        Assert.Equal(0.3f, list.MaxDurationLeftPercentage(), 4);
        Assert.Equal(9, list.GetTotal(), 4);
    }

    [Theory]
    [InlineData(1e-7f, true)]
    [InlineData(-1f, true)]
    [InlineData(2e-7f, false)]
    public void TooShortEffectsAreNotAdded(float duration, bool isIgnored)
    {
        var list = new DistributedTimedEffectsList<int, int>(0);
        list.Add(1, duration);
        Assert.Equal(isIgnored, list.empty);
    }

    [Fact]
    public void WithoutAFunctionEveryQuestionLogsAnError()
    {
        var list = new DistributedTimedEffectsList<int, int>(7);
        Assert.Equal(0, list.GetTotal());
        Assert.Equal(0, list.GetTotal());
        Assert.Equal(["Aggregate function is null!", "Aggregate function is null!"], Errors);
    }
}
