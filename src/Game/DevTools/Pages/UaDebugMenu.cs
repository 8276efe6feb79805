/*
 * Collects the options of a test battle in fields and turns them into MatchSettings when the game
 * is started. Construct binds the widgets to those fields, so choices last as long as this page
 * object. StartGame copies them into the settings, adds custom artefacts through Equip and hands
 * LoadGameplayScene to the loading controller. That routine replaces the current arena and then
 * opens either the battle or the matchmaking scene.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Sets up battles for recordings: who fights, with which artefacts, and how fast the player's mana grows.</summary>
public class UaDebugMenu : ADebugMenu
{
    private const int m_maxEnemiesCount = 2;

    private readonly EnemyInfo m_player = new();
    /// <summary>
    /// Needs at least m_maxEnemiesCount entries: Construct and StartGame index it up to that
    /// number, so a higher limit needs another entry here.
    /// </summary>
    private readonly List<EnemyInfo> m_enemies = [new() { race = GubRaceID.Origin }, new() { race = GubRaceID.Balloon }];
    private List<string> m_artefactIds = [];
    private int m_enemiesCount = 2;
    private float m_multiplicationRate = 1;
    private bool m_skipMatchmakingScreen;

    private static MetagameInfo Hub => MetagameInfo.Instance;

    public override string Name() => "UA Build Options";

    public override void Construct(IContainer container)
    {
        // Filled before the sections are built, because the artefact dropdowns in them take their
        // choices from this list.
        m_artefactIds = [.. Settings.artefacts.Select(artefact => artefact.id)];
        container.Button("Sandbox").HideMenuOnClick().OnClick(() => Scenes.Load("SandboxScene"));
        container.Button("Toggle UI visibility").OnClick(InvisibleUI.ToggleInvisible);
        container.Separator();
        container.Section("Human player", section => ConstructArtefacts(section, m_player));
        for (var i = 0; i < m_maxEnemiesCount; i++)
        {
            // A for loop has one variable for all its rounds. Without this copy, both lambdas
            // would later see i as 2, and m_enemies[2] is out of range.
            var index = i;
            // Sections are made for the highest count and shown by condition: with a count of 1,
            // index 0 passes and index 1 doesn't. A hidden enemy keeps its choices and has them
            // again when the count goes back up.
            container.ShowIf(() => index < m_enemiesCount, block => block.Section($"Enemy #{index + 1}", section => ConstructEnemy(section, m_enemies[index])));
        }
        container.Label("Gub multiplication rate:");
        container.FloatSlider(m_multiplicationRate).MinMax(0, 3).ShowValue(true, 2).OnValueChanged(rate => m_multiplicationRate = rate);
        container.Label("Enemies count:");
        container.IntSlider(m_enemiesCount).MinMax(0, m_maxEnemiesCount).OnValueChanged(count => m_enemiesCount = count);
        container.CheckBox("Skip matchmaking screen", m_skipMatchmakingScreen).OnValueChanged(skip => m_skipMatchmakingScreen = skip);
        container.Button("Start Game").HideMenuOnClick().OnClick(StartGame);
    }

    private void ConstructEnemy(IContainer container, EnemyInfo enemy)
    {
        container.Dropdown(() => enemy.race).OnValueChanged(race => enemy.race = race);
        ConstructArtefacts(container, enemy);
    }

    private void ConstructArtefacts(IContainer container, EnemyInfo participant)
    {
        container.CheckBox("With custom artefacts", () => participant.withCustomArtefacts).OnValueChanged(with => participant.withCustomArtefacts = with);
        container.ShowIf(() => participant.withCustomArtefacts, block =>
        {
            block.ShowForEach(participant.customArtefacts, (row, artefact) => ConstructArtefact(row, participant, artefact), withBackground: true).ShowEverything(true);
            block.Button("Add New Artefact").OnClick(() => participant.customArtefacts.Add(new EnemyArtefact()));
        });
    }

    /// <summary>A new entry has no id yet; the dropdown gives it the first one as soon as it shows.</summary>
    private void ConstructArtefact(IContainer container, EnemyInfo participant, EnemyArtefact artefact)
    {
        var ids = container.Dropdown(() => artefact.id, m_artefactIds);
        // Levels count from 0 here, while the label below adds 1. If GetMaxLevel gives 4, the
        // slider runs from 0 to 4 and the label from 1 to 5, which is why the slider's own value
        // stays hidden.
        var level = container.IntSlider(() => artefact.level).MinMax(0, HighestLevel()).ShowValue(false).OnValueChanged(value => artefact.level = value);
        ids.OnValueChanged(id =>
        {
            artefact.id = id;
            // The upper bound was worked out once, for the former id. Another artefact may have
            // another highest level, so the range is set again after the id has changed.
            level.MinMax(0, HighestLevel());
        });
        container.LabelValue("Level", () => artefact.level + 1);
        container.Horizontal(row =>
        {
            for (var i = 0; i < 3; i++)
                row.Label("");
            row.Button("X").OnClick(() => participant.customArtefacts.Remove(artefact));
        });

        int HighestLevel() => ArtefactManager.Instance.GetMaxLevel(artefact.id);
    }

    /// <summary>
    /// Only the first m_enemiesCount enemies go into the battle: with a count of 1 the pool holds
    /// the race of enemy #1 alone. The load routine has to be set before Load is called.
    /// </summary>
    private void StartGame()
    {
        var settings = new MatchSettings
        {
            spellsIdsAvailable = Hub.PlayerProgress.GetUnlockedSpellsForGub(Hub.PlayerGubSelected, -1, isNightmare: false),
            numEnemies = m_enemiesCount,
            neededGubsToWin = Settings.general.gubsVictoryAmount,
            gubPointMultiplicationRate = m_multiplicationRate,
            enemiesPool = [.. m_enemies.Take(m_enemiesCount).Select(enemy => enemy.race)],
            forceUniqueRaces = true,
        };
        Equip(settings, m_player, 0);
        // Number 0 is the human, so the enemy at place i of the list plays as i + 1.
        for (var i = 0; i < m_enemiesCount; i++)
            Equip(settings, m_enemies[i], i + 1);
        Hub.SetIsLeaderboardMatch(false);
        LoadingController.Instance.SetLoadRoutine(LoadGameplayScene(settings));
        LoadingController.Instance.Load();
    }

    private static void Equip(MatchSettings settings, EnemyInfo participant, int playerIndex)
    {
        // Artefacts entered earlier stay in the list when the box is cleared, but they don't reach
        // the settings.
        if (!participant.withCustomArtefacts)
            return;
        // The slot is the place in the list, given before OfType drops nulls. If the second of
        // three artefacts yields null, the others keep slots 0 and 2.
        var artefacts = participant.customArtefacts.Select((artefact, slot) => ArtefactManager.Instance.GetGameplayData(artefact.id, artefact.level, slot));
        settings.customEquippedArtefacts.Add(new() { playerIndex = playerIndex, artefacts = [.. artefacts.OfType<MatchInfo.GameplayArtefactData>()] });
    }

    /// <summary>
    /// An iterator, so nothing in it runs until the loading controller steps through it. The enemy
    /// count was fixed in the settings by then, whereas the matchmaking check box is read only
    /// here.
    /// </summary>
    private IEnumerator LoadGameplayScene(MatchSettings settings)
    {
        yield return Wait.EndOfFrame;
        // The old arena goes before the new one is created from the settings; preparing the match
        // and loading the scene come after both.
        Hub.CleanCurrentArena();
        Hub.CreateArena(settings);
        // Nobody needs to be searched for a battle without enemies.
        var isSearchSkipped = m_skipMatchmakingScreen || settings.numEnemies == 0;
        if (isSearchSkipped)
            MatchPreparer.Prepare();
        yield return Scenes.Load(isSearchSkipped ? "GameplayScene" : "MatchMakingScene");
    }

    /// <summary>One who takes part in the battle.</summary>
    public class EnemyInfo
    {
        /// <summary>The human keeps the selected one.</summary>
        public GubRaceID race;
        public bool withCustomArtefacts;
        public readonly List<EnemyArtefact> customArtefacts = [];
    }

    /// <summary>
    /// A class without its own equality, so the X button removes exactly its own row, even if
    /// another row has the same id and level.
    /// </summary>
    public class EnemyArtefact
    {
        public string id = "";
        public int level;
    }
}
