namespace Mirelo;

/// <summary>
/// One player of a battle, human or computer: its Gubs, mana, spells, artefacts and what it has done so far.
/// The battle manager makes it, calls <see cref="Init"/> and <see cref="SpawnFirstGubs"/>, and then drives it each frame
/// and each fixed step; the player drives its Gubs.
/// </summary>
public partial class PlayerManager : Component
{
    private readonly List<Gub> m_deltaAliveGubs = [];
    private GameGubFactory? m_gubFactory;
    private GubReproductionRateController? m_gubReproductionRateController;
    private AIAgent? m_aiAgent;

    public MatchInfo.PlayerInfo playerInfo { get; private set; } = null!;

    /// <summary>What the race can do at its level.</summary>
    public PlayerConfiguration playerConfiguration { get; private set; } = null!;

    /// <summary>0 is the human.</summary>
    public int index => playerInfo.index;

    public GubRaceID GubRaceID => playerInfo.mmrInfo.gubRaceId;

    public GubBattleSettings GetBattleSettings => playerInfo.battleSettings;

    public GubColorPreset GetGubColorPreset => playerInfo.gubColorPreset;

    public AIAgent? AIAgent => playerInfo.human ? null : m_aiAgent.OrNull();

    public int layer => BattleLayers.GubPlayer(index);

    public int opaqueGhostLayer => BattleLayers.GhostGubOpaque(index);

    /// <summary>The layers of all other players' Gubs.</summary>
    public int otherGubsLayer
    {
        get
        {
            var mask = 0;
            foreach (var player in GameManager.Instance?.GetPlayerManagerList() ?? [])
                if (player != this)
                    mask |= 1 << player.layer | 1 << player.opaqueGhostLayer;
            return mask;
        }
    }

    public void Init(MatchInfo.PlayerInfo playerInfo)
    {
        DeadTicks = long.MaxValue;
        this.playerInfo = playerInfo;
        m_spellCastingDisabled.SetAggregationFunction((disabled, entry) => disabled || entry);
        CalcConfiguration();
        var rates = DebugSettings.RubberBanding() ? GubReproductionRateControllersDatabase.instance : null;
        m_gubReproductionRateController = rates?.CreateReproductionRateControllerForRace(GubRaceID);
        if (m_gubReproductionRateController != null)
        {
            m_gubReproductionRateController.Initalize();
            m_gubReproductionRateController.Object.SetParent(Object);
        }
        if (!playerInfo.human)
            CreateAI(index == 1 && !Sandbox.instance.IsAlive() ? AIBehaviour.Passive : AIBehaviour.Aggressive);
    }

    public void CalcConfiguration()
    {
        var rating = playerInfo.mmrInfo;
        playerConfiguration = MetagameInfo.Instance.GubsData.CalcPlayerConfiguration(rating.gubRaceId, rating.gubLevel, rating.isNightmare, !playerInfo.human);
        playerConfiguration.SetMaxManaPoints(Settings.general.maxMana + playerInfo.maxManaBonus);
        m_spells = playerConfiguration.GetSpellIds().ToDictionary(id => id, SpellFactory.CreateSpell);
        CreateActiveArtefacts();
        // Those who only show something in a popup have no name.
        if (playerInfo.nickname == "")
            return;
        var stats = playerInfo.battleSettings is { } s ? $"power {s.power} attack {s.attack} defence {s.defence}" : "missing";
        Log.Info($"[gameplay] player {playerInfo.nickname} combat stats: {stats}");
    }

    public void CreateAI(AIBehaviour behaviour)
    {
        RemoveAI();
        m_aiAgent = GameManager.Instance?.GetAIAgent;
        if (m_aiAgent == null)
            return;
        m_aiAgent.Object.SetParent(Object);
        m_aiAgent.playerIndex = index;
        m_aiAgent.behaviour = behaviour;
    }

    public void RemoveAI()
    {
        if (m_aiAgent.IsAlive())
            m_aiAgent.Object.Destroy();
        m_aiAgent = null;
    }

    public void PlayerUpdate()
    {
        if (GameManager.Instance is { IsPaused: false })
        {
            foreach (var artefact in m_activeArtefacts.Values)
                artefact.UpdateTimers();
            RegenerateMana();
            m_spellCastingDisabled.Update();
            UpdateSpawnSound();
        }
        UpdateGubs();
        foreach (var artefact in m_activeArtefacts.Values)
            artefact.UpdateLogic();
        ShowCastingBlock();
    }

    public void PlayerFixedUpdate()
    {
        ForgetOldManaBonus();
        // Young ones that are born meanwhile begin with the next step; whoever leaves the list makes it shorter.
        var count = m_aliveGubs.Count;
        for (var i = 0; i < count && i < m_aliveGubs.Count; i++)
            m_aliveGubs[i].GubFixedUpdate();
    }

    protected override void OnStart() => SetStartMana();

    protected override void OnDestroyed() => OnGubCountChanged = null;

    private void UpdateGubs()
    {
        m_deltaAliveGubs.Clear();
        m_deltaAliveGubs.AddRange(m_aliveGubs);
        m_deltaAliveGubs.AddRange(m_unteamedGubs);
        foreach (var gub in m_deltaAliveGubs)
            if (gub.IsAlive())
                gub.GubUpdate();
    }
}
