namespace Mirelo.Content;

/// <summary>Makes a panel as high as what it scrolls, so that no more than needed of the game is covered; at most as high as its parent.</summary>
internal sealed class FitsContent : Component
{
    public ColumnLayout Content = null!;
    public float Margin;

    protected override void OnStart() => Fit();

    protected override void OnLateFrame() => Fit();

    private void Fit()
    {
        Layout.Rebuild(Content.Object);
        var panel = Object.UiRect!;
        panel.SizeDelta = panel.SizeDelta with { Y = MathF.Min(Content.UiRect.Size.Y + Margin, Object.Parent!.UiRect!.Size.Y) };
    }
}
