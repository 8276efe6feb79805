/*
 * Stages pictures of rewards, counters and popups for the headless screen. A shot first opens a
 * page or a menu canvas, and both ways run Prepare, which gives the player settings, money and
 * artefacts. Then it adds its widget or popup and lets the screen run for a while, so that
 * animations get on before the shot ends. ShowLevel and ShowArtefacts hold the steps that two
 * shots share.
 */
using Mirelo.Content.Gallery;

namespace Mirelo.Content;

/// <summary>The widgets and popups of the player's progress, each in front of a player who has come some way.</summary>
internal static class ProgressShots
{
    [Shot("RewardCards")]
    public static void RewardCardsPage(HeadlessScreen screen)
    {
        var page = OpenPage("Rewards");
        var grid = page.AddGrid(5, new Vector2(300, 380), new Vector2(36, 36)).Moved(0, -50);
        // The cast gives the list a type, which foreach alone can't infer. The braces without
        // "new" add to the collections that a Reward already holds; they don't create them.
        foreach (var reward in (Reward[])
        [
            new() { currencies = { [CurrencyType.Soft] = 1250 } },
            new() { currencies = { [CurrencyType.Hard] = 40 } },
            new() { currencies = { [CurrencyType.MagicCurrency] = 120 } },
            new() { energy = 5 },
            new() { gachas = { "Premium" } },
            new() { gubs = { GubRaceID.Flame } },
            new() { shards = { [GubRaceID.Frog] = 30 } },
            new() { randomGubsOfRarity = { GubRarity.Legendary } },
            new() { artefactIds = { ArtefactEffectIds.METEOR_SHOWER } },
            new() { artefactShards = { [ArtefactEffectIds.MERGE] = 12 } },
        ])
            grid.AddRewardCard().Init(reward);
        screen.Run(0.5f);
    }

    [Shot("Counters")]
    public static void CountersPage(HeadlessScreen screen)
    {
        var page = OpenPage("Counters");
        var row = page.AddRow(60);
        row.AddEnergyCounter();
        row.AddCurrencyPlate(CurrencyType.Soft, CurrencyType.Hard);
        row.AddCurrencyPlate(CurrencyType.MagicCurrency);
        // The counters run with full energy first, so that the spending of 3 happens before their
        // eyes, and then get a second to react.
        screen.Run(0.5f);
        EnergyManager.Instance.SpendEnergy(3);
        screen.Run(1);
    }

    [Shot("LevelUpPopup")]
    public static void LevelUp(HeadlessScreen screen) => ShowLevel(screen, GubRaceID.Frog, 5);

    [Shot("LevelUpWithSlotPopup")]
    public static void LevelUpWithSlot(HeadlessScreen screen) => ShowLevel(screen, GubRaceID.Spike, 1);

    [Shot("MaxMasteryPopup")]
    public static void MaxMastery(HeadlessScreen screen)
    {
        var page = OpenMenu();
        // The points must come before the popup, because its template reads the mastery level
        // while it builds the badge.
        MasteryManager.AddGubMasteryPoints(MetagameInfo.Instance.PlayerGubSelected, 9999);
        Resources.Require<Template<MaxMasteryPopup>>("Popups/MaxMastery").Instantiate(page.Object);
        screen.Run(1);
    }

    [Shot("MissingCurrencyPopup")]
    public static void MissingCurrency(HeadlessScreen screen)
    {
        var page = OpenMenu();
        StoreShots.OpenStore(screen);
        // The sum of 1200 is simply told to the popup. The 12480 soft coins from Prepare aren't
        // compared with it here.
        CommonPopups.GetNotEnoughCurrency()!.Instantiate(page.Object).Setup(CurrencyType.Soft, 1200);
        screen.Run(1);
    }

    [Shot("OutOfEnergyPopup")]
    public static void OutOfEnergy(HeadlessScreen screen)
    {
        var page = OpenMenu();
        screen.Frame();
        // Spends whatever is there instead of a fixed number, so the shot doesn't depend on how
        // much energy the settings grant.
        EnergyManager.Instance.SpendEnergy(EnergyManager.Instance.currentEnergy);
        Resources.Require<Template<OutOfEnergyPopup>>("Popups/OutOfEnergy").Instantiate(page.Object);
        screen.Run(1);
    }

    [Shot("ArtefactsList")]
    public static void Artefacts(HeadlessScreen screen) => ShowArtefacts(screen, scrolledTo: 1, list => list.Init(_ => { }));

    [Shot("ArtefactsListOfGub")]
    public static void ArtefactsOfGub(HeadlessScreen screen) =>
        ShowArtefacts(screen, scrolledTo: 0.35f, list => list.Init(GubRaceID.Origin, _ => { }));

    /// <summary>
    /// The caller's init decides what the list holds: the first shot fills it without a Gub, the
    /// second for one Gub. The window is masked, so that rows beyond its rounded edge are cut off.
    /// </summary>
    private static void ShowArtefacts(HeadlessScreen screen, float scrolledTo, Action<ArtefactsList> init)
    {
        var page = OpenMenu();
        var sheet = page.AddPopupSheet("Artefacts", 1100, 900, Candy.Grape).Moved(0, -30);
        var window = sheet.AddPlate(PlateStyles.Inset).Fill(40, 40, 40, 82);
        window.Object.Add<Mask>(mask => (mask.Radius, mask.Inset) = (24, 4));
        var list = window.AddArtefactsList(1000, 4);
        var view = window.Object.Add<ScrollView>(scroll => scroll.Content = list.m_artefactContainer);
        list.At(Anchor.Top);
        window.AddScrollBar(view);
        init(list);
        // The list is filled and gets time to lay itself out before it is scrolled, since a
        // normalized position is a share of the content's length. The second run shows the result.
        screen.Run(0.5f);
        view.NormalizedPosition = new Vector2(0, scrolledTo);
        screen.Run(0.5f);
    }

    /// <summary>
    /// Shows the step from one level to the next. Setup gets the entry of the level and the one
    /// before it: level 5 takes levels[5] and levels[4]. The level must therefore be at least 1 and
    /// below the length of the list.
    /// </summary>
    private static void ShowLevel(HeadlessScreen screen, GubRaceID race, int level)
    {
        var page = OpenMenu();
        var levels = MetagameInfo.Instance.GubsData.GetLevelUpgrades(race, false);
        Resources.Require<Template<UpgradeGubPopup>>("Popups/UpgradeGub").Instantiate(page.Object).Setup(levels[level], levels[level - 1], race);
        screen.Run(1);
    }

    /// <summary>
    /// Prepare runs before anything is built, so that whatever is later put on the canvas finds the
    /// player's state ready.
    /// </summary>
    internal static Canvas OpenMenu()
    {
        Prepare();
        var canvas = new SceneObject("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        canvas.AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        return canvas;
    }

    private static Canvas OpenPage(string title)
    {
        Prepare();
        return GalleryPage.Open(title);
    }

    /// <summary>
    /// Brings the player to a known state. The order matters: the settings are loaded before the
    /// hub is used, and the artefacts are given before their screen is reported as seen.
    /// </summary>
    internal static void Prepare()
    {
        Settings.LoadBuiltIn();
        var hub = MetagameInfo.Instance;
        hub.PlayerProgress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        // Going through a Reward fills the wallet and the artefacts in one step, without the
        // visual event. Three of the five artefacts also get shards, so that lists show different
        // states of progress.
        new Reward
        {
            currencies = { [CurrencyType.Soft] = 12480, [CurrencyType.Hard] = 350, [CurrencyType.MagicCurrency] = 90 },
            artefactIds = [ArtefactEffectIds.LIGHTNING, ArtefactEffectIds.RAW_POWER, ArtefactEffectIds.FLOOD, ArtefactEffectIds.JUMPY, ArtefactEffectIds.CHEATER],
            artefactShards = { [ArtefactEffectIds.LIGHTNING] = 5, [ArtefactEffectIds.RAW_POWER] = 30, [ArtefactEffectIds.JUMPY] = 3 },
        }.Apply("", "", "", sendVisualEvent: false);
        ArtefactManager.Instance.OnSeenArtefactsScreen();
    }
}
