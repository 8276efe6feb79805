namespace Mirelo;

/// <summary>How a body stands at this moment. Small springs and waves carry all its movements.</summary>
public class GubPose
{
    private const float Tau = MathF.Tau;
    private const float Stiffness = 260;
    private const float Damping = 13;
    private const float DeepestSquash = 0.42f;
    private const float LongestStep = 0.05f;
    private const float LongestMemory = 0.3f;
    private const float BlinkSeconds = 0.13f;
    private const float LookReach = 0.055f;
    private const float StillAir = 0.08f;
    private const float CheerSeconds = 1.1f;
    private const float WingsSettleSeconds = 0.15f;
    private const float PrickSeconds = 1;

    public const float EntranceSeconds = 0.7f;

    /// <summary>How a new Gub appears: it swells out of nothing, drops in, or whirls in.</summary>
    public static readonly string[] Entrances = ["unit_unlock_swell", "unit_unlock_drop", "unit_unlock_whirl"];

    private static readonly Vector2 s_downcast = new(0, -0.9f);
    private static readonly Color s_poison = Color.FromHex("#8FE04A");

    private readonly float m_phase = Rng.ForLooks.NextSingle() * 10;
    private float m_time;
    private float m_squash;
    private float m_squashSpeed;
    private Vector2 m_squashAxis = Vector2.UnitY;
    private Vector2 m_look;
    private Vector2 m_glance;
    private float m_nextGlance;
    private float m_nextBlink = 1 + Rng.ForLooks.NextSingle() * 3;
    private float m_blink;
    private float m_air;
    private bool m_beatsWings = true;
    private float m_wingBeat = 1;
    private float m_swell;
    private float m_size = 1;
    private bool m_isSelected;
    private string m_clip = "";
    private float m_clipTime;

    /// <summary>Moves and shapes the body as a whole.</summary>
    public Matrix3x2 Whole
    {
        get
        {
            var breath = 0.022f * Wave(3.4f);
            var size = m_size * (1 + m_swell) * PopUp(0.35f, m_time / 0.4f) * (m_clip == "unit_unlock_drop" ? 1 : PopUp(0, 1 - Entrance));
            var whole = Matrix3x2.CreateScale(size * (1 - breath), size * (1 + breath));
            if (MathF.Abs(m_squash) > 0.003f)
                whole *= SquashAlong(m_squashAxis, m_squash);
            return whole * Matrix3x2.CreateRotation(Sway()) * Matrix3x2.CreateTranslation(0, Hop());
        }
    }

    /// <summary>Over the colours of the body: who has eaten poison turns green again and again.</summary>
    public Color Tint => Color.Lerp(Color.White, s_poison, Sickness * (0.5f + 0.5f * MathF.Sin(m_time * 8)));

    /// <summary>Feels ill, whatever else it does.</summary>
    public bool IsPoisoned { get; set; }

    /// <summary>Hangs its head, whatever it does.</summary>
    public bool IsSad { get; set; }

    /// <summary>Its feet move only in the air. In a crowd nobody misses it, and the whole body is one picture.</summary>
    public bool KeepsFeetStill { get; set; }

    /// <summary>From 0 to 1. A cactus hurts only for a moment.</summary>
    private float Sickness => IsPoisoned ? 1 : m_clip == "unit_poisoned" ? Math.Clamp((PrickSeconds - m_clipTime) * 3, 0, 1) : 0;

    private bool IsBeaming => m_clip == "unit_cheer" && m_clipTime < CheerSeconds;

    /// <summary>What is left of its entrance, from 1 to 0.</summary>
    private float Entrance => Entrances.Contains(m_clip) ? MathF.Max(0, 1 - m_clipTime / EntranceSeconds) : 0;

    private float Mouth => m_clip switch
    {
        "unit_cheer" when IsBeaming => 1,
        "unit_eating" => MathF.Sin(m_clipTime * 16) > 0 ? 1 : 0,
        "unit_idle_3" when m_clipTime is > 0.3f and < 1.5f => 1,
        "unit_shoot" when m_clipTime < 0.3f => 1,
        _ => 0,
    };

    public void Play(string clip, float start)
    {
        switch (clip)
        {
            // Wings move beside whatever else it does.
            case HoverGubVisual.FlyAnimationName: m_beatsWings = true; return;
            case HoverGubVisual.StopFlyAnimationName: m_beatsWings = false; return;
            case "unit_select": m_isSelected = true; break;
            case "unit_deselect": m_isSelected = false; break;
        }
        if (clip is "unit_select" or "unit_shoot" or "unit_idle_2")
            m_squashSpeed -= 5;
        m_clip = clip;
        m_clipTime = start * 2;
    }

    public void Stop(string clip)
    {
        if (m_clip == clip)
            m_clip = "";
    }

    public void Squash(Vector2 axis, float speed)
    {
        if (axis == Vector2.Zero)
            return;
        m_squashAxis = Vector2.Normalize(axis);
        m_squashSpeed -= Math.Min(speed, 12) * 0.9f;
    }

    /// <summary>Keeps the size in which one saw it, and swells or dwindles from there.</summary>
    public void Resize(float ratio)
    {
        m_size /= ratio;
        m_squashSpeed += ratio > 1 ? 3 : -3;
    }

    /// <param name="velocity">In the body's own directions.</param>
    public void Advance(float seconds, Vector2 velocity)
    {
        if (seconds > LongestMemory)
            Forget();
        m_time += seconds;
        m_clipTime += seconds;
        Spring(MathF.Min(seconds, LongestStep));
        LookAround(seconds, velocity);
        Blink(MathF.Min(seconds, LongestStep));
        m_air += (Math.Clamp(velocity.Length() / 5, 0, 1) - m_air) * Math.Min(1, seconds * 8);
        m_wingBeat = Math.Clamp(m_wingBeat + (m_beatsWings ? seconds : -seconds) / WingsSettleSeconds, 0, 1);
        m_swell += ((m_isSelected ? 0.14f : 0) - m_swell) * Math.Min(1, seconds * 14);
        m_size += (1 - m_size) * Math.Min(1, seconds * 14);
    }

    public bool Shows(GubBodyPart part) => part.role switch
    {
        GubBodyPart.PartRole.Eyelid => m_blink > 0 && !IsBeaming,
        GubBodyPart.PartRole.Eye or GubBodyPart.PartRole.Iris => m_blink <= 0 && !IsBeaming,
        GubBodyPart.PartRole.Mouth => !IsSad && Mouth < 0.5f,
        GubBodyPart.PartRole.MouthOpen => !IsSad && Mouth >= 0.5f,
        GubBodyPart.PartRole.Brows => !IsSad && !IsBeaming,
        GubBodyPart.PartRole.SadFace => IsSad,
        GubBodyPart.PartRole.HappyEyes => IsBeaming,
        _ => true,
    };

    /// <summary>Away from its place at rest.</summary>
    public Matrix3x2 MovementOf(GubBodyPart part) => part.role switch
    {
        GubBodyPart.PartRole.Iris => Matrix3x2.CreateTranslation(m_look * LookReach),
        GubBodyPart.PartRole.Eye when m_isSelected => Matrix3x2.CreateScale(1.12f, part.Pivot),
        GubBodyPart.PartRole.Limb when !KeepsFeetStill || m_air > StillAir => Turned(part, part.Side * (0.1f * Wave(2.2f) + m_air * (0.5f + 0.35f * Wave(22, part.Side)))),
        GubBodyPart.PartRole.Wing => Turned(part, part.Side * 0.4f * m_wingBeat * Wave(26)),
        GubBodyPart.PartRole.Tail => Turned(part, 0.16f * Wave(3) - m_look.X * m_air * 0.35f),
        _ => Matrix3x2.Identity,
    };

    private static Matrix3x2 Turned(GubBodyPart part, float angle) => Matrix3x2.CreateRotation(angle, part.Pivot);

    private float Wave(float speed, float shift = 0) => MathF.Sin(m_time * speed + m_phase + shift);

    /// <summary>Nobody saw it for a while; all the blows and blinks of that time would show at once.</summary>
    private void Forget()
    {
        m_squash = m_squashSpeed = m_blink = 0;
        m_nextBlink = NextBlink();
    }

    private void Spring(float seconds)
    {
        m_squashSpeed += (-Stiffness * m_squash - Damping * m_squashSpeed) * seconds;
        m_squash = Math.Clamp(m_squash + m_squashSpeed * seconds, -DeepestSquash, DeepestSquash);
    }

    /// <summary>Ahead when it moves, here and there when it lies still.</summary>
    private void LookAround(float seconds, Vector2 velocity)
    {
        m_nextGlance -= seconds;
        if (m_nextGlance < 0)
        {
            m_nextGlance = 0.7f + Rng.ForLooks.NextSingle() * 2.5f;
            var (sin, cos) = MathF.SinCos(Rng.ForLooks.NextSingle() * Tau);
            m_glance = Rng.ForLooks.Next(3) == 0 ? Vector2.Zero : new Vector2(cos, sin * 0.6f);
        }
        var speed = velocity.Length();
        var target = IsSad ? s_downcast : speed > 0.8f ? velocity / speed : m_glance;
        m_look += (target - m_look) * Math.Min(1, seconds * 9);
    }

    private void Blink(float seconds)
    {
        m_blink -= seconds;
        m_nextBlink -= seconds;
        if (m_nextBlink > 0 || m_isSelected)
            return;
        m_blink = BlinkSeconds;
        // Now and then twice.
        m_nextBlink = Rng.ForLooks.Next(4) == 0 ? 0.3f : NextBlink();
    }

    private static float NextBlink() => 1.5f + Rng.ForLooks.NextSingle() * 4;

    /// <summary>Becomes a little too large before it gets its size.</summary>
    private static float PopUp(float from, float part)
    {
        var t = MathF.Min(1, part) - 1;
        return from + (1 - from) * (1 + 2.7f * t * t * t + 1.7f * t * t);
    }

    /// <summary>Two jumps for joy, or the way down to its place.</summary>
    private float Hop() => IsBeaming ? 0.14f * MathF.Abs(MathF.Sin(m_clipTime / CheerSeconds * Tau))
        : m_clip == "unit_unlock_drop" ? 2.5f * Entrance * Entrance : 0;

    private float Sway() => m_clip switch
    {
        // Twice there and back, so that it ends upright.
        "unit_idle_1" when m_clipTime < 2 => 0.12f * MathF.Sin(m_clipTime * Tau),
        "unit_idle_4" when m_clipTime < 1.2f => 0.2f * MathF.Sin(m_clipTime * 11) * (1.2f - m_clipTime),
        "unit_poisoned" => 0.08f * Sickness * MathF.Sin(m_clipTime * 30),
        "unit_angry" => 0.05f * MathF.Sin(m_clipTime * 45),
        "unit_unlock_whirl" => Tau * Entrance * Entrance,
        _ => 0,
    };

    private static Matrix3x2 SquashAlong(Vector2 axis, float amount)
    {
        var angle = MathF.Atan2(axis.Y, axis.X) - MathF.PI / 2;
        return Matrix3x2.CreateRotation(-angle) * Matrix3x2.CreateScale(1 - amount * 0.7f, 1 + amount) * Matrix3x2.CreateRotation(angle);
    }
}
