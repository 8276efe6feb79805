namespace Mirelo;

/// <summary>Dresses a Gub's card in its rarity, and makes it shine when a level waits.</summary>
public class GubCardVisual : Component
{
    /// <summary>Each with the style it has for a rarity.</summary>
    public List<(Plate Plate, Func<GubRarity, PlateStyle> Style)> m_plates = [];
    public List<SceneObject> m_stars = [];
    public ClipPlayer? m_shardsAnimation;
    public string m_bounceAnimName = "ShardsProgressBarBounce";
    public string m_idleAnimName = "ShardsProgressBarIdle";
    public SceneObject? m_rotatingRays;

    /// <summary>Right after a level was won.</summary>
    public SceneObject? m_starsVfx;

    public void Init(GubRaceID race)
    {
        var gubs = MetagameInfo.Instance.GubsData;
        var rarity = gubs.GetGubRarity(race);
        foreach (var (plate, style) in m_plates)
            plate.Style = style(rarity);
        for (var i = 0; i < m_stars.Count; i++)
            m_stars[i].SetActive(i < gubs.GetRarityStarsAmount(rarity));
    }

    public void SetUpgradeState(bool upgradeReady, bool afterUpgrade)
    {
        m_shardsAnimation?.Play(upgradeReady ? m_bounceAnimName : m_idleAnimName);
        m_rotatingRays?.SetActive(upgradeReady || afterUpgrade);
        m_starsVfx?.SetActive(afterUpgrade);
    }
}
