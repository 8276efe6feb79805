/*
 * Checks the effects that change a whole arena for a limited time: a dark sky, rain and altered
 * gravity. The sky tests give a SkyEffectsController its animators and rain, call Setup and read
 * the "enabled" flags or whether the rain emits. Do and Seconds turn a short text into requests
 * and waits, so that a case can spell out an order of events. The gravity test calls Update itself
 * after each frame.
 */
namespace Mirelo.Tests;

public class ArenaSkyTests : GameTest
{
    // Each step: a request, or a number of seconds that pass; what is shown in the end.
    [Theory]
    [InlineData("dark 3, dark 5, 4", "dark")]
    [InlineData("dark 3, dark 5, 5.2", "")]
    [InlineData("acid 5, 0.1, dark 5, 0.1", "acid")]
    [InlineData("dark 5, 0.1, acid 2, 0.1", "acid")]
    [InlineData("rain 1, 0.5, cancel, rain 2, 1", "rain")]
    [InlineData("rain 5, 0.1, cancel, 0.1", "")]
    public void TheLongestRequestCounts(string steps, string expected)
    {
        // Requests of one kind overlap and do not add up: "dark 3, dark 5" is still dark at 4 s
        // but clear at 5.2 s, not at 8 s. Acid wins over plain darkness in either order, even
        // where the dark request would end later. After a cancelled rain, a new request runs its
        // own full time.
        Settings.LoadBuiltIn();
        var sky = new SceneObject("Sky").Add<SkyEffectsController>();
        sky.m_originalDarkSkyAnimator = Veil("dark");
        sky.m_darkSkyAcidRainAnimator = Veil("acid");
        sky.m_originalRainParticles = new SceneObject("rain").Add<ParticleSystem>(rain => (rain.PlaysAtOnce, rain.Loops) = (false, true));
        sky.Setup(new Vector2(-10, 10), new Vector2(0, 8));

        // "dark 3" becomes a word and a number, while a lone "4" reaches Do as a single part and
        // is taken as a wait.
        foreach (var step in steps.Split(", "))
            Do(sky, step.Split(' '));

        // Everything visible is listed, so a case also fails when dark and acid show together.
        List<string> shown = [];
        if (sky.m_originalDarkSkyAnimator.GetBool("enabled"))
            shown.Add("dark");
        if (sky.m_darkSkyAcidRainAnimator.GetBool("enabled"))
            shown.Add("acid");
        if (sky.m_originalRainParticles.IsEmitting)
            shown.Add("rain");
        Assert.Equal(expected, string.Join(' ', shown));
    }

    [Fact]
    public void WhatIsAskedForBeforeTheSkyIsThereWaitsForIt()
    {
        Settings.LoadBuiltIn();
        var sky = new SceneObject("Sky").Add<SkyEffectsController>();
        sky.m_originalDarkSkyAnimator = Veil("dark");
        sky.MakeSkyDark(1);
        // This wait is longer than the requested second, yet the sky must be dark after Setup, so
        // the time of a waiting request may not run out before then.
        Run(2);
        sky.Setup(new Vector2(-10, 10), new Vector2(0, 8));
        Run(0.5f);
        Assert.True(sky.m_originalDarkSkyAnimator.GetBool("enabled"));
    }

    [Theory]
    [InlineData(true, WorldID.LevelNine, "bright")]
    [InlineData(true, WorldID.LevelOne, "usual")]
    [InlineData(false, WorldID.LevelNine, "bright")]
    public void AWorldWithALightSkyHasItsOwnDarkness(bool onHexMap, WorldID world, string expected)
    {
        Settings.LoadBuiltIn();
        // Decides where the controller finds the world: in the selected cell of the hex map or in
        // MetagameInfo. The cases cover both ways.
        Settings.general.hexMapEnabled = onHexMap;
        if (onHexMap)
            HexMapProgress.SelectCell(HexMapRegistry.GetAllHexMapCells().First(cell => cell.worldId == world));
        else
            MetagameInfo.Instance.SetSelectedWorldId(world);
        var sky = new SceneObject("Sky").Add<SkyEffectsController>();
        (sky.m_originalDarkSkyAnimator, sky.m_evenDarkerSkyAnimator, sky.m_brightWorlds) = (Veil("usual"), Veil("bright"), [WorldID.LevelNine]);
        sky.Setup(new Vector2(-10, 10), new Vector2(0, 8));
        sky.MakeSkyDark(1);
        Frame();
        Assert.Equal(expected, sky.m_evenDarkerSkyAnimator.GetBool("enabled") ? "bright" : "usual");
    }

    [Fact]
    public void OfSeveralLiftsTheStrongestCountsAndNoneMakesThingsHeavier()
    {
        Physics.Gravity = new Vector2(0, -20);
        var gravity = new GravityController();
        gravity.Alter(5, duration: 1, curve: null);
        gravity.Alter(2, duration: 3, AnimationCurve.Constant(1));
        gravity.Alter(-50, duration: 10, curve: null);
        var seen = new List<float>();
        // A round lasts 1.1 s, so gravity is read at 0.1, 1.2, 2.3 and 3.4 s. The lift of 5 is
        // over by the second reading and that of 2 by the fourth. The -50 is then the only one
        // left, but it would pull harder than the usual -20 and so has no effect.
        for (var second = 0; second < 4; second++)
        {
            Frame(0.1f);
            gravity.Update();
            seen.Add(Physics.Gravity.Y);
            for (var i = 0; i < 10; i++)
            {
                Frame(0.1f);
                gravity.Update();
            }
        }
        Assert.Equal([5, 2, 2, -20], seen);

        // A new controller has to bring back the usual gravity even if it finds none, so that a
        // changed value does not carry over.
        Physics.Gravity = Vector2.Zero;
        _ = new GravityController();
        Assert.Equal(-20, Physics.Gravity.Y);
    }

    /// <summary>
    /// A first word that is no known request is parsed as seconds, so a misspelt one throws instead
    /// of being skipped.
    /// </summary>
    private static void Do(SkyEffectsController sky, string[] step)
    {
        switch (step[0])
        {
            case "dark": sky.MakeSkyDark(Seconds(step[1])); break;
            case "acid": sky.MakeSkyAcidRainDark(Seconds(step[1])); break;
            case "rain": sky.MakeSkyRaining(Seconds(step[1])); break;
            case "cancel": sky.CancelSkyRaining(); break;
            default: Run(Seconds(step[0])); break;
        }
    }

    /// <summary>
    /// The invariant culture makes "5.2" mean the same on machines that write decimals with a
    /// comma.
    /// </summary>
    private static float Seconds(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    private static StateAnimator Veil(string name) => new SceneObject(name).Add<StateAnimator>(veil => veil.State("Clear"));
}
