using System.Collections;

namespace Mirelo;

/// <summary>A match put together by hand; the choice is remembered. The map takes its place when it comes.</summary>
public class FreeMatch
{
    public const int MostOpponents = 3;

    private const string ModeKey = "FreeMatch_Mode";
    private const string ArenaKey = "FreeMatch_Arena";
    private const string OpponentsKey = "FreeMatch_Opponents";
    private const string ArtefactKey = "FreeMatch_Artefact";

    private GameModeType m_mode;

    public FreeMatch()
    {
        // The last match may have been played with a Gub that only another version knows.
        var (selected, races) = (MetagameInfo.Instance.PlayerGubSelected, MetagameInfo.Instance.GubsData.GetGubsIDs());
        Race = races.Contains(selected) ? selected : races[0];
        m_mode = (GameModeType)Preferences.GetInt(ModeKey);
        if (!Modes.Contains(m_mode))
            m_mode = GameModeType.Classic;
        Arena = Arenas.Find(arena => arena == Preferences.GetString(ArenaKey));
        Artefact = Preferences.GetString(ArtefactKey, ArtefactEffectIds.LIGHTNING) is { Length: > 0 } id && Artefacts.Contains(id) ? id : null;
        Opponents = Math.Clamp(Preferences.GetInt(OpponentsKey, 2), 1, MostOpponents);
    }

    /// <summary>All that have arenas.</summary>
    public static List<GameModeType> Modes => [.. Enum.GetValues<GameModeType>().Where(mode => GetArenas(mode).Count > 0)];

    public GubRaceID Race { get; set; }

    /// <summary>Another mode has other arenas, so it forgets the chosen one.</summary>
    public GameModeType Mode
    {
        get => m_mode;
        set => (m_mode, Arena) = (value, value == m_mode ? Arena : null);
    }

    /// <summary>One of <see cref="Arenas"/>; null takes any.</summary>
    public string? Arena { get; set; }

    public int Opponents { get; set; }

    /// <summary>The active artefact that the human takes along, owned or not; null for none.</summary>
    public string? Artefact { get; set; }

    public static List<string> Artefacts => ArtefactManager.Instance.GetActiveArtefactIDs();

    /// <summary>Where the chosen mode can be played.</summary>
    public List<string> Arenas => GetArenas(Mode);

    /// <summary>False when there isn't enough energy.</summary>
    public bool Start()
    {
        if (EnergyManager.Instance.currentEnergy < Settings.energy.matchEnergyCost)
            return false;
        EnergyManager.Instance.SpendEnergy(Settings.energy.matchEnergyCost);
        Remember();
        LoadingController.Instance.SetLoadRoutine(LoadBattle());
        LoadingController.Instance.Load();
        return true;
    }

    /// <summary>It would be unfair if only the human had one.</summary>
    private MatchSettings.CustomEquippedArtefacts EquipPlayer(int playerIndex)
    {
        var artefact = playerIndex == 0 ? Artefact! : Artefacts.TakeRandom()!;
        var level = ArtefactManager.Instance.GetArtefactLevel(Artefact!);
        return new() { playerIndex = playerIndex, artefacts = [ArtefactManager.Instance.GetGameplayData(artefact, level, slotId: 0)!] };
    }

    private static List<string> GetArenas(GameModeType mode)
    {
        if (mode == GameModeType.Classic)
            return [.. MetagameInfo.Instance.WorldsData.GetWorldsIds().SelectMany(world => MetagameInfo.Instance.WorldsData.GetArenasForWorld(world) ?? []).Distinct()];
        var folder = $"GameModes/{mode}/Arenas";
        return [.. (Resources.Load<GameModeArenasInfo>($"{folder}/ArenasInfo")?.listArenaPrefabNames ?? []).Select(name => $"{folder}/{name}")];
    }

    private void Remember()
    {
        Preferences.SetInt(ModeKey, (int)Mode);
        Preferences.SetString(ArenaKey, Arena);
        Preferences.SetInt(OpponentsKey, Opponents);
        Preferences.SetString(ArtefactKey, Artefact ?? "");
        var hub = MetagameInfo.Instance;
        // Every Gub can be tried here; one that isn't owned would have no spells.
        if (!hub.PlayerProgress.IsGubUnlocked(Race))
            hub.PlayerProgress.UnlockGub(Race, "free_match", sendVisualEvent: false);
        hub.PlayerGubSelected = Race;
    }

    private IEnumerator LoadBattle()
    {
        var hub = MetagameInfo.Instance;
        hub.CleanCurrentArena();
        hub.MatchSettingsOverride = new MatchSettings
        {
            numEnemies = Opponents,
            neededGubsToWin = Settings.general.gubsVictoryAmount,
            spellsIdsAvailable = [.. Enum.GetValues<SpellID>()],
            customEquippedArtefacts = Artefact == null ? [] : [.. Enumerable.Range(0, Opponents + 1).Select(EquipPlayer)],
        };
        GameModeManager.Instance.CurrentGameMode = Mode;
        GameModeManager.Instance.ArenaPrefab = Resources.Require<ArenaTemplate>(Arena ?? Arenas.TakeRandom()!);
        hub.arena = GameModeManager.Instance.ArenaPrefab.CreateArena();
        MatchInfo.instance.playersInfos = null;
        LoadingController.Instance.ShowProgress(0.5f);
        yield return null;
        yield return Scenes.Load("GameplayScene");
    }
}
