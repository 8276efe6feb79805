/*
 * Shows one Gub on its page and keeps its numbers right while the player changes things. Setup has
 * to come first, since it stores the race that the handlers and helpers work with. From then on
 * messages about artefacts and levels renew the strength, and a new level also renews the mastery
 * bar. What tells of a waiting level is switched in Setup and again in OnUpgradeClosed, not by the
 * messages.
 */
namespace Mirelo;

/// <summary>The Gub itself on its page, with its title, rarity, mastery and strength.</summary>
public class GubInfoPreview : Component
{
    public Label m_gubTitleText = null!;
    public GubMasteryProgressBar m_gubProgressBar = null!;
    public UiRect m_gubImgContainer = null!;
    public List<SceneObject> m_starList = [];
    public Label m_statsText = null!;

    /// <summary>While a level waits for the player.</summary>
    public List<SceneObject> m_levelUpReadyObjects = [];

    /// <summary>From the first new level on.</summary>
    public List<SceneObject> m_afterLvlUpObjects = [];

    private GubRaceID m_gubRaceId = GubRaceID.Undefined;
    private GubIcon? m_gubIcon;

    public void Setup(GubRaceID race)
    {
        m_gubRaceId = race;
        var gubs = MetagameInfo.Instance.GubsData;
        m_gubTitleText.Word(() => gubs.GetTitle(race));
        m_gubProgressBar.SetValue(race);
        m_gubIcon = GubFactory.CreateUIGub(race, m_gubImgContainer.Object);
        for (var i = 0; i < m_starList.Count; i++)
            m_starList[i].SetActive(i < gubs.GetRarityStarsAmount(gubs.GetGubRarity(race)));
        ShowStats();
        ShowWhetherReady();
    }

    /// <summary>
    /// Without a template for the race there is no icon, and nothing happens.
    /// </summary>
    public void Greet() => m_gubIcon?.Answer();

    public void OnUpgradeClosed()
    {
        Greet();
        m_afterLvlUpObjects.ForEach(thing => thing.SetActive(true));
        ShowWhetherReady();
    }

    protected override void OnEnabled()
    {
        this.Hear<ArtefactInstalled>(OnArtefactInstalled);
        this.Hear<ArtefactUpgraded>(OnArtefactUpgraded);
        this.Hear<GubUpgraded>(OnUpgraded);
    }

    private void OnArtefactInstalled(ArtefactInstalled message)
    {
        if (message.gubRaceID == m_gubRaceId)
            ShowStats();
    }

    /// <summary>
    /// Doesn't ask whose artefact it was, so the strength is worked out anew after each such
    /// message.
    /// </summary>
    private void OnArtefactUpgraded(ArtefactUpgraded message) => ShowStats();

    /// <summary>A new level also has room for more trophies.</summary>
    private void OnUpgraded(GubUpgraded message)
    {
        if (message.gubRaceId != m_gubRaceId)
            return;
        ShowStats();
        m_gubProgressBar.SetValue(m_gubRaceId);
    }

    private void ShowStats()
    {
        // Asked anew each time, as both the level and the artefacts go into it; a locked Gub is
        // shown with the strength of level 0.
        var stats = GubFactory.GetBattleStats(m_gubRaceId);
        m_statsText.Text = $"<sprite=5> {stats.power}   <sprite=6> {stats.attack}   <sprite=7> {stats.defence}";
    }

    private void ShowWhetherReady()
    {
        // A level may be possible while its shards are still missing; then nothing lights up.
        var isReady = GubLevelUp.IsPossible(m_gubRaceId) && GubLevelUp.HasShards(m_gubRaceId);
        m_levelUpReadyObjects.ForEach(thing => thing.SetActive(isReady));
    }
}
