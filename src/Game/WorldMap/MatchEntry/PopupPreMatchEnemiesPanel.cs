/*
 * Fills the opponents' part of the pre-battle popup, with the Init overload deciding the layout.
 * PopupPreMatch passes a list when the enemies are known and a power range otherwise; a third
 * overload hands races and a range to PossibleEnemies. Call one overload once per panel: enemies
 * are added without removing earlier ones, and only the third overload touches m_possibleEnemies,
 * by switching it on.
 */
namespace Mirelo;

/// <summary>
/// The opponents: each with name and power where they are fixed, else who they may be, or only how strong. One of the three is
/// chosen when the panel is new.
/// </summary>
public class PopupPreMatchEnemiesPanel : Component
{
    public Label m_headerText = null!;
    public string m_headerKnownEnemiesStringKey = "";

    /// <summary>Makes the place of one known enemy.</summary>
    public Template<PopupPreMatchEnemy> m_enemyTemplate = null!;
    public RowLayout m_knownEnemiesContainer = null!;

    public EnemiesDisplaySettings m_displaySettings = null!;

    public string m_headerPossibleEnemiesStringKey = "";
    public PossibleEnemies m_possibleEnemies = null!;

    public SceneObject m_onlyPowerContainer = null!;
    public Label m_onlyPower = null!;

    public void Init(List<MatchInfo.PlayerInfo>? enemies)
    {
        // Null is logged and leaves the panel as it stood; an empty list is accepted and gives the
        // header with no enemies below it.
        if (enemies == null)
        {
            Log.Error("enemiesData is null");
            return;
        }
        m_headerText.Say(m_headerKnownEnemiesStringKey);
        m_onlyPowerContainer.SetActive(false);
        // Without display settings for this count, the container keeps the spacing and scale it
        // already has, and the enemies are still added.
        if (enemies.Count > 0 && m_displaySettings.GetDisplaySettings(enemies.Count) is { } display)
        {
            m_knownEnemiesContainer.Spacing = display.spacing;
            m_knownEnemiesContainer.Object.LocalScale = new Vector2(display.enemyContainerScale);
        }
        foreach (var enemy in enemies)
            m_enemyTemplate.Instantiate(m_knownEnemiesContainer.Object).Init(enemy);
    }

    public void Init(int minPower, int maxPower)
    {
        m_onlyPowerContainer.SetActive(true);
        m_headerText.Say("MRL_STR_ENEMY_POWER");
        m_onlyPower.Text = PowerText(minPower, maxPower);
    }

    /// <summary>
    /// Null returns before anything changes. An empty list still shows the power range, since
    /// PossibleEnemies.Show sets that text before it looks at the races.
    /// </summary>
    public void Init(List<GubRaceID>? possibleEnemies, int minPower, int maxPower)
    {
        if (possibleEnemies == null)
        {
            Log.Error("possibleEnemies is null");
            return;
        }
        m_headerText.Say(m_headerPossibleEnemiesStringKey);
        m_onlyPowerContainer.SetActive(false);
        m_possibleEnemies.Object.SetActive(true);
        m_possibleEnemies.Show(possibleEnemies, PowerText(minPower, maxPower));
    }

    /// <summary>
    /// Equal bounds collapse into one number: 120 and 120 give "120" after the icon, 120 and 150
    /// give "120 - 150". The bounds are not sorted, so the caller passes the lower one first.
    /// </summary>
    private static string PowerText(int min, int max) => min == max ? $"<sprite=5> {min}" : $"<sprite=5> {min} - {max}";
}

/// <summary>One of the opponents that are fixed for a cell.</summary>
public class PopupPreMatchEnemy : Component
{
    public UiRect m_gubContainer = null!;
    public Label m_powerText = null!;
    public Label m_nickText = null!;

    public void Init(MatchInfo.PlayerInfo enemy)
    {
        GubFactory.CreateUIGub(enemy.mmrInfo.gubRaceId, m_gubContainer.Object, GubLoadingInfo.GetEnemyColorPreset(enemy.mmrInfo.gubRaceId));
        m_nickText.Text = enemy.nickname;
        m_powerText.Text = $"<sprite=5> {GetEnemyPower(enemy)}";
    }

    /// <summary>
    /// Power comes from the race's settings at the enemy's level, passed through the artefact
    /// modifiers only if some are installed. PopupPreMatchPlayerPanel computes the player's power
    /// the same way; change both together or the two numbers stop being comparable.
    /// </summary>
    private static int GetEnemyPower(MatchInfo.PlayerInfo enemy)
    {
        var stats = MetagameInfo.Instance.GubsData.GetGubBattleSettings(enemy.mmrInfo.gubRaceId, enemy.mmrInfo.gubLevel, isNightmare: false);
        return (enemy.installedArtefacts.Count > 0 ? PassiveArtefactEffectManager.ModifyBattleStats(stats, enemy.installedArtefacts) : stats).power;
    }
}
