/*
 * Repeats one scene of about 7.2 seconds: a parent throws three children, grows three times and
 * throws three more. HaveChildren spaces the throws, and SpawnNewGub makes each child from
 * m_masterBlue, which must therefore be set first. Children collect in m_spawnedGubs until the
 * round's end.
 */
using System.Collections;

namespace Mirelo;

/// <summary>A Gub has children, grows, and has children again: those are as large as it has become.</summary>
public class TutorialAnimationInheritanceScript : BaseTutorialAnimation
{
    private const float Impulse = 1.2f;
    private const float ThrowSpeed = 6;

    public Template<Gub> m_blueBoxTemplate = null!;
    public SceneObject m_blueSpawn = null!;

    private readonly List<Gub> m_spawnedGubs = [];
    private Gub m_masterBlue = null!;

    protected override void OnStart() => Run(TutorialRoutine());

    private IEnumerator TutorialRoutine()
    {
        while (true)
        {
            m_masterBlue = Spawn(m_blueBoxTemplate, m_blueSpawn);
            m_masterBlue.SetImpulseForce(Impulse);
            yield return Wait.Seconds(0.5f);
            yield return HaveChildren(-1, -0.2f, 1);
            yield return Wait.Seconds(1.5f);
            GrowThreeTimes(m_masterBlue);
            yield return Wait.Seconds(1.3f);
            yield return HaveChildren(-1.3f, 0, 1.3f);
            yield return Wait.Seconds(3.5f);
            // The parent joins the list only now, so that one call removes the whole family and
            // empties the list for the next round.
            m_spawnedGubs.Add(m_masterBlue);
            Remove(m_spawnedGubs);
        }
    }

    private IEnumerator HaveChildren(params float[] directions)
    {
        for (var i = 0; i < directions.Length; i++)
        {
            SpawnNewGub(new Vector2(directions[i], ThrowSpeed));
            if (i < directions.Length - 1)
                yield return Wait.Seconds(0.1f);
        }
    }

    private void SpawnNewGub(Vector2 direction)
    {
        // Place and size are read from the parent at each throw, so the first three children get
        // its starting size of 1 and the later ones its size after growing.
        var child = Spawn(m_blueBoxTemplate, m_masterBlue.Object, m_masterBlue.sizeFactor);
        child.SetVelocity(direction);
        m_spawnedGubs.Add(child);
    }
}
