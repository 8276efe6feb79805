namespace Engine;

/// <summary>A component of the user interface. Its object has a <see cref="UiRect"/>, made on first use.</summary>
public abstract class UiElement : Component
{
    public UiRect UiRect => Object.UiRect ?? Object.Add<UiRect>();

    /// <summary>The canvas it stands on, or null.</summary>
    public Canvas? Canvas => Object.GetInParents<Canvas>();
}
