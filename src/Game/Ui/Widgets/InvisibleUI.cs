namespace Mirelo;

/// <summary>Can be hidden with all others of its kind, for pictures of the game without its controls.</summary>
public class InvisibleUI : Component
{
    private static readonly AppWide<Switch> s_switch = new(() => new Switch());

    public static bool IsInvisible => s_switch.Value.IsInvisible;

    public static void ToggleInvisible() => SetInvisible(!IsInvisible);

    public static void SetInvisible(bool isInvisible)
    {
        s_switch.Value.IsInvisible = isInvisible;
        foreach (var marked in Scenes.FindComponents<InvisibleUI>())
            marked.Show(!isInvisible);
    }

    protected override void OnCreated()
    {
        if (IsInvisible)
            Show(false);
    }

    private void Show(bool shown) => Object.GetOrAdd<CanvasGroup>().Alpha = shown ? 1 : 0;

    private sealed class Switch
    {
        public bool IsInvisible;
    }
}
