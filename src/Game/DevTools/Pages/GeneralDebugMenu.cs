/*
 * Restarts the game, changes or clears stored progress, and controls the tutorial, the language
 * and energy. Many buttons pass their change to ChangeAndRestart, which runs it to the end and
 * then loads the boot scene. The two clearing buttons delete stored data first and then call
 * BeginProgressAnew, which makes the living managers take up the new state in a fixed order. The
 * page itself keeps only the localisation debug mode, which has to change together with that of
 * Localization.
 */
namespace Mirelo;

/// <summary>What acts on the whole game. Most of it restarts the game, so that every screen is made from the changed data.</summary>
public class GeneralDebugMenu : ADebugMenu
{
    /// <summary>The last one started from here; EMPTY stands for none.</summary>
    private DebugMode m_localeDebugMode = DebugMode.EMPTY;

    private static MetagameInfo Hub => MetagameInfo.Instance;

    public override string Name() => "General";

    public override void Construct(IContainer container)
    {
        container.Button("Restart Game").OnClick(RestartGame);
        container.Separator();
        container.Section("Tutorial", ShowTutorialOptions);
        container.Section("Localisations", ShowLocalisationOptions);
        container.Separator();
        container.Button("Clear Preferences").HideMenuOnClick().OnClick(ClearPreferences);
        container.Button("Clear Player Progress").HideMenuOnClick().OnClick(ClearPlayerProgress);
        container.Separator();
        // The lambda looks up the progress at the click. A method taken directly while building
        // would stay bound to the progress object that existed then.
        container.Button("Unlock everything").HideMenuOnClick().OnClick(() => ChangeAndRestart(Hub.PlayerProgress.UnlockEverything));
        container.Button("Buy all buyable gubs").HideMenuOnClick().OnClick(() => ChangeAndRestart(BuyBuyableGubs));
        container.Button("Downgrade All Gubs").HideMenuOnClick().OnClick(() => ChangeAndRestart(Hub.PlayerProgress.DowngradeGubs));
        container.Button("Unlock next world").HideMenuOnClick().OnClick(() => ChangeAndRestart(Hub.PlayerProgress.UnlockNextWorld));
        container.Separator();
        // Acts on the living energy manager, so the effect needs no restart.
        container.Button("Spend energy").OnClick(() => EnergyManager.Instance.SpendEnergy(1));
        container.Button("Add energy").OnClick(() => EnergyManager.Instance.AddEnergy(1, AnalyticsKeys.PurchaseReasons.Debug));
        container.Button("Refill energy").HideMenuOnClick().OnClick(() => EnergyManager.Instance.Refill(AnalyticsKeys.PurchaseReasons.Debug));
        container.Separator();
        container.Button("Print gacha values").OnClick(PoolManager.PrintStoredPoolData);
    }

    private static void ShowTutorialOptions(IContainer container)
    {
        container.Button("Skip Tutorial").HideMenuOnClick().OnClick(() => ChangeAndRestart(SkipTutorial));
        container.Button("Skip Current Tutorial Step").OnClick(() => ChangeAndRestart(() => Hub.CurrentTutorialStage++));
        // The stage never goes down, so this one only restarts.
        container.Button("Previous Tutorial Step").OnClick(() => ChangeAndRestart(() => Hub.CurrentTutorialStage--));
    }

    private void ShowLocalisationOptions(IContainer container)
    {
        container.LabelValue("Language", () => Localization.language.name);
        container.Button("Switch Language").OnClick(ChangeLocale);
        container.Separator();
        // Shows the page's own field, not a state read from Localization, so a debug mode started
        // elsewhere would not appear here.
        container.LabelValue("Debug Mode", () => m_localeDebugMode == DebugMode.EMPTY ? "-----" : $"{m_localeDebugMode}");
        container.Button("Toggle Localization Debug").OnClick(ChangeLocaleMode);
    }

    private static void ChangeAndRestart(Action change)
    {
        // The change has to be complete when it returns, as the scene is loaded right after it. If
        // it throws, there is no restart.
        change();
        RestartGame();
    }

    private static void RestartGame() => Scenes.Load("BootScene");

    /// <summary>What lives through a restart begins anew too; else it would write the old values back.</summary>
    private void ClearPreferences()
    {
        // Has to come first: the managers set up below would otherwise read the old values again.
        // The volumes follow the settings' Init because they depend on it.
        Preferences.DeleteAll();
        SettingsDataManager.Instance.Init();
        SoundManager.Instance.UpdateMusicVolume();
        SoundManager.Instance.UpdateSoundVolume();
        Localization.StopDebugMode(); // back to the device's own language
        m_localeDebugMode = DebugMode.EMPTY;
        BeginProgressAnew();
        RestartGame();
    }

    private static void ClearPlayerProgress()
    {
        // Deletes only the progress, so settings and other preferences remain. It has to happen
        // before the reload, which would otherwise find the old data.
        Preferences.DeleteKey(PreferenceKeys.PlayerProgressData);
        BeginProgressAnew();
    }

    private static void BeginProgressAnew()
    {
        // The offers pause, so as not to write the old player's into the new document, and then take up that one's.
        OffersManager.Instance.Init();
        // Stands between the two Init calls on purpose: the first lets go of the old player's
        // offers, the second reads those of the progress loaded here.
        Hub.LoadPlayerProgress();
        OffersManager.Instance.Init();
        EnergyManager.Instance.RecalcAfterOffline(null);
    }

    private static void SkipTutorial()
    {
        // The number of stages serves as the stage itself, which is past the last one if they
        // count from 0. The tutorial world is completed by a separate call, so both are needed.
        Hub.CurrentTutorialStage = GubAssetsDatabase.Instance.NumTutorialStages();
        Hub.PlayerProgress.CompleteTutorialWorld();
    }

    /// <summary>For whoever works on the piggy bank; no button leads here.</summary>
    public static void FillPiggy() => ChangeAndRestart(() => PiggyBankController.instance.OnMatchEnded(debugFill: true));

    /// <summary>
    /// Leaves out the Undefined placeholder, races that are not loaded and those already unlocked,
    /// so no gub is granted twice. It calls UnlockGub directly and takes no price itself.
    /// </summary>
    private static void BuyBuyableGubs()
    {
        var progress = Hub.PlayerProgress;
        foreach (var race in Enum.GetValues<GubRaceID>())
            if (race != GubRaceID.Undefined && progress.IsGubLoaded(race) && !progress.IsGubUnlocked(race))
                progress.UnlockGub(race, AnalyticsKeys.PurchaseReasons.Debug, sendVisualEvent: true);
    }

    private static void ChangeLocale()
    {
        var languages = Localization.languages.ToList();
        var index = languages.IndexOf(Localization.language);
        // Wraps around at the end: with three languages, index 2 leads to (2 + 1) % 3 = 0. If the
        // current language is not in the list, the index is -1 and nothing changes; this also
        // covers an empty list, where the remainder would divide by zero.
        if (index >= 0)
            Localization.SetLanguage(languages[(index + 1) % languages.Count].name);
    }

    private void ChangeLocaleMode()
    {
        // Ends the running mode before another starts. Clicks lead from EMPTY through IDENTIFIERS,
        // LONGEST and SOURCES back to EMPTY, so the fourth one turns it off.
        Localization.StopDebugMode();
        m_localeDebugMode = m_localeDebugMode switch
        {
            DebugMode.EMPTY => DebugMode.IDENTIFIERS,
            DebugMode.IDENTIFIERS => DebugMode.LONGEST,
            DebugMode.LONGEST => DebugMode.SOURCES,
            _ => DebugMode.EMPTY,
        };
        // EMPTY means no mode, so after the stop above there is nothing to start.
        if (m_localeDebugMode != DebugMode.EMPTY)
            Localization.StartDebugMode(m_localeDebugMode);
    }
}
