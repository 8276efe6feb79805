/*
 * Fills one card from a player's match info. Setup does the work in a single pass: it creates the
 * Gub's icon, looks up rarity and titles in the shared GubsData, and passes race and level on to
 * the mastery bar and the artefact container. ShowMood acts on the icon that Setup keeps, so it
 * has an effect only after Setup.
 */
namespace Mirelo;

/// <summary>Somebody who takes part in a match: the player's name, and the Gub with its level, mastery and artefacts.</summary>
public class ShortGubCard : Component
{
    public Plate m_plate = null!;
    public Func<GubRarity, PlateStyle> m_plateOfRarity = null!;
    public Label m_levelText = null!;

    /// <summary>Its name stands in the level's text for the number.</summary>
    public LocalizationVariable m_levelStrVar = null!;

    public Label m_playerName = null!;
    public Label m_gubName = null!;
    public UiRect m_gubContainer = null!;
    public SceneObject m_outline = null!;
    public Label m_powerRating = null!;
    public Func<GubRarity, Color> m_powerColor = null!;
    public GubMasteryProgressBar m_masteryProgressBar = null!;
    public SceneObject m_winVisuals = null!;
    public ArtefactVisualContainer m_artefactVisualContainer = null!;
    public Image m_tribeIcon = null!;
    public ArtefactVisualSettings m_artefactVisualSettings = null!;

    /// <summary>
    /// Null until Setup has run; ShowMood then does nothing.
    /// </summary>
    private GubIcon? m_icon;

    public void Setup(MatchInfo.PlayerInfo player, bool hasWon)
    {
        var (gubs, race, level) = (MetagameInfo.Instance.GubsData, player.mmrInfo.gubRaceId, player.mmrInfo.gubLevel);
        m_icon = GubFactory.CreateUIGub(race, m_gubContainer.Object, player.gubColorPreset);
        var rarity = gubs.GetGubRarity(race);
        m_plate.Style = m_plateOfRarity(rarity);
        m_playerName.Text = player.nickname;
        m_gubName.Text = gubs.GetTitle(race);
        // Levels count from zero but are shown from one: level 4 with a highest level of 9 reads
        // "5/10".
        m_levelText.Word(() => Localization.GetTranslation("MRL_STR_GUB_CARD_LEVEL").Replace(m_levelStrVar.name, $"{level + 1}/{gubs.GetMaxLevel(race) + 1}"));
        // Battle settings that come with the player win; only without them is the power worked out
        // from race and level.
        var power = player.battleSettings ?? gubs.GetGubBattleSettings(race, level, false);
        m_powerRating.Text = $"<sprite=5> {power.power}";
        m_powerRating.Face = m_powerColor(rarity);
        m_masteryProgressBar.SetValue(race, player.masteryOverride, level);
        m_winVisuals.SetActive(hasWon);
        // A tribe without settings yields a null sprite instead of an exception.
        m_tribeIcon.Sprite = m_artefactVisualSettings.GetTribeSettings(gubs.GetArtefactStats(race, -1, false, !player.human).tribe)?.sprite;
        ShowPlayerOutline(player.human);
        m_artefactVisualContainer.InitGameplayData(race, level, player.installedArtefacts, player.human);
    }

    /// <summary>The first jumps for joy, the beaten weeps.</summary>
    public void ShowMood(bool isFirst, bool isBeaten)
    {
        if (m_icon != null)
            (m_icon.Celebrates, m_icon.IsSad) = (isFirst, isBeaten);
    }

    public void ShowPlayerOutline(bool shown) => m_outline.SetActive(shown);
}
