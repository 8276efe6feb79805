namespace Mirelo;

/// <summary>Gives some pictures one colour, a certain or any one of several.</summary>
public class HexMapBridgeVisuals : Component
{
    public List<Image> m_imageList = [];
    public List<Color> m_colorList = [];
    public int m_colorIndex;
    public bool m_isRandomColor;

    public void SetupColor()
    {
        var color = m_colorList[m_isRandomColor ? Rng.Range(0, m_colorList.Count) : m_colorIndex];
        m_imageList.ForEach(image => image.Color = color);
    }

    protected override void OnStart() => SetupColor();
}
