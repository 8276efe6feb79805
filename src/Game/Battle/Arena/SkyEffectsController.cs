namespace Mirelo;

/// <summary>The weather over the arena. Each effect lasts as long as the longest request for it.</summary>
public class SkyEffectsController : Component
{
    public void Setup(Vector2 horizontalBounds, Vector2 verticalBounds)
    {
    }

    public void MakeSkyDark(float duration)
    {
    }

    public void MakeSkyLightning(float duration)
    {
    }

    public void MakeSkyRaining(float duration)
    {
    }

    public void MakeSkyAcidRainDark(float duration)
    {
    }

    public void MakeSkyAcidRaining(float duration)
    {
    }

    public void CancelSkyDark()
    {
    }

    public void CancelSkyLightning()
    {
    }

    public void CancelSkyRaining()
    {
    }

    public void CancelAcidRainSkyDark()
    {
    }

    public void CancelSkyAcidRaining()
    {
    }
}
