/*
 * Checks the random helpers: draws by weight from a bag and from dictionaries, shuffles, picks of
 * extremes, and decoration that stays by chance. Where the outcome is truly random, a test draws
 * thousands of times and accepts a band around the expected count. The other tests choose inputs
 * that allow a single answer. Logged, from the base class, shows whether a fallback also left a
 * warning.
 */
namespace Mirelo.Tests;

public class RandomPickTests : GameTest
{
    [Fact]
    public void TheBagDrawsByWeightAndDropsCrumbs()
    {
        var bag = new WeightedRandomBag<string>();
        bag.Add("A", 1);
        bag.Add("B", 0.00005);
        bag.Add("C", 3);

        var draws = Enumerable.Range(0, 10_000).Select(_ => bag.GetRandom()).ToList();

        // A has 1 of a total weight of about 4, so some 2500 of 10,000 draws are expected. The
        // standard deviation is about 43, which makes 150 either way a wide margin.
        Assert.InRange(draws.Count(value => value == "A"), 2350, 2650);
        Assert.DoesNotContain("B", draws);
        // An empty bag answers with the default of its type, 0 for int, and does not throw.
        Assert.Equal(0, new WeightedRandomBag<int>().GetRandom());
    }

    [Theory]
    [InlineData(0, 5, "B")]
    [InlineData(-1, 5, "B")]
    [InlineData(5, 0, "A")]
    public void KeysWithoutWeightAreNeverDrawn(int a, int b, string expected)
    {
        var ints = new Dictionary<string, int> { ["A"] = a, ["B"] = b };
        // Just one key has a positive weight, so each of the 200 draws must give it.
        for (var i = 0; i < 200; i++)
            Assert.Equal(expected, Helper.Distribution.GetRandomButWeight(ints));
        Assert.Empty(Logged);
    }

    [Fact]
    public void NothingButZeroesGivesTheFirstKeyAndAWarning()
    {
        // No weight is positive here, so there is nothing to draw from: the first key is the
        // fallback, with one warning. An empty dictionary has no first key and gives null.
        Assert.Equal("A", Helper.Distribution.GetRandomButWeight(new Dictionary<string, int> { ["A"] = 0, ["B"] = -3 }));
        Assert.Equal([(LogLevel.Warning, "Something's got wrong with GetRandomButWeight")], Logged);
        Assert.Null(Helper.Distribution.GetRandomButWeight(new Dictionary<string, float>()));
    }

    [Fact]
    public void FloatWeightsDrawInProportion()
    {
        var data = new Dictionary<string, float> { ["A"] = 0.25f, ["B"] = 0.75f };
        var draws = Enumerable.Range(0, 10_000).Count(_ => Helper.Distribution.GetRandomButWeight(data) == "A");
        Assert.InRange(draws, 2350, 2650);
    }

    [Fact]
    public void ShufflesAreLazyAndFair()
    {
        List<int> source = [1, 2, 3, 4];
        // Each First() starts a new shuffle, so each of the four values should lead about 1000
        // times in 4000.
        var firsts = Enumerable.Range(0, 4000).GroupBy(_ => source.Shuffle().First()).ToDictionary(g => g.Key, g => g.Count());
        Assert.All(source, value => Assert.InRange(firsts[value], 880, 1120));
        Assert.Equal([1, 2, 3, 4], source.Shuffle().Order());

        // The sequence is lazy, and its first element is handed out while the list is still in its
        // old order. Only reading on to the end rearranges the list.
        _ = source.ShuffleModifying().First();
        Assert.Equal([1, 2, 3, 4], source);
        var all = source.ShuffleModifying().ToList();
        // The elements come out in the reverse of the order the list is left in. AsEnumerable
        // picks LINQ's Reverse, as the list's own would reverse it in place and return nothing.
        Assert.Equal(all, source.AsEnumerable().Reverse());
    }

    [Fact]
    public void ExtremesTakeTheEarliestAndAnswerForNothing()
    {
        (int Key, string Name)[] items = [(3, "a"), (7, "b"), (7, "c"), (1, "d"), (1, "e")];
        // On a tie the earlier element wins: b before c at 7, d before e at 1. For an empty array
        // of int the answer is 0, where LINQ's own MaxBy would throw.
        Assert.Equal("b", items.MaxBy(item => item.Key).Name);
        Assert.Equal("d", items.MinBy(item => item.Key).Name);
        Assert.Equal(0, Array.Empty<int>().MaxBy(value => value));
    }

    [Theory]
    [InlineData(1f, true)]
    [InlineData(-1f, false)]
    public void DecorationStaysByChance(float chance, bool stays)
    {
        var thing = new SceneObject("Flower");
        thing.Add<ChanceToAppear>(c => c.chanceToAppear = chance);
        Frame();
        Assert.Equal(stays, thing.IsAlive());
    }
}
