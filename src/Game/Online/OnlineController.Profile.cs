/*
 * Sends the player's profile and saved game to the server and takes in what it answers.
 * GeneratePropertiesToChilliConnectSegmentation gathers figures from the analytics and from
 * Record, for the STORE_PROFILE script as well as for the summary of a saved game. The saved-game
 * methods hand over to m_savegameSystem, so OnCreated must have run before them. Messages in a
 * profile reply are kept until UpdateConfig adds them to a catalog.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;
using QModules.Savegames;

namespace Mirelo;

// The player's profile on the server, and the saved game with it.
public partial class OnlineController
{
    /// <summary>
    /// User data that is sent under its own name. A key that the analytics don't have gives null,
    /// which Take drops.
    /// </summary>
    private static readonly string[] propertiesToCopy =
        ["start_version", "app_version", "active_days_after_install", "session", "media_source", "number_of_purchases"];

    /// <summary>
    /// Replaced as a whole by a reply that carries messages. UpdateConfig copies them into a
    /// catalog at the moment it comes into use, so a later reply shows only with the next catalog.
    /// </summary>
    private readonly List<OnlineMessage> m_privateMessages = [];

    private SavegameSystem<MireloSavegame, MireloSavegameSummary> m_savegameSystem = null!;

    /// <summary>
    /// Built from the same properties that StorePlayerProfile sends, gathered anew at each call.
    /// </summary>
    public MireloSavegameSummary GenerateSaveSummary() => MireloSavegameSummary.FromTrackingData(GeneratePropertiesToChilliConnectSegmentation());

    /// <summary>The handler hears how it ended, but only while the player is logged in.</summary>
    public Task SyncSaveGame(MireloSavegame savegame, MireloSavegameSummary summary, ISavegameSetterHandler<MireloSavegameSummary> handler)
    {
        if (IsLoggedIn())
            return m_savegameSystem.SaveOnChilliConnect(savegame, summary, handler);
        LogOnline("Game not saved because the player has not logged in");
        return Task.CompletedTask;
    }

    public Task ForceLocalProgressSavegame(MireloSavegame savegame, MireloSavegameSummary summary, ISavegameSetterHandler<MireloSavegameSummary> handler) =>
        m_savegameSystem.SolveConflictKeepLocal(savegame, summary, handler);

    public Task DownloadAndApplyRemoteProgress(ISavegameDownloadHandler<MireloSavegame, MireloSavegameSummary> handler) =>
        m_savegameSystem.SolveConflictKeepRemote(handler);

    /// <summary>When the game goes on with less than what was saved. The cloud's copy then counts as one of another device, and the player chooses.</summary>
    public void ForgetSavegames() => m_savegameSystem.ConfirmSavegame([]);

    /// <summary>
    /// Without a login neither the handler nor StorePlayerGameEvent tells of it. Otherwise the
    /// handler is called first and the event raised last; on success the reply's messages are
    /// already in place by then.
    /// </summary>
    public async Task StorePlayerProfile(string saveSlot, IProfileStoreHandler handler)
    {
        if (!IsLoggedIn())
        {
            LogOnline("Profile not saved because the player has not logged in");
            return;
        }
        var reply = await m_chilliConnect!.RunScript("STORE_PROFILE", new JsonObject
        {
            ["profile"] = JsonSerializer.SerializeToNode(GeneratePropertiesToChilliConnectSegmentation()),
            ["saveSlot"] = saveSlot,
            ["saveData"] = "",
            ["forceConflict"] = false,
            ["forceLocal"] = false,
        });
        if (reply.data == null)
        {
            handler.OnProfileStoreScriptError();
            TellOfProfile(false, "Player profile store error: " + reply.errorDescription);
            return;
        }
        LogOnline("Profile store script exec successfully");
        handler.OnProfileStoreScriptSuccess();
        // A reply without Output still counts as stored; there is just nothing to take from it.
        if (reply.data.TryGetDictionary("Output", out var output))
            TakeProfileAnswer(output);
        TellOfProfile(true, "Player profile stored");
    }

    /// <summary>What the server sorts players by. Later ones replace earlier ones of the same name.</summary>
    internal static Dictionary<string, object> GeneratePropertiesToChilliConnectSegmentation()
    {
        var properties = new Dictionary<string, object>();
        foreach (var (key, value) in AnalyticsController.Instance.GetGlobalProperties())
            Take(key, value);
        var userData = AnalyticsController.Instance.GetAllUserData();
        Take("player_shortcode_set", Record.playerStringSaved);
        // Only a float is counted. If money_spent is missing or of another type, whatever the
        // global properties put under that name stays.
        if (userData.GetValueOrDefault("money_spent") is float spent)
            Take("money_spent", InCents(spent));
        Take("biggest_purchase", InCents(Record.GetHighestPurchasePrice()));
        Take("list_offers_shown", Record.GetOffersShown());
        Take("list_offers_purchased", Record.GetOffersPurchased());
        foreach (var key in propertiesToCopy)
            Take(key, userData.GetValueOrDefault(key));
        return properties;

        void Take(string key, object? value)
        {
            // Null and types not listed here are left out, and an earlier value of the same name
            // then stays. A float that is NaN or infinite is left out too, as JSON has no number
            // for it.
            if (value is string or bool or int or long or float and not (float.NaN or float.PositiveInfinity or float.NegativeInfinity) or double or IEnumerable)
                properties[key] = value;
        }
    }

    protected override void OnCreated() =>
        m_savegameSystem = new SavegameSystem<MireloSavegame, MireloSavegameSummary>(AppConfig.CurrentSaveVersion, new MireloSavegameParser(), new MireloSavegameConverter());

    /// <summary>The server has counted in this way from the start: 4.99 is 498.</summary>
    private static int InCents(float price) => (int)(price * 100f);

    private static void TellOfProfile(bool success, string result) =>
        EventManager.Instance.Raise(new OnlineEvents.StorePlayerGameEvent { success = success, humanResult = result });

    private void TakeProfileAnswer(MultiTypeDictionary output)
    {
        // A reply without messages leaves the earlier ones alone. OfType drops the nulls among the
        // entries read, so one that gives no message doesn't stop the rest.
        if (output.TryGetDictionaries("messages", out var messages))
        {
            m_privateMessages.Clear();
            m_privateMessages.AddRange(messages.Select(OnlineMessageNotLocalized.FromJsonDictionary).OfType<OnlineMessageNotLocalized>().Select(message => message.ToLocalized()));
        }
        // The flag goes only from false to true here. Once it is set, or when the reply lacks it
        // or says false, nothing is written; the next profile sends it back as
        // player_shortcode_set.
        if (Record.playerStringSaved || !output.TryGet<bool>("player_shortcode_set", out var isSet) || !isSet)
            return;
        Record.playerStringSaved = true;
        SaveProgress();
    }
}
