using System.Collections;

namespace Mirelo.Content;

/// <summary>Plays a sound where its object appears.</summary>
internal sealed class SoundWhenMade : Component
{
    /// <summary>Its path below "Sounds".</summary>
    public string Clip { get; set; } = "";

    public float Delay { get; set; }

    /// <summary>0 is heard everywhere alike, 1 only near its place.</summary>
    public float SpatialBlend { get; set; } = 0.6f;

    protected override void OnStart() => Run(Play());

    private IEnumerator Play()
    {
        if (Delay > 0)
            yield return Wait.Seconds(Delay);
        SoundCue.Play(Clip, Object.Position, SpatialBlend);
    }
}
