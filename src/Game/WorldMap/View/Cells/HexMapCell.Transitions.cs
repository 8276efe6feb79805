/*
 * Plays the changes of a cell as coroutines. The Play methods, except the migration bounce, hand a
 * routine to StartTransitionRoutine; the routine waits for its clip or curve, brings the view in
 * line with the record and clears m_transitionRoutine when it has played through. The routines
 * read the new state from the record instead of taking it as an argument, so the record has to be
 * changed before one is started. The migration bounce goes through Run and leaves
 * m_transitionRoutine alone.
 */
using System.Collections;

namespace Mirelo;

// What plays when the state changes. Each gives back the routine to wait for, or null when it has ended at once.
public partial class HexMapCell
{
    public Routine? PlaySelectedTransition() => StartTransitionRoutine(SelectedRoutine());

    public void PlayDeselectedTransition() => StartTransitionRoutine(DeselectedRoutine());

    public Routine? PlayLockedToUnlockedTransition() => StartTransitionRoutine(UnlockedRoutine());

    public Routine? PlayOneBattleWonAnimation() => StartTransitionRoutine(BattleWonRoutine());

    public Routine? PlaySelectedBattleRewardReadyAnimation() => StartTransitionRoutine(RewardReadyRoutine());

    public Routine? PlayRewardCollectedTransition() => StartTransitionRoutine(CollectedRoutine());

    public void PlayMigrationBounce() => Run(MigrationBounceRoutine());

    public IEnumerator MigrationBounceRoutine()
    {
        yield return PlayAnimationAndWait(m_clips.m_clipMigrationBounce);
        SetToAppropriateDeselectedState();
    }

    private IEnumerator SelectedRoutine()
    {
        var record = Record;
        Object.MoveToFront();
        m_hexMapCellSegments.SetNewState(record.justUnlocked, updateColorState: false);
        m_hexMapCellSegments.SetAvailable(record.isAvailable, updateColorState: false);
        // The two calls above leave the colours as they are, and this setter refreshes them with
        // all three flags in place. The value is asked of the progress, not assumed true, so a
        // cell that is no longer the selected one isn't marked as such.
        IsSelected = ShouldBeOnTop;
        yield return PlayAnimationAndWait(ChooseSelectedClip(record));
        // A battle with a waiting prize plays two clips in a row, first to selected and then to
        // reward ready, before it rests. A prize cell ready for collection goes straight to its
        // resting clip.
        if (IsBattle && record.isAvailable && IsPrizeWaiting)
        {
            yield return PlayAnimationAndWait(m_clips.m_clipBattleSelectedToRewardReady);
            SetToBattleSelectedRewardReadyState();
        }
        else if (!IsBattle && record is { isAvailable: true, wasRewardReceived: false })
        {
            SetToRewardUnlockedSelectedReadyState();
        }
        m_transitionRoutine = null;
        // Read after the waits, so it takes what the record says by now and not what it said at
        // the start.
        m_isJustUnlocked = record.justUnlocked;
    }

    /// <summary>
    /// A completed battle whose prize still waits shares the progress clip with an unfinished one,
    /// because SelectedRoutine follows it with the reward clip. Only a completed battle with
    /// nothing left to collect gets the completed clip.
    /// </summary>
    private Clip ChooseSelectedClip(HexMapCellProgressData record)
    {
        if (IsBattle && !record.isAvailable)
            return m_clips.m_clipRewardLockedToSelected;
        if (IsBattle && !record.isCompleted)
            return m_isJustUnlocked && !ShouldBeOnTop ? m_clips.m_clipBattleNewToSelected : m_clips.m_clipBattleProgressToSelected;
        if (IsBattle)
            return IsPrizeWaiting ? m_clips.m_clipBattleProgressToSelected : m_clips.m_clipBattleCompletedToSelected;
        if (!record.isAvailable)
            return m_clips.m_clipRewardLockedToSelected2;
        return record.wasRewardReceived ? m_clips.m_clipRewardToCollectedSelected : m_clips.m_clipRewardUnlockedToSelected;
    }

    private IEnumerator DeselectedRoutine()
    {
        var record = Record;
        Object.MoveToFront();
        IsSelected = false;
        yield return PlayAnimationAndWait(m_clips.m_clipGenericToDeselectedState);
        // The cell has been looked at, so the next selection won't choose the clip for a new
        // battle.
        m_isJustUnlocked = false;
        m_selectedPlate.SetActive(false);
        // Exactly one of the default and locked plates stays on, by the record and not by what the
        // clip left behind.
        m_defaultPlate.SetActive(record.isAvailable);
        m_lockedPlate.SetActive(!record.isAvailable);
        m_hexMapCellSegments.SetAvailable(record.isAvailable, updateColorState: true);
        if (record.isCompleted)
        {
            m_worldIconUnlocked.Color = Color.White.WithAlpha(m_worlIconUnlockedCompletedAlpha);
            SetToAppropriateDeselectedState();
        }
        m_transitionRoutine = null;
    }

    private IEnumerator UnlockedRoutine()
    {
        Object.MoveToFront();
        m_hexMapCellSegments.SetAvailable(true, updateColorState: true);
        yield return PlayAnimationAndWait(IsBattle ? m_clips.m_clipBattleLockedToUnlocked : m_clips.m_clipRewardLockedToUnlocked);
        m_transitionRoutine = null;
    }

    /// <summary>The ground fills by one battle.</summary>
    private IEnumerator BattleWonRoutine()
    {
        var won = Record.battlesWon;
        if (won <= 0)
            yield break;
        var curve = m_hexMapVisualSettings.hexCellBattleProgressAnimationCurve;
        for (var time = 0f; time < curve.Duration; time += Time.Delta)
        {
            // The fill runs from the share before the last win to the share after it: with 2 wins
            // of 4 it goes from 0.25 to 0.5. The clamp keeps a curve that overshoots within this
            // one battle's part.
            var filled = won - 1 + Math.Clamp(curve.Evaluate(time), 0, 1);
            m_hexMapCellSegments.FillHexProgress(config!.battlesToComplete > 0 ? filled / config.battlesToComplete : 1);
            yield return Wait.EndOfFrame;
        }
        yield return Wait.EndOfFrame;
        // The exact count replaces the last animated value, and only now do the completed
        // segments, the colours and the glow follow.
        SetBattleProgress(won);
        m_transitionRoutine = null;
    }

    private IEnumerator RewardReadyRoutine()
    {
        var record = Record;
        Object.MoveToFront();
        IsSelected = ShouldBeOnTop;
        yield return PlayAnimationAndWait(m_clips.m_clipBattleSelectedToRewardReady);
        SetToBattleSelectedRewardReadyState();
        m_transitionRoutine = null;
        m_isJustUnlocked = record.justUnlocked;
    }

    private IEnumerator CollectedRoutine()
    {
        Object.MoveToFront();
        // A battle that isn't selected plays nothing here, while a prize cell plays one of two
        // clips either way.
        if (IsBattle && m_isSelected)
            yield return PlayAnimationAndWait(m_clips.m_clipBattleSelectedToCollected);
        else if (!IsBattle)
            yield return PlayAnimationAndWait(m_isSelected ? m_clips.m_clipRewardToCollected : m_clips.m_clipRewardUnlockedToCollected);
        m_transitionRoutine = null;
    }
}
