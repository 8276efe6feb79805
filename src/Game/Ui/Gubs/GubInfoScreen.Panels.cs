/*
 * Fills the tabbed panels of a Gub's page and sets the buttons for raising and choosing it.
 * FillPanels writes the texts, builds the rows of both lists and opens the current tab; a second
 * call would add the rows again. After that OnTabClicked changes m_currentPanel, and ShowPanel and
 * UpdatePanel bring the screen in line with it. The buttons have a path of their own,
 * SetupLvlUpPanel, which a change of tab doesn't run.
 */
namespace Mirelo;

// The three panels with their tabs, and the buttons below them.
public partial class GubInfoScreen
{
    /// <summary>In the order of <see cref="PanelType"/>.</summary>
    public List<SceneObject> m_panelContentList = [];

    /// <summary>Each with its look as a closed and as the open tab.</summary>
    public List<(SceneObject Closed, SceneObject Open)> m_tabRootList = [];

    /// <summary>Dresses the page in the Gub's rarity.</summary>
    public GubCardVisual m_visualSettings = null!;
    public Func<GubRarity, Color> m_levelColor = null!;

    public Label m_gubDescrText = null!;
    public Label m_tribeText = null!;
    public SceneObject m_gubLvlLabel = null!;
    public Label m_gubLvlText = null!;
    public SceneObject m_gubMaxLvlText = null!;
    public GubShardsBar m_gubShardsProgress = null!;
    public ClipPlayer? m_shardsProgressAnimation;
    public GubInfoRows m_spells = null!;
    public GubInfoRows m_upgrades = null!;
    public ArtefactVisualSettings m_artefactVisualSettings = null!;

    public Label m_upgradeCostText = null!;
    public Button m_upgradeButton = null!;
    public SceneObject m_upgradeLocked = null!;
    public Button m_selectButton = null!;
    public SceneObject m_lockedGubText = null!;

    /// <summary>
    /// Its number is the index into m_panelContentList and m_tabRootList; it starts at 0.
    /// </summary>
    private PanelType m_currentPanel;

    public void OnTabClicked(int tab)
    {
        if (tab == (int)m_currentPanel)
            return;
        m_currentPanel = (PanelType)tab;
        ShowPanel();
        UpdatePanel();
    }

    private void FillPanels()
    {
        var gubs = Hub.GubsData;
        m_gubDescrText.Word(() => gubs.GetDescription(m_gubRaceId));
        m_tribeText.Word(FormatTribeText);
        m_visualSettings.Init(m_gubRaceId);
        var levels = gubs.GetLevelUpgrades(m_gubRaceId, false);
        m_spells.Fill(levels, Upgrade.IsUnlockUpgrade, Level);
        // The same test turned round, so each upgrade of a level lands in just one of the two
        // lists.
        m_upgrades.Fill(levels, id => !Upgrade.IsUnlockUpgrade(id), Level);
        ShowPanel();
        UpdateDetailsPanel();
    }

    private string FormatTribeText()
    {
        var gubs = Hub.GubsData;
        var rarity = Localization.GetTranslation(gubs.GetRarityStrId(gubs.GetGubRarity(m_gubRaceId)));
        var tribe = gubs.GetArtefactStats(m_gubRaceId, -1, false, false).tribe;
        // A tribe without visual settings has no icon to name, so the rarity stands alone.
        return m_artefactVisualSettings.GetTribeSettings(tribe) is { } settings
            ? $"{rarity}, <sprite={settings.fontIconId}> {Localization.GetTranslation("MRL_STR_TRIBE_NAME_" + tribe.ToUpperInvariant())}"
            : rarity;
    }

    /// <summary>
    /// Both lists are read with the same index, so m_tabRootList needs at least as many entries as
    /// there are panels.
    /// </summary>
    private void ShowPanel()
    {
        for (var i = 0; i < m_panelContentList.Count; i++)
        {
            var isOpen = i == (int)m_currentPanel;
            m_panelContentList[i].SetActive(isOpen);
            m_tabRootList[i].Closed.SetActive(!isOpen);
            m_tabRootList[i].Open.SetActive(isOpen);
        }
    }

    private void UpdatePanel()
    {
        if (m_currentPanel == PanelType.Details)
        {
            UpdateDetailsPanel();
            ShowArtefacts();
        }
        // Done for whichever tab is open, so that the covers match the level the Gub has by now.
        m_spells.Refresh(Level);
        m_upgrades.Refresh(Level);
    }

    private void UpdateDetailsPanel()
    {
        var canRise = GubLevelUp.IsPossible(m_gubRaceId);
        m_gubMaxLvlText.SetActive(Progress.IsGubAtMaxLevel(m_gubRaceId));
        m_gubLvlLabel.SetActive(canRise);
        m_gubLvlText.Text = BuildLevelText();
        m_gubShardsProgress.Object.SetActive(canRise);
        // The bar is hidden by now, so it is neither filled nor animated.
        if (!canRise)
            return;
        m_gubShardsProgress.Init(m_gubRaceId, 0, -1);
        m_shardsProgressAnimation?.Play(m_gubShardsProgress.ShowsReadyForUpgrade() ? "ShardsProgressBarBounce" : "ShardsProgressBarIdle");
    }

    private string BuildLevelText()
    {
        // Keeps the first seven characters, room for a # and six colour digits; a shorter text
        // would throw here.
        var color = m_levelColor(Hub.GubsData.GetGubRarity(m_gubRaceId)).ToHex()[..7];
        // Levels count from 0 in the data but from 1 on the screen: level 4 with a highest level
        // of 9 reads 5/10.
        return $"<color={color}>{Level + 1}/{Hub.GubsData.GetMaxLevel(m_gubRaceId) + 1}</color>";
    }

    /// <summary>
    /// Reads the state afresh and sets each element either way, so it can be called again after the
    /// level or the shards have changed.
    /// </summary>
    private void SetupLvlUpPanel()
    {
        var isUnlocked = Progress.IsGubUnlocked(m_gubRaceId);
        var canRise = GubLevelUp.IsPossible(m_gubRaceId);
        var hasShards = GubLevelUp.HasShards(m_gubRaceId);
        m_upgradeButton.Object.SetActive(canRise);
        m_selectButton.Object.SetActive(isUnlocked);
        m_lockedGubText.SetActive(!isUnlocked);
        m_upgradeCostText.Word(() => GubLevelUp.SayPrice(m_gubRaceId));
        // Missing shards don't hide the button: it stays in view while a level is possible, but
        // can't be pressed, and m_upgradeLocked shows instead.
        m_upgradeButton.Interactable = hasShards;
        m_upgradeLocked.SetActive(!hasShards);
    }
}
