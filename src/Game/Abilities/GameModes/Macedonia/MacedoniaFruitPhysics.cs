/*
 * Measures a fruit and reports through events what touches it. Setup prepares the body and starts
 * MeasureSize, which stores the area at the end of the frame and raises FruitSizeCalculated;
 * MacedoniaFruit then turns Ready, and contacts begin to count. A touching Gub is checked at once
 * and again at each fixed step. Clear drops the state provider, so a fruit back in the pool
 * notices nothing until its next Setup.
 */
using System.Collections;

namespace Mirelo;

public interface IMacedoniaFruitStateProvider
{
    MacedoniaFruitState MacedoniaFruitState { get; }
}

/// <summary>How a fruit falls, and who touches it. Only a ready fruit notices anything.</summary>
public class MacedoniaFruitPhysics : Component, ICollisionListener
{
    public BoxCollider m_boxCollider2D = null!;
    public Body m_rigidBody2D = null!;

    // The spin it gets on its way.
    public float m_minTorque = -2;
    public float m_maxTorque = 2;

    private readonly List<Gub> m_listGubsTouchingFruit = [];
    private IMacedoniaFruitStateProvider? m_macedoniaFruitStateProvider;
    private Routine? m_sizeRoutine;

    public event Action? FruitSizeCalculated;
    public event Action<Collision>? FruitTerrainCollision;
    public event Action? SceneBoundaryTouched;
    public event Action<Gub>? CollisionWithBiggerGub;

    public Body rigidBody2D => m_rigidBody2D;

    public float FruitSizeAreaBounds { get; private set; }

    private bool IsReady => m_macedoniaFruitStateProvider is { MacedoniaFruitState: MacedoniaFruitState.Ready };

    public void Setup(IMacedoniaFruitStateProvider stateProvider)
    {
        m_macedoniaFruitStateProvider = stateProvider;
        m_rigidBody2D.Rotation = 0;
        // CheckSize switched it off if the fruit was eaten in its previous use.
        m_boxCollider2D.Enabled = true;
        m_rigidBody2D.AddTorque(Rng.Range(m_minTorque, m_maxTorque));
        m_listGubsTouchingFruit.Clear();
        // A measurement left from an earlier Setup would raise FruitSizeCalculated a second time.
        m_sizeRoutine?.Stop();
        m_sizeRoutine = Run(MeasureSize());
    }

    public void Clear()
    {
        m_macedoniaFruitStateProvider = null;
        m_sizeRoutine?.Stop();
        m_listGubsTouchingFruit.Clear();
        (m_rigidBody2D.Velocity, m_rigidBody2D.AngularVelocity) = (Vector2.Zero, 0);
        FruitSizeAreaBounds = 0;
    }

    public void OnCollisionBegin(Collision collision)
    {
        if (!IsReady)
            return;
        if (collision.OtherObject.Get<Gub>() is { } gub)
        {
            if (!m_listGubsTouchingFruit.Contains(gub))
                m_listGubsTouchingFruit.Add(gub);
            CheckSize(gub);
        }
        else if (collision.OtherObject.Layer == BattleLayers.Terrain)
        {
            FruitTerrainCollision?.Invoke(collision);
        }
    }

    public void OnCollisionEnd(Collision collision)
    {
        // Removal does not depend on IsReady, so no Gub that has left stays in the list.
        if (collision.OtherObject.Get<Gub>() is { } gub)
            m_listGubsTouchingFruit.Remove(gub);
    }

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (IsReady && other.Object.Get<SceneBoundaryEdge>() != null)
            SceneBoundaryTouched?.Invoke();
    }

    // Who leans on a fruit may grow until it is large enough.
    protected override void OnFixedStep()
    {
        // IsReady is asked again for each Gub, because CheckSize can start the eating and only one
        // Gub may have the fruit. Going by index also bears the list changing during the event,
        // where a foreach would throw.
        for (var i = 0; i < m_listGubsTouchingFruit.Count && IsReady; i++)
            CheckSize(m_listGubsTouchingFruit[i]);
    }

    private void CheckSize(Gub gub)
    {
        // Equal size is enough: a fruit of 2 by 1.5 has an area of 3, so a Gub of 3 eats it and
        // one of 2.9 has to grow.
        if (!gub.IsAlive() || gub.GetGubAreaSizeBounds() < FruitSizeAreaBounds)
            return;
        // Off before the event, so that a fruit being eaten no longer blocks or touches anything.
        m_boxCollider2D.Enabled = false;
        CollisionWithBiggerGub?.Invoke(gub);
    }

    private IEnumerator MeasureSize()
    {
        // MacedoniaFruit sets the scale before Setup; measuring at the end of the frame takes the
        // bounds with that scale, not those of the previous use.
        yield return Wait.EndOfFrame;
        if (m_macedoniaFruitStateProvider is { MacedoniaFruitState: MacedoniaFruitState.Setup })
        {
            var size = m_boxCollider2D.Bounds.Size;
            FruitSizeAreaBounds = size.X * size.Y;
        }
        FruitSizeCalculated?.Invoke();
    }
}
