namespace Mirelo;

/// <summary>
/// Keeps a Gub hopping that takes no part in a match: whenever a clip ends, it begins any of them. Each clip raises
/// <see cref="OnAnimEnded"/> as its last event.
/// </summary>
public class JumpingGub : Component
{
    public ClipPlayer? m_animation;
    public ParticleSystem? m_dustFx;

    private List<string>? m_animationList;

    public void OnAnimEnded()
    {
        InitAnims();
        if (m_animationList is not { Count: > 0 } clips)
            return;
        m_animation!.Stop();
        m_animation.Play(clips.TakeRandom()!);
        m_dustFx?.Play();
    }

    private void InitAnims() => m_animationList ??= m_animation?.Clips.Select(clip => clip.Name).ToList();
}
