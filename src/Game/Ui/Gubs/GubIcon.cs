namespace Mirelo;

/// <summary>A Gub in the menus: alive like in the battle, as large as its rectangle. It always finds something to do.</summary>
public class GubIcon : Graphic
{
    private const float BodyShare = 0.95f;

    private const float CelebrationPause = 1.6f;

    private string m_entrance = "";

    /// <summary>Handed on to another picture, the same Gub goes on there with what it did here.</summary>
    public GubFigure Figure { get; set; } = new();

    public string PicturesPath { get => Figure.PicturesPath; set => Figure.PicturesPath = value; }

    public void SetupColor(GubColorPreset colors) => Figure.Colors = colors;

    public bool IsSad { get => Figure.Pose.IsSad; set => Figure.Pose.IsSad = value; }

    /// <summary>Jumps for joy again and again.</summary>
    public bool Celebrates { get; set; }

    /// <summary>How high above its place a jump has taken it.</summary>
    public float JumpHeight
    {
        get
        {
            Figure.Move(Vector2.Zero);
            return Figure.Pose.Whole.M32 * BodyWidth;
        }
    }

    private float BodyWidth => MathF.Min(UiRect.Size.X, UiRect.Size.Y) * BodyShare;

    public void PlayCelebration() => Play("unit_cheer", CelebrationPause);

    /// <summary>Celebrates, and one hears that it is glad.</summary>
    public void Answer()
    {
        PlayCelebration();
        SoundManager.Instance.PlaySfx(new SoundManager.SfxData { clip = Resources.Load<AudioClip>("Sounds/Battle/Born1"), pitch = 1.4f });
    }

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
        painter.Save();
        painter.Transform(Matrix3x2.CreateTranslation(UiRect.Rect.Center));
        Figure.Move(Vector2.Zero);
        Figure.Draw(painter, BodyWidth, Color);
        painter.Restore();
    }

    protected override void OnEnabled() => Enter();

    protected override void OnFrame()
    {
        if (Time.Now < Figure.BusyUntil)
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
        Figure.Move(Vector2.Zero);
        Figure.Pose.Play(clip, 0);
        Figure.BusyUntil = Time.Now + seconds;
    }
}
