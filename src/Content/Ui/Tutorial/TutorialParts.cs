namespace Mirelo.Content;

/// <summary>
/// Makes the templates of the tutorial's stages: a canvas above all others with the dark, in which masks cut holes, and texts.
/// Both lie on the overlay and fade with it.
/// </summary>
internal static class TutorialParts
{
    public static Template<BaseTutorialProcessor> Make<T>(Action<T> fill) where T : BaseTutorialProcessor, new() => new(typeof(T).Name, root =>
    {
        root.GetOrAdd<UiRect>().Stretch();
        root.Add<Canvas>(canvas => canvas.Order = CanvasOrder.Tutorial);
        root.Add<CanvasGroup>(group => group.BlocksInput = false);
        var overlay = root.AddRect("Overlay").Fill();
        var stage = root.Add<T>();
        stage.m_darkOverlay = overlay.Object.Add<CanvasGroup>(group => group.Alpha = 0);
        var dark = overlay.AddChild<CutOutOverlay>(name: "Dark").Fill();
        stage.m_overlayImageObj = dark.Object;
        stage.m_light = overlay.AddRect("Light").Size(0, 0).Object;
        stage.m_light.SetActive(false);
        dark.Add(stage.m_light);
        fill(stage);
    });

    /// <summary>The texts show from the start, without any dark.</summary>
    public static void BeginWithTexts(this BaseTutorialProcessor stage)
    {
        stage.m_darkOverlay!.Alpha = 1;
        stage.m_overlayImageObj!.SetActive(false);
    }

    public static void Wait(this BaseTutorialProcessor stage, string step, float seconds) => stage.m_stepDelays.Add(new(step, seconds));

    /// <summary>A hole in the dark over what has the tag, as large as that.</summary>
    public static BaseTutorialProcessor.AttentionItem AddMask(this BaseTutorialProcessor stage, string name, string tag = "", float radius = 28) =>
        stage.AddItem(name, tag, item =>
        {
            item.copySize = true;
            stage.m_overlayImageObj!.Get<CutOutOverlay>()!.Add(item.itemObject!).Radius = radius;
        });

    /// <summary>A bubble whose tail comes out of one side and ends at what has the tag.</summary>
    public static BaseTutorialProcessor.AttentionItem AddTooltip(
        this BaseTutorialProcessor stage, string name, string text, Vector2 tailSide, float distance, string tag = "", float width = 460) =>
        stage.AddItem(name, tag, item =>
        {
            var bubble = item.itemObject!.AddBubble(text, tailSide, width).At(Anchor.Center);
            bubble.UiRect.Pivot = tailSide;
            var away = (Anchor.Center - tailSide) * 2;
            bubble.Moved(away.X * distance, away.Y * distance);
            bubble.Object.Add<ScaleTween>();
        });

    /// <param name="turned">Degrees. Unturned, the hand comes from the lower right.</param>
    public static BaseTutorialProcessor.HandTarget AddHand(this BaseTutorialProcessor stage, string name, string tag = "", float turned = 0)
    {
        var hand = new BaseTutorialProcessor.HandTarget { name = name, referenceObjectTag = tag, rotationOffset = turned };
        stage.m_handTargets.Add(hand);
        return hand;
    }

    private static BaseTutorialProcessor.AttentionItem AddItem(
        this BaseTutorialProcessor stage, string name, string tag, Action<BaseTutorialProcessor.AttentionItem> fill)
    {
        var item = new BaseTutorialProcessor.AttentionItem { name = name, referenceObjectTag = tag };
        item.itemObject = stage.m_darkOverlay!.AddRect(name).Size(0, 0).Object;
        item.itemObject.SetActive(false);
        stage.m_attentionItems.Add(item);
        fill(item);
        return item;
    }
}
