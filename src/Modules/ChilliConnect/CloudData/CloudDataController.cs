/*
 * Turns one request, built from several requesters, into a single script call and its outcome into
 * a CloudDataResponse. Download and Upload differ only in script key and parameter name; Run
 * checks the reply first, then the shape of its output, and ParseGetCloudDataResponse looks for an
 * error reported by the script itself.
 */
using System.Text.Json.Nodes;

namespace QModules.ChilliConnect;

/// <summary>Runs the two scripts of the backend through which all data is read and written.</summary>
public class CloudDataController(ChilliConnectSdk chilliSdk)
{
    public Task<CloudDataResponse> Download(CloudDataRequest request) => Run("GET_DATA_INTERFACE", request, "dataToGet");

    public Task<CloudDataResponse> Upload(CloudDataRequest request) => Run("SET_DATA_INTERFACE", request, "dataToSet");

    private async Task<CloudDataResponse> Run(string scriptKey, CloudDataRequest request, string parameterName)
    {
        // A JSON node can have only one parent, so running the same request a second time throws.
        var reply = await chilliSdk.RunScript(scriptKey, new JsonObject { [parameterName] = request.dataToOperate, ["extraData"] = request.extraData });
        if (reply.data == null)
            return CloudDataResponse.FromError(reply.errorText, reply.errorDescription, 1);
        // Without a readable count the call is booked as 1.
        if (!reply.data.TryGetDictionary("Output", out var output) || !output.TryGet<int>("apiCalls", out var apiCalls))
            return CloudDataResponse.FromError("Unreadable answer", scriptKey, 1);
        return ParseGetCloudDataResponse(output, apiCalls);
    }

    private static CloudDataResponse ParseGetCloudDataResponse(MultiTypeDictionary output, int apiCalls)
    {
        if (!output.ContainsKey("error"))
            return CloudDataResponse.FromData(output, apiCalls);
        // An error that isn't text still counts as a failure, with an empty string in its place.
        output.TryGet<string>("error", out var error);
        output.TryGet<string>("errorText", out var errorText);
        return CloudDataResponse.FromError(error ?? "", errorText ?? "", apiCalls);
    }
}
