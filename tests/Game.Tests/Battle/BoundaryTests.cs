/*
 * Checks what becomes of Gubs and meteors at the limits of the field. Each test begins a battle,
 * places its objects relative to the lower left corner of the camera's bounds, lets time pass and
 * looks at who is still alive. World reads those bounds from the running camera controller, so it
 * can be used only after Begin.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class BoundaryTests : BattleTest
{
    /// <summary>
    /// Each bounds vector holds the lower limit in X and the upper one in Y, so a corner takes one
    /// number from each of the two.
    /// </summary>
    private static Rect World => new(
        new Vector2(Game.CameraControllerGame!.horizontalBounds.X, Game.CameraControllerGame.verticalBounds.X),
        new Vector2(Game.CameraControllerGame.horizontalBounds.Y, Game.CameraControllerGame.verticalBounds.Y));

    // Half an edge beyond the sides still counts as inside; below there is no such margin.
    [Theory]
    [InlineData(-3.4f, 0, true)]
    [InlineData(-3.6f, 0, false)]
    [InlineData(0, 0.1f, true)]
    [InlineData(0, -0.1f, false)]
    public void WhoeverLeavesTheFieldIsGone(float beyondLeft, float aboveBottom, bool survives)
    {
        Begin(Origin, Origin);
        var gub = Spawn(Human, 5);
        gub.Pause();
        // A height of 0 marks the cases about the side; these sit 5 above the bottom so that only
        // the side can decide.
        gub.Object.Position = World.Min + new Vector2(beyondLeft, aboveBottom == 0 ? 5 : aboveBottom);
        Run(0.1f);
        Assert.Equal(survives, gub.IsAlive());
        // The log has to agree: a Gub that died in another way would leave no such line.
        Assert.Equal(!survives, Logged.Exists(line => line.Text.Contains("was killed, but using manual check!")));
    }

    /// <summary>Greyed Gubs and meteors belong to nobody who would look after them.</summary>
    [Fact]
    public void TheEdgesTakeWhatNobodyWatches()
    {
        Begin(Origin, Origin);
        var greyed = Spawn(Human, 5);
        greyed.Unteam();
        // Rock and Gub both start 1 above the lower limit, still inside, and have to cross it
        // within the two seconds.
        var rock = new SceneObject("Rock") { Layer = BattleLayers.Meteor, Position = new Vector2(8, World.Min.Y + 1) };
        rock.Add<CircleCollider>();
        rock.Add<Body>();
        rock.Add<Meteor>();
        greyed.Object.Position = World.Min + new Vector2(10, 1);
        Run(2);
        Assert.False(greyed.IsAlive());
        Assert.False(rock.IsAlive());
    }
}
