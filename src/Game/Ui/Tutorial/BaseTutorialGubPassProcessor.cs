namespace Mirelo;

/// <summary>Leads the player to a reward of the season pass. The pass screen hands it its scroll view before <see cref="BaseTutorialProcessor.Init"/>.</summary>
public class BaseTutorialGubPassProcessor : BaseTutorialProcessor
{
    public int m_chechpointIndexToHighlight;
    public bool m_isFreeCheckpoint = true;
    public GubPassScroll? m_scroll;

    public void Setup(GubPassScroll scroll) => m_scroll = scroll;
}
