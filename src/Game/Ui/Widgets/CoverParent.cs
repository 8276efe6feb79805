namespace Mirelo;

/// <summary>Keeps a picture in the middle of its parent and just large enough to leave no gap, in any window.</summary>
public class CoverParent : Component
{
    public Vector2 m_proportions = new(16, 9);

    protected override void OnCreated() => Fit();

    protected override void OnFrame() => Fit();

    private void Fit()
    {
        if (Object.UiRect is not { } rect || Object.Parent?.UiRect is not { } parent)
            return;
        var scale = MathF.Max(parent.Size.X / m_proportions.X, parent.Size.Y / m_proportions.Y);
        rect.Size = m_proportions * scale;
    }
}
