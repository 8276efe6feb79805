/*
 * Plays the clip that belongs to a difficulty and, if m_addText is set, writes its name. Other
 * code can call Init with a difficulty it knows. With m_listenToEvents on, the bar also drives
 * itself: OnStart shows the selected cell, and later both selection events lead to Follow, which
 * shows or hides the container and calls Init again.
 */
namespace Mirelo;

/// <summary>Shows how hard a battle is. On the main menu it follows the selected cell of the map.</summary>
public class DifficultyBar : Component
{
    public List<DifficultyVisualSetting> m_visuals = [];
    public ClipPlayer m_animation = null!;

    public bool m_addText;
    public Label? m_difficultyText;

    public bool m_listenToEvents;
    public SceneObject? m_visualContainer;

    public record DifficultyVisualSetting(Difficulty difficulty, Clip difficultyAnimation);

    public void Init(Difficulty difficulty)
    {
        // Without a setting for this difficulty the previous clip and text stay as they were.
        if (m_visuals.Find(setting => setting.difficulty == difficulty) is not { } visual)
        {
            Log.Error($"Couldn't find DifficultyVisualSetting for {difficulty}");
            return;
        }
        m_animation.DefaultClip = visual.difficultyAnimation;
        m_animation.Play();
        if (m_addText)
            m_difficultyText?.Word(() => DifficultyHelper.GetDifficultyName(difficulty));
    }

    protected override void OnCreated()
    {
        if (!m_listenToEvents)
            return;
        // Also while it is hidden, or it would never come back.
        this.HearAlways<OnHexMapSelectedCellChanged>(OnSelectedCellChanged);
        this.HearAlways<OnHexMapUpdatePlayButtonSelectedCellChanged>(OnSelectedByTheMap);
    }

    protected override void OnStart()
    {
        if (!m_listenToEvents)
            return;
        if (HexMapProgress.GetSelectedMapConfig() is { } cell)
            Init(MatchComplexityHelper.GetMatchDifficulty(cell));
        else
            Log.Error("Couldn't find the selected cell - how did this happen?");
    }

    private void OnSelectedCellChanged(OnHexMapSelectedCellChanged message) => Follow(message.to);

    /// <summary>
    /// The cell is read from the saved progress and not from the message, so the selection must be
    /// stored before this event is raised.
    /// </summary>
    private void OnSelectedByTheMap(OnHexMapUpdatePlayButtonSelectedCellChanged message) => Follow(HexMapProgress.GetSelectedMapConfig());

    private void Follow(HexMapCellConfig? cell)
    {
        // No cell, a switched-off prematch flow or an unrated battle hides the container and
        // leaves the clip alone. A true result implies a cell, which the later null-forgiving mark
        // relies on.
        var isRated = cell != null && HexMapSettings.IsPrematchFlowEnabled && HexMapHelper.IsBattleRated(cell);
        m_visualContainer?.SetActive(isRated);
        if (isRated)
            Init(MatchComplexityHelper.GetMatchDifficulty(cell!));
    }
}
