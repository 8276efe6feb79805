namespace Mirelo;

/// <summary>One step of the win streak's multiplier. The step that counts is lit.</summary>
public class LeaderboardWinstreakMultiplier : Component
{
    public SceneObject m_active = null!;
    public SceneObject m_inactive = null!;

    public void SetActive(bool isActive)
    {
        m_active.SetActive(isActive);
        m_inactive.SetActive(!isActive);
    }
}
