/*
 * Tests what surrounds the matches: the loading screen with its picture and tips, the back key,
 * and the one AppController. The tests for the back key build buttons with AddButton, send the key
 * with PressBack and read from m_pressed which buttons answered and in what order. The picture
 * test compares pixels that DrawFrontmostGub cuts out of the drawn screen.
 */
using System.Collections;
using SkiaSharp;

namespace Mirelo.Tests;

public class ShellTests : GameTest
{
    /// <summary>
    /// Names in the order of the presses, so a comparison with a list checks both who answered and
    /// when.
    /// </summary>
    private readonly List<string> m_pressed = [];

    public ShellTests()
    {
        Settings.LoadBuiltIn();
        BackButtonListener.Init();
    }

    [Fact]
    public void TheGubsOfTheTitleGoOnFromOnePictureToTheNext()
    {
        using var screen = new HeadlessScreen(320, 180);
        SceneSetups.Register("Next", _ => { });
        // The routine waits far longer than the test runs, so the loading can't finish and change
        // the scene by itself.
        LoadingController.Instance.SetLoadRoutine(Wait());
        Scenes.Load("Loading");
        Run(0.7f);
        // Over the next scene rises a curtain with the same picture.
        foreach (var scene in (string[])["Loading", "Next"])
        {
            var before = DrawFrontmostGub(screen);
            Scenes.Load(scene);
            Frame();
            // A pixel counts as changed when its green differs by more than 50. The cutout has 60
            // x 60 = 3600 pixels, so up to 360 may differ, which leaves room for a little movement
            // but not for another pose.
            var changed = DrawFrontmostGub(screen).Zip(before).Count(pair => Math.Abs(pair.First.Green - pair.Second.Green) > 50);
            Assert.InRange(changed, 0, before.Length / 10);
        }

        static IEnumerator Wait()
        {
            yield return Engine.Wait.Seconds(100);
        }
    }

    [Fact]
    public void NoTipComesAgainBeforeAllOthersWereRead()
    {
        var tips = new List<string>();
        for (var load = 0; load < 40; load++)
        {
            LoadingController.Instance.SetLoadRoutine(Enumerable.Empty<object>().GetEnumerator());
            Scenes.Load("Loading");
            Frame();
            tips.Add(Scenes.FindObject("Tip")!.GetInChildren<Label>()!.Text);
        }
        // The number of different tips is the length of a round. With 8 tips, 40 loads would make
        // five rounds of 8, and a repeat within one of them fails; a shorter last round is checked
        // likewise.
        var all = tips.Distinct().Count();
        Assert.True(all > 5);
        Assert.All(tips.Chunk(all), round => Assert.Distinct(round));
    }

    [Fact]
    public void TheBackKeyPressesTheNewestButtonThatIsThere()
    {
        var first = AddButton("first");
        var second = AddButton("second", removeOnPress: false);
        PressBack();
        PressBack();
        // The second button stays registered after a press and has answered twice by now. Once it
        // is inactive the third press falls to the first, which is used up by it, so the fourth
        // press finds nobody.
        second.SetActive(false);
        PressBack();
        PressBack();
        Assert.Equal(["second", "second", "first"], m_pressed);
        Assert.True(first.IsAlive());
    }

    [Fact]
    public void WhatOpensBehindTheForemostCanvasWaitsForTheKey()
    {
        AddButton("chest").Add<Canvas>().Order = CanvasOrder.ChestScene;
        AddButton("popup behind").Add<Canvas>().Order = CanvasOrder.Popups;
        // This button is the newest and has no canvas of its own, yet it answers last: the order
        // of the canvases counts before the age of the buttons.
        AddButton("screen behind");
        PressBack();
        PressBack();
        PressBack();
        Assert.Equal(["chest", "popup behind", "screen behind"], m_pressed);
    }

    [Fact]
    public void AButtonThatCanTBePressedStillKeepsTheKey()
    {
        AddButton("below");
        // The disabled top button swallows both presses, so what lies below it isn't pressed by
        // surprise.
        AddButton("top").Get<Button>()!.Enabled = false;
        PressBack();
        PressBack();
        Assert.Empty(m_pressed);
    }

    [Fact]
    public void OnTheBareMenuTheBackKeyAsksWhetherToLeave()
    {
        PressBack();
        Assert.Null(Scenes.FindComponent<ExitAppPopup>());

        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        var player = new ScriptedPlayer();
        player.Load("StageSelectScene");
        PressBack();
        player.Run(0.5f);
        Assert.Equal("PopupCanvas", Scenes.FindComponent<ExitAppPopup>()!.Object.Parent!.Name);
        player.Tap("Stay");
        player.Run(0.5f);
        Assert.False(App.WantsToQuit);
        PressBack();
        player.Run(0.5f);
        player.Tap("Leave");
        player.Run(0.5f);
        Assert.True(App.WantsToQuit);
    }

    [Fact]
    public void ThereIsOneControllerAndComingBackCatchesUp()
    {
        AppController.Create();
        AppController.Create();
        Frame();
        Frame();
        Assert.Single(Scenes.FindComponents<AppController>());
        Assert.Equal(AppController.Instance!.Object, MetagameInfo.Instance.Object.Parent);

        var energy = EnergyManager.Instance;
        energy.SpendEnergy(2);
        var document = MetagameInfo.Instance.PlayerProgress.PlayerProgressData;
        // Setting the stored timestamp back has the effect of time gone by. The energy isn't full
        // until the pause is disposed, which shows that coming back does the catching up.
        document.energyData.replenishTimestamp -= 1_000_000;
        var pause = App.Pause();
        Assert.False(energy.IsFull());
        pause.Dispose();
        Assert.True(energy.IsFull());
    }

    private SceneObject AddButton(string name, bool removeOnPress = true)
    {
        var thing = new SceneObject(name);
        thing.Add<Button>().Clicked += () => m_pressed.Add(name);
        thing.Add<BackButton>(back => back.m_removeOnPress = removeOnPress);
        return thing;
    }

    private static void PressBack()
    {
        // One key and one frame make one press, so the tests can count calls.
        Input.FeedKey(Key.Escape);
        Frame();
    }

    private static SKColor[] DrawFrontmostGub(HeadlessScreen screen)
    {
        using var image = screen.Draw();
        using var gub = new SKBitmap(60, 60);
        // Copies the square from x 130 to 189 and y 78 to 137 of the 320 x 180 picture. A copy
        // that failed would leave nothing sensible to compare, hence the assertion.
        Assert.True(image.ReadPixels(gub.Info, gub.GetPixels(), gub.RowBytes, 130, 78));
        return gub.Pixels;
    }
}
