namespace Mirelo.Content;

/// <summary>Shows how high the water is about to come, before it does.</summary>
internal sealed class HighTideLine : Component
{
    private const float Width = 60;

    /// <summary>Of the match, from 0 to 1: so far it looks ahead.</summary>
    private const float Foresight = 0.12f;
    private const float Step = 0.01f;

    /// <summary>The water has to rise at least so far to be announced.</summary>
    private const float LowestRise = 0.8f;

    private SpriteRenderer m_line = null!;
    private float m_strength;

    public static void Add(SceneObject arena)
    {
        var place = new SceneObject("High Tide", arena) { LocalScale = new Vector2(1.25f) };
        var line = place.AddPicture("Pictures/GameModes/TideLine", "Effects");
        (line.Mode, line.Size, line.Alpha) = (SpriteMode.Tiled, new Vector2(Width, line.Sprite!.WorldSize.Y), 0);
        place.Add<HighTideLine>(tide => tide.m_line = line);
    }

    protected override void OnFrame()
    {
        var height = FindNextHeight();
        if (height != null && m_strength <= 0)
            Object.Position = Object.Position with { Y = height.Value };
        m_strength = Math.Clamp(m_strength + (height != null ? 1 : -1) * Time.Delta * 1.5f, 0, 1);
        m_line.Alpha = m_strength * (0.75f + 0.25f * MathF.Sin((float)Time.Now * 5));
    }

    /// <summary>Null while the water falls or hardly moves.</summary>
    private float? FindNextHeight()
    {
        if (GameManager.Instance is not { GameHasStarted: true, GameHasEnded: false, CurrentArena: { gameModeStats: DrowningGameModeStats stats } arena }
            || SuddenDeathTimer.Instance is not { secondsLeft: > 0 } timer || arena.Get<DrowningGameModeArenaWaterLevel>() is not { } marks)
            return null;
        var passed = 1 - timer.secondsLeft / timer.secondsTotal;
        var way = marks.YCoordinateWaterLevelEnd - marks.YCoordinateWaterLevelStart;
        return FindPeak(stats.waterLevelAnimationCurve, passed, LowestRise / way) is { } peak ? marks.YCoordinateWaterLevelStart + peak * way : null;
    }

    /// <summary>Where the next rise ends, however long it takes; null when none is near.</summary>
    private static float? FindPeak(AnimationCurve curve, float passed, float lowestRise)
    {
        var now = curve.Evaluate(passed);
        var peak = now;
        for (var time = passed; time < 1; time += Step)
        {
            var next = curve.Evaluate(MathF.Min(1, time + Step));
            var isHigh = peak - now >= lowestRise;
            if (isHigh ? next < peak : time > passed + Foresight)
                break;
            peak = MathF.Max(peak, next);
        }
        return peak - now >= lowestRise ? peak : null;
    }
}
