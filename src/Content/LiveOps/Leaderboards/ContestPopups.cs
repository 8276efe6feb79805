/*
 * Builds the popups that tell players about the contest. The welcome, the announcement and the
 * rules go through Make, which stores their type, lets them fill the sheet and adds the button at
 * the bottom. Tokens calls PopupTemplates.Make itself, because its popup is of another class, with
 * a label for the amount. AddPodium, AddSteps and AddLine draw the recurring pieces at fixed
 * heights, so a longer text or a lower sheet means checking the positions again.
 */
namespace Mirelo.Content;

/// <summary>What tells of the contest: that it has begun, that it will, how it works, and the tokens of the day.</summary>
internal static class ContestPopups
{
    private static readonly TextStyle s_text = TextStyles.Text with { Size = 36 };

    [Asset("Popups/StageSelection/LeaderboardInfoWelcomePopup")]
    public static Template<LeaderboardInfoPopup> Welcome() => Make(InfoLeaderboardType.Welcome, "MRL_STR_LEADERBOARD_WELCOME_TITLE", 1180, 830, sheet =>
    {
        AddPodium(sheet, -70);
        AddSteps(sheet, y: -10);
        AddLine(sheet, "MRL_STR_LEADERBOARD_WELCOME_DESCRIPTION", 234);
        AddLine(sheet, "MRL_STR_LEADERBOARD_WELCOME_TEXT", 184);
    }, "MRL_STR_OK");

    [Asset("Popups/StageSelection/LeaderboardInfoNewEventPopup")]
    public static Template<LeaderboardInfoPopup> ComingSoon() => Make(InfoLeaderboardType.FutureEvent, "MRL_STR_LEADERBOARD_COMING_SOON_TITLE", 900, 750, sheet =>
    {
        AddPodium(sheet, -84);
        AddLine(sheet, "MRL_STR_LEADERBOARD_COMING_SOON_DESCRIPTION", 342);
        var plate = sheet.AddPlate(PlateStyles.Glass).Size(340, 84).At(Anchor.Bottom, 0, 248);
        var time = plate.AddLabel("", TextStyles.Heading).With(label => label.MaxWidth = 310);
        plate.Object.Add<TimerElement>(timer => (timer.m_timerText, timer.m_timerId, timer.m_addTimerIcon) = (time, TimerId.NextLeaderboard, true));
        AddLine(sheet, "MRL_STR_LEADERBOARD_COMING_SOON_INFO", 186);
    }, "MRL_STR_OK");

    [Asset("Popups/StageSelection/LeaderboardInfoPopup")]
    public static Template<LeaderboardInfoPopup> Rules() => Make(InfoLeaderboardType.Info, "MRL_STR_LEADERBOARD_INFO_TITLE", 1180, 730, sheet =>
    {
        AddLine(sheet, "MRL_STR_LEADERBOARD_INFO_DESCRIPTION", 520).Width(1040);
        AddSteps(sheet, y: 20);
        AddLine(sheet, "MRL_STR_LEADERBOARD_INFO_TEXT", 180).Width(1040);
    }, "MRL_STR_OK");

    [Asset("Popups/StageSelection/LeaderboardGetTokensPopup")]
    public static Template<DailyTokensPopup> Tokens() => PopupTemplates.Make<DailyTokensPopup>("MRL_STR_DAILY_TOKENS_POPUP_TITLE", 860, 740, (popup, sheet) =>
    {
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/Reward", 0));
        AddLine(sheet, "MRL_STR_DAILY_TOKENS_POPUP_INFO_TOP", 556);
        sheet.AddRays(Candy.Gold.Light, 420).Moved(0, 34);
        sheet.AddImage("Pictures/Icons/Tokens", 210).Moved(0, 56).Object.Add<Breathing>();
        popup.m_tokensText = sheet.AddLabel("", TextStyles.InkHeading with { Size = 76 }).Moved(0, -86);
        AddLine(sheet, "MRL_STR_DAILY_TOKENS_POPUP_INFO_BOTTOM", 184);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_CLAIM").At(Anchor.Bottom, 0, 40);
    }, Candy.Grape);

    /// <summary>
    /// AddLine reads the sheet's width, so the sheet must have its size by the time fill runs. Only
    /// the welcome gets a gold button; the other types get a green one.
    /// </summary>
    private static Template<LeaderboardInfoPopup> Make(InfoLeaderboardType type, string title, float width, float height, Action<Plate> fill, string ok) =>
        PopupTemplates.Make<LeaderboardInfoPopup>(title, width, height, (popup, sheet) =>
        {
            popup.m_type = type;
            fill(sheet);
            popup.m_okButton = sheet.AddButton(type == InfoLeaderboardType.Welcome ? ButtonStyles.Gold : ButtonStyles.Green, ok).At(Anchor.Bottom, 0, 42);
        }, Candy.Gold);

    /// <summary>
    /// The y is that of the picture's top, counted from the top of the sheet. The rays are 460 high
    /// against 210, so they start 110 higher and lie behind the picture with nearly the same
    /// centre: y - 120 against y - 105.
    /// </summary>
    private static void AddPodium(Plate sheet, float y)
    {
        sheet.AddRays(Candy.Gold.Light, 460).At(Anchor.Top, 0, y + 110);
        sheet.AddImage("Pictures/Icons/LeaderboardPoints", 210).At(Anchor.Top, 0, y).Object.Add<Breathing>();
    }

    /// <summary>
    /// Here y counts from the bottom of the sheet. The limit leaves 60 at each side: on a sheet of
    /// 900 a line gets at most 780.
    /// </summary>
    private static Label AddLine(Plate sheet, string text, float y) =>
        sheet.AddLabel(text, s_text).At(Anchor.Bottom, 0, y).With(label => label.MaxWidth = sheet.UiRect.Size.X - 120);

    /// <summary>A token, a match, points, a prize.</summary>
    private static void AddSteps(Plate sheet, float y)
    {
        // Four cards of 190, three arrows of 60 and six gaps of 20 make 1060, which fits the
        // sheets of 1180 that use this row.
        var row = sheet.AddRow(20).Moved(0, y).Named("Steps");
        string[] steps = ["Tokens", "Play", "LeaderboardPoints", "Gift"];
        foreach (var icon in steps)
        {
            // An arrow stands before each card but the first. This test and IndexOf below go by
            // the name, so a name may occur only once in steps.
            if (icon != steps[0])
                row.AddImage("Pictures/Icons/Forward", 60).Color = Candy.Cream.Lip;
            var card = row.AddPlate(PlateStyles.Card).Size(190, 190);
            card.AddImage($"Pictures/Icons/{icon}", 130);
            // The cards appear from left to right, with delays of 0.3, 0.45, 0.6 and 0.75.
            card.Object.Add<ScaleTween>(pop => pop.Delay = 0.3f + 0.15f * Array.IndexOf(steps, icon));
        }
    }
}
