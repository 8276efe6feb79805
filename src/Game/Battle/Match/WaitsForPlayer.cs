namespace Mirelo;

/// <summary>The battle stands still while the player is in another window.</summary>
public class WaitsForPlayer : Component
{
    protected override void OnEnabled()
    {
        App.FocusChanged += OnFocusChanged;
        OnFocusChanged(App.HasFocus);
    }

    protected override void OnDisabled()
    {
        App.FocusChanged -= OnFocusChanged;
        Time.Scale = 1;
    }

    private static void OnFocusChanged(bool hasFocus) => Time.Scale = hasFocus ? 1 : 0;
}
