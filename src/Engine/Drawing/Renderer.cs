namespace Engine;

/// <summary>
/// Something that a camera sees. Drawn from back to front: by sorting layer, then order, then the object's Z
/// (higher is further away), then age. <see cref="SortingGroup"/> keeps the parts of a creature together.
/// </summary>
public abstract class Renderer : SortedComponent
{
    private StillPicture? m_whole;

    public Color Tint { get; set; } = Color.White;

    /// <summary>The box around all it draws, in the object's own space.</summary>
    public abstract Rect LocalBounds { get; }

    /// <summary>The box around all it draws, in the world; what lies outside the camera's view isn't drawn.</summary>
    public virtual Rect Bounds => LocalBounds.Transform(Object.LocalToWorld);

    /// <summary>The painter then stands in the world for Draw, and not in the object's own space.</summary>
    public virtual bool DrawsInWorld => false;

    /// <summary>Draws it; the painter stands in the object's own space.</summary>
    public abstract void Draw(Painter painter);

    internal override void OnSwitched(bool on)
    {
        if (on)
        {
            m_whole = this is StillPicture ? null : Object.GetInParents<StillPicture>();
            if (m_whole != null)
                m_whole.Add(this);
            else
                WorldPicture.Add(this);
        }
        else if (m_whole != null)
        {
            m_whole.Remove(this);
        }
        else
        {
            WorldPicture.Remove(this);
        }
    }
}
