/*
 * Maps the player's record of a cell to the clip on which the cell rests. The two SetToAppropriate
 * methods decide by content type, availability, completion and whether the prize was received,
 * while the one-line SetTo methods force a look without checking the record. Initialize and the
 * transitions rely on them, so the record must be up to date before they are called.
 */
namespace Mirelo;

// Which look stands for which state.
public partial class HexMapCell
{
    public void SetToAppropriateSelectedState()
    {
        Object.MoveToFront();
        var record = Record;
        // A locked battle gets no resting clip here but runs the whole selection transition, which
        // picks its clip in ChooseSelectedClip.
        if (IsBattle && !record.isAvailable)
            PlaySelectedTransition();
        else if (IsBattle)
            PlayStaticAnimation(!record.isCompleted ? m_clips.m_clipSelected
                : IsPrizeWaiting ? m_clips.m_clipBattleSelectedRewardReady : m_clips.m_clipBattleSelectedCompleted);
        else if (!record.isAvailable)
            SetToRewardLockedSelectedState();
        else if (record.wasRewardReceived)
            SetToRewardUnlockedSelectedCollectedState();
        else
            SetToRewardUnlockedSelectedReadyState();
    }

    public void SetToAppropriateDeselectedState()
    {
        var record = Record;
        // Availability is asked first, so a locked cell looks locked whatever else its record
        // says. An available, completed battle shows its prize as ready until that is received;
        // with no prize, or after it, the plain completed clip plays.
        if (!record.isAvailable)
            SetToLockedState();
        else if (!IsBattle)
            PlayStaticAnimation(record.wasRewardReceived ? m_clips.m_clipRewardCollected : m_clips.m_clipRewardSmallReadyToCollect);
        else if (!record.isCompleted)
            SetToBattleUnlockedState();
        else
            PlayStaticAnimation(IsPrizeWaiting ? m_clips.m_clipBattleDeselectedRewardReady : m_clips.m_clipCompleted);
    }

    public void SetToLockedState()
    {
        if (IsBattle)
            SetToBattleLockedState();
        else
            SetToRewardLockedState();
    }

    public void SetToBattleLockedState()
    {
        m_hexMapCellSegments.SetAvailable(false, updateColorState: true);
        PlayStaticAnimation(m_clips.m_clipLocked);
    }

    public void SetToBattleUnlockedState()
    {
        var isNew = Record.justUnlocked;
        // For a new cell the colours are left alone here and updated by SetNewState below, when
        // both flags are set. Select clears justUnlocked, so the new look is gone once the cell
        // has been selected.
        m_hexMapCellSegments.SetAvailable(true, updateColorState: !isNew);
        if (isNew)
            m_hexMapCellSegments.SetNewState(true, updateColorState: true);
        PlayStaticAnimation(isNew ? m_clips.m_clipUnlockedNew : m_clips.m_clipUnlockedProgress);
    }

    public void SetToBattleSelectedState() => PlayStaticAnimation(m_clips.m_clipSelected);

    public void SetToBattleSelectedRewardReadyState() => PlayStaticAnimation(m_clips.m_clipBattleSelectedRewardReady);

    public void SetToBattleSelectedCompletedState() => PlayStaticAnimation(m_clips.m_clipBattleSelectedCompleted);

    public void SetToBattleDeselectedRewardReadyState() => PlayStaticAnimation(m_clips.m_clipBattleDeselectedRewardReady);

    public void SetToBattleCompletedState() => PlayStaticAnimation(m_clips.m_clipCompleted);

    public void SetToRewardLockedState() => PlayStaticAnimation(m_clips.m_clipRewardLocked);

    public void SetToRewardUnlockedState() => PlayStaticAnimation(m_clips.m_clipRewardUnlocked);

    public void SetToRewardUnlockedReadyState() => PlayStaticAnimation(m_clips.m_clipRewardSmallReadyToCollect);

    public void SetToRewardCollectedState() => PlayStaticAnimation(m_clips.m_clipRewardCollected);

    public void SetToRewardLockedSelectedState() => PlayStaticAnimation(m_clips.m_clipRewardLockedSelected);

    public void SetToRewardUnlockedSelectedReadyState() => PlayStaticAnimation(m_clips.m_clipRewardBigReadyToCollect);

    public void SetToRewardUnlockedSelectedCollectedState() => PlayStaticAnimation(m_clips.m_clipRewardCollectedSelected);

    /// <summary>Of a battle.</summary>
    internal bool IsPrizeWaiting => Record is { isCompleted: true, wasRewardReceived: false } && HasPrize;
}
