namespace Mirelo;

/// <summary>The developers' battlefield. While it exists, battles have no rules, rewards or prices.</summary>
public class Sandbox : Component
{
    public static Sandbox? instance { get; private set; }

    static Sandbox() => App.OnReset(() => instance = null);

    protected override void OnCreated() => instance = this;
}
