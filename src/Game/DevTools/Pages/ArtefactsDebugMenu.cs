/*
 * Builds a page that unlocks, levels and resets artefacts, changes shards and magic currency, and
 * sets the artefact tutorial. Construct takes the ids from the settings, and that list feeds the
 * block of each artefact as well as two of the bulk buttons. Widgets capture only the id and look
 * the stats up again through StatsOf whenever they need them, because a reset removes the stored
 * entries. Some actions go through the managers, while others edit the stored record directly and
 * then call SaveToPrefs.
 */
namespace Mirelo;

/// <summary>The player's collection of artefacts, and the currency that upgrades them.</summary>
public class ArtefactsDebugMenu : ADebugMenu
{
    private const string Reason = AnalyticsKeys.PurchaseReasons.Debug;

    private List<string> m_artefactIds = [];

    private static ArtefactManager Artefacts => ArtefactManager.Instance;

    private static CurrencyManager Wallet => MetagameInfo.Instance.CurrencyManager;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>
    /// Asks the progress manager anew at each use, so no handler keeps an old record.
    /// </summary>
    private static ArtefactProgressData Record => Progress.GetArtefactProgressData();

    public override string Name() => "Artefacts";

    public override void Construct(IContainer container)
    {
        // Must come before the section below, which hands this very list to ShowForEach; a list
        // assigned later would not be the one that the widget holds.
        m_artefactIds = [.. Settings.artefacts.Select(artefact => artefact.id)];
        ShowMagicCurrency(container);
        container.Separator();
        // The id serves as both the item and the title of its block, so the ids in the settings
        // have to be distinct.
        container.Section("Edit Artefacts", section => section.ShowForEach(m_artefactIds, ConstructArtefactMenu, withBackground: true).CustomNaming(id => id));
        container.Separator();
        container.Button("Unlock All Artefacts").OnClick(UnlockAllArtefacts);
        container.Button("Max Upgrade All Artefacts").OnClick(UpgradeAllArtefacts);
        container.Button("Reset Tutorial").OnClick(() => SetTutorial(ArtefactTutorialController.ArtefactTutorialStep.NotStarted, seen: false));
        container.Button("Reset All Artefacts").OnClick(ResetAllArtefacts);
        container.Button("Set All Artefacts Max Level").OnClick(SetAllArtefactsMaxLevel);
        container.Button("Toggle Sort By Unlock").OnClick(GubArtefactSlotsData.ToggleSortByUnlock);
        container.Button("Skip Tutorial").OnClick(() => SetTutorial(ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown, seen: true));
    }

    private static void ConstructArtefactMenu(IContainer container, string id)
    {
        container.LabelValue("Unlocked", () => StatsOf(id).isUnlocked);
        // This block and the next are both built now and have opposite conditions, so unlocking or
        // resetting an artefact swaps them without building anything again.
        container.ShowIf(() => !StatsOf(id).isUnlocked, block => block.Button("Unlock").OnClick(() => Artefacts.UnlockArtefact(id, Reason)));
        container.ShowIf(() => StatsOf(id).isUnlocked, block => ConstructArtefactMenuUnlocked(block, id));
    }

    private static void ConstructArtefactMenuUnlocked(IContainer container, string id)
    {
        // Levels are stored from 0 and displayed from 1: a stored 4 reads as 5. The maximum below
        // is shifted in the same way.
        container.LabelValue("Level", () => StatsOf(id).level + 1);
        container.LabelValue("Max Level", () => Artefacts.GetMaxLevel(id) + 1);
        container.Horizontal(row =>
        {
            // Writes the level directly and takes no shards or currency. The bounds hold at both
            // ends: from 0 it gives Max(0, -1) = 0, and the button below, with a maximum of 9,
            // gives Min(9, 10) = 9.
            row.Button("<<").OnClick(() => StatsOf(id).level = Math.Max(0, StatsOf(id).level - 1));
            row.Button(">>").OnClick(() => StatsOf(id).level = Math.Min(Artefacts.GetMaxLevel(id), StatsOf(id).level + 1));
        });
        container.Separator();
        container.LabelValue("Shards", () => StatsOf(id).shards);
        // Asks for the cost with the stored level plus one, which is the next level counted from
        // 0, not the number displayed above.
        container.LabelValue("Next level shards", () => Artefacts.GetUpgradeCost(id, StatsOf(id).level + 1).shards);
        container.Horizontal(row =>
        {
            row.Button("0").OnClick(() => ArtefactShardManager.SpendShards(id, 999999, -1));
            row.Button("+10").OnClick(() => ArtefactShardManager.AddShards(id, 10, Reason));
            row.Button("+250").OnClick(() => ArtefactShardManager.AddShards(id, 250, Reason));
        });
        container.LabelValue("Magic currency", () => Wallet.GetStoredAmount(CurrencyType.MagicCurrency));
        container.LabelValue("Next level magic currency", () => Artefacts.GetUpgradeCost(id, StatsOf(id).level + 1).magicCurrency);
        AddMagicCurrencyRow(container);
        container.Separator();
        container.Button("Reset").OnClick(() => ResetArtefact(id));
    }

    private static void ShowMagicCurrency(IContainer container)
    {
        container.LabelValue("Magic currency", () => Wallet.GetStoredAmount(CurrencyType.MagicCurrency));
        AddMagicCurrencyRow(container);
    }

    /// <summary>
    /// Serves both the top of the page and each unlocked artefact. The first button sets the
    /// balance outright, while the others add to it with a reason and the free purchase type.
    /// </summary>
    private static void AddMagicCurrencyRow(IContainer container) => container.Horizontal(row =>
    {
        row.Button("0").OnClick(() => Wallet.SetBalance(CurrencyType.MagicCurrency, 0));
        row.Button("+25").OnClick(() => AddMagicCurrency(25));
        row.Button("+1000").OnClick(() => AddMagicCurrency(1000));
    });

    private static void AddMagicCurrency(int amount) => Wallet.IncreaseBalance(CurrencyType.MagicCurrency, amount, Reason, AnalyticsKeys.PurchaseTypes.Free, "");

    /// <summary>
    /// The mark only quiets the compiler. Callers use the result at once, so the manager has to
    /// return stats for each id in the list, also after a reset has removed the stored entry.
    /// </summary>
    private static ArtefactStats StatsOf(string id) => Artefacts.GetArtefactStats(id)!;

    private static void ResetArtefact(string id)
    {
        // Removes the stats and then the artefact from each gub that has it assigned; without the
        // second step, gubs would keep an artefact that has no stored entry. The save comes last,
        // to cover both.
        Record.artefactsData.RemoveAll(stats => stats.artefactId == id);
        foreach (var gub in Record.artefactsGubData)
            gub.assignedArtefacts.RemoveAll(installed => installed.artefactId == id);
        Progress.SaveToPrefs(false);
    }

    private static void ResetAllArtefacts()
    {
        // Both lists are replaced together, since the second holds the assignments that refer to
        // artefacts in the first.
        Record.artefactsData = [];
        Record.artefactsGubData = [];
        Progress.SaveToPrefs(false);
    }

    /// <summary>
    /// Unlock skips what is unlocked already, so a second press grants nothing again.
    /// </summary>
    private void UnlockAllArtefacts() => m_artefactIds.ForEach(Unlock);

    /// <summary>
    /// Picks the unlocked artefacts into a separate list first and raises only these; locked ones
    /// stay as they are.
    /// </summary>
    private void UpgradeAllArtefacts() => m_artefactIds.FindAll(Artefacts.IsArtefactUnlocked).ForEach(UpgradeFully);

    /// <summary>
    /// Unlike the two methods above, it takes the ids from the manager. It unlocks each artefact
    /// before raising it and saves once, after the loop.
    /// </summary>
    private static void SetAllArtefactsMaxLevel()
    {
        foreach (var id in Artefacts.GetAllArtefactIDs())
        {
            Unlock(id);
            UpgradeFully(id);
        }
        Progress.SaveToPrefs(false);
    }

    private static void Unlock(string id)
    {
        if (!StatsOf(id).isUnlocked)
            Artefacts.UnlockArtefact(id, Reason);
    }

    private static void UpgradeFully(string id)
    {
        // GetMaxLevel is in the stored count from 0, so it is assigned without the shift that the
        // display uses.
        StatsOf(id).level = Artefacts.GetMaxLevel(id);
        ArtefactShardManager.ResetShards(id);
    }

    private static void SetTutorial(ArtefactTutorialController.ArtefactTutorialStep step, bool seen)
    {
        Record.completedTutorialStep = step;
        // One value goes to both flags, so they always change together here: false for a reset,
        // true for a skip.
        Record.hasSeenGameplayTutorial = Record.featureUnlockedForBots = seen;
        Progress.SaveToPrefs(false);
    }
}
