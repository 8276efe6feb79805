/*
 * Fills in its message, badge and rank name on start, all for the Gub that is selected at that
 * moment. The mastery manager supplies level and limits, and the badge asset turns the level into
 * a picture and a name. Parts that are not set are left out.
 */
namespace Mirelo;

/// <summary>Celebrates a new mastery rank after a match, and says how the Gub gets further.</summary>
public class MaxReachedPopup : SimplePopup
{
    /// <summary>Its name stands in the messages for the Gub's.</summary>
    public LocalizationVariable m_gubTitleVar = null!;

    public Label? m_message;
    public Label? m_masteryName;
    public Image? m_badgeIcon;
    public MasteryBadges? m_badgeIcons;

    protected override void OnStart()
    {
        base.OnStart();
        var race = MetagameInfo.Instance.PlayerGubSelected;
        AnalyticsController.Instance.OnMasteredPopupShown(race);
        // The translation contains the variable's name as a placeholder, which is replaced by the
        // Gub's title.
        m_message?.Word(() => Localization.GetTranslation(ChooseMessage(race)).Replace(m_gubTitleVar.name, MetagameInfo.Instance.GubsData.GetTitle(race)));
        var level = MasteryManager.GetGubMasteryLevel(race);
        if (m_badgeIcon != null && m_badgeIcons?.GetSprite(level, veryBig: true) is { } badge)
        {
            m_badgeIcon.Sprite = badge;
            m_badgeIcon.SetNativeSize();
        }
        m_masteryName?.Text = m_badgeIcons?.GetMasteryName(level) ?? "";
    }

    private static string ChooseMessage(GubRaceID race)
    {
        // Asked first, so this text wins when both limits are reached.
        if (MasteryManager.IsGubMaxPossibleMastery(race))
            return "MRL_STR_NEW_GUB_RANK_POSSIBLE_MAX_TEXT";
        return MasteryManager.IsGubMaxMastery(race) ? "MRL_STR_NEW_GUB_RANK_LOCAL_MAX_TEXT" : "MRL_STR_NEW_GUB_RANK_MORE_LEVELS_TEXT";
    }
}
