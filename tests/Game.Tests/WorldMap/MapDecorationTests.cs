/*
 * Checks the moving decoration of the map: the weighted choice of clips, going on after being
 * hidden, and the flight of a gull. The decorations are set up in code on bare scene objects, and
 * the tests run the frames themselves and look at the clip player or the position.
 */
using static Mirelo.HexMapDecoration;

namespace Mirelo.Tests;

public class MapDecorationTests : GameTest
{
    private static readonly Clip s_often = new Clip("Often").Lasts(0.5f);
    private static readonly Clip s_seldom = new Clip("Seldom").Lasts(0.5f);

    [Fact]
    public void ClipsFollowOneAnotherByTheirWeights()
    {
        var player = new SceneObject("Decoration").Add<ClipPlayer>();
        List<WeightedAnimation> next = [new(s_often, 3), new(s_seldom, 1)];
        player.Object.Add<HexMapDecoration>(made =>
        {
            (made.m_animation, made.m_startAnimationList) = (player, next);
            // Both clips lead to the same list, so the chance of the next clip doesn't depend on
            // the one before.
            made.m_transitionsList = [new(s_often, next), new(s_seldom, next)];
        });
        var seen = new List<string>();
        for (var i = 0; i < 400; i++)
        {
            Run(0.5f);
            if (player.Current != null)
                seen.Add(player.Current.Name);
        }

        // Weights of 3 and 1 give the seldom clip 1 / 4 = 0.25 of the turns; the range allows 0.08
        // either way for chance.
        Assert.InRange(seen.Count(name => name == "Seldom") / (float)seen.Count, 0.17f, 0.33f);
        Assert.Empty(Errors);
        // An empty list gives null and reports one error, so this has to come after the check that
        // there were none.
        Assert.Null(SelectWeightedAnimation([]));
        Assert.Equal("Dind't find any weighted candidate!", Errors.Single());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void WhatComesIntoViewAgainGoesOnMoving(bool isStatic)
    {
        var turn = new Clip("Turn", WrapMode.Loop).Rotation("", Ease.Linear, (0, 0), (10, 100));
        var player = new SceneObject("Decoration").Add<ClipPlayer>();
        player.Object.Add<HexMapDecoration>(made =>
            (made.m_animation, made.m_startAnimationList, made.m_staticAnimations, made.m_startAnimationDelayRange) = (player, [new(turn, 1)], isStatic, default));
        Run(3);
        player.Object.SetActive(false);
        Run(1);
        player.Object.SetActive(true);
        var before = player.Object.LocalRotation;
        Run(2);

        // The clip turns by 100 in 10 seconds, so 2 seconds add 20, whether or not the decoration
        // is static.
        Assert.Equal(before + 20, player.Object.LocalRotation, 1f);
    }

    [Fact]
    public void AGullFliesThroughTheMiddleOfTheViewAndTwiceAsFarBeyond()
    {
        var camera = new SceneObject("Camera") { Position = new Vector2(3, 4) }.Add<Camera>(made => made.HalfHeight = 5);
        var ended = false;
        var gull = new SceneObject("Gull").Add<HexMapDecorationSeagull>(made => made.onFnishedDelegate = _ => ended = true);
        gull.SetupSeagull(camera, 0.5f);
        var start = gull.Object.Position;
        // The camera stands at y = 4 and sees 5 down, so the gull starts at the lower edge, -1.
        Assert.Equal(-1, start.Y, 0.001f);
        while (!ended)
            Frame();

        // From -1 through the middle at 4 the way is 5 up, and twice that beyond ends at y = 14.
        Assert.True(Vector2.Distance(camera.Position + 2 * (camera.Position - start), gull.Object.Position) < 0.1f);
    }
}
