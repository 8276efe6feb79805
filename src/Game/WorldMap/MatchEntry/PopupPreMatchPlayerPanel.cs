/*
 * Shows the battle's difficulty as texts, plate and bar, and below that logic builds the player's
 * Gub with its title and power. Init runs the two halves one after the other and they share no
 * state, so a difficulty without visual data still leaves the Gub shown.
 */
namespace Mirelo;

/// <summary>The player's Gub with its power, and how hard the battle will be for it.</summary>
public class PopupPreMatchPlayerPanel : Component
{
    public UiRect m_gubContainer = null!;
    public Label m_powerText = null!;
    public Label m_gubTitle = null!;
    public string m_gubTitleLocalizationId = "";

    public Label m_difficultyTitle = null!;
    public Label m_diffcultyDescr = null!;

    /// <summary>Identifiers in which {0} stands for the difficulty.</summary>
    public string m_difficultyTitleStringKey = "";
    public string m_difficultyDescrStringKey = "";

    public Plate m_difficultyPlate = null!;
    /// <summary>
    /// Searched from the front, so the first entry for a difficulty wins; each difficulty that can
    /// occur needs one.
    /// </summary>
    public List<DifficultyVisual> m_difficultyVisualList = [];
    public DifficultyBar m_difficultyBar = null!;

    public record DifficultyVisual(Difficulty difficulty, PlateStyle plate);

    public void Init(Difficulty difficulty, MatchInfo.PlayerInfo player)
    {
        InitDifficultyElements(difficulty);
        InitGubElements(player);
    }

    private void InitDifficultyElements(Difficulty difficulty)
    {
        var id = DifficultyHelper.GetDifficultyId(difficulty);
        // An empty id is only logged: both texts are still set, from keys formatted with that
        // empty id.
        if (id == "")
            Log.Error($"invalid enum value: {difficulty}");
        m_difficultyTitle.Say(string.Format(m_difficultyTitleStringKey, id));
        m_diffcultyDescr.Say(string.Format(m_difficultyDescrStringKey, id));
        // When no entry matches, the texts above are already set, but the plate and the bar keep
        // their previous look.
        if (m_difficultyVisualList.Find(visual => visual.difficulty == difficulty) is not { } look)
        {
            Log.Error($"Couldn't find visual data for {difficulty}");
            return;
        }
        m_difficultyPlate.Style = look.plate;
        m_difficultyBar.Init(difficulty);
    }

    private void InitGubElements(MatchInfo.PlayerInfo player)
    {
        // The race is the currently selected Gub, while level and artefacts come from the player
        // data passed in. Both must describe the same Gub, or the power shown mixes two of them.
        var race = MetagameInfo.Instance.PlayerGubSelected;
        GubFactory.CreateUIGub(race, m_gubContainer.Object, GubLoadingInfo.GetHumanColorPreset(race));
        m_gubTitle.Say(m_gubTitleLocalizationId);
        var stats = MetagameInfo.Instance.GubsData.GetGubBattleSettings(race, player.mmrInfo.gubLevel, isNightmare: false);
        if (player.installedArtefacts.Count > 0)
            stats = PassiveArtefactEffectManager.ModifyBattleStats(stats, player.installedArtefacts);
        m_powerText.Text = $"<sprite=5> {stats.power}";
    }
}
