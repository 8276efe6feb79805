namespace Mirelo.Content;

/// <summary>A word of help about something on the screen, opened by a tap on that.</summary>
public static class HelpBubbles
{
    private const float Distance = 34;

    private static readonly Clip s_appears = new Clip("HelpAppears")
        .Scale("", Ease.OutBack, (0, 0), (0.25f, 1))
        // Only now a touch closes it: the second press of a double click would do so unread.
        .Event(0.5f, nameof(TooltipHelpMessageDelegate.OnAppearanceAnimationEnded));

    private static readonly Clip s_disappears = new Clip("HelpDisappears")
        .Scale("", Ease.InBack, (0, 1), (0.15f, 0))
        .Event(0.15f, nameof(TooltipHelpMessageDelegate.OnDisappearanceAnimationEnded));

    private static readonly Template<TooltipHelpBlocker> s_blocker = new("Help blocker", root =>
    {
        root.GetOrAdd<UiRect>().Stretch();
        var blocker = root.Add<TooltipHelpBlocker>();
        // The back key closes the bubble, not the screen below.
        root.Add<BackButton>().m_removeOnPress = false;
        root.Add<ClickArea>().Clicked += blocker.OnButtonClicked;
    });

    /// <summary>The bubble stands above the element. Whatever is drawn later lies over it.</summary>
    public static void AddHelp(this EngineObject element, string text)
    {
        var area = element.AddRect("Help").Fill();
        var bubble = area.AddBubble(text, Anchor.Bottom).At(Anchor.Top);
        bubble.UiRect.Pivot = Anchor.Bottom;
        bubble.Moved(0, Distance);
        var message = area.Object.Add<TooltipHelpMessage>(help =>
        {
            help.m_tooltip = bubble.Object.Add<Tooltip>(tooltip => tooltip.m_caption = bubble.Object.Find("Text")!.Get<Label>()!);
            (help.m_blockerTemplate, help.m_appearanceAnimation, help.m_disappearanceAnimation) = (s_blocker, s_appears, s_disappears);
            help.m_animation = bubble.Object.Add<ClipPlayer>().Add(s_appears, s_disappears);
        });
        bubble.Object.Add<TooltipHelpMessageDelegate>(reports => reports.m_tooltip = message);
        area.Object.Add<Button>(button => (button.Squashes, button.Glows, button.GreysWhenOff) = (false, false, false)).Clicked += message.OnTooltipAreaClicked;
    }
}
