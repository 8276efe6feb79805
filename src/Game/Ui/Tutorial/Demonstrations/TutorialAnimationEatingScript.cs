/*
 * Repeats one scene of about 3.6 seconds without end: two Gubs are spawned at equal size, the blue
 * one grows three times and eats the pink one, and both are removed before the next pair comes.
 */
using System.Collections;

namespace Mirelo;

/// <summary>A Gub outgrows its neighbour and eats it.</summary>
public class TutorialAnimationEatingScript : BaseTutorialAnimation
{
    public Template<Gub> m_blueBoxTemplate = null!;
    public Template<Gub> m_pinkBoxTemplate = null!;
    public SceneObject m_blueSpawn = null!;
    public SceneObject m_pinkSpawn = null!;

    private Gub? m_currentBlue;
    private Gub? m_currentPink;

    protected override void OnStart() => Run(TutorialRoutine());

    private IEnumerator TutorialRoutine()
    {
        while (true)
        {
            m_currentBlue = Spawn(m_blueBoxTemplate, m_blueSpawn, size: 2);
            m_currentPink = Spawn(m_pinkBoxTemplate, m_pinkSpawn, size: 2);
            (m_currentBlue.Object.Name, m_currentPink.Object.Name) = ("CurrentBlue", "CurrentPink");
            yield return Wait.Seconds(1.5f);
            GrowThreeTimes(m_currentBlue);
            yield return Wait.Seconds(0.6f);
            // Spawn puts Gubs on a layer where they don't bite each other, so the script plays the
            // meal and the death itself.
            m_currentBlue.GetVisual.OnMeal();
            m_currentPink.Kill();
            yield return Wait.Seconds(1.5f);
            Remove([m_currentBlue, m_currentPink]);
        }
    }
}
