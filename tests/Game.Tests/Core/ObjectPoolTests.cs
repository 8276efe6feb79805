/*
 * Checks how pools are filled, lend elements, take them back and grow when none is free.
 * CountingPool numbers what it makes, which shows both the order of lending and the size of each
 * growth. MonoPool is tried with scene objects, which move between the container and the
 * borrower's parent.
 */
namespace Mirelo.Tests;

public class ObjectPoolTests : GameTest
{
    public class Fruit : Component;

    private class CountingPool : BaseObjectPool<object>
    {
        public int Made;
        protected override object Create() => ++Made;
    }

    /// <summary>
    /// Growth takes the larger of step and largest: the 11th take goes from 10 to 20, the 21st to
    /// 30. In the last case the step of 2 wins over 1.
    /// </summary>
    [Theory]
    [InlineData(4, 1, 1, 5, 5)]
    [InlineData(10, 5, 10, 11, 20)]
    [InlineData(10, 5, 10, 21, 30)]
    [InlineData(0, 2, 1, 1, 2)]
    public void ADryPoolGrowsByTheLargerStep(int start, int step, int largest, int takes, int made)
    {
        var pool = new SceneObject("Pool").Add<CountingPool>();
        pool.Init(start, step, largest);
        for (var i = 0; i < takes; i++)
            Assert.Equal(i + 1, pool.GetFreeElement());
        Assert.Equal(made, pool.Made);
    }

    [Fact]
    public void SceneObjectsWaitUnderTheContainer()
    {
        var (container, arena) = (new SceneObject("Container"), new SceneObject("Arena"));
        var pool = container.Add<MonoPool<Fruit>>();
        pool.Setup(container, new Template<Fruit>("Fruit", target => target.Add<Fruit>()));
        pool.Init(2, 1, 1);
        Assert.All(container.Children, child => Assert.False(child.ActiveSelf));

        var first = pool.GetFreeElement(arena)!;
        Assert.True(first.Object.Active);
        Assert.Equal(arena, first.Object.Parent);
        pool.ReturnElement(first);
        Assert.Equal((container, false), (first.Object.Parent, first.Object.ActiveSelf));
        // The returned fruit queues behind the one that was still waiting.
        Assert.NotEqual(first, pool.GetFreeElement(arena));

        pool.Clear();
        // Clear also removes the fruit that is still lent out, and both parents are empty once a
        // frame has passed.
        Frame();
        Assert.Empty(arena.Children);
        Assert.Empty(container.Children);
    }

    [Fact]
    public void APoolThatMakesNothingSaysSo() =>
        Assert.Throws<NotImplementedException>(() => new SceneObject("Pool").Add<BaseObjectPool<object>>().Init(1, 1, 1));
}
