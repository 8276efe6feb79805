namespace QModules.Outside;

/// <summary>The store's own question for some stars. Nobody learns whether the player gave any. Both answers may come on any thread.</summary>
public interface IStoreReview
{
    public const int NoError = 0;

    /// <summary>Answers with an error's code, or with what the launch needs.</summary>
    void RequestFlow(Action<int, object?> answer);

    void LaunchFlow(object review, Action<int> answer);
}

/// <summary>Asks with a panel and forgets the answer.</summary>
public sealed class TestStoreReview : IStoreReview
{
    private const int Unavailable = -1;
    private const int Failed = -100;

    public void RequestFlow(Action<int, object?> answer)
    {
        if (OutsideWorld.Has(OutsideOption.NoReview))
            answer(Unavailable, null);
        else
            answer(IStoreReview.NoError, this);
    }

    public void LaunchFlow(object review, Action<int> answer)
    {
        if (OutsideWorld.Has(OutsideOption.ReviewFails))
            answer(Failed);
        else
            TestReviewPanel.Ask(() => answer(IStoreReview.NoError));
    }
}
