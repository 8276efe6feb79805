/*
 * Shows a short text that rises from a button and fades. ShowFeedbackText picks the text, notes
 * where it starts and sets the timer to zero; MoveFeedbackText, called from there and then from
 * the panel's OnFrame, moves and fades it, and hides the label when its time is up. There is one
 * label, so a new message takes the place of one still rising. Setup hides the label until the
 * first message.
 */
namespace Mirelo;

// The word that rises from a button that can't be used, or not in this way.
public partial class SpellsPanel
{
    public enum FeedbackType
    {
        Locked,
        NoMana,
        Frozen,
        OnCooldown,
        NoChargesLeft,
        DragToUse,
        TapToUse,
        NoTarget,
        OutOfSight,
    }

    public Label m_feedbackText = null!;
    public float m_feedbackTime;
    public string m_lockedFbTextId = "";
    public string m_noManaFbTextId = "";
    public string m_frozenFbTextId = "";
    public string m_onCooldownFbTextId = "";
    public string m_noChargesFbTextId = "";
    public string m_dragFbTextId = "";
    public string m_tapFbTextId = "";
    public string m_noTargetFbTextId = "";
    public string m_outOfSightFbTextId = "";

    /// <summary>Rise and fading over the text's life, from 0 to 1.</summary>
    public AnimationCurve m_fbTextAnimC = new();
    public float m_fbTextAnimHeight;
    public float m_fbTextMinAlphaValue;
    public float m_fbTextstartOffset;

    private float m_feedbackTimer;
    private Vector2 m_feedbackTextInitPos;

    /// <summary>Says that nobody was hit, and how to find one's Gubs when none can be seen.</summary>
    public void ShowNoTarget(UiRect button) =>
        ShowFeedbackText(Human.GetAliveGubs().Exists(gub => Camera.Main!.View.Contains(gub.Object.Position)) ? FeedbackType.NoTarget : FeedbackType.OutOfSight, button);

    /// <summary>Above a button.</summary>
    public void ShowFeedbackText(FeedbackType type, UiRect button) =>
        ShowFeedbackText(type, button.Object.ToWorld(button.Rect.Center with { Y = button.Rect.Max.Y }));

    /// <param name="start">The upper edge of the button, in the world of its canvas.</param>
    public void ShowFeedbackText(FeedbackType type, Vector2 start)
    {
        // A type without an id leaves the label's last text in place.
        m_feedbackText.Text = GetFeedbackId(type) is { } id ? Localization.GetTranslation(id) : m_feedbackText.Text;
        m_feedbackTimer = 0;
        m_feedbackText.Object.SetActive(true);
        m_feedbackTextInitPos = start + new Vector2(0, m_fbTextstartOffset * CanvasScale);
        // Placed at once, or the label could be drawn first where the last text ended. This
        // already adds one frame to the timer.
        MoveFeedbackText();
    }

    /// <summary>
    /// Offset and height are set in the canvas's own units while positions are in the world, so
    /// both are multiplied by this: 50 at a scale of 0.02 gives 1.
    /// </summary>
    private float CanvasScale => Object.WorldScale.Y;

    private void MoveFeedbackText()
    {
        if (!m_feedbackText.Object.ActiveSelf)
            return;
        m_feedbackTimer += Time.Delta;
        var way = m_fbTextAnimC.Evaluate(m_feedbackTimer / m_feedbackTime);
        m_feedbackText.Object.Position = m_feedbackTextInitPos + new Vector2(0, way * m_fbTextAnimHeight * CanvasScale);
        // The further the text has risen, the fainter it is: with a least alpha of 0.2, a way of
        // 0.5 gives 1 - 0.5 * 0.8 = 0.6, and a way of 1 gives 0.2.
        m_feedbackText.Color = Color.White.WithAlpha(1 - way * (1 - m_fbTextMinAlphaValue));
        if (m_feedbackTimer >= m_feedbackTime)
            m_feedbackText.Object.SetActive(false);
    }

    private string? GetFeedbackId(FeedbackType type) => type switch
    {
        FeedbackType.Locked => m_lockedFbTextId,
        FeedbackType.NoMana => m_noManaFbTextId,
        FeedbackType.Frozen => m_frozenFbTextId,
        FeedbackType.OnCooldown => m_onCooldownFbTextId,
        FeedbackType.NoChargesLeft => m_noChargesFbTextId,
        FeedbackType.DragToUse => m_dragFbTextId,
        FeedbackType.TapToUse => m_tapFbTextId,
        FeedbackType.NoTarget => m_noTargetFbTextId,
        FeedbackType.OutOfSight => m_outOfSightFbTextId,
        _ => null,
    };
}
