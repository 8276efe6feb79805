/*
 * Opens the store's review and tells whether it was shown. AndroidSystemPopup requests a review
 * object and then launches it, turning each callback into a task with a time limit.
 * FakeSystemPopup shows a popup of the game instead and waits until it is closed.
 */
using Engine;
using QModules.Outside;

namespace QModules.RateMe;

public abstract class ASystemPopup
{
    /// <summary>True when the store's question was there. What the player answered stays with the store.</summary>
    public abstract Task<bool> OpenAsync();
}

public class AndroidSystemPopup : ASystemPopup
{
    /// <summary>In seconds.</summary>
    private const float LongestWait = 15;

    private readonly IStoreReview m_reviewManager = OutsideWorld.Review;

    public override async Task<bool> OpenAsync()
    {
        try
        {
            // A null from Request, after an error or a wait that ran out, gives false and nothing
            // is launched.
            return await Request() is { } review && await Launch(review);
        }
        catch (Exception error)
        {
            RateMeDebug.LogException(error);
            return false;
        }
    }

    private Task<object?> Request()
    {
        // With this option the awaiting code doesn't continue inside the store's callback.
        var answer = new TaskCompletionSource<object?>(TaskCreationOptions.RunContinuationsAsynchronously);
        // Unlike SetResult, TrySetResult doesn't throw if the callback comes a second time.
        m_reviewManager.RequestFlow((error, review) => answer.TrySetResult(error == IStoreReview.NoError ? review : null));
        return answer.Within(LongestWait, null);
    }

    private Task<bool> Launch(object review)
    {
        var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        m_reviewManager.LaunchFlow(review, error => answer.TrySetResult(error == IStoreReview.NoError));
        // Here silence counts as success: without an answer in 15 seconds the result is true, and
        // the review is counted as shown.
        return answer.Within(LongestWait, true);
    }
}

/// <summary>A popup of the game in the store's place.</summary>
public class FakeSystemPopup(Template<InGamePopup> prefab) : ASystemPopup
{
    public override async Task<bool> OpenAsync()
    {
        var popup = prefab.Instantiate();
        popup.Object.KeepAcrossScenes();
        await popup.OpenAsync();
        popup.Object.Destroy();
        return true;
    }
}

public static class RateMeDebug
{
    public static void LogException(Exception error) => Log.Error(error);
}
