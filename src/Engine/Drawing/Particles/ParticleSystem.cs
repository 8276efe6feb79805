using System.Numerics;

namespace Engine;

/// <summary>So many particles at once, some time after the start.</summary>
public readonly record struct Burst(float Time, FloatRange Count);

/// <summary>
/// Throws many small pictures that live for a short while. It plays by itself when it is switched on unless
/// <see cref="PlaysAtOnce"/> is off. <see cref="Play"/> and <see cref="Stop"/> also reach the systems below its object.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    private Particle[] m_particles = new Particle[16];
    private int m_count;
    private float m_time;
    private float m_owed;
    private Rect m_bounds;

    public Sprite? Sprite { get; set; }

    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>Seconds before the first particle.</summary>
    public float StartDelay { get; set; }

    /// <summary>Seconds of emission.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Begins again after its duration, until it is stopped.</summary>
    public bool Loops { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    public Burst[] Bursts { get; set; } = [];

    public EmissionShape Shape { get; set; }

    public FloatRange Lifetime { get; set; } = 1;

    /// <summary>World units a second.</summary>
    public FloatRange StartSpeed { get; set; } = 1;

    /// <summary>World units from side to side.</summary>
    public FloatRange StartSize { get; set; } = 0.2f;

    /// <summary>Degrees, counter-clockwise.</summary>
    public FloatRange StartRotation { get; set; }

    /// <summary>Degrees a second.</summary>
    public FloatRange Spin { get; set; }

    public Color StartColor { get; set; } = Color.White;

    /// <summary>When set, each particle takes a colour between it and <see cref="StartColor"/>.</summary>
    public Color? OtherStartColor { get; set; }

    public Vector2 Gravity { get; set; }

    /// <summary>The part of its speed that a particle loses each second.</summary>
    public float Drag { get; set; }

    /// <summary>Multiplies the start size along the lifetime, from 0 to 1.</summary>
    public Func<float, float>? SizeOverLifetime { get; set; }

    /// <summary>Multiplies the start colour along the lifetime.</summary>
    public Gradient? ColorOverLifetime { get; set; }

    /// <summary>The picture's upper side points where the particle flies.</summary>
    public bool FacesMotion { get; set; }

    /// <summary>Particles move with the object; otherwise they stay behind in the world.</summary>
    public bool IsLocal { get; set; }

    public int MostParticles { get; set; } = 1000;

    public int ParticleCount => m_count;

    /// <summary>True until the last particle is gone, also while it waits for its start.</summary>
    public bool IsPlaying => IsEmitting || m_count > 0;

    public bool IsEmitting { get; private set; }

    public override Rect LocalBounds => m_bounds;

    public override Rect Bounds => IsLocal ? base.Bounds : m_bounds;

    public override bool DrawsInWorld => !IsLocal;

    public void Play()
    {
        Begin();
        foreach (var system in SystemsBelow())
            system.Begin();
    }

    /// <summary>Ends the emission; what already flies lives on unless it is cleared.</summary>
    public void Stop(bool clear = false)
    {
        End(clear);
        foreach (var system in SystemsBelow())
            system.End(clear);
    }

    public override void Draw(Painter painter)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        ReadOnlySpan<Vector2> picture = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)];
        var shape = Sprite == null ? Vector2.One : Sprite.Size / Math.Max(Sprite.Size.X, Sprite.Size.Y);
        for (var i = 0; i < m_count; i++)
        {
            ref var particle = ref m_particles[i];
            var age = particle.Age / particle.Lifetime;
            var size = particle.Size * (SizeOverLifetime?.Invoke(age) ?? 1) / 2;
            var color = particle.Color * Tint * (ColorOverLifetime?.Evaluate(age) ?? Color.White);
            if (size <= 0 || color.A <= 0)
                continue;
            var angle = FacesMotion ? MathF.Atan2(particle.Velocity.Y, particle.Velocity.X) - MathF.PI / 2 : particle.Rotation.ToRadians();
            var (sin, cos) = MathF.SinCos(angle);
            var right = new Vector2(cos, sin) * size * shape.X;
            var up = new Vector2(-sin, cos) * size * shape.Y;
            corners[0] = particle.Position - right + up;
            corners[1] = particle.Position + right + up;
            corners[2] = particle.Position + right - up;
            corners[3] = particle.Position - right - up;
            painter.Quad(Sprite, corners, picture, [color, color, color, color]);
        }
    }

    protected override void OnEnabled()
    {
        if (PlaysAtOnce)
            Play();
    }

    protected override void OnDisabled() => Stop(clear: true);

    protected override void OnLateFrame()
    {
        Age(Time.Delta);
        if (IsEmitting)
            EmitFor(Time.Delta);
        MeasureBounds();
    }

    private IEnumerable<ParticleSystem> SystemsBelow() =>
        Object.Children.SelectMany(child => child.GetAllInChildren<ParticleSystem>());

    private void Begin()
    {
        m_time = -StartDelay;
        m_owed = 0;
        IsEmitting = true;
    }

    private void End(bool clear)
    {
        IsEmitting = false;
        if (clear)
            m_count = 0;
    }

    private void Age(float seconds)
    {
        var slower = MathF.Max(0, 1 - Drag * seconds);
        for (var i = m_count - 1; i >= 0; i--)
        {
            ref var particle = ref m_particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
            {
                // The order among equals doesn't show.
                particle = m_particles[--m_count];
                continue;
            }
            particle.Velocity = (particle.Velocity + Gravity * seconds) * slower;
            particle.Position += particle.Velocity * seconds;
            particle.Rotation += particle.Spin * seconds;
        }
    }

    private void EmitFor(float seconds)
    {
        while (IsEmitting)
        {
            var before = m_time;
            m_time = MathF.Min(before + seconds, Duration);
            foreach (var burst in Bursts)
                if (burst.Time >= before && burst.Time < m_time)
                    m_owed += MathF.Round(burst.Count.Pick());
            m_owed += Rate * Math.Max(0, m_time - Math.Max(before, 0));
            for (; m_owed > 0.999f; m_owed--)
                EmitOne();
            if (m_time < Duration)
                return;
            seconds -= m_time - before;
            m_time = 0;
            IsEmitting = Loops && Duration > 0;
        }
    }

    private void EmitOne()
    {
        if (m_count >= MostParticles)
            return;
        if (m_count == m_particles.Length)
            Array.Resize(ref m_particles, m_count * 2);
        var (position, direction) = Shape.Pick();
        var rotation = StartRotation.Pick();
        var scale = 1f;
        if (!IsLocal)
        {
            // What stays in the world takes its object's size along from the start.
            scale = MathF.Abs(Object.WorldScale.X);
            position = Object.ToWorld(position);
            direction = direction.Turned(Object.Rotation);
        }
        m_particles[m_count++] = new Particle
        {
            Position = position,
            Velocity = direction * StartSpeed.Pick() * scale,
            Size = StartSize.Pick() * scale,
            Rotation = rotation,
            Spin = Spin.Pick(),
            Lifetime = Math.Max(Lifetime.Pick(), 0.001f),
            Color = OtherStartColor is { } other ? Color.Lerp(StartColor, other, Rng.ForLooks.NextSingle()) : StartColor,
        };
    }

    private void MeasureBounds()
    {
        if (m_count == 0)
        {
            m_bounds = new Rect(new Vector2(float.MaxValue), new Vector2(float.MaxValue));
            return;
        }
        var (min, max, largest) = (new Vector2(float.MaxValue), new Vector2(float.MinValue), 0f);
        for (var i = 0; i < m_count; i++)
        {
            min = Vector2.Min(min, m_particles[i].Position);
            max = Vector2.Max(max, m_particles[i].Position);
            largest = Math.Max(largest, m_particles[i].Size);
        }
        m_bounds = new Rect(min, max).Grow(largest);
    }

    private struct Particle
    {
        public Vector2 Position;
        public Vector2 Velocity;
        public float Size;
        public float Rotation;
        public float Spin;
        public float Age;
        public float Lifetime;
        public Color Color;
    }
}
