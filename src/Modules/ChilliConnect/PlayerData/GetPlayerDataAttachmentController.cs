/*
 * Fetches the text stored beside one player data entry and wraps the reply in a response record.
 * Success and failure both count as one API call.
 */
namespace QModules.ChilliConnect;

public class GetPlayerDataAttachmentController(ChilliConnectSdk chilliSdk)
{
    public async Task<PlayerDataAttachmentResponse> GetAttachment(string key)
    {
        var reply = await chilliSdk.GetPlayerDataAttachment(key);
        // A reply that has data but no text under "Attachment" throws here and doesn't become an
        // error response.
        return reply.data != null
            ? PlayerDataAttachmentResponse.FromAttachment(reply.data.GetString("Attachment"), 1)
            : PlayerDataAttachmentResponse.FromError(reply.errorText, reply.errorDescription, 1);
    }
}

public record PlayerDataAttachmentResponse(bool wasSuccessful, string attachment, string error, string errorText, int apiCallCount)
{
    public static PlayerDataAttachmentResponse FromAttachment(string attachment, int apiCallCount) => new(true, attachment, "", "", apiCallCount);

    public static PlayerDataAttachmentResponse FromError(string error, string errorText, int apiCallCount) => new(false, "", error, errorText, apiCallCount);

    /// <summary>
    /// Prints the whole attachment, however long it is.
    /// </summary>
    public override string ToString() =>
        $"wasSuccessful: {wasSuccessful}\napiCallCount: {apiCallCount}\nattachment:\n{attachment}\nerror: {error}\nerrorText: {errorText}";
}
