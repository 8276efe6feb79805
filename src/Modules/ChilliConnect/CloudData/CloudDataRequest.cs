using System.Text.Json.Nodes;

namespace QModules.ChilliConnect;

/// <summary>What all requesters of one call ask for.</summary>
public class CloudDataRequest
{
    public readonly JsonArray dataToOperate = [];
    public readonly JsonObject extraData = [];

    /// <summary>Throws when two bring the same key.</summary>
    public CloudDataRequest(IEnumerable<ACloudDataRequester> requesters)
    {
        foreach (var requester in requesters)
        {
            dataToOperate.Add(requester.methodName);
            foreach (var (key, value) in requester.extraData)
                extraData.Add(key, value.DeepClone());
        }
    }
}
