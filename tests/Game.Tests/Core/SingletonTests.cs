/*
 * Checks that a singleton makes its own instance on first access, even beside one placed in the
 * scene by hand, and that this instance outlives a scene load.
 */
namespace Mirelo.Tests;

public class SingletonTests : GameTest
{
    public class Keeper : Singleton<Keeper>;

    [Fact]
    public void OneInstanceSurvivesSceneLoads()
    {
        SceneSetups.Register("Next", _ => { });
        var placedByHand = new SceneObject("Scene").Add<Keeper>();
        var keeper = Keeper.Instance;
        Scenes.Load("Next");
        Frame();

        Assert.NotSame(placedByHand, keeper);
        Assert.Same(keeper, Keeper.Instance);
        Assert.True(keeper.IsAlive());
        // The hand-placed Keeper went with its scene; the one found now is on an object named
        // after the full type name.
        Assert.Equal(typeof(Keeper).FullName, Scenes.FindComponent<Keeper>()!.Name);
    }
}
