namespace Mirelo;

/// <summary>
/// The developers' battlefield, to try things and to film them. While it exists, battles have no rules, rewards or prices.
/// Arenas, Gubs and spells lie in the lists of its tabs; races are dragged among the players, players' Gubs and spells into the
/// arena. Nothing of it is saved.
/// </summary>
public partial class Sandbox : Component
{
    private static readonly AppWide<Sandbox> s_instance = new();

    private static readonly string[] s_tabs = ["Arenas", "Gubs", "Spells"];

    public NavigationTab m_navigationTab = null!;
    public SceneObject m_scrollContainer = null!;
    public SceneObject m_arenaContainer = null!;
    public CameraControllerGame m_cameraController = null!;
    public Canvas m_canvas = null!;
    public Template<SandboxArenaUIContainer> m_arenaUIContainer = null!;
    public Template<SandboxGubUIContainer> m_gubUIContainer = null!;
    public Template<SandboxSpellUIContainer> m_spellUIContainer = null!;

    /// <summary>What stands in the scene now.</summary>
    public Arena? arena;

    public static Sandbox? instance { get => s_instance.Current; private set => s_instance.Current = value; }

    private static MetagameInfo Hub => MetagameInfo.Instance;

    public void ChooseTab(int index)
    {
        m_navigationTab.SelectButtonTab(index);
        m_scrollContainer.DestroyChildren();
        switch (index)
        {
            case 0: ListArenas(); break;
            case 1: Hub.GubsData.GetGubsIDs().ForEach(race => m_gubUIContainer.Instantiate(m_scrollContainer).Setup(race)); break;
            case 2: SpellSettings.GetSpellIDs().ForEach(spell => m_spellUIContainer.Instantiate(m_scrollContainer).Setup(spell, null)); break;
        }
    }

    /// <summary>The battle gives the camera its bounds.</summary>
    public void SelectArena(WorldID worldId, int arenaIndex)
    {
        m_cameraController.GameCamera.Position = Vector2.Zero;
        arena.OrNull()?.Discard();
        arena = (Hub.WorldsData.GetWorldArenaObject(worldId, arenaIndex) as ArenaTemplate)?.CreateArena(m_arenaContainer);
        GameManager.Instance?.SetArena(arena);
    }

    public void OnBootSceneButtonPressed() => Scenes.Load(LoadingController.MainMenu);

    protected override void OnCreated()
    {
        instance = this;
        Localization.Initialize();
        _ = LocalSettings.instance;
        // Whatever was chosen for the next match: the arenas here are classic ones.
        GameModeManager.Instance.Clear();
        Hub.CleanCurrentArena();
    }

    protected override void OnStart()
    {
        m_navigationTab.RefreshItems(s_tabs);
        for (var i = 0; i < s_tabs.Length; i++)
        {
            var index = i;
            m_navigationTab.GetButton(i)!.Clicked += () => ChooseTab(index);
        }
        ChooseTab(0);
        m_gubSettings.Object.SetActive(false);
        SelectArena(Hub.WorldsData.GetWorldIdByIndex(0), 0);
        AddFirstPlayer();
        GameManager.Instance?.InitInSandbox();
        OnGoToRegularMode();
    }

    private void ListArenas()
    {
        foreach (var world in Hub.WorldsData.GetWorldsIds())
            for (var i = 0; i < Hub.WorldsData.GetArenasCount(world); i++)
                m_arenaUIContainer.Instantiate(m_scrollContainer).Setup(world, i);
    }
}
