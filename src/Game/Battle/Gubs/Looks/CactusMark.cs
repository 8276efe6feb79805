namespace Mirelo;

/// <summary>The spine that sticks in a Gub which has met a cactus.</summary>
public class CactusMark : Component
{
    public List<SpriteRenderer> m_sprites = [];

    public void SetColor(Color color)
    {
        foreach (var sprite in m_sprites)
            sprite.Tint = color;
    }

    public void SetActive(bool active) => Object.SetActive(active);
}
