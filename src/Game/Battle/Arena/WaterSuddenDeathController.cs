namespace Mirelo;

/// <summary>The water at the bottom of the arena. It rises in sudden death and when a mode or an artefact wants it to.</summary>
public class WaterSuddenDeathController : SuddenDeathController
{
    public Collider m_collider = null!;

    /// <summary>How strongly the water lifts those who swim.</summary>
    public static float floatingForce { get; private set; }

    public bool WaterLevelIsPaused => false;

    public void SetBounds(float left, float right, float bottom, float top)
    {
    }

    public void ForceIncreaseWaterLevel(float duration, float levelDelta)
    {
    }

    public void PauseWaterRising(float pauseSeconds)
    {
    }

    /// <summary>Its upper edge is the water level.</summary>
    public Rect GetWaterBodyBounds() => m_collider.Bounds;

    /// <summary>Whether Gubs drown.</summary>
    public void ChekWaterLevelAllFrames(bool manualWaterCheck)
    {
    }
}
