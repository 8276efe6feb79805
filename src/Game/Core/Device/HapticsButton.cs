namespace Mirelo;

/// <summary>A click on the button beside it taps the player's hand.</summary>
public class HapticsButton : Component
{
    protected override void OnCreated()
    {
        if (Get<Button>() is { } button)
            button.Clicked += () => HapticsManager.Instance.TriggerLightImpact();
        else
            Log.Warning($"HapticsButton was added to '{Object.FullName}', which is no button");
    }
}
