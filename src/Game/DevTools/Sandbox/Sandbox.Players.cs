/*
 * Keeps the list's entries and the battle's players in step, joined by player number. A race
 * dragged over the list adds an empty entry at the end; dropping it there calls
 * OnPlayerManagerCreated, dropping it on a filled entry calls OnPlayerManagerChanged, and leaving
 * removes the empty entry again. Human status, settings and deletion also go by that number. Each
 * number in m_playersManagers must have a player in GameManager, since several methods look it up
 * without a null check.
 */
namespace Mirelo;

// The list of players: races are dragged into it, one of them may be the human.
public partial class Sandbox
{
    public SceneObject m_playersManagersContainer = null!;
    public ScrollView m_playersScroll = null!;
    public SandboxGubSettings m_gubSettings = null!;
    public Template<SandboxPlayerManager> m_playerManagerPrefab = null!;

    /// <summary>
    /// Keyed by player number, not by place in the list. An empty entry isn't in it, so Count is
    /// the number of real players.
    /// </summary>
    private readonly Dictionary<int, SandboxPlayerManager> m_playersManagers = [];

    /// <summary>The player's number; -1 when there is none.</summary>
    public int humanIndex { get; private set; } = -1;

    public PlayerManager? Human => FindPlayer(humanIndex);

    /// <summary>
    /// Fails on an empty list, so callers need an entry to be there. New players rely on the empty
    /// entry being the last child.
    /// </summary>
    private SandboxPlayerManager LastEntry => m_playersManagersContainer.Children[^1].Get<SandboxPlayerManager>()!;

    /// <summary>At most one player is human; who was it before becomes an aggressive computer player.</summary>
    public void OnHumanValueChanged(int index, bool value, AIBehaviour behaviour)
    {
        foreach (var (number, entry) in m_playersManagers)
        {
            // Every entry is visited, so the former human is switched off in the same pass that
            // switches on the new one. The behaviour passed in counts only when value is false.
            var player = FindPlayer(number)!;
            if (number == index)
                SetHuman(entry, player, value, behaviour);
            else if (player.playerInfo.human)
                SetHuman(entry, player, false, AIBehaviour.Aggressive);
        }
        humanIndex = value ? index : -1;
    }

    public void OnPlayerManagerPointerEnter()
    {
        // The limit also guards OnPlayerManagerCreated, whose search for a free number would throw
        // if all were taken.
        if (CurrentDragType() != SandboxDraggedObject.Type.GubSelection || m_playersManagers.Count >= BattleLayers.MostPlayers)
            return;
        m_playerManagerPrefab.Instantiate(m_playersManagersContainer);
        ScrollToEnd();
    }

    public void OnPlayerManagerPointerExit()
    {
        if (CurrentDragType() == SandboxDraggedObject.Type.GubSelection)
            RemoveEmptyEntry();
    }

    /// <summary>Something was dropped on the list or on one of its entries.</summary>
    public void OnPlayerManagerDrop(bool forced)
    {
        // An entry marks itself as filled before it calls this. A drop on the empty entry
        // therefore keeps it, while a drop on an older one clears away the unused entry at the
        // end.
        if (!forced && CurrentDragType() == SandboxDraggedObject.Type.GubSelection)
            RemoveEmptyEntry();
    }

    /// <summary>The last entry becomes a player of its own, with the lowest free number: Gubs of each number have their own layer.</summary>
    public void OnPlayerManagerCreated(GubRaceID race)
    {
        // With 0 and 2 in use, the new player gets 1; a deleted player's number is given out
        // again.
        var number = Enumerable.Range(0, BattleLayers.MostPlayers).First(free => !m_playersManagers.ContainsKey(free));
        var info = new MatchInfo.PlayerInfo { index = number, nickname = Hub.GubsData.GetTitle(race) };
        SetRace(info, race);
        GameManager.Instance!.CreatePlayerManager(Object, info);
        LastEntry.index = number;
        m_playersManagers[number] = LastEntry;
    }

    public void OnPlayerManagerChanged(int index, GubRaceID race)
    {
        var player = FindPlayer(index)!;
        // The Gubs alive are killed before the race changes; the configuration is then worked out
        // from the new race. SetRace puts in a new MMRInfo, so a level chosen earlier is lost.
        GameManager.Instance!.KillPlayer(player);
        SetRace(player.playerInfo, race);
        player.CalcConfiguration();
        player.ForgetRace();
        player.AIAgent?.behaviour = AIBehaviour.Aggressive;
    }

    /// <summary>Opens the settings of a player, or closes them when they are open already.</summary>
    public void OnGubSettingsRequest(int index)
    {
        foreach (var entry in m_playersManagers.Values)
            entry.SetHighlighted(false);
        var panel = m_gubSettings.Object;
        if (panel.ActiveSelf && m_gubSettings.index == index)
        {
            panel.SetActive(false);
            return;
        }
        panel.SetActive(true);
        m_gubSettings.Setup(index, FindPlayer(index)!);
        m_playersManagers[index].SetHighlighted(true);
    }

    /// <summary>Removes the player whose settings are open.</summary>
    public void OnDeletingRequested()
    {
        // The panel's index names the player. It has to be looked up before it leaves the
        // GameManager's list, and humanIndex is cleared so that it doesn't point to a deleted
        // player.
        var index = m_gubSettings.index;
        if (index == humanIndex)
            humanIndex = -1;
        m_playersManagers.Remove(index, out var entry);
        entry!.Object.Destroy();
        var player = FindPlayer(index)!;
        GameManager.Instance!.GetPlayerManagerList().Remove(player);
        player.Object.Destroy();
        m_gubSettings.Object.SetActive(false);
    }

    private static PlayerManager? FindPlayer(int index) => GameManager.Instance?.GetPlayerManager(index);

    private static void SetRace(MatchInfo.PlayerInfo info, GubRaceID race)
    {
        info.mmrInfo = new MMRManager.MMRInfo { gubRaceId = race };
        info.gubColorPreset = GubLoadingInfo.GetHumanColorPreset(race)!;
        info.battleSettings = Hub.GubsData.GetGubBattleSettings(race, 0, isNightmare: false);
    }

    /// <summary>
    /// The human flag is set after the AI is removed but before a new one is created, so CreateAI
    /// already finds a computer player.
    /// </summary>
    private static void SetHuman(SandboxPlayerManager entry, PlayerManager player, bool isHuman, AIBehaviour behaviour)
    {
        entry.SetHumaned(isHuman);
        if (isHuman)
            player.RemoveAI();
        player.playerInfo.human = isHuman;
        if (!isHuman)
            player.CreateAI(behaviour);
    }

    /// <summary>
    /// Does by hand what a drop does. The race must be set before Add, which passes it on, and as
    /// no player exists yet the new one gets number 0, which is then made human.
    /// </summary>
    private void AddFirstPlayer()
    {
        if (Hub.GubsData.GetGubsCount() == 0)
            return;
        var entry = m_playerManagerPrefab.Instantiate(m_playersManagersContainer);
        entry.gubRaceId = Hub.GubsData.GetGubsIDs()[0];
        entry.InitGubVisual(entry.gubRaceId);
        entry.Add(forced: true);
        OnHumanValueChanged(0, true, AIBehaviour.Passive);
    }

    private void RemoveEmptyEntry()
    {
        // Only the last entry can be empty, and a filled one is left alone, so calling this twice
        // does no harm to players.
        if (m_playersManagersContainer.Children.Count == 0 || LastEntry.IsInited())
            return;
        LastEntry.Object.Destroy();
        ScrollToEnd();
    }

    private void ScrollToEnd() => Run(ScrollToEndRoutine());

    private System.Collections.IEnumerator ScrollToEndRoutine()
    {
        // The list has just gained or lost an entry; the position is set only once the frame has
        // ended.
        yield return Wait.EndOfFrame;
        m_playersScroll.NormalizedPosition = Vector2.Zero;
    }
}
