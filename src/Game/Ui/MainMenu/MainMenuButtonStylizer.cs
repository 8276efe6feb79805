/*
 * Hands the plate style of the current style to the plate.
 */
using QModules.Stylizer;

namespace Mirelo;

public class MainMenuButtonStylizer : AStylizer<MainMenuButtonStyle>
{
    public Plate m_plate = null!;

    protected override void ApplyStyle() => m_plate.Style = style!.m_plate;
}
