namespace Mirelo;

/// <summary>Gets smaller while Gubs eat from it, faster with each of them, and is gone at the end.</summary>
public abstract class ShrinkableElement : InteractiveElement
{
    /// <summary>At this size it is eaten up.</summary>
    public float m_destructionThreshold = 0.05f;

    /// <summary>Size that one eater takes away in a second.</summary>
    public float m_shrinkSpeed = 0.2f;

    /// <summary>What gets smaller.</summary>
    public SceneObject m_objectContainer = null!;

    /// <summary>One fixed step of one Gub's meal.</summary>
    public virtual void OnBeingEaten(GubCollision gubCollision)
    {
    }

    public virtual void OnStopBeingEaten()
    {
    }

    /// <summary>The last bite, and who took it.</summary>
    public virtual void OnEaten(GubCollision? gubCollision)
    {
    }

    public virtual bool IsEdible() => true;

    public virtual string GetAnalyticsId()
    {
        QDebug.LogError("'GetAnalyticsId' should be overridden!");
        return "undefined";
    }

    public override void InteractiveElementFixedUpdate()
    {
        if (m_touchingGubs.Count == 0)
        {
            OnStopBeingEaten();
            return;
        }
        // A meal may kill or move Gubs, so the list can change on the way.
        for (var i = 0; i < m_touchingGubs.Count; i++)
        {
            var eater = m_touchingGubs[i];
            if (!eater.IsAlive() || eater.GetGub.isUnteamed || eater.GetGub.isBeingDestroyed)
                continue;
            OnBeingEaten(eater);
            if (ProcessBeingEaten(m_shrinkSpeed, eater) || !IsEdible())
                return;
        }
    }

    /// <summary>Shrinks for one fixed step; true when that was the end of it.</summary>
    protected bool ProcessBeingEaten(float speed, GubCollision? eater)
    {
        var before = m_objectContainer.LocalScale;
        // What is eaten up may live on until the frame ends, but nobody eats it twice.
        if (speed <= 0 || m_root is not { Active: true } || before.X <= m_destructionThreshold)
            return false;
        var after = Vector2.Max(Vector2.Zero, before - new Vector2(Time.FixedDelta * speed));
        m_objectContainer.LocalScale = after;
        EventManager.Instance.Raise(new ShrinkableElementConsumption { shrinkableElement = this, value = before.X - after.X });
        if (after.X > m_destructionThreshold)
            return false;
        OnEaten(eater);
        Destruction();
        return true;
    }

    /// <summary>For elements that only hide: the component lives on, but counts as destroyed.</summary>
    protected void HideRoot()
    {
        if (m_root is not { ActiveSelf: true })
            return;
        m_root.SetActive(false);
        AnnounceDestruction();
    }
}
