namespace Mirelo;

/// <summary>The icon of one effect, with a clock around it.</summary>
public class PlayerStatusBarEffect : Component
{
    /// <param name="timerPercentage">From 1, just begun, to 0.</param>
    public void SetRadialTimer(float timerPercentage)
    {
    }
}
