namespace Mirelo;

/// <summary>A dot of the ground that can be slimy. It knows who sits on it.</summary>
public class GubSlimeParticle : Component, ICollisionListener
{
    public List<SpriteRenderer> m_spriteRenderer = [];

    /// <summary>So far each picture lies from its place, to look less like a row.</summary>
    public float spritesScatterFactor = 0.3f;
    public float m_saturationMultiplier = 1;
    public float m_brightnessMultiplier = 1;

    public List<Gub> ContactGubs { get; } = [];

    public void SetColor(Color color)
    {
        foreach (var sprite in m_spriteRenderer)
            sprite.Tint = color;
    }

    /// <summary>The colour of a player's slime.</summary>
    public Color MakePale(Color color)
    {
        var (hue, saturation, value) = color.ToHsv();
        return Color.FromHsv(hue, saturation * m_saturationMultiplier, value * m_brightnessMultiplier);
    }

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Tag == GubCollision.BOX_TAG && other.Object.Get<Gub>() is { } gub)
            ContactGubs.Add(gub);
    }

    public void OnTriggerExit(Collider own, Collider other)
    {
        if (other.Object.Get<Gub>() is { } gub)
            ContactGubs.Remove(gub);
    }

    protected override void OnStart()
    {
        foreach (var sprite in m_spriteRenderer)
            sprite.Object.LocalPosition += new Vector2(
                Rng.Range(-spritesScatterFactor, spritesScatterFactor), Rng.Range(-spritesScatterFactor, spritesScatterFactor));
    }
}
