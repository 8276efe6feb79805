namespace Mirelo;

/// <summary>The ground of the sandbox's player list: a race dragged over it gets an empty entry to be dropped on.</summary>
public class SandboxPlayersArea : UiElement, IPointerEnter, IPointerExit, IDrop
{
    public Sandbox m_sandbox = null!;

    public void OnPointerEnter(PointerEvent pointer) => m_sandbox.OnPlayerManagerPointerEnter();

    public void OnPointerExit(PointerEvent pointer) => m_sandbox.OnPlayerManagerPointerExit();

    public void OnDrop(PointerEvent pointer) => m_sandbox.OnPlayerManagerDrop(forced: false);
}
