namespace Mirelo;

/// <summary>The trophies of the selected Gub. Its ground tells whether the last match brought some or took some.</summary>
public class TrophiesCounter : Component
{
    public Plate m_background = null!;
    public PlateStyle m_winStyle = null!;
    public PlateStyle m_loseStyle = null!;

    public void SetResult(bool victory) => m_background.Style = victory ? m_winStyle : m_loseStyle;
}
