namespace Mirelo;

/// <summary>The drawn body of a Gub, put together from its parts, and its movements by name.</summary>
public class GubRig : Component
{
    public void SetColors(GubColorPreset colors)
    {
    }

    public void SetEyeColor(Color color)
    {
    }

    public void OnGrow(float scale)
    {
    }

    public void Play(string clip, float start)
    {
    }

    public void Stop(string clip)
    {
    }
}
