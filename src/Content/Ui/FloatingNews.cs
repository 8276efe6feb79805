namespace Mirelo.Content;

internal static class FloatingNews
{
    private static readonly Clip s_rise = new Clip("Rise")
        .Position("Container", Ease.OutCubic, (0, new Vector2(0, 0)), (1.5f, new Vector2(0, 130)))
        .Alpha("", (0, 0), (0.1f, 1), (1, 1), (1.5f, 0))
        .Event(1.5f, nameof(FadeOutUI.OnFaded));

    [Asset("UI/Generic/FadeOutUI/FadeOutUI")]
    public static Template<FadeOutUI> Template() => new("FadeOutUI", root =>
    {
        root.Add<Canvas>().Order = CanvasOrder.FloatingNews;
        root.GetOrAdd<UiRect>().Stretch();
        root.Add<CanvasGroup>(group => (group.Interactable, group.BlocksInput) = (false, false));
        var container = root.AddRect("Container");
        root.Add<FadeOutUI>(news => news.m_container = container);
        root.PlayAtOnce(s_rise);
    });
}
