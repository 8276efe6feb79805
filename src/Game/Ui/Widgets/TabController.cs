/*
 * Puts up the shop's blocks by section and tab, and sends the row to the one asked for. OnStart
 * builds the sections, makes the tab bar from them and notes which section to open. OnLateFrame
 * scrolls there later, once the layout is rebuilt. Pressed tabs, a lack of currency and removed
 * blocks then lead through the ChooseTab methods. All of it rests on m_tabsContent, whose order
 * must match that of the tabs.
 */
namespace Mirelo;

/// <summary>
/// The shop is one long row of blocks. This puts up those that are for this player, and keeps the tab bar and the place to
/// which the row is scrolled together.
/// </summary>
public partial class TabController : Component
{
    public const string tabToShowPrefsKey = "show_tab_id_for_showing";
    public const string openFrom = "shop_origin";

    private const float RestAfterLack = 1;

    /// <summary>
    /// These are put up only if ShopManager is initialized.
    /// </summary>
    private static readonly Shop.Tab[] s_needStore =
        [Shop.Tab.SoftCurrency, Shop.Tab.HardCurrency, Shop.Tab.Offers, Shop.Tab.PiggyBank, Shop.Tab.GubPass];

    public ScrollView m_scrollRect = null!;
    public LayoutGroup m_container = null!;
    public ShopSection[] m_sectionBlocks = [];
    public NavigationTab m_navigationTab = null!;

    /// <summary>What is shown, in its order.</summary>
    private readonly OrderedDictionary<Shop.Section, OrderedDictionary<Shop.Tab, UiRect>> m_tabsContent = [];
    /// <summary>
    /// Sections that were chosen at least once, so that each is reported only the first time.
    /// </summary>
    private readonly List<Shop.Section> m_viewedSections = [];
    /// <summary>
    /// The section chosen last, which needn't be the one in the middle after the player scrolls.
    /// </summary>
    private Shop.Section m_selectedSectionId;

    /// <summary>
    /// Waits for OnLateFrame; null when nothing is to be opened. A later request replaces an
    /// earlier one.
    /// </summary>
    private Shop.Section? m_nextSection;

    private CanvasGroup m_cards = null!;
    /// <summary>
    /// In the time of Time.Now; OnFrame compares the two.
    /// </summary>
    private double m_cardsRestUntil;

    /// <summary>The titles of the shown sections.</summary>
    public List<string> GetItemsLabels() =>
        [.. m_tabsContent.Keys.Select(id => Localization.GetTranslation(m_sectionBlocks.First(section => section.sectionId == id).sectionTitleStrId))];

    public void RefreshLabels()
    {
        m_navigationTab.RefreshItems(GetItemsLabels());
        var index = 0;
        // The refresh has made new buttons, so the handlers are added anew. The tabs stand in the
        // order of the keys, which is why counting along finds the right button.
        foreach (var section in m_tabsContent.Keys)
            m_navigationTab.GetButton(index++)!.Clicked += () => ChooseTab(section, animate: true);
    }

    /// <summary>Goes to the first block of a section.</summary>
    public void ChooseTab(Shop.Section section, bool animate)
    {
        if (m_tabsContent.TryGetValue(section, out var blocks))
            Choose(section, blocks.GetAt(0).Value, animate);
    }

    public void ChooseTab(Shop.Tab tab, bool animate)
    {
        if (FindSection(tab) is { } section)
            Choose(section, m_tabsContent[section][tab], animate);
    }

    protected override void OnCreated()
    {
        this.HearAlways<ShopBlockRemoved>(OnBlockRemoved);
        m_cards = m_container.Object.Add<CanvasGroup>();
    }

    protected override void OnEnabled() => this.Hear<ShopLack>(OnShopLack);

    protected override void OnStart()
    {
        Log.Info($"OffersManager.Instance.HasActiveOffers(){OffersManager.Instance.HasActiveOffers()}");
        foreach (var section in m_sectionBlocks)
            Build(section);
        RefreshLabels();

        // A stored tab that isn't on show gives Undefined. That value goes to the analytics as it
        // is, while OnLateFrame looks for a section that exists.
        var requested = FindSection((Shop.Tab)Preferences.GetInt(tabToShowPrefsKey)) ?? Shop.Section.Undefined;
        ChooseTab(requested);
        AnalyticsController.Instance.OnShopOpened(Preferences.GetString(openFrom), requested);
    }

    /// <summary>At the end of the frame, when the blocks have their sizes, and before its picture.</summary>
    private void ChooseTab(Shop.Section section) => m_nextSection = section;

    /// <summary>The first section takes the place of one that isn't there.</summary>
    protected override void OnLateFrame()
    {
        // With an empty row the request is kept, not dropped.
        if (m_nextSection is not { } section || m_tabsContent.Count == 0)
            return;
        m_nextSection = null;
        // The scroll target is computed from the sizes and places of the blocks, so these must be
        // up to date first.
        Layout.Rebuild(m_scrollRect.Object);
        ChooseTab(m_tabsContent.ContainsKey(section) ? section : m_tabsContent.GetAt(0).Key, animate: false);
        // Marks the tab in this same frame instead of at the next OnFrame.
        UpdateHighlightedButton();
    }

    private static bool IsForPlayer(Shop.Tab tab)
    {
        var isForPlayer = tab switch
        {
            Shop.Tab.Offers => OffersManager.Instance.HasActiveOffers(),
            Shop.Tab.GubPass => !GubPassManager.HaveGubPassPurchased() && MetagameInfo.Instance.CurrentTutorialEntry == null,
            Shop.Tab.PiggyBank => PiggyBankController.IsActive,
            Shop.Tab.MagicCurrency => ArtefactTutorialController.IsFeatureUnlocked(),
            _ => true,
        };
        // Both must hold: an active piggy bank is still left out while the store isn't
        // initialized, but MagicCurrency needs only its feature to be unlocked.
        return isForPlayer && (ShopManager.Instance.isInitialized || !s_needStore.Contains(tab));
    }

    private void Build(ShopSection section)
    {
        if (section.sectionId == Shop.Section.ArtefactGacha && !ArtefactTutorialController.IsFeatureUnlocked())
            return;
        var blocks = new OrderedDictionary<Shop.Tab, UiRect>();
        foreach (var tab in section.subsections.Where(tab => IsForPlayer(tab.tabId)))
            blocks[tab.tabId] = tab.blockPrefab.Instantiate(m_container.Object).UiRect!;
        // A section without blocks gets no entry and so no tab. Others rely on this when they take
        // the first block with GetAt(0).
        if (blocks.Count > 0)
            m_tabsContent[section.sectionId] = blocks;
    }

    /// <summary>
    /// Searches only what is on show; null means that the tab has no block in the row.
    /// </summary>
    private Shop.Section? FindSection(Shop.Tab tab)
    {
        foreach (var (section, blocks) in m_tabsContent)
            if (blocks.ContainsKey(tab))
                return section;
        return null;
    }

    private void Choose(Shop.Section section, UiRect block, bool animate)
    {
        // Set before scrolling, because a jump copies it at once into the preferred section.
        m_selectedSectionId = section;
        ScrollToRect(block, animate);
        if (m_viewedSections.Contains(section))
            return;
        // Opening without a glide isn't reported here but still counts as viewed. The section the
        // shop opens with is therefore not reported again when its tab is pressed.
        if (animate)
            AnalyticsController.Instance.OnShopOpened("SHOP_ITSELF", section);
        m_viewedSections.Add(section);
    }

    /// <summary>Who goes on pressing a card that cost too much doesn't want to pay money for the one that glides there.</summary>
    private void OnShopLack(ShopLack message)
    {
        // Without a block to glide to, the cards stay usable.
        if (FindSection(message.tabId) == null)
            return;
        ChooseTab(message.tabId, animate: true);
        m_cardsRestUntil = Time.Now + RestAfterLack;
    }

    private void OnBlockRemoved(ShopBlockRemoved message)
    {
        if (FindSection(message.tab) is not { } section)
            return;
        var blocks = m_tabsContent[section];
        blocks[message.tab].Object.Destroy();
        blocks.Remove(message.tab);
        // Keeps the rule that every section in the row has at least one block.
        if (blocks.Count == 0)
            m_tabsContent.Remove(section);
        RefreshLabels();
        // Put off to the end of the frame, when the row is laid out without the block. If the
        // section went with it, the first one is opened.
        ChooseTab(section);
    }
}
