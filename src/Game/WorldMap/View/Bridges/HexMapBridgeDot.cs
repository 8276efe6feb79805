namespace Mirelo;

/// <summary>A stone of a bridge, sunk while the bridge is closed.</summary>
public class HexMapBridgeDot : HexMapAnimationBehaviour
{
    public Clip m_clipIdleLocked = null!;
    public Clip m_clipIdleUnlocked = null!;
    public Clip m_clipLockedToUnlocked = null!;

    public void SetToLockedState() => PlayAnimation(m_clipIdleLocked);

    public void SetToUnlockedState() => PlayAnimation(m_clipIdleUnlocked);

    public void PlayLockedToUnlockedAnimation() => PlayAnimation(m_clipLockedToUnlocked);
}
