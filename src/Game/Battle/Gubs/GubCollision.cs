namespace Mirelo;

/// <summary>
/// Turns touches into meals: of two enemies the larger one eats the smaller. It also feeds the Gub from trees and other
/// elements of the arena, and gets it out of the ground when others have pushed it in.
/// </summary>
public class GubCollision : Component, ICollisionListener
{
    public const string BOX_TAG = "Box";
    private const float UNDEGROUND_TIMER = 0.1f;
    private const float FRUIT_BUG_EXECUTE_TIMER = 0.35f;
    private const float TurtleBack = 0.5f;
    private const float TreeSizeMalus = 0.25f;

    public Gub m_gub = null!;
    public GubVisual m_visual = null!;
    public GubPhysics m_physics = null!;
    public float m_outsideTerrainForceMagnitude = 50;
    public float m_outsideTerrainCheckRadiusFactor = 0.1f;
    public int m_limitUnderTerrain = 6;
    public int m_fallbackLimitUnderTerrain = 24;

    /// <summary>Where it was before it got into the ground, and comes out again.</summary>
    public Vector2 m_previousPosition;

    protected float m_underTerrainCheckTimer;
    protected bool m_isUnderTerrain;

    private readonly List<Gub> m_contacts = [];
    private readonly List<Gub> m_consumedGubs = [];
    private float m_fruitBugTimer;
    private int m_currentLimitUnderTerrain;
    private int m_fallbackForceDeathCount;

    public Gub GetGub => m_gub;

    public GubPhysics physics => m_physics;

    public Vector2 GetGubSize => m_physics.GetBounds().Size;

    /// <summary>It touches the ground. Who lies on two and loses touch with one counts as being in the air.</summary>
    public bool isGrounded { get; private set; }

    public virtual void OnCollisionBegin(Collision collision)
    {
        var other = collision.OtherObject;
        isGrounded |= other.Layer == BattleLayers.Terrain;
        if (other.Tag == BOX_TAG && other.Get<Gub>() is { } gub && gub.playerIndex != m_gub.playerIndex)
            Meet(gub, collision);
    }

    public void OnCollisionEnd(Collision collision)
    {
        var other = collision.OtherObject;
        if (other.Layer == BattleLayers.Terrain)
            isGrounded = false;
        if (other.Tag == BOX_TAG && other.Get<Gub>() is { } gub)
            m_contacts.Remove(gub);
    }

    /// <summary>Whoever it touches and now outgrows gets eaten.</summary>
    public void OnGrown()
    {
        m_consumedGubs.Clear();
        foreach (var contact in m_contacts)
            if (contact.IsAlive() && contact.sizeFactor < m_gub.sizeFactor)
                m_consumedGubs.Add(contact);
        foreach (var prey in m_consumedGubs)
            m_gub.ConsumeOtherGub(prey);
    }

    /// <summary>Whoever it touches and is larger now that it has become smaller eats it. A cactus first ends its prick, and a shell holds.</summary>
    public void OnShrunk()
    {
        if (m_gub.IsCollisionWithCactusInProgress || m_gub.GetGubRaceId == GubRaceID.Turtle)
            return;
        // A zombie among them won't.
        foreach (var other in m_contacts.FindAll(other => other.IsAlive() && other.sizeFactor > m_gub.sizeFactor))
            other.ConsumeOtherGub(m_gub);
    }

    /// <summary>It eats from a tree, for one fixed step.</summary>
    /// <param name="isBeingEatenCompletely">It swallows the tree as a whole.</param>
    public virtual void OnTreeCollision(float reproductivePower, Tree tree, out bool isBeingEatenCompletely)
    {
        isBeingEatenCompletely = false;
        m_gub.IncreaseHealthPoints(m_gub.playerInfo.treesReproductionRate * reproductivePower * Time.FixedDelta
            / (m_gub.sizeLevel * TreeSizeMalus + 1));
        m_visual.OnNibble();
        m_visual.PlayEffect(PoolLocator.EffectType.Leaves);
    }

    public void OnFruitBugCollision()
    {
        m_visual.OnNibble();
        m_fruitBugTimer += Time.FixedDelta;
        if (m_fruitBugTimer < FRUIT_BUG_EXECUTE_TIMER)
            return;
        m_fruitBugTimer -= FRUIT_BUG_EXECUTE_TIMER;
        m_gub.UpgradeSize(playVFX: true);
    }

    public void OnManaSunFlowerCollision(float manaBonus)
    {
        m_visual.OnNibble();
        m_visual.PlayEffect(PoolLocator.EffectType.SunflowerPetals);
        m_gub.playerManager.EnableManaRegenBonus(manaBonus);
    }

    public virtual void OnSpellCasted()
    {
    }

    public virtual void CollisionFixedUpdate()
    {
        var center = m_physics.GetBounds().Center;
        if (m_physics.IsOnItsWay)
        {
            // A spell may take it through a hill.
            RememberIfFree(center);
            return;
        }
        if (m_currentLimitUnderTerrain >= m_limitUnderTerrain && !SurvivesJudgement(center))
            return;
        m_underTerrainCheckTimer -= Time.FixedDelta;
        if (m_underTerrainCheckTimer > 0)
            return;
        if (RememberIfFree(center))
            SetNotTerrainTrappedState();
        else
            PushOutOfTerrain(center);
        m_underTerrainCheckTimer = UNDEGROUND_TIMER;
    }

    public void SetNotTerrainTrappedState()
    {
        if (!m_isUnderTerrain)
            return;
        Object.Layer = m_physics.HomeLayer;
        m_isUnderTerrain = false;
        m_currentLimitUnderTerrain = 0;
        m_fallbackForceDeathCount = 0;
    }

    /// <summary>Nobody eats a turtle from above.</summary>
    public static bool IsTutleProtected(Gub other, Collision collision)
    {
        if (other.GetGubRaceId != GubRaceID.Turtle || collision.Points.Count == 0)
            return false;
        // A flat touch has two ends. Which of them comes first would decide whether a flank counts as the back.
        var toTouch = (collision.Points[0] + collision.Points[^1]) / 2 - other.Object.Position;
        return toTouch != Vector2.Zero && Vector2.Dot(Vector2.UnitY.Rotate(other.Object.Rotation), Vector2.Normalize(toTouch)) > TurtleBack;
    }

    protected override void OnCreated()
    {
        m_previousPosition = Object.Position;
        m_underTerrainCheckTimer = Rng.Range(0, UNDEGROUND_TIMER);
    }

    /// <summary>False in the ground.</summary>
    private bool RememberIfFree(Vector2 center)
    {
        if (Physics.OverlapCircle(center, Object.LocalScale.X * m_outsideTerrainCheckRadiusFactor, 1 << BattleLayers.Terrain) != null)
            return false;
        m_previousPosition = Object.Position;
        return true;
    }

    private static bool IsInTerrain(Vector2 point) => Physics.OverlapPoint(point, 1 << BattleLayers.Terrain) != null;

    // Both Gubs of a pair run this, so the larger one eats; two of the same size remember each other and wait.
    private void Meet(Gub other, Collision collision)
    {
        var isProtected = IsTutleProtected(other, collision);
        if (m_gub.GetGubRaceId == GubRaceID.Cactus)
        {
            if (!isProtected)
                other.CollideWithCactus(m_gub, OnGrown);
            isProtected |= other.IsCollisionWithCactusInProgress;
        }
        if (m_gub.sizeFactor > other.sizeFactor && !isProtected)
            m_gub.ConsumeOtherGub(other);
        else
            m_contacts.Add(other);
        m_gub.playerManager.EngagedPlayer(other.playerIndex);
        other.playerManager.EngagedPlayer(m_gub.playerIndex);
    }

    /// <summary>After some pushes in vain: dead when deep in the ground or in it for too long, else it may split to get out.</summary>
    private bool SurvivesJudgement(Vector2 center)
    {
        m_fallbackForceDeathCount += m_currentLimitUnderTerrain;
        if (m_fallbackForceDeathCount >= m_fallbackLimitUnderTerrain || IsInTerrain(center))
        {
            m_gub.Kill();
            return false;
        }
        m_currentLimitUnderTerrain = 0;
        m_gub.SetTrappedInTerrainFlag();
        return true;
    }

    private void PushOutOfTerrain(Vector2 center)
    {
        if (!m_isUnderTerrain)
        {
            m_isUnderTerrain = true;
            Object.Layer = BattleLayers.IgnoreOtherGubs;
            // Held fast it would die in there.
            m_gub.Unfreeze();
        }
        // So deep the ground itself would hold it, however hard the push.
        if (IsInTerrain(center))
            Object.Position = m_previousPosition;
        var wayBack = m_previousPosition - Object.Position;
        if (wayBack != Vector2.Zero)
            m_physics.QueueAddForce(
                Vector2.Normalize(wayBack).Rotate(-Object.Rotation) * m_outsideTerrainForceMagnitude * Time.FixedDelta, relative: true);
        m_currentLimitUnderTerrain++;
    }
}
