namespace Engine;

/// <summary>Tells the layout group around it how to treat this object.</summary>
public sealed class LayoutItem : UiElement
{
    /// <summary>The group leaves it where it is.</summary>
    public bool Ignored { get; set; }

    /// <summary>Its share of the room that a row or column has left over.</summary>
    public float Stretch { get; set; }
}
