namespace Mirelo.Tests;

/// <summary>
/// A running match on flat ground at height 0, between -25 and 25. The players stand far apart, nobody grows by itself and
/// no computer thinks, so that a test sees only what it does. Races and sizes are the test's choice.
/// </summary>
public abstract class BattleTest : GameTest
{
    private static readonly ArenaTemplate s_flat = new("Flat", BuildFlat);

    /// <summary>What the human takes into the match; fill it before that begins.</summary>
    protected readonly List<MatchInfo.GameplayArtefactData> HumanArtefacts = [];

    /// <summary>Where the match takes place.</summary>
    protected ArenaTemplate Field = s_flat;

    /// <summary>Changes the arena before anybody stands in it.</summary>
    protected Action<Arena>? PrepareField;

    protected static void BuildFlat(SceneObject root)
    {
        var spots = new SceneObject("Spots", root);
        foreach (var x in new[] { -20f, 0, 20 })
            new SceneObject($"Spot {x}", spots).LocalPosition = new Vector2(x, 0.31f);
        var ground = new SceneObject("Ground", root) { Layer = BattleLayers.Terrain };
        ground.Add<PolygonCollider>(collider => collider.Points = [new(-25, -4), new(25, -4), new(25, 0), new(-25, 0)]);
        ground.Add<SplineShape>();
        root.Add<Arena>(arena => arena.m_startingSpotsTransform = spots);
    }

    protected static GameManager Game => GameManager.Instance!;

    protected static PlayerManager Human => Game.HumanPlayer!;

    protected static PlayerManager Enemy => Game.GetPlayerManager(1)!;

    /// <summary>The human first.</summary>
    protected void Begin(params GubRaceID[] races) => Begin(isTutorial: false, races);

    protected void Begin(bool isTutorial, params GubRaceID[] races)
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
        MatchInfo.instance.playersInfos = [.. races.Select(MakePlayer)];
        ListenTo<MatchPlayed>();
        ListenTo<SpellCasted>();
        GameModeManager.Instance.ArenaPrefab = Field;
        Scenes.Load("GameplayScene").Completed += _ =>
        {
            var arena = Field.CreateArena();
            arena.IsTutorial = isTutorial;
            PrepareField?.Invoke(arena);
        };
        for (var i = 0; i < 1000 && GameManager.Instance is not { GameHasStarted: true }; i++)
        {
            Frame();
            Assert.True(GameManager.Instance != null, $"There is no match: {string.Join("\n", Errors)}");
            // Before the start, or a computer may be left in the middle of its first aim.
            Game.GetPlayerManagerList().ForEach(player => player.RemoveAI());
        }
        Game.GetPlayerManagerList().ForEach(player => player.reproductionActive = false);
        Run(0.2f);
    }

    /// <param name="sizes">Steps above the size at birth.</param>
    protected static Gub Spawn(PlayerManager player, float x, int sizes = 0, float y = 0.31f)
    {
        var gub = player.SpawnNewGub(new Vector2(x, y + sizes * 0.08f))!;
        for (var size = 0; size < sizes; size++)
            gub.UpgradeSize(playVFX: false);
        return gub;
    }

    /// <summary>The height of the arena's lowest hollow; there is food in all of them.</summary>
    protected static float LowestGround() => Game.CurrentArena!.Object.Children.Where(child => child.GetInChildren<InteractiveElement>() != null).Min(food => food.Position.Y);

    private MatchInfo.PlayerInfo MakePlayer(GubRaceID race, int index) => new()
    {
        index = index,
        nickname = $"Player {index}",
        human = index == 0,
        mmrInfo = new MMRManager.MMRInfo { gubRaceId = race, eloInfo = new MMRManager.EloInfo { skill = 1000 }, preNightmareMmr = 1000 },
        gubColorPreset = GubLoadingInfo.GetColorPresets(race)[index],
        installedArtefacts = index == 0 ? HumanArtefacts : [],
        battleSettings = new GubBattleSettings(),
    };
}
