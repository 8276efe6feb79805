using System.Text.Json;
using QModules.ShopCore;

namespace Mirelo;

// Some products have no pack of their own, such as offers: whoever sells one says what is in it. That is written down before
// the store is asked, and the payout keeps it for the player, so it survives whatever happens between. Several purchases of
// one product may be open at once; each has its own promise, the latest last.
public partial class ShopManager
{
    private const string PromisesKey = "shop_promised_content";

    private static void Promise(string gameItemId, PromisedContent content) =>
        SavePromises([.. LoadPromises(), new OpenPromise { gameItemId = gameItemId, rewards = content.rewards, reason = content.reason }]);

    /// <summary>
    /// Only when the store will never ask for it: a purchase that broke off may still be paid out at the next start, and one that
    /// somebody has yet to agree to at a later one.
    /// </summary>
    private static void WithdrawPromise(string gameItemId, EPurchaseResult? result)
    {
        if (result is null or EPurchaseResult.SUCCESSFUL or EPurchaseResult.ERROR_GAME_SPECIFIC)
            return;
        var promises = LoadPromises();
        if (promises.FindLast(promise => promise.gameItemId == gameItemId) is { } promise)
        {
            promise.isDeferred = result == EPurchaseResult.IAP_ERROR_EXISTING_PURCHASE_PENDING;
            promise.isUnanswered = !promise.isDeferred;
            if (!result.Value.MayStillBePaid())
                promises.Remove(promise);
        }
        SavePromises(promises);
        // What became of the purchase's record is on the disk by now. Without its promise it would bring nothing, and a promise
        // without a record the content of another.
        Preferences.TryFlush();
    }

    /// <summary>
    /// The purchase that was just made is the latest. Of earlier runs those that broke off in the last one come back first, then what somebody
    /// had to agree to, and at last what the store never answered. All go from the latest on: the older may have been refused, or never have
    /// reached the store.
    /// </summary>
    private void KeepPromise(string gameItemId)
    {
        var promises = LoadPromises();
        var latestFirst = promises.Where(open => open.gameItemId == gameItemId).Reverse();
        var promise = m_isResuming ? latestFirst.MinBy(open => open.isUnanswered ? 2 : open.isDeferred ? 1 : 0) : latestFirst.FirstOrDefault();
        if (promise == null)
            return;
        if (m_isResuming)
            OffersManager.OnPurchaseResumed(promise.reason);
        RewardManager.KeepForLater(promise.rewards, promise.reason);
        promises.Remove(promise);
        SavePromises(promises);
    }

    /// <summary>The store has delivered all that was charged. What is left may still be paid, like the purchase that it belongs to.</summary>
    private static void NoteUnansweredPromises()
    {
        var promises = LoadPromises();
        promises.ForEach(promise => promise.isUnanswered = !promise.isDeferred);
        SavePromises(promises);
    }

    private static List<OpenPromise> LoadPromises()
    {
        var text = Preferences.GetString(PromisesKey, "[]");
        try
        {
            var promises = ReadPromises(text).ToList();
            promises.ForEach(promise => SavedDocument.CloseGaps(promise));
            return promises;
        }
        catch (JsonException error)
        {
            // What was paid for must be closed all the same, or it would be granted again at every start.
            Log.Error($"The promised contents can't be read and were put aside: {error.Message} {text}");
            Preferences.SetAside(PromisesKey);
            return [];
        }
    }

    private static IEnumerable<OpenPromise> ReadPromises(string text)
    {
        if (text.StartsWith('['))
            return MireloJson.DeserializeObject<List<OpenPromise?>>(text).OfType<OpenPromise>();
        // Once there was one for each product.
        return MireloJson.DeserializeObject<Dictionary<string, OpenPromise?>>(text)
            .Where(entry => entry.Value != null)
            .Select(entry => new OpenPromise { gameItemId = entry.Key, rewards = entry.Value!.rewards, reason = entry.Value.reason });
    }

    private static void SavePromises(List<OpenPromise> promises) => Preferences.SetString(PromisesKey, MireloJson.SerializeObject(promises));

    private class OpenPromise
    {
        public string gameItemId = "";
        public List<Reward> rewards = [];
        public string reason = "";

        /// <summary>Somebody has yet to agree to it.</summary>
        public bool isDeferred;

        /// <summary>The store told of an error, or the game ended before it said anything and the next start brought nothing.</summary>
        public bool isUnanswered;
    }
}

/// <summary>
/// What a purchase brings beyond the product's own pack. Don't grant it yourself: when the purchase has succeeded, show it with
/// <see cref="RewardManager.ShowAllUnopenedGachas"/>.
/// </summary>
public record PromisedContent(List<Reward> rewards, string reason);
