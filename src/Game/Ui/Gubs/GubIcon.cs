namespace Mirelo;

/// <summary>A Gub in the menus: alive like in the battle, as large as its rectangle.</summary>
public class GubIcon : Graphic
{
    private const float BodyShare = 0.95f;

    private const float CelebrationPause = 1.6f;

    private readonly GubFigure m_figure = new();
    private float m_untilCelebration;

    public string PicturesPath { get => m_figure.PicturesPath; set => m_figure.PicturesPath = value; }

    public void SetupColor(GubColorPreset colors) => m_figure.Colors = colors;

    public bool IsSad { get => m_figure.Pose.IsSad; set => m_figure.Pose.IsSad = value; }

    /// <summary>Jumps for joy again and again.</summary>
    public bool Celebrates { get; set; }

    public void PlayCelebration() => m_figure.Pose.Play("unit_cheer", 0);

    /// <summary>Grows out of nothing and is glad to be there.</summary>
    public void PlayUnlock()
    {
        m_figure.Pose.Resize(5);
        PlayCelebration();
    }

    /// <summary>Does something else of what it does for itself.</summary>
    public void OnIdleAnimationEnded() => m_figure.Pose.Play($"unit_idle_{Rng.ForLooks.Next(1, 5)}", 0);

    /// <summary>How far its feet stand below the middle, in parts of its rectangle's size.</summary>
    public float FeetDepth => -m_figure.Bottom * BodyShare;

    public override void Draw(Painter painter)
    {
        var size = UiRect.Size;
        painter.Save();
        painter.Transform(Matrix3x2.CreateTranslation(UiRect.Rect.Center));
        m_figure.Move(Vector2.Zero);
        m_figure.Draw(painter, MathF.Min(size.X, size.Y) * BodyShare, Color);
        painter.Restore();
    }

    protected override void OnFrame()
    {
        m_untilCelebration -= Time.Delta;
        if (!Celebrates || m_untilCelebration > 0)
            return;
        PlayCelebration();
        m_untilCelebration = CelebrationPause;
    }
}
