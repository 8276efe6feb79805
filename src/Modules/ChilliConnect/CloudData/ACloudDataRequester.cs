using System.Text.Json.Nodes;

namespace QModules.ChilliConnect;

/// <summary>
/// One kind of data on the backend: what to ask for, and what to do with the answer or without one. Each request ends in
/// exactly one of the two, but for a <see cref="ParseData"/> that throws, which <see cref="HandleFailure"/> follows.
/// </summary>
public abstract class ACloudDataRequester
{
    public abstract string methodName { get; }

    /// <summary>Where the answer stands in the reply.</summary>
    public abstract string returnObjectData { get; }

    /// <summary>Goes with the request. No two requesters of one call may use the same key.</summary>
    public virtual Dictionary<string, JsonNode> extraData { get; } = [];
    public virtual string extraDataAsString => "";

    public abstract Task HandleFailure();

    public abstract Task ParseData(MultiTypeDictionary data);

    /// <summary>Finds this requester's part in the answer to all.</summary>
    public async Task TryParseData(MultiTypeDictionary answers)
    {
        if (!answers.ContainsKey(returnObjectData))
        {
            await HandleFailure();
            return;
        }
        var answer = answers.GetDictionary(returnObjectData);
        ChilliConnectModule.RegisterApiCall(methodName, extraDataAsString, answer.GetInt("apiCalls"));
        if (answer.ContainsKey("error"))
        {
            ChilliDebug.LogError($"{methodName} Error: {answer.GetString("error")} | {answer.GetString("errorText")}");
            await HandleFailure();
            return;
        }
        await ParseData(answer);
    }
}

public abstract class ACloudDataGetter : ACloudDataRequester;

public abstract class ACloudDataSetter : ACloudDataRequester;
