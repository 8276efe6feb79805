/*
 * Runs two endless loops side by side, each of which spawns its Gubs, lets them act and removes
 * them before it begins again. StartAnimationRoutines starts the battle after 3.5 seconds and the
 * family after 6.5. The loops share no Gubs: the battle keeps its three in locals, the family in
 * m_spawnedGubs. They run until the routines are stopped, as DestroyAnimation does.
 */
using System.Collections;

namespace Mirelo;

/// <summary>The two ways to win, side by side: a giant defeats all enemies, and a family grows until it is the largest.</summary>
public class TutoriaVictoryConditionsScript : BaseTutorialAnimation
{
    private const float ThrowSpeed = 6;

    public Template<Gub> m_blueBoxTemplate = null!;
    public Template<Gub> m_pinkBoxTemplate = null!;
    public Template<Gub> m_redBoxTemplate = null!;
    public SceneObject m_battleBlueSpawn = null!;
    public SceneObject m_battleRedSpawn = null!;
    public SceneObject m_battlePinkSpawn = null!;
    public SceneObject m_winWithNumbersSpawn = null!;
    public SceneObject m_reproductorBlueSpawn = null!;
    public SceneObject? m_X300Text;

    private readonly List<Gub> m_spawnedGubs = [];

    protected override void OnStart() => Run(StartAnimationRoutines());

    private IEnumerator StartAnimationRoutines()
    {
        yield return Wait.Seconds(3.5f);
        // Run and not yield return, since BattleRoutine never ends and the family would never get
        // its turn.
        Run(BattleRoutine());
        yield return Wait.Seconds(3);
        Run(ReproductionRoutine());
    }

    private IEnumerator BattleRoutine()
    {
        for (var isFirst = true;; isFirst = false)
        {
            var blue = Spawn(m_blueBoxTemplate, m_battleBlueSpawn, size: 4);
            var pink = Spawn(m_pinkBoxTemplate, m_battlePinkSpawn);
            var red = Spawn(m_redBoxTemplate, m_battleRedSpawn);
            yield return Wait.Seconds(1.5f);
            blue.GetVisual.OnMeal();
            pink.Kill();
            red.Kill();
            // The first round takes 6 seconds and ends at 9.5, so the battle rests while most of
            // the family's first round, from 6.5 to 9.7, plays; later rounds take 3.
            yield return Wait.Seconds(isFirst ? 4.5f : 1.5f);
            Remove([blue, pink, red]);
        }
    }

    private IEnumerator ReproductionRoutine()
    {
        while (true)
        {
            m_spawnedGubs.Add(Spawn(m_blueBoxTemplate, m_reproductorBlueSpawn));
            yield return Wait.Seconds(0.5f);
            spawnNewGub(new Vector2(-1, ThrowSpeed));
            yield return Wait.Seconds(0.1f);
            spawnNewGub(new Vector2(-0.2f, ThrowSpeed));
            yield return Wait.Seconds(0.1f);
            spawnNewGub(new Vector2(1, ThrowSpeed));
            m_X300Text?.SetActive(true);
            yield return Wait.Seconds(2.5f);
            Remove(m_spawnedGubs);
        }
    }

    private void spawnNewGub(Vector2 direction)
    {
        var gub = Spawn(m_blueBoxTemplate, m_winWithNumbersSpawn);
        gub.SetVelocity(direction);
        // Only what is in this list is removed at the end of the family's round.
        m_spawnedGubs.Add(gub);
    }
}
