namespace Mirelo;

/// <summary>Leads the player through the season pass.</summary>
public class BaseTutorialGubPassProcessor : BaseTutorialProcessor
{
    /// <summary>The screen sets it before the script starts.</summary>
    public GubPassScroll m_scroll = null!;
}
