namespace Mirelo;

/// <summary>Lends its frames to what isn't a component.</summary>
public class CustomCallbacksComponent : Component
{
    public event Action? Started;
    public event Action? Updated;

    protected override void OnStart() => Started?.Invoke();

    protected override void OnFrame() => Updated?.Invoke();
}
