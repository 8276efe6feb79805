/*
 * Builds the toast for a notification: a bubble with an icon, a title and a body on a canvas of
 * its own. One clip, started at once, moves it in and out and then calls OnShown.
 */
namespace Mirelo.Content;

internal static class NotificationToastTemplate
{
    /// <summary>
    /// In after 0.4 seconds, still until 4, gone at 4.25. The path must match the name given to the
    /// bubble below.
    /// </summary>
    private static readonly Clip s_visit = new Clip("Visit")
        .Position("Bubble", Ease.OutBack, (0, new(0, 220)), (0.4f, new(0, -24)), (4, new(0, -24)), (4.25f, new(0, 220)))
        .Event(4.25f, nameof(NotificationToast.OnShown));

    [Asset("Popups/NotificationToast")]
    public static Template<NotificationToast> Make() => new("Notification", root =>
    {
        root.Add<Canvas>().Order = CanvasOrder.Toast;
        root.PlayAtOnce(s_visit);
        var bubble = root.AddPlate(PlateStyles.Bubble).Size(760, 176).At(Anchor.Top).Named("Bubble");
        // Presses go through to whatever lies beneath.
        bubble.CatchesPointer = false;
        bubble.AddImage("Pictures/Gubs/Origin/Icon", 116).At(Anchor.Left, 24, 0);
        root.Add<NotificationToast>(toast =>
        {
            // The icon ends at 24 + 116 = 140, so both texts start at 164.
            toast.m_title = bubble.AddLabel("", TextStyles.InkNumber).Fill(164, 106, 24, 18)
                .With(label => (label.Align, label.AutoSizes, label.MaxFontSize) = (Anchor.Left, true, TextStyles.InkNumber.Size));
            toast.m_body = bubble.AddLabel("", TextStyles.Text).Fill(164, 18, 24, 72).With(label => label.Align = Anchor.Left);
        });
    });
}
