namespace Mirelo;

/// <summary>Lets the device tap the player's hand.</summary>
public class HapticsManager
{
    private static HapticsManager? s_instance;

    public static HapticsManager Instance => s_instance ??= new HapticsManager();

    public void TriggerMediumImpact()
    {
    }
}
