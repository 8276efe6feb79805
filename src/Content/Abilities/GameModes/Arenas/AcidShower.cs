/*
 * Draws and sounds the acid rain in step with the game mode's countdown. OnStart splits the areas
 * into columns and makes two stopped emitters for each, kept in m_rain with the time by which they
 * have to run ahead. From then on OnFrame reads the seconds to the next rain and switches
 * emitters, umbrellas, ticks and the rain's sound by them. Areas has to be filled before OnStart,
 * since columns are made there and not later.
 */
namespace Mirelo.Content;

/// <summary>The rain between sky and ground. Shortly before it, umbrellas show where one is safe.</summary>
internal sealed class AcidShower : Component
{
    private const float ColumnWidth = 1.5f;
    private const float FallSpeed = 17;
    private const float SecondsBetweenSounds = 1.8f;
    private const float SignsAhead = 6;

    /// <summary>The rain strikes in its very first moment, so by then drops have to be landing.</summary>
    private const float LandsAhead = 0.25f;

    /// <summary>Each begins so many seconds before the rain.</summary>
    private readonly List<(ParticleSystem Particles, float Ahead)> m_rain = [];
    /// <summary>
    /// What was last asked for, so that the clips play on a change and don't start anew in every
    /// frame.
    /// </summary>
    private bool m_showsSigns;
    private float m_silence;
    /// <summary>
    /// The whole second seen in the last frame. It begins at 0, so the first frame can't tick.
    /// </summary>
    private int m_second;

    public List<Rect> Areas { get; set; } = [];

    public List<ClipPlayer> Signs { get; set; } = [];

    protected override void OnStart()
    {
        foreach (var area in Areas)
        {
            // Rounds down, so columns are no narrower than ColumnWidth unless the area itself is.
            // An area 4 wide gives (int)2.67 = 2 columns of width 2, centred 1 and 3 from its left
            // edge. A strip below 1.5 still gets one column instead of staying dry.
            var columns = Math.Max(1, (int)(area.Width / ColumnWidth));
            for (var i = 0; i < columns; i++)
                AddColumn(area, area.Min.X + (i + 0.5f) * area.Width / columns, area.Width / columns);
        }
    }

    protected override void OnFrame()
    {
        // Before the start, after the end and in other modes the next rain counts as endlessly far
        // away, which stops the emitters and hides the signs.
        var seconds = GameManager.Instance is { GameHasStarted: true, GameHasEnded: false, GameModeController: IAcidRainTimeLeftStageProvider rain }
            ? rain.CurrentSecondsNextRainStage
            : float.MaxValue;
        ShowRain(seconds);
        ShowSigns(seconds <= SignsAhead);
        // Capped at 7 before the cast, because float.MaxValue doesn't fit into an int. From the
        // cap the count falls to 6, so the first tick comes as the umbrellas appear.
        Tick((int)MathF.Ceiling(MathF.Min(seconds, SignsAhead + 1)));
        // Runs down in dry times too, so the first sound of a rain comes without delay; while it
        // rains, the sound repeats every 1.8 seconds.
        m_silence -= Time.Delta;
        if (seconds > LandsAhead || m_silence > 0)
            return;
        m_silence = SecondsBetweenSounds;
        SoundCue.Play("GameModes/AcidRain");
    }

    private void ShowRain(float secondsToRain)
    {
        // Emitters start at different times, the ones with the longest fall first. Checking
        // IsEmitting keeps Play and Stop to the moments of change.
        foreach (var (particles, ahead) in m_rain)
            if (secondsToRain <= ahead && !particles.IsEmitting)
                particles.Play();
            else if (secondsToRain > ahead && particles.IsEmitting)
                particles.Stop();
    }

    private void ShowSigns(bool show)
    {
        if (show == m_showsSigns)
            return;
        m_showsSigns = show;
        foreach (var sign in Signs)
            sign.Play(show ? "Appear" : "Vanish");
    }

    /// <summary>Its last seconds are heard, as those before a rush of mana are: who looks at the Gubs doesn't see the countdown.</summary>
    private void Tick(int second)
    {
        // Ticks when the count falls, not when it jumps up for the next rain, and stays silent at
        // 0.
        if (second > 0 && second < m_second)
            SoundCue.Play("GameModes/Tick");
        m_second = second;
    }

    /// <summary>Streaks that end exactly on the ground, and drops that splash there.</summary>
    private void AddColumn(Rect area, float x, float width)
    {
        var top = new Vector2(x, area.Max.Y);
        // One ray down the middle decides for the whole width, so on a slope the streaks end at
        // the height of the middle. It is cast once at the start; terrain that comes later doesn't
        // shorten them.
        var ground = Physics.CastRay(top, -Vector2.UnitY, area.Height, 1 << BattleLayers.Terrain)?.Point ?? top with { Y = area.Min.Y };
        // The lifetime of a streak is its time to the ground. From 20 down to -1 it takes 21 / 17
        // = 1.24 seconds, so this column starts 1.49 seconds before the rain. The rate grows with
        // the width, which keeps the rain equally dense in wide and narrow columns.
        var fall = (top.Y - ground.Y) / FallSpeed;
        Add("Streak", top, LandsAhead + fall, rain =>
        {
            (rain.Rate, rain.Shape) = (width * 26, EmissionShape.Box(new Vector2(width, 0)));
            (rain.StartSpeed, rain.Lifetime, rain.FacesMotion) = (-FallSpeed, fall, true);
            // Before the darkness, not behind it.
            (rain.SortingLayer, rain.Order) = ("Weather", 1);
            (rain.StartSize, rain.StartColor, rain.OtherStartColor) = ((0.45f, 0.85f), Color.FromHex("#F0FF6A"), Color.FromHex("#B4F53A"));
        });
        Add("Drop", ground, LandsAhead, drops =>
        {
            (drops.Rate, drops.Shape) = (width * 9, EmissionShape.Cone(50, width));
            (drops.StartSpeed, drops.Gravity, drops.Lifetime) = ((1.2f, 2.6f), new Vector2(0, -9), (0.2f, 0.45f));
            (drops.StartSize, drops.StartColor) = ((0.1f, 0.2f), Color.FromHex("#E6FF4A"));
        });
    }

    private void Add(string picture, Vector2 place, float ahead, Action<ParticleSystem> setUp)
    {
        var system = new SceneObject(picture, Object) { Position = place }.Add<ParticleSystem>(particles =>
        {
            (particles.Sprite, particles.SortingLayer) = (Resources.Require<Sprite>("Pictures/Effects/" + picture), "Effects");
            (particles.PlaysAtOnce, particles.Loops) = (false, true);
            // Comes after the defaults so that it can replace them, as the streaks do with their
            // sorting layer.
            setUp(particles);
        });
        m_rain.Add((system, ahead));
    }
}
