namespace Mirelo;

/// <summary>Marks what only developers shall see: in other builds its object is off from the beginning.</summary>
public class DebugElement : Component
{
    protected override void OnCreated()
    {
        if (!DebugMenu.IsEnabled)
            Object.SetActive(false);
    }
}
