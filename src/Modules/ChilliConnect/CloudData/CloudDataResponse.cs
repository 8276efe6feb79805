/*
 * Carries either the answers or an error, together with the number of API calls spent, which is
 * kept in both cases. The two factories are the only way to fill it.
 */
namespace QModules.ChilliConnect;

/// <summary>The answer to a whole call.</summary>
public class CloudDataResponse
{
    /// <summary>The answers to the requesters; null after a failure.</summary>
    public MultiTypeDictionary? data { get; private init; }
    public string error { get; private init; } = "";
    public string errorText { get; private init; } = "";
    public int apiCallCount { get; private init; }

    /// <summary>
    /// Depends on data alone, so a failure with empty error texts is still a failure.
    /// </summary>
    public bool wasSuccessful => data != null;

    public static CloudDataResponse FromData(MultiTypeDictionary data, int apiCallCount) => new() { data = data, apiCallCount = apiCallCount };

    public static CloudDataResponse FromError(string error, string errorText, int apiCallCount) =>
        new() { error = error, errorText = errorText, apiCallCount = apiCallCount };

    public override string ToString() => $"wasSuccessful: {wasSuccessful}\napiCallCount: {apiCallCount}\ndata: {data}\nerror: {error}\nerrorText: {errorText}";
}
