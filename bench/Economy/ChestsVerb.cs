/*
 * Opens chests for three stages of a player's progress and checks that dearer ones are worth more.
 * For each stage Run resets the game, seeds the random numbers, loads the settings and grows the
 * player before a chest is opened. OpenShelf goes along a shelf from cheap to dear, prints the
 * averages from ChestContents and lets Complain mark what is wrong.
 */
namespace Mirelo.Bench;

/// <summary>What comes out of the chests. Nothing of it is given, so each chest is opened by the same player again and again.</summary>
internal static class ChestsVerb
{
    /// <summary>In gems, as the shop asks them; chests that it doesn't sell stand beside those of like worth.</summary>
    private static readonly (string Chest, int Price)[][] s_shelves =
    [
        [("Free", 0), ("Standard", 100), ("Rare", 300), ("Championship", 500), ("Premium", 800)],
        [("ArtefactsSmall", 150), ("ArtefactMagicChestOps", 300), ("ArtefactsPremium", 500), ("ArtefactMythicalChestOps", 800)],
    ];

    [Verb("chests", "N: opens every chest N times for a player at the start, in the middle and at the end, and prints what comes out")]
    public static void Run(string[] args)
    {
        var times = args.Length > 0 ? int.Parse(args[0]) : 1000;
        foreach (var (name, grow) in new (string, Action)[] { ("start", () => { }), ("middle", GrowHalf), ("end", GrowUp) })
        {
            // Each stage begins with a reset and the same seed, so that the stages don't build on
            // each other. Growing the player has to follow the reset, which would otherwise undo
            // it.
            App.Reset();
            Rng.Seed(1);
            Settings.LoadBuiltIn();
            GachaSettings.Initialize();
            grow();
            Console.WriteLine($"A player at the {name}, {times} of each:");
            foreach (var shelf in s_shelves)
                OpenShelf(shelf, times);
        }
    }

    private static void OpenShelf((string Chest, int Price)[] shelf, int times)
    {
        // Starting at zero makes even the first chest prove some worth. After that each must beat
        // the one before: 210 after 200 passes, 200 after 200 doesn't.
        var before = 0f;
        foreach (var (chest, price) in shelf)
        {
            var contents = new ChestContents(chest);
            for (var i = 0; i < times; i++)
                contents.Open();
            var worth = contents.Worth / times;
            Console.WriteLine($"  {chest,-25}{price,4} gems, worth{worth,7:0} coins, nothing new{100f * contents.NothingNew / times,4:0} %   {contents}");
            Complain(contents.Missing > 0, $"{contents.Missing} draws without a result");
            Complain(contents.Unseen.Count > 0, $"never came: {string.Join(", ", contents.Unseen)}");
            Complain(worth <= before, "worth no more than the cheaper one before");
            before = worth;
        }
    }

    /// <summary>
    /// Doesn't stop the run, so later faults are still printed, while the exit code stays 1.
    /// </summary>
    private static void Complain(bool isWrong, string fault)
    {
        if (!isWrong)
            return;
        Console.WriteLine($"    WRONG: {fault}");
        Environment.ExitCode = 1;
    }

    /// <summary>Ten Gubs half grown, and half of the artefacts.</summary>
    private static void GrowHalf() => Grow(share: 0.5f);

    private static void GrowUp() => Grow(share: 1);

    private static void Grow(float share)
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        var races = MetagameInfo.Instance.GubsData.GetGubsIDs();
        // Both products are cut to whole numbers. With 20 Gubs, a top level of 15 and a share of
        // 0.5, the first 10 Gubs rise to level 7. One that has reached its goal already is left as
        // it is.
        foreach (var race in races.Take((int)(races.Count * share)))
            while (progress.GetGubLevel(race) < (int)(MetagameInfo.Instance.GubsData.GetMaxLevel(race) * share))
                progress.UpgradeGubLevel(race, "", sendVisualEvent: false);
        var artefacts = ArtefactManager.Instance;
        var ids = artefacts.GetAllArtefactIDs();
        // With a share of 1 all artefacts are unlocked and raised to their top level; otherwise
        // only those at places 0, 2, 4 and so on are unlocked, and their level isn't set.
        foreach (var id in ids.Where((_, i) => share == 1 || i % 2 == 0))
        {
            artefacts.UnlockArtefact(id, "");
            if (share == 1)
                artefacts.SetArtefactLevel(id, artefacts.GetMaxLevel(id));
        }
    }
}
