/*
 * Runs the CHECK_OFFER script for one offer and turns the reply into an OnlineOffer or an error
 * word. VerifyOffer starts AskAboutOffer without waiting for it; that checks the login, asks the
 * backend and lets ReadOffer unpack the answer. Without a login, onError runs before VerifyOffer
 * returns.
 */
using System.Text.Json.Nodes;

namespace Mirelo;

// Asks the server whether an offer still stands.
public partial class OnlineController
{
    /// <summary>Exactly one of the two is called. The error is a word: of this check, or of the backend.</summary>
    public void VerifyOffer(string offerId, Action<OnlineOffer> onOffer, Action<string> onError) =>
        AskAboutOffer(offerId, onOffer, onError).Unattended();

    private async Task AskAboutOffer(string offerId, Action<OnlineOffer> onOffer, Action<string> onError)
    {
        if (!IsLoggedIn())
        {
            onError("NOT_LOGGED_IN");
            return;
        }
        var reply = await m_chilliConnect!.RunScript("CHECK_OFFER", new JsonObject { ["offerId"] = offerId });
        if (reply.data == null)
        {
            Log.Error("[Online] Error on CHECK_OFFER : " + reply.errorDescription);
            onError(reply.errorCode.ToString());
            return;
        }
        LogOnline($"Response on CHECK_OFFER : {reply.data}");
        var (offer, fault) = ReadOffer(reply.data);
        if (offer == null)
        {
            Log.Error("[Online] Response on CHECK_OFFER : " + fault);
            onError(fault);
            return;
        }
        LogOnline($"Response on CHECK_OFFER worked well {offer}");
        onOffer(offer);
    }

    /// <summary>
    /// Goes down the reply layer by layer: Output, OfferData, then Key and Data. The first one
    /// missing names the fault, so an Output without OfferData gives WRONG_RESPONSE. The fault is
    /// empty only beside an offer.
    /// </summary>
    private static (OnlineOffer? Offer, string Fault) ReadOffer(MultiTypeDictionary reply)
    {
        if (!reply.TryGetDictionary("Output", out var output))
            return (null, "OUTPUT_MISSING");
        if (!output.TryGetDictionary("OfferData", out var answer))
            return (null, "WRONG_RESPONSE");
        if (!answer.TryGet<string>("Key", out var key))
            return (null, "NO_ID");
        if (!answer.TryGetDictionary("Data", out var data))
            return (null, "NO_DATA");
        if (OnlineOffer.FromJsonDictionary(data) is not { } offer)
            return (null, "OFFER_NOT_CONSTRUCTED");
        // The id comes from the reply's Key, which lies beside Data and not in it.
        offer.id = key;
        return (offer, "");
    }
}
