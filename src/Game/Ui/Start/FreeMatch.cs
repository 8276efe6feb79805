using System.Collections;

namespace Mirelo;

/// <summary>A match put together by hand. The map takes its place when it comes.</summary>
public class FreeMatch
{
    public GubRaceID Race = GubRaceID.Origin;

    public GameModeType Mode;

    /// <summary>One of <see cref="Arenas"/>; null takes any.</summary>
    public string? Arena;

    public int Opponents = 2;

    /// <summary>Where the chosen mode can be played.</summary>
    public List<string> Arenas => Mode == GameModeType.Classic ? ClassicArenas : GetArenas($"GameModes/{Mode}/Arenas");

    private static List<string> ClassicArenas =>
        [.. MetagameInfo.Instance.WorldsData.GetWorldsIds().SelectMany(world => MetagameInfo.Instance.WorldsData.GetArenasForWorld(world) ?? []).Distinct()];

    public void Start()
    {
        LoadingController.Instance.SetLoadRoutine(LoadBattle());
        LoadingController.Instance.Load();
    }

    private static List<string> GetArenas(string folder) =>
        [.. Resources.Require<GameModeArenasInfo>($"{folder}/ArenasInfo").listArenaPrefabNames.Select(name => $"{folder}/{name}")];

    private IEnumerator LoadBattle()
    {
        var hub = MetagameInfo.Instance;
        hub.PlayerGubSelected = Race;
        hub.CleanCurrentArena();
        hub.MatchSettingsOverride = new MatchSettings { numEnemies = Opponents, neededGubsToWin = Settings.general.gubsVictoryAmount };
        GameModeManager.Instance.CurrentGameMode = Mode;
        GameModeManager.Instance.ArenaPrefab = Resources.Require<ArenaTemplate>(Arena ?? Arenas.TakeRandom()!);
        hub.arena = GameModeManager.Instance.ArenaPrefab.CreateArena();
        MatchInfo.instance.playersInfos = null;
        LoadingController.Instance.ShowProgress(0.5f);
        yield return null;
        yield return Scenes.Load("GameplayScene");
    }
}
