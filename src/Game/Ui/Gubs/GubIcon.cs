namespace Mirelo;

/// <summary>A Gub in the menus: alive like in the battle, as large as its rectangle. It always finds something to do.</summary>
public class GubIcon : Graphic
{
    private const float BodyShare = 0.95f;

    private const float CelebrationPause = 1.6f;

    private GubFigure m_figure = new();
    private string m_entrance = "";

    public string PicturesPath { get => m_figure.PicturesPath; set => m_figure.PicturesPath = value; }

    public void SetupColor(GubColorPreset colors) => m_figure.Colors = colors;

    public bool IsSad { get => m_figure.Pose.IsSad; set => m_figure.Pose.IsSad = value; }

    /// <summary>Jumps for joy again and again.</summary>
    public bool Celebrates { get; set; }

    /// <summary>Is the same Gub as in another picture, and goes on with what it did there, if that was just now.</summary>
    public void GoOnFrom(GubIcon former)
    {
        if (former.m_figure.WasJustSeen)
            m_figure = former.m_figure;
    }

    public void PlayCelebration() => Play("unit_cheer", CelebrationPause);

    /// <summary>Makes its entrance as soon as it is seen, and is glad to be there.</summary>
    /// <param name="seed">The same one always brings the same entrance.</param>
    public void PlayUnlock(int? seed = null)
    {
        m_entrance = GubPose.Entrances[(seed ?? Rng.ForLooks.Next()) % GubPose.Entrances.Length];
        Celebrates = true;
        Enter();
    }

    /// <summary>Does something else of what it does for itself.</summary>
    public void OnIdleAnimationEnded()
    {
        Celebrates = false;
        PlayIdle();
    }

    public override void Draw(Painter painter)
    {
        var size = UiRect.Size;
        painter.Save();
        painter.Transform(Matrix3x2.CreateTranslation(UiRect.Rect.Center));
        m_figure.Move(Vector2.Zero);
        m_figure.Draw(painter, MathF.Min(size.X, size.Y) * BodyShare, Color);
        painter.Restore();
    }

    protected override void OnEnabled() => Enter();

    protected override void OnFrame()
    {
        if (Time.Now < m_figure.BusyUntil)
            return;
        if (Celebrates)
            PlayCelebration();
        else
            PlayIdle();
    }

    private void Enter()
    {
        if (m_entrance != "")
            Play(m_entrance, GubPose.EntranceSeconds);
    }

    private void PlayIdle() => Play($"unit_idle_{Rng.ForLooks.Next(1, 5)}", 2 + 3 * Rng.ForLooks.NextSingle());

    private void Play(string clip, float seconds)
    {
        // The time in which nobody saw it doesn't belong to the clip.
        m_figure.Move(Vector2.Zero);
        m_figure.Pose.Play(clip, 0);
        m_figure.BusyUntil = Time.Now + seconds;
    }
}
