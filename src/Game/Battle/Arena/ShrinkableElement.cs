namespace Mirelo;

/// <summary>Gets smaller while Gubs eat from it, and is gone at the end.</summary>
public abstract class ShrinkableElement : InteractiveElement
{
    /// <summary>At this size it is eaten up.</summary>
    public float m_destructionThreshold = 0.05f;

    /// <summary>Size that one eater takes away in a second.</summary>
    public float m_shrinkSpeed = 0.2f;

    /// <summary>What gets smaller.</summary>
    public SceneObject m_objectContainer = null!;

    public virtual void OnBeingEaten(GubCollision gubCollision)
    {
    }

    public virtual void OnStopBeingEaten()
    {
    }

    public virtual void OnEaten(GubCollision? gubCollision)
    {
    }

    public virtual bool IsEdible() => true;

    public virtual string GetAnalyticsId()
    {
        Log.Error("'GetAnalyticsId' should be overridden!");
        return "undefined";
    }
}
