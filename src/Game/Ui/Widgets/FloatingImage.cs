namespace Mirelo;

/// <summary>A picture as the content of a <see cref="FadeOutUI"/>.</summary>
public class FloatingImage : Component
{
    public Image m_image = null!;

    public void Init(Sprite sprite) => m_image.Sprite = sprite;
}
