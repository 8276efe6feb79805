namespace Mirelo;

/// <summary>
/// All looks of a cell. Standing ones are poses; those named "To" lead from one to another and are waited for. "Reward" without
/// "Battle" is a cell that is only a prize; the selection of a locked battle is the one exception, m_clipRewardLockedToSelected.
/// </summary>
public class HexMapCellClips
{
    public required Clip m_clipCompleted;
    public required Clip m_clipUnlockedNew;
    public required Clip m_clipUnlockedProgress;
    public required Clip m_clipLocked;
    public required Clip m_clipSelected;
    public required Clip m_clipBattleSelectedCompleted;
    public required Clip m_clipBattleSelectedRewardReady;
    public required Clip m_clipBattleDeselectedRewardReady;
    public required Clip m_clipRewardLocked;
    public required Clip m_clipRewardUnlocked;
    public required Clip m_clipRewardCollected;
    public required Clip m_clipRewardLockedSelected;
    public required Clip m_clipRewardCollectedSelected;
    public required Clip m_clipRewardSmallReadyToCollect;
    public required Clip m_clipRewardBigReadyToCollect;

    public required Clip m_clipBattleNewToSelected;
    public required Clip m_clipBattleProgressToSelected;
    public required Clip m_clipBattleCompletedToSelected;
    public required Clip m_clipBattleLockedToUnlocked;
    public required Clip m_clipBattleSelectedToRewardReady;
    public required Clip m_clipBattleSelectedToCollected;
    public required Clip m_clipRewardLockedToUnlocked;
    public required Clip m_clipRewardLockedToSelected;
    public required Clip m_clipRewardUnlockedToCollected;
    public required Clip m_clipRewardLockedToSelected2;
    public required Clip m_clipRewardUnlockedToSelected;
    public required Clip m_clipRewardToCollectedSelected;
    public required Clip m_clipRewardToCollected;
    public required Clip m_clipGenericToDeselectedState;
    public required Clip m_clipMigrationBounce;
}
