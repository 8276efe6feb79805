/*
 * Draws one artefact from what ArtefactManager knows of it, on labels and icons that a template
 * may partly leave out. Init stores what to show and Redraw applies it. A message about an upgrade
 * of the same artefact runs Redraw again, while one about its shards refreshes only the bar. The
 * bar's state also feeds the installed icon and the attention mark, so it has to be set before
 * them. Levels count from zero inside and are shown plus one.
 */
namespace Mirelo;

/// <summary>One artefact with its level, shards and marks. It follows the changes of its artefact while it is shown.</summary>
public class ArtefactVisual : Component
{
    /// <summary>What a place wants to see of an artefact.</summary>
    public record ArtefactDisplayOptions
    {
        public bool showLevel;
        /// <summary>
        /// Not read by ArtefactVisual itself: SlotDetailVisual owns the name label and switches it
        /// by this.
        /// </summary>
        public bool showName;
        public bool showShards;
        public bool showInstalled;

        /// <summary>Of the Gub it is shown for; negative for none.</summary>
        public int gubLevel = -1;

        public bool hideLock;
        public bool hideNotifications;
    }

    public ArtefactVisualSettings m_visualSettings = null!;
    public Plate m_plate = null!;
    public Image m_icon = null!;
    public Image m_tribe = null!;

    // Whatever a template leaves out isn't shown.
    public SceneObject? m_levelObject;
    public Label? m_levelText;
    public SceneObject? m_lockIcon;
    public SceneObject? m_installedIcon;
    public Label? m_gubLowLevelText;
    public Label? m_maxLevelText;
    public GubShardsBar? m_shardsBar;
    public AttentionMark? m_notificationsMark;

    private string m_artefactId = "";
    private ArtefactDisplayOptions m_displayOptions = new();
    private int m_overrideLevel = -1;

    private static ArtefactManager Artefacts => ArtefactManager.Instance;

    /// <summary>
    /// Read from the bar as it stands, so it is false without a bar and while the bar is switched
    /// off: at the highest level, for a Gub that is too small, or when shards aren't wanted.
    /// </summary>
    private bool IsReadyToUpgrade => m_shardsBar is { } bar && bar.Object.ActiveSelf && bar.ShowsReadyForUpgrade();

    /// <summary>A level of -1 stands for the artefact's own.</summary>
    public void Init(string artefactId, ArtefactDisplayOptions displayOptions, int overrideLevel)
    {
        (m_artefactId, m_displayOptions, m_overrideLevel) = (artefactId, displayOptions, overrideLevel);
        Redraw();
    }

    /// <summary>An upgrade that waits is the better news.</summary>
    public void TryShowInstalled(bool installed) => m_installedIcon?.SetActive(installed && !IsReadyToUpgrade);

    protected override void OnEnabled()
    {
        this.Hear<ArtefactUpgraded>(OnUpgraded);
        this.Hear<ArtefactShardsAmountChanged>(OnShardsChanged);
    }

    private void OnUpgraded(ArtefactUpgraded message)
    {
        if (message.artefactId == m_artefactId)
            Redraw();
    }

    private void OnShardsChanged(ArtefactShardsAmountChanged message)
    {
        if (message.artefactId == m_artefactId)
            m_shardsBar?.Init(m_artefactId, 0, -1);
    }

    private void Redraw()
    {
        var data = Artefacts.GetArtefactData(m_artefactId);
        // With gubLevel 2 and minGubLevel 4 the Gub is too small and the text below asks for level
        // 5. A negative gubLevel turns the check off.
        var gubIsTooSmall = m_displayOptions.gubLevel >= 0 && m_displayOptions.gubLevel < data.minGubLevel;
        var level = m_overrideLevel >= 0 ? m_overrideLevel : data.level;

        // An artefact without a picture in the settings keeps the sprite already there, whereas a
        // tribe without an entry clears its sign below.
        m_icon.Sprite = m_visualSettings.GetSprite(m_artefactId) ?? m_icon.Sprite;
        if (m_visualSettings.GetRaritySettings(data.rarity) is { } rarity)
            m_plate.Style = data.isActive ? rarity.activePlate : rarity.passivePlate;
        m_tribe.Sprite = m_visualSettings.GetTribeSettings(data.tribe)?.sprite;

        m_levelObject?.SetActive(m_displayOptions.showLevel);
        m_levelText?.Object.SetActive(m_displayOptions.showLevel);
        // Level 0 of a maxLevel of 9 reads "1/10". An override changes the first number only.
        m_levelText?.Text = $"{level + 1}/{data.maxLevel + 1}";
        m_lockIcon?.SetActive(!m_displayOptions.hideLock && (gubIsTooSmall || !Artefacts.IsArtefactUnlocked(m_artefactId)));
        m_gubLowLevelText?.Object.SetActive(gubIsTooSmall);
        m_gubLowLevelText?.Word(() => string.Format(Localization.GetTranslation("MRL_STR_ARTEFACT_REACH_LEVEL"), data.minGubLevel + 1));
        // Must come before the next two calls, as both ask IsReadyToUpgrade, which looks at
        // whether the bar is active and what it shows.
        ShowShards(isMax: level == data.maxLevel, m_displayOptions.showShards && !gubIsTooSmall);
        TryShowInstalled(m_displayOptions.showInstalled);
        ShowNotification(isMax: level == data.maxLevel);
    }

    private void ShowShards(bool isMax, bool shown)
    {
        // The bar and the text for the highest level exclude each other, and neither is shown when
        // shards aren't wanted.
        m_maxLevelText?.Object.SetActive(shown && isMax);
        m_shardsBar?.Object.SetActive(shown && !isMax);
        if (shown && !isMax)
            m_shardsBar?.Init(m_artefactId, 0, -1);
    }

    private void ShowNotification(bool isMax)
    {
        if (m_notificationsMark == null)
            return;
        // A number tells how many upgrades are ready; "!" is for an artefact that is merely
        // unseen.
        m_notificationsMark.SetContent(IsReadyToUpgrade ? Artefacts.GetArtefactAvailableUpgradesCount(m_artefactId).ToString() : "!");
        m_notificationsMark.SetActive(!isMax && !m_displayOptions.hideNotifications && (IsReadyToUpgrade || Artefacts.IsArtefactUnseen(m_artefactId)));
    }
}
