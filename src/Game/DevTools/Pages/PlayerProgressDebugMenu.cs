/*
 * Gives buttons and sliders for changing the player's saved progress. Construct spreads them over
 * four sections and a main list, and most callbacks pass straight to the manager concerned. Hub
 * and Progress are looked up at each use, so no manager is cached here. The small helpers at the
 * end fix the shared arguments: Add marks currency as a debug gain, AddMastery aims at the
 * selected Gub, and SetSkill is the one place where the page writes the skill directly.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>The player's currencies, Gubs, victories, missions, season pass and skill.</summary>
public class PlayerProgressDebugMenu : ADebugMenu
{
    private const int Riches = 9999999;
    private const int MasteryStep = 7;

    /// <summary>
    /// Shared by the rich and poor buttons, so a currency added here is both granted and emptied.
    /// </summary>
    private static readonly CurrencyType[] s_riches = [CurrencyType.Soft, CurrencyType.Hard, CurrencyType.BattlePoint];

    private static MetagameInfo Hub => MetagameInfo.Instance;

    private static PlayerProgressManager Progress => Hub.PlayerProgress;

    public override string Name() => "Player Progress";

    public override void Construct(IContainer container)
    {
        container.Section("Daily Missions", ShowDailyMissionsOptions);
        container.Section("Gub Pass", ShowGubPassOptions);
        container.Section("GubPass Offer", ShowGubPassOfferStats);
        container.Section("MMR & Skill", ShowMmrSkillOptions);
        container.Separator();
        container.Button("Add 10000 Hard Currency").OnClick(() => Add(CurrencyType.Hard, 10000));
        container.Button("Add 10000 Soft Currency").OnClick(() => Add(CurrencyType.Soft, 10000));
        container.Button("Add 300 Battle Points").OnClick(() => Add(CurrencyType.BattlePoint, 300));
        container.Button("Add 50 Battle Points").OnClick(() => Add(CurrencyType.BattlePoint, 50));
        // Adds to what the player has: a balance of 500 is raised by 9999999, not replaced by it.
        // The poor button below sets the balances to 0 outright.
        container.Button("Just Make Me Rich").HideMenuOnClick().OnClick(() => Array.ForEach(s_riches, currency => Add(currency, Riches)));
        container.Button("Just Make Me Poor").HideMenuOnClick().OnClick(() => Array.ForEach(s_riches, currency => Hub.CurrencyManager.SetBalance(currency, 0)));
        container.Separator();
        container.Button("Reset mastery points").OnClick(() => Progress.ResetAllMastery());
        container.Button("Show world progress").OnClick(WorldProgress.OutputWorldStats);
        container.Button("Add 7 mastery").OnClick(() => AddMastery(MasteryStep));
        container.Button("Add 100 shards").OnClick(() => ShardManager.AddGubShards(Hub.PlayerGubSelected, 100, AnalyticsKeys.PurchaseReasons.Debug));
        container.Separator();
        container.Button("Reset shards count").HideMenuOnClick().OnClick(() => Progress.ResetAllShards());
        container.Button("Set All Max Level").HideMenuOnClick().OnClick(() => Progress.SetAllMaxLevel());
        container.Button("Reset gubs").HideMenuOnClick().OnClick(ResetGubs);
        container.Separator();
        // DebugSetVictories is given a total, not a difference, hence the current count plus 10:
        // from 25 wins it passes 35.
        container.Button("Add 10 victories").OnClick(() => Progress.DebugSetVictories(Progress.PlayerProgressData.totalWonMatches + 10));
        container.Button("clear victories").OnClick(() => Progress.DebugSetVictories(0));
    }

    private static void ShowDailyMissionsOptions(IContainer container)
    {
        container.Button("Refresh daily missions").HideMenuOnClick().OnClick(() => DailyMissionsManager.instance.GenerateMissions(isTutorial: false));
        container.Button("Complete daily missions").HideMenuOnClick().OnClick(() => DailyMissionsManager.instance.CompleteAllActiveMissions());
    }

    private static void ShowGubPassOptions(IContainer container)
    {
        container.LabelValue("GubPass Activated", GubPassManager.HaveGubPassPurchased);
        container.Button("Toggle GubPass Activation").OnClick(GubPassManager.ToggleGubPassActivationStatus);
        container.Button("End GubPass season").HideMenuOnClick().OnClick(GubPassSeasonManager.ForceEndSeason);
        container.Button("GubPass debug season").HideMenuOnClick().OnClick(GubPassSeasonManager.SetDebugConfig);
    }

    /// <summary>
    /// Sets the counters stored for the pass against the limits from the offer settings, in the
    /// form "3/5". The two reset buttons choose by the named arguments which counter to clear.
    /// </summary>
    private static void ShowGubPassOfferStats(IContainer container)
    {
        AddCount("init matches", pass => pass.seasonMatches, rules => rules.seasonMatchesBeforeGubpassAppearance);
        AddCount("times shown", pass => pass.timesForcedMainScreenOffer, rules => rules.gubpassForcedPopupShownLimit);
        AddCount("matches cooldown", pass => pass.offerShownCooldown, rules => rules.gubpassPopupShowMatchFrame);
        container.Button("reset times shown").OnClick(() => GubPassOfferManager.ResetLimits(show: true, matches: false));
        container.Button("reset matches cooldown").OnClick(() => GubPassOfferManager.ResetLimits(show: false, matches: true));

        // The stored values are fetched at each read, and a dash stands in for the counts while
        // there are none.
        void AddCount(string title, Func<GubPassStoredValues, int> count, Func<GubPass, int> limit) => container.LabelValue(title, () =>
            Progress.GetGubPassStoredValues() is { } pass ? $"{count(pass)}/{limit(Settings.Offers.gubPass)}" : "-");
    }

    private static void ShowMmrSkillOptions(IContainer container)
    {
        container.Label("Current MMR:");
        // The slider reads the skill from MatchPreparer, but SetSkill writes it to the MMR data.
        container.FloatSlider(() => MatchPreparer.playerSkill).MinMax(0, 7000).ShowValue(true, 1).OnValueChanged(SetSkill);
        container.Button("-100 MMR").OnClick(() => AddMmr(-100));
        container.Button("+100 MMR").OnClick(() => AddMmr(100));
        container.Button("Reset MMR").OnClick(() => MMRManager.ResetPlayerMMR(Progress.GetMMRData()));
    }

    /// <summary>
    /// Goes through IncreaseBalance with debug reasons, so the gain is labelled as such for
    /// analytics.
    /// </summary>
    private static void Add(CurrencyType currency, int amount) =>
        Hub.CurrencyManager.IncreaseBalance(currency, amount, AnalyticsKeys.PurchaseReasons.Debug, AnalyticsKeys.PurchaseTypes.Debug, "");

    private static void ResetGubs()
    {
        Progress.ResetGubs();
        // The only one that is left; a locked one would fight without spells.
        Hub.PlayerGubSelected = GubRaceID.Origin;
    }

    /// <summary>The way back from "Add 7 mastery"; no button leads here.</summary>
    public static void DecreaseMastery() => AddMastery(-MasteryStep);

    /// <summary>
    /// The sign decides the direction: the button passes 7, and DecreaseMastery passes -7. Both act
    /// on the Gub selected at the time of the call, so changing the selection in between affects
    /// two different Gubs.
    /// </summary>
    private static void AddMastery(int points) => MasteryManager.AddGubMasteryPoints(Hub.PlayerGubSelected, points);

    /// <summary>
    /// Works out the new skill from the one in MatchPreparer: at 1200, the -100 button passes 1100
    /// to SetSkill.
    /// </summary>
    private static void AddMmr(float change) => SetSkill(MatchPreparer.playerSkill + change);

    private static void SetSkill(float skill) => Progress.GetMMRData().playerSkill = skill;
}
