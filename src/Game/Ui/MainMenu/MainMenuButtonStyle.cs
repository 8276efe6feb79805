using QModules.Stylizer;

namespace Mirelo;

/// <summary>The ground of a button of the main menu.</summary>
public class MainMenuButtonStyle : AStyle
{
    public PlateStyle m_plate = null!;
}
