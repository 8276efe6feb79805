/*
 * Builds the contest popup as templates: the timer, win streak, tokens and a button for the rules
 * on the left, the ranking on the right. Popup lays out the sheet and gives a LeaderboardVisual
 * the three steps, which it builds at once, and three row templates, which it hands over unbuilt.
 * Steps and rows alike end in a LeaderboardEntry whose labels start empty, so names and points
 * have to be written at run time. AddPrize serves both and scales the shared reward card to the
 * size asked for.
 */
namespace Mirelo.Content;

/// <summary>The standings: three steps for the best, a list for the others, and the player's own plate that stays in view.</summary>
internal static class Standings
{
    /// <summary>
    /// The list is 980 wide and the scroll view sits 10 inside it on both sides, which leaves
    /// exactly these 960. Change one and the other has to follow.
    /// </summary>
    private const float RowWidth = 960;
    private const float RowHeight = 96;

    /// <summary>
    /// Static fields are initialised from top to bottom and s_playerRow passes this style on at
    /// once, so it has to stay above that field.
    /// </summary>
    private static readonly PlateStyle s_mine = PlateStyles.Card with { Rim = Candy.Gold.Face, RimWidth = 9, Face = "#FFFDF4 #FFE39B", Shine = 0.6f };
    private static readonly PlateStyle s_clear = new() { Face = Color.White.WithAlpha(0) };
    /// <summary>
    /// Indexed by place, so the order is first, second, third, and AddStep can take 0 to 2 and no
    /// more.
    /// </summary>
    private static readonly Candy[] s_metals =
        [Candy.Gold, Candy.Milk, new(Color.FromHex("#F6C79A"), Color.FromHex("#D98648"), Color.FromHex("#9C5426"))];

    [Asset("Popups/StageSelection/LeaderboardPopup")]
    public static Template<LeaderboardPopup> Popup() => PopupTemplates.Make<LeaderboardPopup>("MRL_STR_LEADERBOARD_TITLE", 1560, 930, (popup, sheet) =>
    {
        var side = sheet.AddRect("Side").Size(440, 780).At(Anchor.Left, 52, -8);
        AddTimer(side);
        popup.m_winstreakRibbon = side.AddWinstreakRibbon().Moved(0, 33);
        AddTokens(side);
        // The button reaches 108 above the bottom edge (8 + 100) and the tokens begin at 164, so
        // 56 stay free between them.
        side.AddButton(ButtonStyles.Blue with { Size = new Vector2(360, 100) }, "MRL_STR_LEADERBOARD_INFO_TITLE", popup.OnInfoButton, "Pictures/Icons/Info").At(Anchor.Bottom, 0, 8).Named("Contest rules");

        var list = sheet.AddRect("Standings").Size(980, 800).At(Anchor.Right, -46, -14);
        list.Object.Add<LeaderboardVisual>(visual =>
        {
            var steps = list.AddRow(16).At(Anchor.Top).Named("Best").With(row => row.Align = Anchor.Bottom);
            // The array stays in order of place. Moving the first step to sibling index 1 changes
            // just the row on screen, which then reads second, first, third.
            visual.m_topPlates = [.. Enumerable.Range(0, 3).Select(place => AddStep(steps, place))];
            // The best stands in the middle.
            visual.m_topPlates[0].Object.SiblingIndex = 1;
            // The 336 kept free at the top holds the tallest step, 318, and a gap of 18.
            var groove = list.AddPlate(PlateStyles.Inset).Fill(0, 0, 0, 336);
            visual.m_scrollRect = groove.AddScrollView().Fill(10);
            visual.m_container = visual.m_scrollRect.AddContentColumn(8).UiRect;
            // It fills the same rectangle as the scroll view and is added after it, so what is put
            // here lies over the rows, and the mask cuts it off at the same edges.
            visual.m_parentContainer = groove.AddRect("Mine").Fill(10).Object;
            visual.m_parentContainer.Add<Mask>();
            (visual.m_plate, visual.m_floatingPlate) = (s_row, s_playerRow);
            visual.m_emptyPlate = s_emptyRow;
        });
        sheet.AddBunch();
    }, Candy.Gold);

    private static readonly Template<LeaderboardEntry> s_row = Row("Row", PlateStyles.Card);
    private static readonly Template<LeaderboardEntry> s_playerRow = Row("Player's row", s_mine);

    /// <summary>
    /// Takes up the room of a row and shows nothing. Its text and reward fields stay unset, so code
    /// that fills entries must not expect them here.
    /// </summary>
    private static readonly Template<LeaderboardEntry> s_emptyRow = new("Empty row", root =>
    {
        root.GetOrAdd<UiRect>().Size = new Vector2(RowWidth, RowHeight);
        root.Add<LeaderboardEntry>().m_area = root.UiRect!;
    });

    /// <summary>
    /// The common row and the player's row differ in name and style alone, so a change of layout
    /// here keeps the two lined up.
    /// </summary>
    private static Template<LeaderboardEntry> Row(string name, PlateStyle style) => new(name, root =>
    {
        root.GetOrAdd<UiRect>().Size = new Vector2(RowWidth, RowHeight);
        var plate = root.AddPlate(style).Fill(4, 2, 4, 2);
        // The plate lets the pointer through, so that a drag that starts on a row can reach the
        // scroll view.
        plate.CatchesPointer = false;
        root.Add<LeaderboardEntry>(entry =>
        {
            entry.m_area = root.UiRect!;
            entry.m_placeText = plate.AddLabel("", TextStyles.InkHeading).At(Anchor.Left, 28, 0).Width(76);
            // The name starts at 122 and may grow to 502. The points end 150 from the right edge
            // of the 952 wide plate and may reach back to 602, so the longest of both still leave
            // 100 between them.
            entry.m_nameText = plate.AddLabel("", TextStyles.InkNumber).At(Anchor.Left, 122, 0).With(label => (label.IsPlain, label.MaxWidth) = (true, 380));
            entry.m_pointsText = plate.AddLabel("", TextStyles.InkNumber).At(Anchor.Right, -150, 0).With(label => label.MaxWidth = 200);
            entry.m_rewardVisual = AddPrize(plate, 78, Anchor.Right, -32, 3);
        });
    });

    /// <summary>
    /// The steps shrink with the place, which counts from 0: 330 by 318 with a prize of 150, then
    /// 300 by 284 with 128, then 300 by 250 with 106.
    /// </summary>
    private static LeaderboardEntry AddStep(EngineObject parent, int place)
    {
        var metal = s_metals[place];
        var step = parent.AddPlate(PlateStyles.Card with { Rim = metal.Face, RimWidth = 10, Shine = 0.6f }).Size(place == 0 ? 330 : 300, 318 - 34 * place).Named($"Place {place + 1}");
        return step.Object.Add<LeaderboardEntry>(entry =>
        {
            entry.m_area = step.UiRect;
            // Added before the prize, the texts and the medal, so it covers the metal plate but
            // none of them.
            var mine = step.AddPlate(s_mine).Fill();
            entry.m_playerPlate = mine.Object;
            entry.m_rewardVisual = AddPrize(step, 150 - 22 * place, Anchor.Top, 0, -22);
            entry.m_nameText = step.AddLabel("", TextStyles.InkNumber).At(Anchor.Bottom, 0, 70).With(label => (label.IsPlain, label.MaxWidth) = (true, 256));
            entry.m_pointsText = step.AddLabel("", TextStyles.InkNumber).At(Anchor.Bottom, 0, 24).With(label => label.MaxWidth = 256);
            var medal = step.AddPlate(PlateStyles.Badge with { Face = metal.Face }).Size(76, 76).At(Anchor.TopLeft, -12, 12);
            medal.AddLabel($"{place + 1}", TextStyles.Heading with { Size = 42 });
            entry.m_medalImage = medal.Object;
        });
    }

    /// <summary>The card that shows rewards elsewhere, without its paper.</summary>
    private static RewardCommonVisual AddPrize(EngineObject parent, float size, Vector2 side, float x, float y)
    {
        var card = parent.AddRect("Prize").Size(size, size).At(side, x, y).AddRewardCard(showType: false);
        card.Object.GetInChildren<Plate>()!.Style = s_clear;
        card.m_valueText.Style = TextStyles.Heading with { Size = 92 };
        card.m_valueText.At(Anchor.Bottom, 0, 88).Object.MoveToFront();
        // A size of 150 gives a scale of 0.6 and a shift of 15 down; a row's 78 gives 0.312. The
        // value text shrinks along, from 92 to about 55 or 29, which is why its style is set so
        // large.
        card.Scaled(size / 250).Moved(0, -size * 0.1f);
        return card;
    }

    private static void AddTimer(UiRect side)
    {
        var plate = side.AddPlate(PlateStyles.Glass).Size(360, 150).At(Anchor.Top, 0, -40).Named("Time");
        plate.AddLabel("MRL_STR_LEADERBOARD_POPUP_TIMER", TextStyles.Caption).At(Anchor.Top, 0, -16).With(label => label.MaxWidth = 320);
        var time = plate.AddLabel("", TextStyles.Heading).At(Anchor.Bottom, 0, 20).With(label => label.MaxWidth = 320);
        // The time is found by its id, so the popup passes none itself and shows what runs under
        // TimerId.Leaderboard.
        plate.Object.Add<TimerElement>(timer => (timer.m_timerText, timer.m_timerId, timer.m_addTimerIcon) = (time, TimerId.Leaderboard, true));
    }

    private static void AddTokens(UiRect side)
    {
        var plate = side.AddPlate(PlateStyles.Glass).Size(360, 92).At(Anchor.Bottom, 0, 164).Named("Tokens");
        var count = plate.AddLabel("", TextStyles.Heading).With(label => label.MaxWidth = 320);
        plate.Object.Add<TokenUpdater>(tokens => (tokens.m_tokenText, tokens.m_transform) = (count, plate.UiRect));
    }
}
