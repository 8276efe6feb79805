namespace Mirelo;

/// <summary>Where a milestone stands on the trophy road, in the colour of its world.</summary>
public class StageSelectionChunk : Component
{
    public Image m_body = null!;

    public void SetChunkColor(Color color) => m_body.Color = color;
}
