namespace Mirelo.Content;

/// <summary>
/// The dark that a popup lays over everything behind it. Where several lie on each other, each covers the one below, but what
/// is behind them all stays as bright as behind a single one.
/// </summary>
internal sealed class Dimming : Graphic
{
    private static readonly AppWide<List<Dimming>> s_all = new(() => []);

    public Dimming() => CatchesPointer = true;

    /// <summary>Of the light, while its popup comes or goes too.</summary>
    private float Taken => Palette.Dimmed.A * (Object.Parent?.Get<CanvasGroup>()?.Alpha ?? 1);

    public override void Draw(Painter painter)
    {
        // Together, or it would grow light for a moment when one goes while the next one comes.
        var (own, above) = (Taken, MathF.Min(Palette.Dimmed.A, s_all.Value.Where(LiesBelow).Sum(other => other.Taken)));
        if (MathF.Min(own, Palette.Dimmed.A - above) is > 0 and var missing)
            painter.Fill(UiRect.Rect, Palette.Dimmed.WithAlpha(missing / (1 - above) / own * Palette.Dimmed.A));
    }

    protected override void OnEnabled() => s_all.Value.Add(this);

    protected override void OnDisabled() => s_all.Value.Remove(this);

    private bool LiesBelow(Dimming other)
    {
        var (order, othersOrder) = (CanvasOrder.Of(Object), CanvasOrder.Of(other.Object));
        return order < othersOrder || order == othersOrder && s_all.Value.IndexOf(this) < s_all.Value.IndexOf(other);
    }
}
