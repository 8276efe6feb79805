/*
 * Builds the main menu's button for the season pass and hands its parts to a GubPassButton, which
 * drives them from then on. The plate carries two layouts in the same space: "Next" with the
 * progress bar and the coming prize, and "Left rewards" with a gift and a line of text. Two
 * styles, plain and claim, go along with them for the stylizer.
 */
namespace Mirelo.Content;

internal static class PassButtons
{
    /// <summary>
    /// A single key that holds the size at 1, so the prize returns to it when "Swells" is left
    /// halfway.
    /// </summary>
    private static readonly Clip s_waits = new Clip("Waits").Scale("", (0, 1));
    /// <summary>
    /// Begins and ends at 1, so the loop of 0.7 seconds closes without a jump.
    /// </summary>
    private static readonly Clip s_swells = new Clip("Swells", WrapMode.Loop).Scale("", (0, 1), (0.35f, 1.12f), (0.7f, 1));

    private static readonly MainMenuButtonStyle s_plain = new() { m_plate = PlateStyles.Button(Candy.Grape) };
    private static readonly MainMenuButtonStyle s_claim = new() { m_plate = PlateStyles.Button(Candy.Gold) };

    /// <summary>Leads to the season pass from the main menu.</summary>
    public static GubPassButton AddPassButton(this EngineObject parent)
    {
        var plate = parent.AddPlate(s_plain.m_plate).Size(420, 150).Named("Pass");
        plate.Object.Tag = "GoToGubPass";
        return plate.Object.Add<GubPassButton>(pass =>
        {
            pass.m_button = plate.Object.Add<Button>();
            pass.m_stylizer = plate.Object.Add<MainMenuButtonStylizer>(stylizer => stylizer.m_plate = plate);
            (pass.m_defaultColors, pass.m_claimColors) = (s_plain, s_claim);
            // Ends at 24 + 266 = 290 at most, short of the prize, which begins at 420 - 14 - 96 =
            // 310.
            pass.m_seasonText = plate.AddLabel("", TextStyles.Caption).At(Anchor.TopLeft, 24, -16).With(label => label.MaxWidth = 266);
            AddProgress(pass, plate);
            var left = plate.AddRow(14).Moved(0, -14).Named("Left rewards");
            left.AddImage("Pictures/Icons/Gift", 76);
            left.AddLabel("MRL_STR_BP_SEASON_REWARDS", TextStyles.Number).With(label => label.MaxWidth = 270);
            pass.m_claimLayout = left.Object;
            pass.m_attentionMark = plate.AddAttentionMark();
        });
    }

    private static void AddProgress(GubPassButton pass, Plate plate)
    {
        var layout = plate.AddRect("Next").Fill();
        pass.m_defaultLayout = layout.Object;
        pass.m_progress = layout.AddBar(Candy.Leaf, 270, 52).At(Anchor.BottomLeft, 24, 32);
        pass.m_valueText = pass.m_progress.GetInChildren<Label>()!;
        pass.m_progress.AddImage("Pictures/Icons/BattlePoints", 56).At(Anchor.Left, -14, 0);
        var glow = layout.AddGlow(Candy.Gold.Light, 190).At(Anchor.Right, 20, 0);
        pass.m_fullBarFeedback = glow.Object;
        var stand = layout.AddRect("Prize").Size(96, 122).At(Anchor.Right, -14, -2);
        // One flag, "Claim", drives both ways: true starts the swelling, false brings back the
        // rest.
        pass.m_chestAnimator = stand.Object.Add<StateAnimator>()
            .State("Waits", s_waits).State("Swells", s_swells).Way("Waits", "Swells", "Claim").Way("Swells", "Waits", "Claim", false);
        // PassTrack takes a full card as 300 by 380; scaled by 0.32 that is 96 by about 122, the
        // size of the stand.
        pass.m_rewardVisual = stand.AddRewardCard(showType: false).Scaled(0.32f);
        pass.m_rewardVisual.EnableFx(false);
        // Nobody could read it at this size.
        pass.m_rewardVisual.m_valueText.Object.SetActive(false);
    }
}
