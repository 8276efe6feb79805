/*
 * Decides when a rating is asked for and builds the three popups around it. Settings ties the
 * conditions to the request popup and to the review popup, while Feedback is an asset of its own.
 * Each popup follows one pattern: its component goes on the root first, then a sheet is made whose
 * buttons call that component's methods. Fill and AddQuestion put the contents on the sheet, and
 * AddQuestion serves both the request and the review.
 */
using QModules.RateMe;
using QModules.RuleSystem;

namespace Mirelo.Content;

/// <summary>When the player is asked for a rating, and by which popups.</summary>
internal static class RateMeAssets
{
    /// <summary>
    /// A copy with another size, so the shared text style keeps its own.
    /// </summary>
    private static readonly TextStyle s_text = TextStyles.Text with { Size = 40 };

    /// <summary>
    /// The first request needs everything at once: three wins, five plays, a day since the install
    /// and a win less than 60 seconds ago. Three wins in four plays are not enough yet. The two
    /// later conditions start at three and seven days after a "remind me later", and AfterVictory
    /// ties them to a fresh win as well.
    /// </summary>
    [Asset("RateMe/Settings")]
    public static RateMeSettings Settings() => new()
    {
        m_condition = AfterVictory(
            Count("RATE ME WIN", 3),
            Count("RATE ME PLAY", 5),
            new ScriptableTimeSinceInstallCondition { m_timeUnit = ETimeUnit.DAYS, m_compareMethod = ECompareMethod.GREATER_THAN_OR_EQUAL_TO, m_targetValue = 1 }),
        m_retriggeringConditions = [AfterVictory(DaysSinceLater(3)), AfterVictory(DaysSinceLater(7))],
        m_fakeSystemPopup = Review,
        m_inGamePopupFlow = new InGamePopupFlow
        {
            isEnabled = true,
            canvas = new Template("Canvas", root => root.Add<Canvas>().Order = CanvasOrder.Popups),
            requestPopup = RequestPopup,
        },
    };

    private static readonly Template<RequestPopup> RequestPopup = new("Rate me", root =>
    {
        // Added before the sheet is made, because the sheet takes its width from this component
        // and Fill hands its parts and clicks to it.
        var popup = root.Add<RateMePopup>();
        popup.m_supportURL = LegalLinks.Community;
        root.GetOrAdd<UiRect>().Stretch();
        popup.m_simplePopup = PopupTemplates.Make<SimplePopup>("RATEME_POPUP", popup.m_twoOptionsWidth, 640, (_, sheet) => Fill(popup, sheet), Candy.Gold, canBeClosed: false).Instantiate(root);
    });

    /// <summary>In the place of the store's question, where there is no store.</summary>
    private static readonly Template<InGamePopup> Review = new("Review", root =>
    {
        var popup = root.Add<InGamePopup>();
        // This popup brings a canvas on its own root, in the same order as the one in the flow's
        // template.
        root.Add<Canvas>().Order = CanvasOrder.Popups;
        PopupTemplates.Make<SimplePopup>("RATEME_POPUP", 827.9f, 640, (_, sheet) =>
        {
            AddQuestion(sheet);
            sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK", popup.Close).At(Anchor.Bottom, 0, 44).Named("OK");
        }, Candy.Gold, canBeClosed: false).Instantiate(root);
    });

    /// <summary>For a flow that asks those who say no for their reasons.</summary>
    [Asset("RateMe/Feedback")]
    public static Template<FeedbackPopup> Feedback() => new("Feedback", root =>
    {
        // The sheet's callback captures this component: it fills the text field and binds the
        // three buttons to its methods.
        var popup = root.Add<FeedbackPopup>();
        root.GetOrAdd<UiRect>().Stretch();
        PopupTemplates.Make<SimplePopup>("MRL_STR_FEEDBACK", 1000, 620, (_, sheet) =>
        {
            sheet.AddGuest(isSad: true);
            // The component gets the text area through this field, as the Send button passes no
            // text along.
            popup.m_text = sheet.AddTextArea("...", 860, 290, 2000).Moved(0, 44);
            var buttons = sheet.AddRow(30).At(Anchor.Bottom, 0, 44);
            buttons.AddButton(ButtonStyles.White with { Size = new Vector2(270, 112) }, "MRL_STR_UPDATE_LATER", popup.CloseAndRemindMeLater).Named("Later");
            buttons.AddButton(ButtonStyles.Gold with { Size = new Vector2(270, 112) }, "MRL_STR_RATE", popup.CloseAndRateGame).Named("Rate");
            buttons.AddButton(ButtonStyles.Green with { Size = new Vector2(270, 112) }, "MRL_STR_OK", popup.CloseAndSendFeedback).Named("Send");
        }, Candy.Sky, canBeClosed: false).Instantiate(root);
    });

    /// <summary>
    /// Hands the popup the parts it works with: its body and the two rows of answers. They are set
    /// while the sheet is filled, so the component must exist by then.
    /// </summary>
    private static void Fill(RateMePopup popup, Plate sheet)
    {
        popup.m_popupBody = sheet.UiRect;
        AddQuestion(sheet);
        // The sheet itself is made with canBeClosed false, so this button is added by hand and
        // leaves through DeclineRateMe. The "No" button takes another way,
        // OnDontLikeTheGameClicked.
        var close = sheet.AddButton(ButtonStyles.Close, clicked: popup.DeclineRateMe, icon: "Pictures/Icons/Close").Named("Close").At(Anchor.TopRight, 22, 22);
        close.Sound = "Back";
        close.Object.Add<BackButton>();
        // Found by name: a sheet without a child called "Ribbon" would throw here. The ribbon is
        // 150 narrower than the sheet, and its label may take 150 less than the ribbon: for a
        // sheet of 1000 that makes 850 and 700.
        var ribbon = sheet.Object.Find("Ribbon")!.UiRect!.Width(popup.m_twoOptionsWidth - 150);
        ribbon.GetInChildren<Label>()!.MaxWidth = ribbon.Size.X - 150;

        var style = ButtonStyles.Green with { Size = new Vector2(340, 112) };
        // Both rows are anchored at the same place and would cover each other if shown together.
        // Neither is hidden here; the popup holds both objects.
        popup.m_singleOptionVisual = sheet.AddRow(0).At(Anchor.Bottom, 0, 44).Named("One option").Object;
        popup.m_singleOptionVisual.AddButton(style, "MRL_STR_RATE", popup.AcceptRateMe).Named("Rate");
        popup.m_twoOptionsVisual = sheet.AddRow(36).At(Anchor.Bottom, 0, 44).Named("Two options").Object;
        popup.m_twoOptionsVisual.AddButton(style with { Plate = ButtonStyles.White.Plate }, "RATEME_BUTTON_NO", popup.OnDontLikeTheGameClicked).Named("No");
        popup.m_twoOptionsVisual.AddButton(style, "RATEME_BUTTON_YES", popup.AcceptRateMe).Named("Yes");
    }

    private static void AddQuestion(Plate sheet)
    {
        sheet.AddGuest();
        AddStars(sheet);
        sheet.AddLabel("MRL_STR_RATE_ME_TEXT", s_text).Width(700).Moved(0, -50);
    }

    /// <summary>They pop up one after another, in an arc.</summary>
    private static void AddStars(Plate sheet)
    {
        sheet.AddRays(Candy.Gold.Light.WithAlpha(0.5f), 460).Moved(0, 130);
        for (var i = 0; i < 5; i++)
        {
            // Runs from -2 to 2, so that size, height and tilt are symmetrical. The sizes are 108,
            // 120, 132, 120, 108, the heights 92, 128, 140, 128, 92, and the outer stars turn by
            // 16 and -16.
            var fromMiddle = i - 2;
            var star = sheet.AddImage("Pictures/Icons/Star", 132 - 12 * Math.Abs(fromMiddle)).Moved(fromMiddle * 124, 140 - 12 * fromMiddle * fromMiddle).Turned(-8 * fromMiddle);
            // Each star stays at scale 0 until its turn and then grows for 0.3. The first grows
            // from 0.25 to 0.55, the last from 0.61 to 0.91, so they overlap.
            star.Object.PlayAtOnce(new Clip("Pop").Scale("", Ease.OutBack, (0, 0), (0.25f + i * 0.09f, 0), (0.55f + i * 0.09f, 1)));
        }
    }

    /// <summary>Nobody likes to be asked after a defeat. A minute leaves time for the video that doubles the reward, and hardly for another match.</summary>
    private static ScriptableCompositeCondition AfterVictory(params AScriptableCondition[] conditions) => new()
    {
        m_satisfiedWhen = ESatisfiedWhen.ALL,
        m_conditions =
        [
            .. conditions,
            new ScriptableEventLastRegisterCondition { m_eventName = "RATE ME WIN", m_timeUnit = ETimeUnit.SECONDS, m_compareMethod = ECompareMethod.LESS_THAN, m_targetValue = 60 },
        ],
    };

    /// <summary>
    /// The bound is included: with 3, the third event already satisfies it.
    /// </summary>
    private static ScriptableEventRegisterCountCondition Count(string eventName, int atLeast) =>
        new() { m_eventName = eventName, m_compareMethod = ECompareMethod.GREATER_THAN_OR_EQUAL_TO, m_targetValue = atLeast };

    private static ScriptableEventLastRegisterCondition DaysSinceLater(int days) => new()
    {
        m_eventName = RateMeInstance.REMIND_ME_LATER_REQUESTED_EVENT_NAME,
        m_timeUnit = ETimeUnit.DAYS,
        m_compareMethod = ECompareMethod.GREATER_THAN_OR_EQUAL_TO,
        m_targetValue = days,
    };
}
