/*
 * Turns the balance of battle points into what the track shows. FillPoints adds up the steps
 * between checkpoints, finds the stretch the player is on and leaves the position and the full sum
 * in fields; UpdateRepeatedVisuals then reads that sum to count rounds beyond the last checkpoint.
 */
namespace Mirelo;

// How far the battle points reach.
public partial class GubPassScroll
{
    /// <summary>A bar that has nothing to show.</summary>
    private const float NoProgress = -1;

    private void FillPoints(bool scrolls)
    {
        if (m_config == null)
            return;
        var (checkpoints, balance, points) = (m_config.GetCheckpoints(), Balance, 0);
        float? current = null;
        for (var i = 0; i < m_points.Count; i++)
        {
            // pointsToReach counts from the checkpoint before. Steps of 0, 100 and 200 put the
            // checkpoints at 0, 100 and 300; a balance of 150 then shows 50/200 and stands a
            // quarter of the way from the second to the third.
            points += checkpoints[i].pointsToReach;
            var next = i + 1 < checkpoints.Count ? checkpoints[i + 1].pointsToReach : 0;
            var progress = GetProgress(balance - points, next);
            if (balance == points || (progress >= 0 && progress < 1))
            {
                SetStatusText(balance - points, next);
                current = i == 0 ? 0.1f : m_leftSpacing + m_pointSpacing * (i + progress);
            }
            m_points[i].Init(i, checkpoints[i], balance >= points, progress, isFinal: i == m_points.Count - 1, this, points, notification: 0);
        }
        // A balance past the last checkpoint matches no stretch, so the player stands at the far
        // end.
        m_curerntProgressX = current ?? m_fullWidth;
        m_fullBar = points;
        // Needs m_fullBar from the line above, and may replace the status text set in the loop.
        UpdateRepeatedVisuals(balance);
        if (scrolls)
            ScrollToWaiting();
    }

    /// <param name="have">Since the checkpoint.</param>
    private static float GetProgress(int have, int next)
    {
        if (have < 0)
            return NoProgress;
        // Comes before the comparison because the last checkpoint has a next of 0: standing
        // exactly on it gives 0, and anything beyond gives 1 without a division.
        if (have == 0)
            return 0;
        return have >= next ? 1 : (float)have / next;
    }

    private void UpdateRepeatedVisuals(int balance)
    {
        if (m_config == null || m_repeatingPoint == null)
            return;
        var repeated = m_config.GetRepeatedCheckpoint();
        var (index, isEarned, progress, notification) = (m_points.Count, false, NoProgress, 0);
        if (balance >= m_fullBar && repeated.pointsToReach > 0)
        {
            var (collected, step) = (GubPassManager.RepeatedRewardCollected(), repeated.pointsToReach);
            // With m_fullBar 1000, a step of 200 and a balance of 1500, this gives 2 rounds and
            // 100 points over. If 1 was collected, 1 waits and have grows to 300; if 2 were, none
            // waits and have stays 100. Should RepeatedRewardsToPassAgain be 2, the step grows to
            // 600, and 100 points fill a sixth of the bar.
            var (times, have) = Math.DivRem(balance - m_fullBar, step);
            notification = Math.Max(0, times - collected);
            isEarned = notification > 0;
            index += collected;
            have += notification * step;
            step += GubPassManager.RepeatedRewardsToPassAgain * step;
            progress = isEarned ? 1 : (float)have / step;
            SetStatusText(have, step);
        }
        m_repeatingPoint.Init(index, repeated, isEarned, progress, isFinal: false, this, m_fullBar, notification);
    }
}
