namespace Mirelo;

/// <summary>The row of buttons with which the human casts.</summary>
public class SpellsPanel : Component
{
    public void Setup()
    {
    }
}
