/*
 * Reads and writes plain fields of the live document, such as chest places, nickname, flags and
 * cached offers. Setters run through Change, which marks the document, so that several of them in
 * one frame end in a single write. Match totals and streaks are only read here, and their getters
 * answer 0 without a document; the getters that go through PlayerProgressData need one.
 */
namespace Mirelo;

// Single values of the document. Setters ask for a save.
public partial class PlayerProgressManager
{
    public int GetActiveChestIdInChestCard() => PlayerProgressData.activeChestId;
    public void UpdateActiveChestIdInChestCard(int id) => Change(document => document.activeChestId = id);

    public int GetCurrentEngagementChestIdx() => PlayerProgressData.engagementChestIndex;
    public void UpdateEngagementChestProgression(int index) => Change(document => document.engagementChestIndex = index);

    public int GetCurrentTutorialChestIdx() => PlayerProgressData.turorialChestIndex;
    public void UpdateTutorialChestProgression(int index) => Change(document => document.turorialChestIndex = index);

    public long GetFreeChestTimestamp() => PlayerProgressData.freeChestReadyTiestamp;
    public void SetFreeChestTimestamp(long timestamp) => Change(document => document.freeChestReadyTiestamp = timestamp);

    public bool GetGreetingShown() => PlayerProgressData.isGreetingShown;
    public void SetGreetingShown(bool shown) => Change(document => document.isGreetingShown = shown);

    public string GetPlayerNickname() => PlayerProgressData.playerNickname;
    public void SetPlayerNickname(string nickname) => Change(document => document.playerNickname = nickname);

    public bool HasUnfinishedMatch() => PlayerProgressData.unfinishedMatch;
    public void SetMatchUnfinishedFlag(bool unfinished) => Change(document => document.unfinishedMatch = unfinished);

    public int GetWinstreak() => m_playerProgressData?.winstreak ?? 0;
    public int GetLosestreak() => m_playerProgressData?.losestreak ?? 0;
    public int GetTotalMatches() => m_playerProgressData?.totalMatches ?? 0;
    public int GetTotalWonMatches() => m_playerProgressData?.totalWonMatches ?? 0;
    /// <summary>
    /// Derived, not stored: 10 matches with 6 won give 4. Whoever changes one of the totals has to
    /// keep the wins within the matches.
    /// </summary>
    public int GetTotalLostMatches() => GetTotalMatches() - GetTotalWonMatches();

    public int GetCurrentCachedOffersMatches() => PlayerProgressData.currentCachedOffersMatchesThreshold;

    /// <summary>
    /// The document keeps the very lists it is given, so a later change to them by the caller shows
    /// up in the next write.
    /// </summary>
    public void UpdateCurrentOffersStatus(List<SmartOfferData> offers, List<string> cachedOffers, int threshold, OfferSaveData offerSaveData)
    {
        // Change would hand a null document to the lambda, so without one the offers are dropped.
        if (m_playerProgressData == null)
            return;
        Change(document =>
        {
            document.currentOffersStatus = offers;
            document.cachedActiveOffers = cachedOffers;
            document.currentCachedOffersMatchesThreshold = threshold;
            document.offerSaveData = offerSaveData;
        });
    }

    /// <summary>
    /// A change that throws leaves the document unmarked, but what it had already set stays in
    /// memory.
    /// </summary>
    private void Change(Action<PlayerProgressData> change)
    {
        change(PlayerProgressData);
        SaveToPrefs(false);
    }
}
