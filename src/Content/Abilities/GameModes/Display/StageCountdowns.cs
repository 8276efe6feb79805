/*
 * Builds one plate below the clock that two countdowns share, one for the mana rush and one for
 * the acid rain. Add makes the plate, a flash over the whole parent and a list which pairs each of
 * the two modes with its executor. Each executor sits on an empty child of its own section of the
 * plate. Enabling it triggers ShowsItsParent, which makes that section visible and hides its
 * sibling.
 */
namespace Mirelo.Content;

/// <summary>Below the clock: how long it takes until the next rush of mana or the next rain.</summary>
internal static class StageCountdowns
{
    private const float Width = 560;
    private const float Height = 148;

    private static readonly Clip s_appear = new Clip("Appear").Scale("", Ease.OutBack, (0, 0), (0.3f, 1));
    private static readonly Clip s_disappear = new Clip("Disappear").Scale("", Ease.InBack, (0, 1), (0.22f, 0));

    /// <summary>
    /// Begins at its brightest and ends at alpha 0, which is also the colour the flash is created
    /// with, so nothing of it stays on the screen.
    /// </summary>
    private static readonly Clip s_flash = new Clip("Flash").Alpha("", (0, 0.45f), (0.5f, 0));

    /// <summary>
    /// For each number: the counter shrinks from 1.6 to its normal size with a tick. It also sets
    /// "Final" back to 0, so that the closing text of an earlier countdown doesn't stand beside the
    /// new numbers.
    /// </summary>
    private static readonly Clip s_change = new Clip("Change")
        .Scale("Counter", Ease.OutCubic, (0, 1.6f), (0.3f, 1))
        .Scale("Final", (0, 0))
        .Event(0, nameof(SoundCue.PlaySound), "GameModes/Tick");

    private static readonly Clip s_counterGoes = new Clip("CounterGoes").Scale("Counter", Ease.InBack, (0, 1), (0.12f, 0));

    /// <summary>
    /// Brings "Final" back from the 0 that the change clip keeps it at.
    /// </summary>
    private static readonly Clip s_finalComes = new Clip("FinalComes")
        .Scale("Final", Ease.OutBack, (0, 0), (0.3f, 1))
        .Event(0, nameof(SoundCue.PlaySound), "GameModes/Rush");

    public static GameModesStageCountdownController Add(EngineObject parent)
    {
        // A child of the parent, not of the plate: there it fills the whole parent, and it neither
        // scales nor disappears with the plate.
        var flash = parent.AddColor(Color.White).Fill().Named("Stage Flash");
        flash.Color = Color.White.WithAlpha(0);
        // Scale 0 is the first key of the appear clip, so the plate isn't seen at full size before
        // that clip starts.
        var plate = parent.AddPlate(PlateStyles.Glass with { Radius = 44 }).Size(Width, Height).At(Anchor.Top, 0, -96).Scaled(0).Named("Stage Countdown");
        // The flash covers the whole parent even while it is transparent, and would swallow
        // touches meant for the battle.
        plate.CatchesPointer = flash.CatchesPointer = false;
        return plate.Object.Add<GameModesStageCountdownController>(controller =>
        {
            controller.m_containerAnimation = plate.Object.Add<ClipPlayer>().Add(s_appear, s_disappear);
            (controller.m_containerAppearAnimationClip, controller.m_containerDisappearAnimationClip) = (s_appear, s_disappear);
            (controller.m_flashAnimation, controller.m_flashAnimationClip) = (flash.Object.Add<ClipPlayer>().Add(s_flash), s_flash);
            // A further mode with a countdown needs an entry here and a section of its own on the
            // plate.
            controller.m_listGameModeStageCoutndown =
            [
                new() { gameModeType = GameModeType.Faster, gameModeStageCountdownExecutor = AddManaRush(plate) },
                new() { gameModeType = GameModeType.AcidRain, gameModeStageCountdownExecutor = AddRain(plate) },
            ];
            plate.Object.SetActive(false);
        });
    }

    private static FasterGameModeStageCountdownExecutor AddManaRush(Plate plate)
    {
        var rush = plate.AddRect("Mana Rush").Fill();
        rush.AddImage("Pictures/Modes/Faster", 170).At(Anchor.Left, -46, 0);
        rush.AddLabel("MRL_STR_GAME_MODE_FASTER", TextStyles.Number).At(Anchor.Left, 140, 0).With(label => label.MaxWidth = 240);
        // On a child of its own, so that switching off the executor leaves the texts and the clip
        // player of the section active. The final text can thus still play after the counting has
        // stopped.
        var executor = rush.AddRect("Countdown").Object.Add<FasterGameModeStageCountdownExecutor>();
        executor.m_counterText = rush.AddLabel("", TextStyles.Title with { Size = 116, Face = Candy.Gold.Face }).At(Anchor.Right, -62, 2).Scaled(1).Named("Counter");
        executor.m_finalText = rush.AddLabel("", TextStyles.Title with { Face = Candy.Gold.Face }).Moved(0, -124).Scaled(0).Named("Final");
        // The change and final clips call PlaySound by name, so this has to be on the same object
        // as their clip player below.
        rush.Object.Add<SoundCue>();
        (executor.m_counterChangeClip, executor.m_counterDisappearClip, executor.m_counterFinalTextAppearClip) = (s_change, s_counterGoes, s_finalComes);
        // The clips find "Counter" and "Final" by name below this object; renaming either label
        // breaks them.
        executor.m_counterAnimation = rush.Object.Add<ClipPlayer>().Add(s_change, s_counterGoes, s_finalComes);
        executor.Object.Add<ShowsItsParent>();
        executor.Object.SetActive(false);
        return executor;
    }

    private static AcidRainGameModeStageCountdownExecutor AddRain(Plate plate)
    {
        var rain = plate.AddRect("Acid Rain").Fill();
        rain.AddImage("Pictures/Modes/AcidRain", 170).At(Anchor.Left, -46, 0);
        var executor = rain.AddRect("Countdown").Object.Add<AcidRainGameModeStageCountdownExecutor>();
        executor.m_warningText = rain.AddLabel("", TextStyles.Heading).At(Anchor.Top, 56, -12).With(label => label.MaxWidth = 400).Named("Warning");
        var bar = rain.AddBar(Candy.Leaf, 370).At(Anchor.Bottom, 56, 18);
        // The bar brings its own label, a child named "Text"; the progress bar gets that one
        // instead of a second label.
        executor.m_progressBar = bar.Object.Add<AcidRainGameModeStageCountdownProgressBar>(progress =>
            (progress.m_progressBarSlider, progress.m_progressBarText) = (bar, bar.Object.Find("Text")!.Get<Label>()!));
        executor.Object.Add<ShowsItsParent>();
        executor.Object.SetActive(false);
        return executor;
    }

    /// <summary>On a countdown, which disappears as soon as it stops. What stands around it stays until the plate has gone, or another one begins.</summary>
    private sealed class ShowsItsParent : Component
    {
        protected override void OnEnabled()
        {
            // Counts on the order executor, section, plate: the parent is the section, and the
            // parent's parent is the plate.
            var parent = Object.Parent!;
            // Alpha instead of SetActive, because an executor inside an inactive section couldn't
            // be enabled later. When the mana rush begins, "Mana Rush" gets 1 and "Acid Rain" 0.
            // Whatever else is put directly on the plate is hidden as well.
            foreach (var other in parent.Parent!.Children)
                other.GetOrAdd<CanvasGroup>().Alpha = other == parent ? 1 : 0;
        }
    }
}
