/*
 * Make builds a creature as a tree of sprites: Build reads the race's rig, adds one child object
 * per part and remembers the irises and eyelids. OnFrame then moves only those and the root's
 * scale, all driven by m_clock. Parsed rigs stay in a static dictionary, so each race is read once
 * however many puppets it has.
 */
using System.Numerics;
using System.Text.Json;
using Engine;

namespace Mirelo.Demo;

/// <summary>A creature put together from its rig that breathes, looks around and blinks.</summary>
public sealed class Puppet : Component
{
    private static readonly JsonSerializerOptions s_json = new() { PropertyNameCaseInsensitive = true };
    private static readonly Dictionary<string, Rig> s_rigs = [];

    private readonly List<SpriteRenderer> m_irises = [];
    private readonly List<SpriteRenderer> m_eyelids = [];
    private readonly List<Vector2> m_irisPlaces = [];
    private float m_clock;

    public static Puppet Make(SceneObject parent, string race, Color color, Vector2 position, float size)
    {
        var thing = new SceneObject(race, parent) { LocalPosition = position, LocalScale = new Vector2(size) };
        thing.Add<SortingGroup>();
        var puppet = thing.Add<Puppet>();
        puppet.Build(race, color);
        // Puppets at different places start at different times, so they don't breathe in step: (1,
        // 2) starts at 5, (2, 2) at 8.
        puppet.m_clock = position.X * 3 + position.Y;
        return puppet;
    }

    protected override void OnFrame()
    {
        m_clock += Time.Delta;
        var breath = MathF.Sin(m_clock * 3) * 0.035f;
        // The two factors cancel out in the sum, so the true size comes back each frame: 2 becomes
        // 2.07 by 1.93, and their mean is 2 again.
        var size = Math.Abs(Object.LocalScale.X + Object.LocalScale.Y) / 2;
        Object.LocalScale = new Vector2(size * (1 + breath), size * (1 - breath));
        var gaze = new Vector2(MathF.Sin(m_clock * 0.7f), MathF.Sin(m_clock * 1.1f)) * 0.025f;
        for (var i = 0; i < m_irises.Count; i++)
            m_irises[i].Object.LocalPosition = m_irisPlaces[i] + gaze;
        var isBlinking = m_clock % 3.1f < 0.12f;
        foreach (var eyelid in m_eyelids)
            eyelid.Enabled = isBlinking;
    }

    private void Build(string race, Color color)
    {
        if (!s_rigs.TryGetValue(race, out var rig))
            s_rigs[race] = rig = JsonSerializer.Deserialize<Rig>(Resources.LoadText($"Pictures/Gubs/{race}/Rig")!, s_json)!;
        foreach (var part in rig.Parts)
        {
            if (part.Role == "mouthOpen")
                continue;
            var thing = new SceneObject(part.Picture, Object) { LocalPosition = new Vector2(part.X, part.Y) / Sprite.UnitsPerWorldUnit };
            var picture = thing.Add<SpriteRenderer>();
            picture.Sprite = Resources.Load<Sprite>($"Pictures/Gubs/{race}/{part.Picture}");
            picture.Order = part.Order;
            picture.Tint = part.Tint switch { "body" => color, "iris" => Color.FromHex("#4A2438"), _ => Color.White };
            if (part.Role == "iris")
            {
                // Both lists grow together, since OnFrame pairs them by index. The gaze is added
                // to the stored place, so the eyes never drift.
                m_irises.Add(picture);
                m_irisPlaces.Add(thing.LocalPosition);
            }
            if (part.Role == "eyelid")
                m_eyelids.Add(picture);
        }
    }

    private sealed record Rig(Part[] Parts);

    private sealed record Part(string Picture, float X, float Y, string Tint, string Role, int Order);
}
