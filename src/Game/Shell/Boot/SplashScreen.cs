using System.Collections;

namespace Mirelo;

/// <summary>The game's title, for a moment at a cold start. A click or key skips it.</summary>
public class SplashScreen : Component
{
    private const float Duration = 0.6f;

    public ClipPlayer? m_animation;

    public IEnumerator Show()
    {
        m_animation?.Play();
        var end = Time.UnscaledNow + Duration;
        yield return Wait.Until(() => Time.UnscaledNow >= end || Input.AnyKeyDown);
    }
}
