/*
 * Sends backend work through one client and counts the calls it made. Getting and setting cloud
 * data share one path: DoCloudDataAction builds a request and runs the given action if logged in,
 * then HandleCloudDataResponse passes the outcome to the requesters in their order. Login has to
 * succeed first, for otherwise a request becomes a "Not logged in" error without reaching its
 * controller.
 */
using Engine;

namespace QModules.ChilliConnect;

/// <summary>What stands behind <see cref="ChilliConnectModule"/>: the client, and one controller for each thing it is used for.</summary>
public class ChilliConnectModuleInstance
{
    public readonly ChilliConnectSdk chilliSdk;

    private readonly LoginController m_loginController;
    private readonly CloudDataController m_cloudDataController;
    private readonly GetPlayerDataAttachmentController m_getPlayerDataAttachmentController;
    private readonly ApiCallsController m_apiCallsController;

    public ChilliConnectModuleInstance()
    {
        // A missing asset gives default settings instead of null, on which the next line would
        // fail.
        var settings = Resources.Load<ChilliConnectSettings>(ChilliConnectSettings.PATH) ?? new ChilliConnectSettings();
        chilliSdk = new ChilliConnectSdk(settings.gameToken);
        m_loginController = new LoginController(chilliSdk);
        m_cloudDataController = new CloudDataController(chilliSdk);
        m_getPlayerDataAttachmentController = new GetPlayerDataAttachmentController(chilliSdk);
        m_apiCallsController = new ApiCallsController(settings);
    }

    /// <summary>
    /// Lets Download and Upload be passed to DoCloudDataAction, where they differ only in this and
    /// in the name under which their calls are registered.
    /// </summary>
    public delegate Task<CloudDataResponse> CloudDataAction(CloudDataRequest request);

    public bool isLoggedIn => m_loginController.isLoggedIn;

    /// <summary>
    /// Once logged in, a further call returns true at once without going to the login controller.
    /// </summary>
    public Task<bool> Login() => isLoggedIn ? Task.FromResult(true) : m_loginController.Login();

    public Task<bool> GetCloudData(IReadOnlyList<ACloudDataRequester> getters) => DoCloudDataAction(getters, m_cloudDataController.Download, "GetCloudData");

    public Task<bool> SetCloudData(IReadOnlyList<ACloudDataRequester> setters) => DoCloudDataAction(setters, m_cloudDataController.Upload, "SetCloudData");

    public async Task<string> GetPlayerDataAttachment(string key)
    {
        var response = isLoggedIn
            ? await m_getPlayerDataAttachmentController.GetAttachment(key)
            : PlayerDataAttachmentResponse.FromError("Not logged in", "", 0);
        // Registered before the outcome is checked, so that a failed request is counted with the
        // calls it made.
        RegisterApiCall("GetPlayerDataAttachment", key, response.apiCallCount);
        if (!response.wasSuccessful)
            ChilliDebug.LogError(response.ToString());
        return response.attachment;
    }

    public void RegisterApiCall(string method, string arguments, int amount) => m_apiCallsController.RegisterCalls(method, arguments, amount);

    private async Task<bool> DoCloudDataAction(IReadOnlyList<ACloudDataRequester> requesters, CloudDataAction action, string callName)
    {
        // Nothing to do counts as success, even when not logged in, and neither sends nor
        // registers a request.
        if (requesters.Count == 0)
            return true;
        var request = new CloudDataRequest(requesters);
        var response = isLoggedIn ? await action(request) : CloudDataResponse.FromError("Not logged in", "", 0);
        return await HandleCloudDataResponse(requesters, response, callName);
    }

    /// <summary>One after another. When one breaks, it and those after it hear of a failure, so that nobody waits for ever.</summary>
    private async Task<bool> HandleCloudDataResponse(IReadOnlyList<ACloudDataRequester> requesters, CloudDataResponse response, string callName)
    {
        RegisterApiCall(callName, "", response.apiCallCount);
        // With three requesters of which the second throws, the first keeps its data, the second
        // and third get HandleFailure, and the result is false.
        var isBroken = false;
        foreach (var requester in requesters)
        {
            if (isBroken || response.data == null)
            {
                await requester.HandleFailure();
                continue;
            }
            try
            {
                await requester.TryParseData(response.data);
            }
            catch (Exception error)
            {
                isBroken = true;
                ChilliDebug.LogException(error);
                await requester.HandleFailure();
            }
        }
        return response.wasSuccessful && !isBroken;
    }
}
