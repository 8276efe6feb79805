namespace Mirelo;

/// <summary>The developers' battlefield. While it exists, battles have no rules, rewards or prices.</summary>
public class Sandbox : Component
{
    private static readonly AppWide<Sandbox> s_instance = new();

    public static Sandbox? instance { get => s_instance.Current; private set => s_instance.Current = value; }

    protected override void OnCreated() => instance = this;
}
