/*
 * Fills the picture of an offer from one OnlineOffer: background, texts, rewards, price, value and
 * timer. Init stores the offer and its rewards first, because the Set methods read them from
 * fields. The layout follows and supplies the fallback background, and the background in turn
 * decides whether the offer's own colours are used. Later the timer is set again whenever the app
 * resumes while the component is enabled, so Init must have run by then.
 */
namespace Mirelo;

/// <summary>Draws an offer, large in its popup or small as a card of the shop.</summary>
public partial class OfferCommonVisual : Component
{
    public OfferVisualSettings m_offerVisualSettings = null!;

    /// <summary>The card of the shop.</summary>
    public bool m_isSmall;

    public Image m_back = null!;
    public Label m_header = null!;
    public Label m_descriptionText = null!;
    public Label m_buttonText = null!;
    public UiRect m_offerValueItem = null!;
    public Label m_offerValueInfo = null!;
    public LocalTimerElement m_timerElement = null!;

    // From Value Label's text: the sizes of the number, the "x" and the word.
    public int m_valueNumberSize = 200;
    public int m_valuexSize = 140;
    public int m_valueWordSize = 100;

    private const string UnknownPrice = "49.99";

    private OnlineOffer m_cachedOffer = null!;
    private string m_lastLayout = "";
    private string m_lastBack = "";

    /// <summary>What is forced takes the place of the offer's own.</summary>
    public void Init(OnlineOffer offer, string? forcedLayout = null, string? forcedBackground = null, List<Reward>? forcedRewards = null)
    {
        m_cachedOffer = offer;
        // This has to come before SetLayout, which counts m_rewards to decide about the small
        // description.
        m_rewards = forcedRewards ?? ParseReward(offer);
        (m_lastLayout, m_lastBack) = (forcedLayout ?? offer.layout, forcedBackground ?? offer.background);
        var layout = m_offerVisualSettings.GetLayoutSetting(m_lastLayout);
        if (layout != null)
            SetLayout(layout);
        // The texts and the rewards both depend on this answer, so the background goes before
        // them. True makes both leave the offer's colours out.
        var usesDefaultColors = SetBackground(m_lastBack, layout?.defaultBackgroundId ?? "");
        SetTexts(usesDefaultColors);
        ShowRewards(layout, usesDefaultColors ? null : ReadColor(offer.text_color_items));
        SetPrice();
        SetValue();
        SetTimer();
    }

    protected override void OnEnabled() => App.Resumed += SetTimer;

    protected override void OnDisabled() => App.Resumed -= SetTimer;

    private void SetLayout(OfferVisualSettings.OfferLayoutSettings layout)
    {
        m_rewardContainer.Object.SetActive(layout.showRewardsGroup);
        m_singleRewardContainer.Object.SetActive(layout.showSingleReward);
        // A limit of 0 or less means no limit. With a limit of 3, two displayable rewards leave
        // room for the description and three hide it; rewards that can't be displayed don't count.
        var hasRoom = layout.hideSmallDescriptionOnRewardCount <= 0 || m_rewards.Count(reward => reward.CanDisplay()) < layout.hideSmallDescriptionOnRewardCount;
        m_descriptionText.Object.SetActive(m_isSmall ? layout.showSmallDescription && hasRoom : layout.showDescription);
    }

    /// <summary>Whether the offer's own colours don't fit, because its background is another.</summary>
    private bool SetBackground(string backgroundId, string defaultId)
    {
        var background = m_offerVisualSettings.GetBackground(backgroundId, m_isSmall, defaultId);
        // Without a picture m_back keeps the sprite it had, and the answer is true, as for a
        // default background.
        if (background?.sprite == null)
        {
            Log.Error($"[OfferCommonVisual] SetBackground: spriteSettings is null! [backId={backgroundId}, defaultBackId={defaultId}, m_isSmall={m_isSmall}]");
            return true;
        }
        m_back.Sprite = background.sprite;
        return background.isDefault;
    }

    private void SetTexts(bool usesDefaultColors)
    {
        m_header.Word(m_cachedOffer.title.GetLocalized);
        m_descriptionText.Word(m_cachedOffer.body.GetLocalized);
        if (usesDefaultColors)
            return;
        // A missing or unreadable colour comes back as null and leaves the label's Face alone, so
        // an offer may give just one of the two.
        if (ReadColor(m_cachedOffer.text_color_title) is { } title)
            m_header.Face = title;
        if (ReadColor(m_cachedOffer.text_color_description) is { } description)
            m_descriptionText.Face = description;
    }

    private void SetPrice()
    {
        var product = OfferPurchase.FindProduct(m_cachedOffer.product_id);
        if (product == null)
            Log.Info("[GubPass] can't find shop item " + m_cachedOffer.product_id);
        // A product missing from the verified list doesn't stop the card from being drawn.
        // OfferPurchase.Buy looks it up again after the server's answer and ends with NoProduct if
        // it still isn't there.
        m_buttonText.Text = product?.priceString ?? UnknownPrice;
    }

    private void SetValue()
    {
        m_offerValueItem.Object.SetActive(m_cachedOffer.value_label > 1);
        // The translation gets the value as argument 0 and the three sizes as arguments 1 to 3, so
        // its placeholders must keep that order.
        m_offerValueInfo.Word(() => string.Format(
            Localization.GetTranslation("MRL_STR_VALUE_LABEL"), m_cachedOffer.value_label, m_valueNumberSize, m_valuexSize, m_valueWordSize));
    }

    private void SetTimer() => m_timerElement.Init(OffersManager.Instance.SecondsLeftOnOffer(m_cachedOffer.id));

    private static Color? ReadColor(string? text) => text != null && Color.TryFromHex(text, out var color) ? color : null;
}
