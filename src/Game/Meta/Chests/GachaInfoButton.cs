namespace Mirelo;

/// <summary>Beside a chest, leads to a list of what it may hold. The list isn't built yet, so no card has this button so far.</summary>
public class GachaInfoButton : Component
{
    public string m_gachaId = "";
}
