/*
 * Checks what the player sees and touches during a match: spell buttons, aiming circle, mana bar,
 * status bars, hints, camera and the result popup. A ScriptedPlayer presses, moves and releases at
 * screen points, or events go straight to Input where a second finger or a key is needed. Most
 * tests start with BeginWithMana, which fixes the cost of Offspring at 4 so that the numbers don't
 * depend on the settings. Screen points depend on the camera, so LookAt has to come before a place
 * in the world is turned into one.
 */
namespace Mirelo.Tests;

public class HudTests : BattleTest
{
    private readonly ScriptedPlayer m_player = new();

    private static GUIManager Gui => GUIManager.instance!;

    [Fact]
    public void ADragFromTheButtonCastsWhereItIsReleased()
    {
        BeginWithMana(5);
        // They stand at 8, 8.7 and 9.4, so a circle around 8.7 covers all three.
        var gubs = Enumerable.Range(0, 3).Select(i => Spawn(Human, 8 + i * 0.7f)).ToArray();
        var before = Human.gubsCount;
        LookAt(new Vector2(8.7f, 2));
        var offspring = PointOf(SpellID.Offspring);

        m_player.Press(offspring);
        var target = ToScreen(new Vector2(8.7f, 0.3f));
        // A first move away from the button turns the press into a drag before it reaches the
        // field.
        m_player.MoveTo(offspring + new Vector2(0, 200));
        m_player.MoveTo(target);
        var circle = Scenes.FindComponent<FingerCircle>()!;
        AssertNear(new Vector2(8.7f, 0.3f), circle.Object.Position);
        Frame();
        Assert.All(gubs, gub => Assert.Contains(gub, Human.ActiveSpellGubs));
        m_player.Release(target);
        Run(0.3f);

        // The spell takes 4 of the 5; the margin above 1 is for mana that grows back meanwhile.
        Assert.InRange(Human.manaPoints, 1, 1.4f);
        Assert.Single(Raised.OfType<SpellCasted>());
        // One young Gub for each of the three under the circle.
        Assert.Equal(before + 3, Human.gubsCount);
        Assert.Empty(Human.ActiveSpellGubs);
        Assert.False(circle.IsVisible);
        Assert.Equal("Hello, little ones!", Assert.Single(Scenes.FindComponents<FadingFloatingText>()).m_text.Text);
    }

    /// <summary>A slow machine sees a quick hand only where it ends.</summary>
    [Fact]
    public void AQuickReleaseCastsOnThoseUnderTheCircleNow()
    {
        var passed = AimAtAGub();
        var meant = Spawn(Human, 4);
        Run(0.1f);

        // There is no move before it: the release alone brings the new place. The Gubs marked in
        // the last frame are out of date and have to be chosen again.
        m_player.Release(ToScreen(new Vector2(4, 0.3f)));

        Assert.Equal((0, 1), (passed.GetAccumulatedSpellValue(SpellID.Offspring), meant.GetAccumulatedSpellValue(SpellID.Offspring)));
        Assert.Empty(Human.ActiveSpellGubs);
    }

    [Fact]
    public void WhoTurnsToAnotherWindowWhileAimingCastsNothing()
    {
        AimAtAGub();
        // Pointers are dropped without a release, as when the window loses the input.
        Input.CancelPointers();
        AssertAimIsOver();
    }

    [Fact]
    public void ASecondFingerCastsNothingWhereTheFirstAims()
    {
        AimAtAGub();
        // More mana, so that a lack of it can't be why the second finger casts nothing.
        Human.manaPoints = 10;
        Frame();
        var other = PointOf(SpellID.Grow);
        foreach (var kind in new[] { InputKind.PointerDown, InputKind.PointerUp })
        {
            // Pointer 1 is the second finger; the aiming one is still held down by m_player.
            Input.Feed(new InputEvent(kind, other, Pointer: 1, IsFinger: true));
            Frame();
        }
        Assert.Empty(Raised.OfType<SpellCasted>());

        // The first finger must have kept its aim, so its release casts the only spell, and it is
        // the one it started with.
        m_player.Release(ToScreen(new Vector2(0, 0.3f)));
        Assert.Equal(SpellID.Offspring, Assert.Single(Raised.OfType<SpellCasted>()).spellID);
    }

    [Fact]
    public void ASecondFingerDoesntMoveTheViewUnderTheAim()
    {
        AimAtAGub();
        var (before, zoom) = (Camera.Main!.Position, Camera.Main.HalfHeight);
        Input.Feed(new InputEvent(InputKind.PointerDown, new Vector2(300, 500), Pointer: 1, IsFinger: true));
        Frame();
        Input.Feed(new InputEvent(InputKind.PointerMoved, new Vector2(500, 700), Pointer: 1, IsFinger: true));
        Frame();
        // Neither a shift nor a zoom is allowed, as either would move the field away under the
        // aiming finger.
        Assert.Equal((before, zoom), (Camera.Main.Position, Camera.Main.HalfHeight));
    }

    [Fact]
    public void TheCircleStaysUnderAPointerThatZooms()
    {
        AimAtAGub();
        // Kept before the zoom: the same point of the screen lies over another place of the field
        // afterwards, and the circle has to follow it.
        var pointer = Input.PointerPosition;
        Input.FeedWheel(-4);
        Run(0.1f);
        Assert.Equal(Settings.general.maxCameraZoom, Camera.Main!.HalfHeight);
        AssertNear(Camera.Main.ScreenToWorld(pointer), Scenes.FindComponent<FingerCircle>()!.Object.Position);
    }

    [Fact]
    public void AFingerThatDragsTheViewGoesOnWhenTheOtherHandHasCast()
    {
        BeginWithMana(5);
        LookAt(new Vector2(0, 3));
        var (field, spell) = (new Vector2(900, 700), PointOf(SpellID.Offspring));
        Feed(InputKind.PointerDown, 0, field);
        Feed(InputKind.PointerDown, 1, spell);
        Feed(InputKind.PointerMoved, 1, spell + new Vector2(0, 300));
        var before = Camera.Main!.Position;
        Feed(InputKind.PointerMoved, 0, field - new Vector2(50, 0));
        // While the other finger aims, this one moves nothing.
        Assert.Equal(before, Camera.Main.Position);

        Feed(InputKind.PointerUp, 1, spell + new Vector2(0, 300));
        // It was never lifted, so the drag has to go on without a new press.
        Feed(InputKind.PointerMoved, 0, field - new Vector2(100, 0));
        Assert.NotEqual(before, Camera.Main.Position);

        static void Feed(InputKind kind, int finger, Vector2 place)
        {
            Input.Feed(new InputEvent(kind, place, finger, IsFinger: true));
            Frame();
        }
    }

    /// <summary>A finger hides what lies under it, a mouse doesn't.</summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void TheCircleStandsAboveAFinger(bool isFinger, float above)
    {
        BeginWithMana(5);
        var (from, to) = (PointOf(SpellID.Offspring), ToScreen(new Vector2(2, 3)));
        // The press is fed directly because it tells whether a finger or a mouse is at work.
        Input.Feed(new InputEvent(InputKind.PointerDown, from, IsFinger: isFinger));
        Frame();
        m_player.MoveTo(from + new Vector2(0, 300));
        m_player.MoveTo(to);
        // A finger aimed at height 3 puts the circle at 4, a mouse leaves it at 3.
        AssertNear(new Vector2(2, 3 + above), Scenes.FindComponent<FingerCircle>()!.Object.Position);
    }

    [Fact]
    public void WhoAsksToGiveUpWhileAimingCastsNothing()
    {
        AimAtAGub();
        Input.FeedKey(Key.Escape);
        Frame();
        AssertAimIsOver();
        Assert.NotNull(Scenes.FindComponent<PauseGamePopup>());
    }

    [Fact]
    public void NobodyCastsOnceTheMatchIsDecided()
    {
        var gub = AimAtAGub();
        Game.KillEnemies();
        Run(0.1f);
        AssertAimIsOver();
        m_player.Press(PointOf(SpellID.Offspring));
        Assert.False(Gui.m_spellsPanel.IsAiming);

        // A Gub is put in by hand so that the refusal comes from the decided match and not from an
        // empty list of targets.
        Human.ActiveSpellGubs.Add(gub);
        Assert.False(Human.CastSpell(SpellID.Offspring, Vector2.Zero, 1));
    }

    [Fact]
    public void AnArtefactOutOfSightIsPointedAtUntilOneLooks()
    {
        Settings.LoadBuiltIn();
        // The artefact has to be in the list before the battle begins, for the human to own it in
        // the match.
        HumanArtefacts.Add(ArtefactManager.Instance.GetGameplayData(ArtefactEffectIds.REPEL, 1, 0)!);
        BeginWithMana(0);
        // The view is at -10 and the artefact will land at 15, far beyond the right edge.
        LookAt(new Vector2(-10, 3));
        Human.GetActiveArtefact(ArtefactEffectIds.REPEL)!.SetCooldown(0);
        Assert.True(Human.CastArtefactSpell(ArtefactEffectIds.REPEL, new Vector2(15, 1)));
        Run(0.5f);
        var sign = ScriptedPlayer.Find("Far Mark").Find("Sign")!;
        Assert.Equal(1, sign.LocalScale.X, 0.01f);
        // The sign stands in the last tenth of the screen, on the side where the artefact lies.
        Assert.InRange(sign.Position.X, Screen.Size.X * 0.9f, Screen.Size.X);

        LookAt(new Vector2(15, 3));
        Run(0.5f);
        // Looking there shrinks the sign at once, while the mark around it goes only later.
        Assert.Equal(0, sign.LocalScale.X);
        Run(2);
        Assert.False(ScriptedPlayer.Sees("Far Mark"));
    }

    [Fact]
    public void AWordRisesWhereItWasSaidAndFades()
    {
        BeginWithMana(10);
        var text = Resources.Require<Template<FadingFloatingText>>("FadingFloatingText").Instantiate(Game.GetOverlayCanvas, new Vector2(7, 3));
        text.Initialize("Wow");
        Run(0.2f);
        Assert.Equal(7, text.Object.Position.X, 0.01f);
        // It has risen from 3, but by less than one unit in 0.2 seconds.
        Assert.InRange(text.Object.Position.Y, 3.1f, 4);
        Run(1.2f);
        Assert.False(text.IsAlive());
    }

    [Fact]
    public void AReleaseOnTheButtonCancels()
    {
        BeginWithMana(10);
        m_player.Press(PointOf(SpellID.Offspring));
        Assert.True(Gui.m_spellsPanel.HasCastingButton());
        m_player.Release(PointOf(SpellID.Offspring));

        Assert.False(Gui.m_spellsPanel.HasCastingButton());
        Assert.Empty(Raised.OfType<SpellCasted>());
        // Nothing was taken, not even for a moment, since a cancelled spell costs nothing.
        Assert.Equal(10, Human.manaPoints);
        Assert.Equal("Drag me onto the field!", Gui.m_spellsPanel.m_feedbackText.Text);
    }

    /// <summary>
    /// The cost is 4 here and the limit is inclusive: exactly 4 is enough, 3.9 is not.
    /// </summary>
    [Theory]
    [InlineData(3.9f, SpellButton.State.NotEnoughMana)]
    [InlineData(4, SpellButton.State.Ready)]
    public void TheCostDecidesWhetherAButtonIsReady(float mana, SpellButton.State state)
    {
        BeginWithMana(mana);
        Assert.Equal(state, Button(SpellID.Offspring).state);
        // A new player's Gub has not learnt to jump yet.
        Assert.Equal(SpellButton.State.Locked, Button(SpellID.Jump).state);
    }

    [Fact]
    public void ABlockFreezesTheButtonsAndManaThatFilledMeanwhileIsAnnouncedAfterIt()
    {
        // Only 0.1 is missing, which fills up during the block of one second.
        BeginWithMana(3.9f);
        Human.DisableSpellCasting(1);
        Run(0.8f);
        var offspring = Button(SpellID.Offspring);
        // After 0.8 seconds the mana suffices and the mask is full, yet the button stays frozen
        // and dim until the block ends.
        Assert.Equal(SpellButton.State.Frozen, offspring.state);
        Assert.Equal(1, offspring.m_manaMask.FillAmount);
        Assert.Equal("Dim", offspring.m_animator.CurrentState);
        Assert.NotNull(Gui.GetPlayerStatusBar(0)!.GetArtefactEffect("Tranquility"));

        Run(1.5f);
        Assert.Equal(SpellButton.State.Ready, offspring.state);
        Assert.Equal("Bright", offspring.m_animator.CurrentState);
        Assert.Null(Gui.GetPlayerStatusBar(0)!.GetArtefactEffect("Tranquility"));
    }

    [Fact]
    public void TheIconOfAnEffectLeavesWithTheBar()
    {
        BeginWithMana(0);
        Human.DisableSpellCasting(10);
        Run(0.5f);
        var icon = Gui.GetPlayerStatusBar(0)!.GetArtefactEffect("Tranquility")!.Object;
        Assert.True(ScriptedPlayer.PointOn(icon).X > 0);
        Gui.HideUI();
        Run(1.5f);
        // The icon must have slid out past the left edge of the screen, not just faded or stayed
        // behind without its bar.
        Assert.True(ScriptedPlayer.PointOn(icon).X < -40);
    }

    [Fact]
    public void APressWithoutManaSaysWhy()
    {
        BeginWithMana(1);
        m_player.Press(PointOf(SpellID.Offspring));
        var text = Gui.m_spellsPanel.m_feedbackText;
        Assert.True(text.Object.Active);
        Assert.Equal("Not enough mana", text.Text);
        m_player.Release(PointOf(SpellID.Offspring));
        Run(2);
        Assert.False(text.Object.Active);
    }

    /// <summary>
    /// Parts are cut off, so 4.97 shows as 4. A value that misses a whole number only by rounding
    /// error counts as that number.
    /// </summary>
    [Theory]
    [InlineData(4.97f, 4)]
    [InlineData(5, 5)]
    [InlineData(7.999999f, 8)] // full but for rounding
    public void AsManyPointsOfManaLookFullAsTheNumberSays(float mana, int expected)
    {
        BeginWithMana(mana);
        Assert.Equal($"{expected}", Gui.ManaBar.m_manaText.Text);
        // With 4.97 the fifth node is nearly filled as well. It must not be white, or five points
        // would look full beside a 4.
        Assert.Equal(expected, Gui.ManaBar.ListManaBarNode.Count(node => node.m_fillBar.FillAmount > 0 && node.m_fillBar.Color == Color.White));
    }

    [Fact]
    public void TheManaBarShowsPartsAndGrowsOnlyWhileThereIsMore()
    {
        BeginWithMana(7.4f);
        var bar = Gui.ManaBar;
        Assert.Equal("7", bar.m_manaText.Text);
        // 7.4 fills seven nodes and four tenths of the eighth.
        Assert.Equal([1, 1, 1, 1, 1, 1, 1, 0.4f], bar.ListManaBarNode.Take(8).Select(node => MathF.Round(node.m_fillBar.FillAmount, 1)));
        Assert.False(bar.manaBlink.ActiveSelf);

        Human.manaPoints = 12.5f;
        Frame();
        // The bar grows node by node: one frame adds a single one, and 0.2 seconds later there are
        // 13, enough for 12.5.
        Assert.Equal(Settings.general.maxMana + 1, bar.ListManaBarNode.Count);
        Run(0.2f);
        Assert.Equal(13, bar.ListManaBarNode.Count);
        Assert.True(bar.manaBlink.ActiveSelf);

        Human.manaPoints = 9;
        Frame();
        // It shrinks in one frame, but not below the usual maximum.
        Assert.Equal(Math.Max(9, Settings.general.maxMana), bar.ListManaBarNode.Count);
    }

    [Fact]
    public void AStatusBarShowsTheWayToVictoryAndBlinksNearIt()
    {
        BeginWithMana(0);
        Game.gubsVictoryAmount = 40;
        var bar = Gui.GetPlayerStatusBar(1)!;
        // Taken before any update, as the colour to which the bar must return.
        var calm = bar.m_mainSliderImg.Color;

        bar.UpdateValue(30);
        Run(0.2f);
        // 30 of 40 is 0.75 and still calm. One more Gub starts the blinking, so the limit lies
        // just above three quarters.
        Assert.Equal((0.75f, "30", calm), (bar.m_slider.Value, bar.m_textMesh.Text, bar.m_mainSliderImg.Color));
        bar.UpdateValue(31);
        Run(0.2f);
        Assert.NotEqual(calm, bar.m_mainSliderImg.Color);
        bar.UpdateValue(29);
        // There is no Run before this check: falling below the limit has to restore the colour in
        // the call itself.
        Assert.Equal(calm, bar.m_mainSliderImg.Color);
        bar.UpdateValue(50);
        // 50 of 40 would be 1.25; the slider stops at 1.
        Assert.Equal(1, bar.m_slider.Value);
    }

    [Fact]
    public void TheBarKeepsTheNumberThatWon()
    {
        BeginWithMana(0);
        Spawn(Enemy, 5);
        // The enemy has its first Gub and the spawned one, which is exactly enough to win.
        Game.gubsVictoryAmount = 2;
        Enemy.FirstGub!.Kill();
        Frame();
        // The Gub killed before the frame brings the count down to 1, but the match stays won and
        // the bar keeps the 2.
        Assert.Equal((true, 1), (Game.GameHasEnded, Enemy.gubsCount));
        Assert.Equal("2", Gui.GetPlayerStatusBar(Enemy.index)!.m_textMesh.Text);
    }

    [Fact]
    public void TheBarOfWhoeverIsAboutToWinJumps()
    {
        BeginWithMana(0);
        Game.gubsVictoryAmount = 20;
        var jump = Gui.GetPlayerStatusBar(1)!.Get<ScaleTween>()!;
        // 18 of 20 is not close enough; the jumping starts with 19, one Gub short of victory.
        SpawnUntil(18);
        Run(0.5f);
        Assert.False(jump.IsPlaying);
        SpawnUntil(19);
        Assert.True(jump.IsPlaying);

        void SpawnUntil(int count)
        {
            // Each new Gub stands one unit further right. The loop ends only because Spawn raises
            // gubsCount.
            while (Enemy.gubsCount < count)
                Spawn(Enemy, -20 + Enemy.gubsCount);
            Frame();
            Frame();
        }
    }

    [Fact]
    public void FruitsTakeTheBarButNotTheNumber()
    {
        BeginWithMana(0);
        Game.gubsVictoryAmount = 40;
        var bar = Gui.GetPlayerStatusBar(1)!;

        bar.ShowMacedonia(true);
        bar.UpdateValue(10);
        // While fruits are shown the slider is full whatever the count, and only the text tells
        // the 10. Without them it is 10 / 40 = 0.25 again.
        Assert.Equal((1, "10", true), (bar.m_slider.Value, bar.m_textMesh.Text, bar.MacedoniaPlayerStatusBar.Object.Active));

        bar.ShowMacedonia(false);
        bar.UpdateValue(10);
        Assert.Equal((0.25f, false), (bar.m_slider.Value, bar.MacedoniaPlayerStatusBar.Object.Active));
    }

    [Fact]
    public void ALaterHintStaysForItsWholeTime()
    {
        BeginWithMana(0);
        var panel = Gui.playerStatusBarPanel;
        panel.ShowToolTipText("MRL_STR_1ST_PLACE", 1, showAnimation: true);
        Run(0.8f);
        // The second hint comes at 0.8 seconds and should stay until 1.8.
        panel.ShowToolTipText("MRL_STR_2ND_PLACE", 1, showAnimation: false);
        Run(0.8f);
        // It is now 1.6 seconds, past the end of the first hint at 1. If that one's timer still
        // ran, it would have closed the second.
        Assert.Equal((true, "2nd"), (panel.m_tooltipStatusBar.Object.Active, panel.m_tooltipStatusBar.m_caption.Text));
        Run(0.3f);
        Assert.False(panel.m_tooltipStatusBar.Object.Active);
    }

    [Fact]
    public void ButtonsBecomeReadyOneAfterAnother()
    {
        BeginWithMana(3.9f);
        var (first, second) = (Button(SpellID.Offspring).m_animator, Button(SpellID.Grow).m_animator);
        // Mana rises from 3.9 to the cost of 4 within a few frames, which wakes the first button.
        while (first.CurrentState == "Dim")
            Frame();
        // The second must still wait at that moment, so that the two don't light up together.
        Assert.Equal("Dim", second.CurrentState);
        Run(0.15f);
        Assert.NotEqual("Dim", second.CurrentState);
    }

    [Fact]
    public void TheEndShowsTheHumanWhoWonWithFewerGubs()
    {
        BeginOutnumbered(cameraX: 0);

        Gui.OnGameEnd(0, byAmount: true, byFruits: false);
        Run(1.9f);
        // The middle of the view comes no nearer to the bound than HalfHeight. With a bound of 30
        // and a HalfHeight of 5 it could reach 25.
        var reach = Game.CameraControllerGame!.horizontalBounds.Y - Camera.Main!.HalfHeight;
        // Gubs beyond that reach can't be centred, so the expected place is clamped in the same
        // way.
        Assert.Equal(Math.Clamp(Human.MedianGubsPosition.X, -reach, reach), Camera.Main.Position.X, 0.2f);
    }

    [Fact]
    public void TheEndShowsWhoHasMostGubs()
    {
        BeginOutnumbered(cameraX: 10);
        Enemy.FirstGub!.Kill();
        // The death has to be settled before the end, as the view goes to the median of those
        // still there.
        Frame();

        Gui.OnGameEnd(1, byAmount: true, byFruits: false);
        Run(1.9f);
        Assert.Equal(Enemy.MedianGubsPosition.X, Camera.Main!.Position.X, 0.2f);
    }

    /// <summary>One that needs fewer wins while another has more.</summary>
    [Fact]
    public void TheEndShowsTheEnemyThatTheResultPutsFirst()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin, GubRaceID.Origin);
        var (more, winner) = (Game.GetPlayerManager(1)!, Game.GetPlayerManager(2)!);
        // Together with its first Gub this player has four, the most of all but one short of the
        // five needed.
        for (var i = 1; i < 4; i++)
            Spawn(more, more.MedianGubsPosition.X + 0.7f * i);
        Game.gubsVictoryAmount = 5;
        // 5 - 4 = 1, which the winner has from the start, so the match ends by itself.
        winner.playerInfo.lessGubsToWin = 4;
        m_player.WaitFor(() => Game.GameHasEnded, what: "the end");
        Run(1.9f);
        Assert.Equal(winner.playerInfo, MatchInfo.instance.playersInfos![0]);
        // The camera should stand nearest to the median of the winner, not to that of the larger
        // crowd.
        var distance = Game.GetPlayerManagerList().ToDictionary(player => player, player => MathF.Abs(player.MedianGubsPosition.X - Camera.Main!.Position.X));
        Assert.Equal(winner, distance.MinBy(entry => entry.Value).Key);
    }

    /// <summary>
    /// The rank counts from 0, so 1 reads "2nd", and the last of four players reads "Defeat". When
    /// both flags are set, the number of Gubs is named and not the fruit.
    /// </summary>
    [Theory]
    [InlineData(0, true, false, "1st", "You have 50 Gubs!")]
    [InlineData(0, false, false, "1st", "No enemies left!")]
    [InlineData(1, true, true, "2nd", "An enemy has 50 Gubs")]
    [InlineData(2, false, true, "3rd", "An enemy ate the most fruit")]
    [InlineData(3, false, false, "Defeat", "Your last Gub was eaten or lost")]
    public void TheEndTellsPlaceAndReason(int rank, bool byAmount, bool byFruits, string title, string description)
    {
        BeginWithMana(0);
        Game.gubsVictoryAmount = 50;
        Gui.OnGameEnd(rank, byAmount, byFruits);
        Run(3);
        var popup = Scenes.FindComponent<EndGamePopup>()!;
        Assert.Equal((title, description), (popup.m_labelText.Text, popup.m_descriptionText.Text));
        Assert.Equal(rank == 0 ? "Win" : "Lose", popup.Name);
        // Nobody may go on multiplying behind the popup.
        Assert.All(Game.GetPlayerManagerList(), player => Assert.False(player.reproductionActive));
    }

    [Fact]
    public void TheWinnersCrownStaysOnItsHeadWhenItJumps()
    {
        BeginWithMana(0);
        Gui.OnGameEnd(0, byAmount: false, byFruits: false);
        Run(3);
        var popup = Scenes.FindComponent<EndGamePopup>()!.Object;
        var (gub, crown) = (popup.GetInChildren<GubIcon>()!, popup.Find("Crown")!.GetInChildren<Image>()!);
        var jumps = new List<float>();
        var gaps = new List<float>();
        for (var i = 0; i < 100; i++)
        {
            Frame();
            jumps.Add(gub.JumpHeight);
            // The distance between crown and head. It may lie anywhere, but must not change while
            // the icon jumps.
            gaps.Add(crown.UiRect.AnchoredPosition.Y - gub.JumpHeight);
        }
        // Makes sure that it did jump, since the gaps of a resting icon would be equal anyway.
        Assert.True(jumps.Max() > 30);
        Assert.Equal(gaps.Min(), gaps.Max(), 0.1f);
    }

    [Fact]
    public void TheEndBlamesNobodyForAMatchThatWasGivenUp()
    {
        BeginWithMana(0);
        // The flag outweighs the rank: with the same arguments but no forfeit, the text would name
        // a reason for the loss.
        MatchInfo.instance.forfeitedGame = true;
        Gui.OnGameEnd(2, byAmount: false, byFruits: false);
        Assert.Equal("You gave up this time", Scenes.FindComponent<EndGamePopup>()!.m_descriptionText.Text);
    }

    [Fact]
    public void TheEndOfALostLessonClaimsNoBeatenEnemies()
    {
        Begin(isTutorial: true, GubRaceID.Origin, GubRaceID.Origin);
        Game.KillHumanPlayer();
        Run(3);
        Assert.Equal("Well fought!", Scenes.FindComponent<EndGamePopup>()!.m_descriptionText.Text);
    }

    [Theory]
    [InlineData(true, "No enemies left!")]
    [InlineData(false, "An enemy has 45 Gubs")]
    public void TheEndTellsTheSameWhenPoisonTakesAGubOfTheWinnerAfterIt(bool humanWins, string description)
    {
        BeginWithMana(0);
        // As the tutorial leaves it, when it was played in the same run.
        Localization.SetVariable("MRL_STR_VAR_GUB_AMOUNT", "50");
        Game.gubsVictoryAmount = 50;
        // The enemy wins with 50 - 5 = 45, so the text must tell its own goal and neither the
        // general 50 nor the value left in the variable.
        Enemy.playerInfo.lessGubsToWin = 5;
        if (humanWins)
            Game.KillEnemies();
        else
            Enemy.gubsCount = 45;
        // The winner loses a Gub right after the decision and before the popup appears. The text
        // has to describe the moment of victory, not the 44 left afterwards.
        m_player.WaitFor(() => Game.GameHasEnded, what: "the end");
        (humanWins ? Human : Enemy).FirstGub!.Kill();
        Run(3);
        Assert.Equal(description, Scenes.FindComponent<EndGamePopup>()!.m_descriptionText.Text);
    }

    [Fact]
    public void TheEndPopupCanBeLeftOnlyWhenItsShowIsOver()
    {
        BeginWithMana(0);
        MatchInfo.instance.forfeitedGame = true;
        Gui.OnGameEnd(2, false, false);
        var popup = Scenes.FindComponent<EndGamePopup>()!;
        Frame();
        // The button is locked during the show, so that a hasty tap can't skip the result.
        Assert.False(popup.m_okButton!.CanBeUsed);
        Run(2);
        Assert.True(popup.m_okButton.CanBeUsed);
    }

    [Fact]
    public void GivingUpWaitsUntilThePopupHasClosed()
    {
        BeginWithMana(0);
        Gui.PauseGamePopup();
        Run(0.5f);
        // Asking the question doesn't halt the match.
        Assert.False(Game.IsPaused);
        Scenes.FindComponent<PauseGamePopup>()!.ForfeitGame();
        // ForfeitGame only starts the closing; the match is given up when the popup is gone.
        Assert.False(MatchInfo.instance.forfeitedGame);
        // A back key pressed in a hurry asks again; nothing of that stays behind the result.
        Gui.PauseGamePopup();
        Run(0.5f);
        Assert.True(MatchInfo.instance.forfeitedGame);
        Run(0.5f);
        // The second question, asked while the first was closing, must be gone too.
        Assert.Null(Scenes.FindComponent<PauseGamePopup>());
    }

    [Fact]
    public void ADecidedMatchClosesTheQuestionWhetherToGiveUp()
    {
        BeginWithMana(0);
        Gui.PauseGamePopup();
        Run(0.5f);
        Game.KillEnemies();
        Run(1);
        Assert.Null(Scenes.FindComponent<PauseGamePopup>());
        // Closing it this way is no answer: the flag stays false and the victory isn't turned into
        // a forfeit.
        Assert.False(MatchInfo.instance.forfeitedGame);
    }

    [Fact]
    public void DraggingTheBattlefieldMovesTheCamera()
    {
        BeginWithMana(0);
        LookAt(Vector2.Zero);
        var (camera, from) = (Camera.Main!, new Vector2(960, 600));
        var before = camera.Position.X;
        m_player.Press(from);
        m_player.MoveTo(from - new Vector2(100, 0));
        m_player.MoveTo(from - new Vector2(200, 0));
        // Pulling the field 200 pixels to the left moves the camera to the right, as if the ground
        // were held by the pointer.
        Assert.True(camera.Position.X > before + 1, $"it went from {before} to {camera.Position.X}");
        m_player.Release(from - new Vector2(200, 0));
    }

    [Fact]
    public void TheViewCantBeLostInTheGround()
    {
        // The arena is set before the battle begins, because Begin builds the field from it.
        Field = new ArenaTemplate("Hill", root =>
        {
            BuildFlat(root);
            new SceneObject("Hill", root) { Layer = BattleLayers.Terrain }
                .Add<PolygonCollider>(collider => collider.Points = [new(-12, -4), new(12, -4), new(12, 12), new(-12, 12)]);
        });
        BeginWithMana(0);
        LookAt(new Vector2(0, 4));
        // The view was asked to look at 4, inside the hill whose top is at 12. It is lifted until
        // that top lies 0.3 half heights above its middle: with a HalfHeight of 5 the camera would
        // stand at 10.5.
        Assert.Equal(12, Camera.Main!.Position.Y + 0.3f * Camera.Main.HalfHeight, 0.02f);
    }

    /// <summary>
    /// Leaves the pointer pressed on the field with a Gub at 0 under the circle, and hands that Gub
    /// back. The caller decides how the aim ends.
    /// </summary>
    private Gub AimAtAGub()
    {
        BeginWithMana(5);
        var gub = Spawn(Human, 0);
        LookAt(new Vector2(0, 2));
        m_player.Press(PointOf(SpellID.Offspring));
        m_player.MoveTo(PointOf(SpellID.Offspring) + new Vector2(0, 200));
        m_player.MoveTo(ToScreen(new Vector2(0, 0.3f)));
        Frame();
        Assert.Contains(gub, Human.ActiveSpellGubs);
        return gub;
    }

    /// <summary>The finger may stay on the screen for a while.</summary>
    private void AssertAimIsOver()
    {
        Frame();
        Assert.False(Gui.m_spellsPanel.HasCastingButton());
        Assert.NotEqual("Denied", Button(SpellID.Offspring).m_animator.CurrentState);
        Assert.False(Scenes.FindComponent<FingerCircle>().IsAlive());
        // The release comes last, after the aim has been found over. It must not cast either,
        // though the pointer lies above a Gub.
        m_player.Release(ToScreen(new Vector2(0, 0.3f)));
        Assert.Empty(Raised.OfType<SpellCasted>());
    }

    private void BeginWithMana(float mana)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        // What it costs in the game may change.
        Human.playerConfiguration.SetSpellManaCost(SpellID.Offspring, 4);
        // The button gets the same cost as the configuration, as it was set up with the old one
        // when the battle began.
        Button(SpellID.Offspring).Setup(SpellID.Offspring, 4, Human, Gui.m_spellsPanel);
        Run(0.1f);
        // Set after the run, so that mana gained during it doesn't count. The frame that follows
        // lets bar and buttons show the new value.
        Human.manaPoints = mana;
        Frame();
    }

    private static SpellButton Button(SpellID spell) => Gui.GetSpellButton(spell).Get<SpellButton>()!;

    /// <summary>
    /// Asked anew each time, because the button has a place on the screen only once the battle has
    /// begun.
    /// </summary>
    private static Vector2 PointOf(SpellID spell) => ScriptedPlayer.PointOn(Gui.GetSpellButton(spell));

    private static Vector2 ToScreen(Vector2 point) => Camera.Main!.WorldToScreen(point);

    private static void LookAt(Vector2 point)
    {
        Game.CameraControllerGame!.PlaceAt(point);
        // Without this frame, screen points worked out next could still belong to the old view.
        Frame();
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.1f, $"expected {expected}, got {actual}");

    private void BeginOutnumbered(float cameraX)
    {
        BeginWithMana(0);
        // They stand at -6, -5.3 and -4.6, which gives the enemy more Gubs than the human.
        for (var i = 0; i < 3; i++)
            Spawn(Enemy, -6 + i * 0.7f);
        Game.CameraControllerGame!.PlaceAt(new Vector2(cameraX, 3));
    }
}
