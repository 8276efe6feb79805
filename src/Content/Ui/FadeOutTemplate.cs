namespace Mirelo.Content;

internal static class FadeOutTemplate
{
    private static readonly Clip s_rising = new Clip("Rising")
        .Position("Container", Ease.OutQuad, (0, Vector2.Zero), (1.4f, new Vector2(0, 110)))
        .Scale("Container", Ease.OutBack, (0, 0.5f), (0.25f, 1))
        .Alpha("", (0, 1), (0.9f, 1), (1.4f, 0))
        .Event(1.4f, nameof(FadeOutUI.OnFadedOut));

    [Asset("UI/Generic/FadeOutUI/FadeOutUI")]
    public static Template<FadeOutUI> Make() => new("FadeOutUI", root =>
    {
        var fading = root.Add<FadeOutUI>();
        root.GetOrAdd<UiRect>().Stretch();
        root.Add<CanvasGroup>(group => group.BlocksInput = false);
        fading.m_container = fading.AddRect("Container");
        root.PlayAtOnce(s_rising);
    });
}
