/*
 * Plays the flood artefact with its real configuration in real arenas, checking the height of the
 * water and the computer's decision to cast. BeginIn loads an arena and starts the match there,
 * and Give builds the artefact for a level, clears its cooldown and registers it with a player.
 * The height test compares the water surface with ground heights measured in the arena, so
 * changing either an arena or the artefact's values can break it.
 */
using static Mirelo.ArtefactEffectIds;
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

/// <summary>The shipped wave in the shipped arenas: how high it comes depends on both.</summary>
public class BigWaveTests : ArtefactBattleTest
{
    /// <summary>
    /// The least depth of water wanted above the lowest ground.
    /// </summary>
    private const float DeeperThanAGub = 0.85f;

    /// <summary>Nobody sees at once that a wave is ready.</summary>
    private const float SecondsToNotice = 9;

    /// <summary>Each classic shape once, for the looks of its land change nothing.</summary>
    public static IEnumerable<object[]> Shapes => ArenaContentTests.AllArenas()
        .Where(arena => arena.StartsWith("Arenas/") && !arena.StartsWith("Arenas/Tutorial/")).DistinctBy(Path.GetFileName)
        .SelectMany(arena => new object[][] { [arena, false], [arena, true] });

    [Theory]
    [MemberData(nameof(Shapes))]
    public void ItFillsTheHollowsAndLeavesTheHomesDry(string arena, bool isHighestLevel)
    {
        BeginIn(arena);
        var hollow = LowestGround();
        // A ray straight down from each spot, against terrain alone, finds the ground under it.
        // The lowest of these grounds is the home that would get wet first.
        var home = Game.CurrentArena!.Spots.Min(spot => Physics.CastRay(spot.Position, -Vector2.UnitY, layers: 1 << BattleLayers.Terrain)!.Value.Point.Y);

        Give(Human, isHighestLevel ? ArtefactManager.Instance.GetMaxLevel(FLOOD) : 0).Cast([], Vector2.Zero);
        Run(20);

        Assert.InRange(Water.GetWaterBodyBounds().Max.Y, hollow + DeeperThanAGub, home - 0.1f);
    }

    [Theory]
    [InlineData(5, 0, "none", true)]
    [InlineData(0, 0, "none", false)]
    [InlineData(5, 5, "none", false)]
    [InlineData(5, 0, "cast", false)]
    [InlineData(5, 0, "ready", false)] // two would drown everybody
    public void TheComputerCastsItOnEnemiesInTheHollows(int enemiesBelow, int ownBelow, string humansWave, bool casts)
    {
        BeginIn("Arenas/Meadow/Burrow");
        // Static bodies stay where they are put, so the computer finds the same crowd in the
        // hollow throughout the wait.
        for (var i = 0; i < enemiesBelow; i++)
            Spawn(Human, -2.6f + i * 0.3f, y: -0.9f).GetPhysics.Body.Kind = BodyKind.Static;
        for (var i = 0; i < ownBelow; i++)
            Spawn(Enemy, 2.6f - i * 0.3f, y: -0.9f).GetPhysics.Body.Kind = BodyKind.Static;
        // "ready" stops here with an uncast wave in the human's hands, while "cast" goes on to
        // release it.
        if (humansWave != "none")
            Give(Human, level: 0);
        if (humansWave == "cast")
            Human.GetActiveArtefacts()[FLOOD].Cast([], Vector2.Zero);

        var wave = Give(Enemy, level: 0);
        Enemy.CreateAI(AIBehaviour.Passive);
        Run(SecondsToNotice);

        // No uses left stands for a cast, which works as long as level 0 grants a single use.
        Assert.Equal(casts, wave.usesLeft == 0);
    }

    private void BeginIn(string arena)
    {
        Field = Resources.Require<ArenaTemplate>(arena);
        Begin(Origin, Origin);
    }

    private static ActiveArtefactEffect Give(PlayerManager player, int level)
    {
        var wave = ActiveArtefactEffectFactory.Create(ArtefactManager.Instance.GetGameplayData(FLOOD, level, slotId: 0)!, player.index)!;
        wave.SetCooldown(0);
        return player.GetActiveArtefacts()[FLOOD] = wave;
    }
}
