/*
 * Plays the artefact button from the outside: a scripted pointer taps and drags, and the tests
 * read the button's texts, its clock and the number of artefacts used. The private Begin equips
 * the human with one artefact and starts the match, so it comes first in each test. Artefacts
 * without a target are cast by a tap, aimed ones by dragging from the button into the arena, and a
 * refusal shows up as text in the spells panel. World positions are turned into screen points
 * before the pointer gets them.
 */
namespace Mirelo.Tests;

/// <summary>The human's artefact under a real pointer.</summary>
public class ArtefactButtonTests : ArtefactBattleTest
{
    private readonly ScriptedPlayer m_player = new();

    /// <summary>
    /// Looked up at each use, so no test holds on to a button from before its match.
    /// </summary>
    private static ArtefactButton Button => Scenes.FindComponent<ArtefactButton>()!;

    private static Vector2 Place => ScriptedPlayer.PointOn(Button.Object);

    [Fact]
    public void ATapCastsAndTheClockAndTheUsesTellWhenAgain()
    {
        Begin(Data(ArtefactEffectIds.TRANQUILITY, uses: 2, initialCooldown: 4, repeatedCooldown: 3));
        Run(1);
        // Begin has already let half a second pass, so at least 1.5 of the 4 seconds of waiting
        // are over.
        Assert.InRange(Button.m_timeMask.FillAmount, 0.2f, 0.6f);
        m_player.TapAt(Place);
        Assert.Equal("Not ready yet", Feedback);
        Assert.Equal(0, Human.ArtefactsUsed);

        Run(4);
        m_player.TapAt(Place);
        m_player.Run(0.1f);
        Assert.Equal((1, "1"), (Human.ArtefactsUsed, Button.m_usesText.Text));
        // With the 0.1 seconds before, this is just past the 3 seconds between uses, so the
        // refusal that follows is about the drag and not the clock.
        Run(3.1f);
        m_player.Drag(Place, Place + new Vector2(0, -400));
        Assert.Equal((1, "Just tap me!"), (Human.ArtefactsUsed, Feedback));
        m_player.TapAt(Place);
        Run(4);
        // After the last use the clock is empty and stays so, and a further tap is answered with
        // another text than during the wait.
        Assert.Equal((2, "0", 0), (Human.ArtefactsUsed, Button.m_usesText.Text, Button.m_timeMask.FillAmount));
        m_player.TapAt(Place);
        Assert.Equal("Used up", Feedback);
    }

    [Fact]
    public void ADragPlacesTheWallWhereThePointerSnapped()
    {
        Begin(Data(ArtefactEffectIds.BLORVA, param1: 2, param2: 9, uses: 1));
        CameraControllerGame.Instance!.PlaceAt(new Vector2(3, 3));
        Run(0.1f);

        // An aimed artefact ignores a tap.
        m_player.TapAt(Place);
        Assert.Equal(0, Human.ArtefactsUsed);
        m_player.Press(Place);
        // First well away from the button, then to the target, so the press becomes a drag before
        // it aims.
        m_player.MoveTo(Place + new Vector2(0, -300));
        // At 5.5 the ground is too far below for a wall. The preview is still shown, but its green
        // falls to 0.25 as a sign of refusal.
        m_player.MoveTo(Camera.Main!.WorldToScreen(new Vector2(3, 5.5f)));
        var pointer = Button.m_pointerObject!;
        Assert.True(pointer.IsVisible);
        Assert.Equal(0.25f, pointer.Object.GetInChildren<SpriteRenderer>()!.Tint.G);
        m_player.MoveTo(Camera.Main!.WorldToScreen(new Vector2(3, 2)));
        // Aimed at y = 2, the preview snaps to the ground, and the wall is built there rather than
        // under the pointer.
        Assert.Equal(0, pointer.Object.Position.Y, 0.01f);
        Assert.Equal(1, pointer.Object.GetInChildren<SpriteRenderer>()!.Tint.G);
        m_player.Release(Camera.Main!.WorldToScreen(new Vector2(3, 2)));

        Assert.Equal(1, Human.ArtefactsUsed);
        Assert.False(pointer.IsVisible);
        var wall = Assert.Single(Game.GetObjectsContainer.GetAllInChildren<WalloxWall>());
        Assert.Equal(3, wall.Object.Position.X, 0.05f);
    }

    [Fact]
    public void ADragThrowsTheGubsUnderThePointerIntoTheSkyAndTheDoorShutsBehindThem()
    {
        Begin(Data(ArtefactEffectIds.GUB_RAIN, param1: 1.5f, uses: 2));
        var (near, far) = (Spawn(Human, 3), Spawn(Human, 8));
        CameraControllerGame.Instance!.PlaceAt(new Vector2(3, 3));
        Run(0.1f);

        m_player.Press(Place);
        m_player.MoveTo(Place + new Vector2(0, -300));
        var target = Camera.Main!.WorldToScreen(new Vector2(3, -0.8f));
        m_player.MoveTo(target);
        var door = Button.m_pointerObject!;
        Run(0.1f);
        // While aiming, the Gub near the pointer is already marked. The other is 5 units off, far
        // beyond the radius of 1.5.
        Assert.Equal([near], Human.ActiveSpellGubs);
        m_player.Release(target);

        Assert.True(near.Object.Position.Y > Game.GetCurrentBounds.Max.Y);
        Assert.InRange(far.Object.Position.Y, 0, 1);
        // The used door stays in the world to play its closing, while the button already holds
        // another one, hidden, for the second use.
        Assert.True(door.Object.Active);
        Assert.Equal("Closed", door.GetInChildren<StateAnimator>()!.CurrentState);
        Assert.False(Button.m_pointerObject!.Object.Active);
    }

    [Fact]
    public void WhatCantBeCastIsRefusedAloudAndNothingIsUsedUp()
    {
        Begin(Data(ArtefactEffectIds.GUB_RAIN, param1: 1.5f, uses: 2));
        // Five units above the first Gub nobody is within 1.5, so the cast is refused and both
        // uses remain.
        m_player.Drag(Place, Camera.Main!.WorldToScreen(Human.FirstGub!.Object.Position + new Vector2(0, 5)));
        Assert.Equal(("Nobody to cast it on!", "2"), (Feedback, Button.m_usesText.Text));
        Assert.Equal("Denied", Button.m_animator.CurrentState);

        // Now the aim is right and the block alone is the reason, which the different text proves.
        Human.DisableSpellCasting(5);
        m_player.Drag(Place, Camera.Main!.WorldToScreen(Human.FirstGub!.Object.Position));
        Assert.Equal(("Spells are blocked!", "2"), (Feedback, Button.m_usesText.Text));
    }

    [Fact]
    public void TheHintComesOnceInAPlayersLife()
    {
        Begin(Data(ArtefactEffectIds.FLOOD));
        Run(0.1f);
        Assert.True(Button.m_tutorialTooltip.Object.Active);
        // Pressing the button puts the hint away and must also leave the mark that it was shown.
        m_player.Press(Place);
        Assert.False(Button.m_tutorialTooltip.Object.Active);
        Assert.True(ArtefactTutorialController.DidShowGameplayTutorial());
    }

    private static string Feedback => GUIManager.instance!.m_spellsPanel.m_feedbackText.Text;

    /// <summary>
    /// The artefact is added before the match begins, as the button is made from what the human
    /// brings along. The half second afterwards lets the match settle and counts towards the first
    /// cooldown.
    /// </summary>
    private void Begin(MatchInfo.GameplayArtefactData artefact)
    {
        HumanArtefacts.Add(artefact);
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        Run(0.5f);
    }
}
