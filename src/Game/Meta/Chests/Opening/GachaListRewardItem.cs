/*
 * Fills one small card of the closing row from a Reward and reveals it when the scene says so.
 * Init picks picture, text and back by the first kind of thing the reward holds, while the card is
 * still hidden. Appear later starts the clip, whose end reaches the scene through OnCardShown.
 * Init has to come first, since it stores the scene that OnCardShown reports to.
 */
using static QModules.Localization.Localization;

namespace Mirelo;

/// <summary>One thing in the row at the end, small.</summary>
public class GachaListRewardItem : Component
{
    private const string AppearAnimation = "FinalCardAppearing";

    private static readonly ArtefactVisual.ArtefactDisplayOptions s_plainArtefact = new() { hideLock = true, hideNotifications = true };

    public Label m_title = null!;
    public Plate m_back = null!;

    /// <summary>All of the card. Hidden until its animation brings it.</summary>
    public SceneObject m_container = null!;

    /// <summary>Its clip ends with <see cref="OnCardShown"/>.</summary>
    public ClipPlayer m_animation = null!;

    // One of these is shown.
    public Image m_mainContainerImage = null!;
    public SceneObject m_mainGubContainer = null!;
    public SceneObject m_shardContainer = null!;
    /// <summary>
    /// Only receives the Gub's picture; m_shardContainer is what Init switches on or off.
    /// </summary>
    public SceneObject m_shardGubContainer = null!;
    public ArtefactVisual m_artefactMainVisual = null!;
    public SceneObject m_artefactShardsContainer = null!;
    public ArtefactVisual m_artefactShardsVisual = null!;

    public Dictionary<CurrencyType, Sprite> m_currencySprites = [];
    public Sprite? m_energySprite;
    /// <summary>
    /// While this is null the back keeps the style it has; the same goes for m_tribeStyles.
    /// </summary>
    public Func<GubRarity, PlateStyle>? m_rarityStyles;
    public Func<Color, PlateStyle>? m_tribeStyles;

    private GachaOpeningScene m_gachaScene = null!;

    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    public void Init(Reward reward, float scale, GachaOpeningScene scene)
    {
        m_gachaScene = scene;
        m_container.SetActive(false);
        SceneObject[] kinds =
        [
            m_mainContainerImage.Object, m_mainGubContainer, m_shardContainer, m_artefactMainVisual.Object, m_artefactShardsContainer,
        ];
        // ShowThing fills the card and returns the container it used, and the loop hides the rest.
        // A container that isn't in kinds would never be switched here.
        var shown = ShowThing(reward);
        foreach (var kind in kinds)
            kind.SetActive(kind == shown);
    }

    public void Appear()
    {
        m_container.SetActive(true);
        if (!m_animation.Play(AppearAnimation))
            OnCardShown();
    }

    /// <summary>
    /// The scene answers with the next card, or with the claim button after the last, and ignores
    /// the report outside the CardsAppearing step.
    /// </summary>
    public void OnCardShown() => m_gachaScene.OnResultAdded();

    /// <summary>Returns what it stands in.</summary>
    private SceneObject ShowThing(Reward reward)
    {
        // The first kind found wins, and of it only the first entry is shown.
        // GachaOpeningScene.ShowItem and GachaRewardItemVisual.Init test in the same order, so a
        // reward looks alike when large and when small.
        if (reward.shards.Count > 0)
        {
            var (race, count) = reward.shards.First();
            ShowGub(race, m_shardGubContainer, $"<sprite=8>  {count}");
            return m_shardContainer;
        }
        if (reward.gubs.Count > 0)
        {
            ShowGub(reward.gubs[0], m_mainGubContainer, Gubs.GetTitle(reward.gubs[0]));
            return m_mainGubContainer;
        }
        if (reward.artefactIds.Count > 0)
        {
            var id = reward.artefactIds[0];
            ShowArtefact(id, m_artefactMainVisual, GetTranslation(ArtefactManager.Instance.GetArtefactData(id).nameId));
            return m_artefactMainVisual.Object;
        }
        if (reward.artefactShards.Count > 0)
        {
            var (id, count) = reward.artefactShards.First();
            ShowArtefact(id, m_artefactShardsVisual, $"<sprite=15> {count}");
            return m_artefactShardsContainer;
        }
        ShowCurrencyOrEnergy(reward);
        return m_mainContainerImage.Object;
    }

    private void ShowGub(GubRaceID race, SceneObject container, string title)
    {
        m_title.Text = title;
        GubFactory.CreateUIGub(race, container);
        if (m_rarityStyles != null)
            m_back.Style = m_rarityStyles(Gubs.GetGubRarity(race));
    }

    private void ShowArtefact(string artefactId, ArtefactVisual visual, string title)
    {
        m_title.Text = title;
        visual.Init(artefactId, s_plainArtefact, -1);
        // An artefact's back takes the colour of its tribe, not of its rarity, and is left alone
        // when the tribe has no settings.
        if (visual.m_visualSettings.GetTribeSettings(ArtefactManager.Instance.GetArtefactData(artefactId).tribe) is { } tribe && m_tribeStyles != null)
            m_back.Style = m_tribeStyles(tribe.baseColor);
    }

    private void ShowCurrencyOrEnergy(Reward reward)
    {
        // Without a currency the reward is taken to be energy, as it is the last kind left.
        if (reward.currencies.Count == 0)
        {
            m_title.Text = $"<sprite=4> {reward.energy}";
            m_mainContainerImage.Sprite = m_energySprite;
            return;
        }
        var (currency, amount) = reward.currencies.First();
        m_title.Text = $"<sprite={MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(currency)}> {amount}";
        // A currency without a sprite in the dictionary leaves the image with none, while its sign
        // still stands in the title.
        m_mainContainerImage.Sprite = m_currencySprites.GetValueOrDefault(currency);
    }
}
