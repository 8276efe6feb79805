/*
 * Makes artefact effects without a player's inventory and drives them by hand. Make fills match
 * data through Data and hands it to the factory; the test then casts the effect itself. An effect
 * made this way belongs to no player who would update it, so tests that need its timers or logic
 * call Run with it.
 */
namespace Mirelo.Tests;

/// <summary>A match in which a test makes and casts artefacts as it needs them.</summary>
public abstract class ArtefactBattleTest : BattleTest
{
    protected static WaterSuddenDeathController Water => WaterSuddenDeathController.Instance!;

    /// <summary>
    /// Owner 0 is the human's side and 1 the enemy's.
    /// </summary>
    protected static ActiveArtefactEffect Make(string effect, float param1 = 1, float param2 = 0, int owner = 0, int uses = -1,
        float initialCooldown = 0, float repeatedCooldown = 0) =>
        ActiveArtefactEffectFactory.Create(Data(effect, param1, param2, uses, initialCooldown, repeatedCooldown), owner)!;

    protected static MatchInfo.GameplayArtefactData Data(string effect, float param1 = 1, float param2 = 0, int uses = -1,
        float initialCooldown = 0, float repeatedCooldown = 0) => new()
    {
        artefactId = effect,
        effectId = effect,
        isActive = true,
        customParam1 = param1,
        customParam2 = param2,
        numberOfUses = uses,
        initialCooldownSeconds = initialCooldown,
        repeatedCooldownSeconds = repeatedCooldown,
    };

    /// <summary>Lets frames pass as the effect's player would.</summary>
    protected static void Run(ActiveArtefactEffect effect, float seconds)
    {
        // 50 frames are one second. The 0.01 keeps a rounding error from adding a frame: 0.04
        // seconds gives 1.99 and thus two passes.
        for (var i = 0; i < seconds * 50 - 0.01f; i++)
        {
            // Timers, then logic, then the frame, so the world moves after the effect has acted.
            effect.UpdateTimers();
            effect.UpdateLogic();
            Frame();
        }
    }
}
