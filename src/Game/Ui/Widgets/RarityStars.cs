namespace Mirelo;

public class RarityStars : Component
{
    public List<SceneObject> m_stars = [];

    /// <summary>The lowest rarity, 0, keeps one star.</summary>
    public void SetRarity(int rarity)
    {
        foreach (var star in m_stars.Skip(rarity + 1))
            star.SetActive(false);
    }
}
