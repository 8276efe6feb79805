namespace Mirelo;

/// <summary>
/// Decides when the main menu offers the premium pass by itself: after some matches of a season, a few times, with matches
/// between them.
/// </summary>
public static class GubPassOfferManager
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <param name="isMenuOpening">Doesn't matter.</param>
    public static bool NeedToShowOffer(bool isMenuOpening)
    {
        var rules = GubPassFullConfig.Rules;
        return Progress.GetGubPassStoredValues() is { hasPremium: false, offerShownCooldown: 0 } values
            && values.seasonMatches >= rules.seasonMatchesBeforeGubpassAppearance
            && values.timesForcedMainScreenOffer < rules.gubpassForcedPopupShownLimit;
    }

    public static void OnGubPassForced() => Change(values => values.timesForcedMainScreenOffer++);

    /// <summary>Whoever opened it.</summary>
    public static void OnShownGubPassOffer() => Change(values => values.offerShownCooldown = GubPassFullConfig.Rules.gubpassPopupShowMatchFrame);

    public static void OnMatchFinished() => Change(values => values.offerShownCooldown = Math.Max(0, values.offerShownCooldown - 1));

    public static void OnNewSeasonStarted() => ResetLimits(GubPassFullConfig.Rules.showGubPassEverySeason, matches: true);

    /// <param name="show">Forget how often it was shown.</param>
    /// <param name="matches">Forget the matches that have to be played first.</param>
    public static void ResetLimits(bool show, bool matches) => Change(values =>
    {
        if (show)
            values.timesForcedMainScreenOffer = 0;
        if (matches)
            values.offerShownCooldown = 0;
    });

    private static void Change(Action<GubPassStoredValues> change)
    {
        if (Progress.GetGubPassStoredValues() is not { } values)
            return;
        change(values);
        Progress.SaveGubPassStoredValues();
    }
}
