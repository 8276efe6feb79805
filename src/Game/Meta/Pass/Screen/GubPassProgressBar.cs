/*
 * Sets a slider to a share clamped between 0 and 1, so -1 shows as 0.
 */
namespace Mirelo;

public class GubPassProgressBar : Component
{
    public Slider m_slider = null!;

    public void Init(float progress) => m_slider.Value = Math.Clamp(progress, 0, 1);
}
