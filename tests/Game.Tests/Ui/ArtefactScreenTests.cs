/*
 * Checks the texts that describe artefacts and the popups in which a Gub puts them on or the
 * player upgrades them. The constructor prepares a Gub of level 4 and a canvas for the popups.
 * Tests of texts overwrite level figures through SetLevels and read ArtefactStringsHelper. Tests
 * of popups first grant artefacts through a Reward, then call the handlers of the buttons and look
 * at ArtefactManager, whose state all of them share.
 */
using static Mirelo.ArtefactEffectIds;

namespace Mirelo.Tests;

public class ArtefactScreenTests : GameTest
{
    private const GubRaceID Race = GubRaceID.Spike;

    private readonly SceneObject m_canvas;

    public ArtefactScreenTests()
    {
        Settings.LoadBuiltIn();
        var progress = MetagameInfo.Instance.PlayerProgress;
        progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        // The popup tests put artefacts into the Gub's first slot, so it must have grown enough to
        // have that slot open.
        while (progress.GetGubLevel(Race) < 4)
            progress.UpgradeGubLevel(Race, "", sendVisualEvent: false);
        m_canvas = new SceneObject("PopupCanvas");
        m_canvas.Add<Canvas>();
    }

    /// <summary>
    /// Each case raises one figure from 1 or changes it, and expects it the way the player reads
    /// it. Halves go to the even neighbour (2.5 to 2, 3.5 to 4), LIGHTWEIGHT shows what remains (1
    /// - 0.25 = 0.75), and CASTER shows a percentage (0.15 as 15).
    /// </summary>
    [Theory]
    [InlineData(DEFENSE, 2.5f, 0, 1, "2")]
    [InlineData(DEFENSE, 3.5f, 0, 1, "4")]
    [InlineData(LIGHTWEIGHT, 0.25f, 0, 1, "0.75")]
    [InlineData(CASTER, 0.15f, 0, 1, "15")]
    [InlineData(REPEL, 1f, 3f, 1, "3")] // the first figure is as before
    [InlineData(LIGHTNING, 1f, 0, 4, "4")]
    public void ANewLevelNamesTheFigureThatGrew(string artefact, float first, float second, int uses, string shown)
    {
        SetLevels(artefact, (1, 1, 1), (first, second, uses));
        ArtefactManager.Instance.SetArtefactLevel(artefact, 1);
        // The figure must stand alone: a "2" within "12" or "2.5" doesn't match, as no digit or
        // point may touch it.
        Assert.Matches($@"(^|[^\d.]){shown.Replace(".", @"\.")}([^\d.]|$)", ArtefactStringsHelper.GetUpgradeString(artefact));
    }

    /// <summary>
    /// LIGHTWEIGHT goes from 1 - 0.25 = 0.75 to 1 - 0.3 = 0.7, so its gain is written as minus
    /// 0.05. TRANQUILITY keeps its first figure and goes from 1 use to 3, a gain of 2.
    /// </summary>
    [Theory]
    [InlineData(LIGHTWEIGHT, 0.3f, 1, "0.75<color=#78C117> - 0.05</color> <sprite=20>")]
    [InlineData(TRANQUILITY, 0.25f, 3, "1<color=#78C117> + 2</color> <sprite=20>")]
    public void TheNextLevelsGainStandsBesideItsFigure(string artefact, float next, int uses, string shown)
    {
        // The artefact's level isn't set, so it stands at 0: the first entry is the current level
        // and the second is the next.
        SetLevels(artefact, (0.25f, 0, 1), (next, 0, uses));
        Assert.Contains(shown, ArtefactStringsHelper.GetStatsUpgradedString(artefact));
    }

    [Fact]
    public void EveryArtefactTellsItsFiguresOnEachLevel()
    {
        var artefacts = ArtefactManager.Instance;
        Assert.All(artefacts.GetAllArtefactIDs(), artefact =>
        {
            for (var (level, last) = (0, artefacts.GetMaxLevel(artefact)); level <= last; level++)
            {
                artefacts.SetArtefactLevel(artefact, level);
                Assert.NotEqual("", ArtefactStringsHelper.GetStatsString(artefact));
                // The last level has no next one to compare with, and level 0 isn't reached by an
                // upgrade, so these two are exempt.
                Assert.True(level == last || ArtefactStringsHelper.GetStatsUpgradedString(artefact) != "");
                Assert.True(level == 0 || ArtefactStringsHelper.GetUpgradeString(artefact) != "");
            }
        });
    }

    [Fact]
    public void TheRocketTellsTheManaThatItGives()
    {
        for (var level = 0; level <= ArtefactManager.Instance.GetMaxLevel(JUMPSTART); level++)
        {
            ArtefactManager.Instance.SetArtefactLevel(JUMPSTART, level);
            var player = new MatchInfo.PlayerInfo { battleSettings = new(), installedArtefacts = [ArtefactManager.Instance.GetGameplayData(JUMPSTART, level, 0)!] };
            // This works out the bonus as for a match, so the text is compared with what the
            // player gets and not with a copied number.
            PassiveArtefactEffectManager.ApplyPassiveEffects(player);
            Assert.EndsWith($"+{player.startManaBonus}", ArtefactStringsHelper.GetStatsString(JUMPSTART));
        }
    }

    [Fact]
    public void AnArtefactWhoseLevelIsNoMoreTellsTheFiguresOfItsLast()
    {
        var artefacts = ArtefactManager.Instance;
        artefacts.SetArtefactLevel(RAW_POWER, artefacts.GetMaxLevel(RAW_POWER));
        var told = ArtefactStringsHelper.GetStatsString(RAW_POWER);
        // A stored level may lie above the highest one that the settings know; its text must then
        // be that of the highest.
        artefacts.SetArtefactLevel(RAW_POWER, artefacts.GetMaxLevel(RAW_POWER) + 2);
        Assert.Equal(told, ArtefactStringsHelper.GetStatsString(RAW_POWER));
    }

    [Fact]
    public void WithAllSlotsTakenThePlayerChoosesWhatToReplace()
    {
        new Reward { artefactIds = [RAW_POWER, CHEATER] }.Apply("", "", "", sendVisualEvent: false);
        var popup = Resources.Require<Template<PopupGubArtefacts>>("Popups/PopupGubArtefacts").Instantiate(m_canvas);
        popup.Init(Race, m_canvas);
        popup.OnInstallPressed(RAW_POWER);
        // The only open slot is taken, so this installs nothing yet. It lays the cover over the
        // popup and waits for the player to choose a slot.
        popup.OnInstallPressed(CHEATER);
        Assert.Equal(RAW_POWER, InSlot(0));

        // A locked slot is no valid choice, so the cover stays.
        popup.OnSlotPressed(1, "", isUnlocked: false, isActive: false);
        Assert.True(popup.m_coverGroup.Object.ActiveSelf);
        Run(1);
        // Escape gives up the choice alone: the cover goes, but the popup beneath it lives on.
        Input.FeedKey(Key.Escape);
        Run(1);
        Assert.False(popup.m_coverGroup.Object.ActiveSelf);
        Assert.True(popup.IsAlive());

        // Escape has ended the earlier choice, so the artefact must be pressed again before a slot
        // can be chosen for it.
        popup.OnInstallPressed(CHEATER);
        popup.OnSlotPressed(0, RAW_POWER, isUnlocked: true, isActive: false);
        Assert.Equal(CHEATER, InSlot(0));
        Assert.False(popup.m_coverGroup.Object.ActiveSelf);

        popup.OnUninstallPressed(CHEATER);
        Assert.Null(InSlot(0));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Levels count from 0 in the code and from 1 on the screen, so the needed level 4 is written
    /// as 5. An artefact of another tribe names no level, since growing wouldn't help.
    /// </summary>
    [Theory]
    [InlineData(CHEATER, 3, "Reach level 5")]
    [InlineData(CHEATER, 4, null)]
    [InlineData(CARNIVOROUS, 1, null)] // of another tribe
    public void AGubThatIsTooSmallIsToldTheLevelItNeeds(string artefact, int gubLevel, string? told)
    {
        new Reward { artefactIds = [artefact] }.Apply("", "", "", sendVisualEvent: false);
        var progress = MetagameInfo.Instance.PlayerProgress;
        while (progress.GetGubLevel(GubRaceID.Origin) < gubLevel)
            progress.UpgradeGubLevel(GubRaceID.Origin, "", sendVisualEvent: false);
        var popup = Resources.Require<Template<PopupGubArtefacts>>("Popups/PopupGubArtefacts").Instantiate(m_canvas);
        popup.Init(GubRaceID.Origin, m_canvas);
        popup.OnArtefactPressed(artefact);

        Assert.Equal(told, Told(popup.m_artefactsList));
        Assert.Equal(told, Told(Scenes.FindComponent<PopupArtefactDetails>()!));

        // SingleOrDefault throws when two labels match, so this also checks that the level is told
        // only once in a place.
        static string? Told(Component place) =>
            place.Object.GetAllInChildren<Label>().Select(label => label.Text).SingleOrDefault(text => text.StartsWith("Reach"));
    }

    [Fact]
    public void AnUpgradePressedTwiceIsPaidOnce()
    {
        new Reward { artefactIds = [RAW_POWER], artefactShards = { [RAW_POWER] = 100 }, currencies = { [CurrencyType.MagicCurrency] = 500 } }.Apply("", "", "", sendVisualEvent: false);
        // The price of level 1 must be read before the upgrade, while the artefact is still at
        // level 0.
        var cost = ArtefactManager.Instance.GetUpgradeCost(RAW_POWER, 1);
        Resources.Require<Template<PopupArtefacts>>("Popups/StageSelection/PopupArtefacts").Instantiate(m_canvas).Init(m_canvas);
        Scenes.FindComponent<PopupArtefacts>()!.OnArtefactPressed(RAW_POWER);
        var details = Scenes.FindComponent<PopupArtefactDetails>()!;
        // The upgrade waits for the button's animation. With a clip of 0.2 seconds the second
        // press falls into that wait, and the half second below outlasts it.
        details.m_btnAnimationClip = new Clip("Press").Lasts(0.2f);
        details.OnUpgrade();
        details.OnUpgrade();
        Run(0.5f);
        Assert.Equal(1, ArtefactManager.Instance.GetArtefactLevel(RAW_POWER));
        Assert.Equal(500 - cost.magicCurrency, MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.MagicCurrency));
        Assert.Empty(Errors);
    }

    [Fact]
    public void OnlyWhatTheGubWearsIsTicked()
    {
        new Reward { artefactIds = [RAW_POWER] }.Apply("", "", "", sendVisualEvent: false);
        var popup = Resources.Require<Template<PopupGubArtefacts>>("Popups/PopupGubArtefacts").Instantiate(m_canvas);
        popup.Init(Race, m_canvas);
        // An upgrade concerns an artefact the player owns but the Gub doesn't wear, so it mustn't
        // tick the card.
        ArtefactManager.Instance.UpgradeArtefact(RAW_POWER, 0);
        Assert.False(IsAnyTicked());
        popup.OnInstallPressed(RAW_POWER);
        Assert.True(IsAnyTicked());

        bool IsAnyTicked() => popup.m_artefactsList.Object.GetAllInChildren<ArtefactVisual>().Exists(card => card.m_installedIcon!.ActiveSelf);
    }

    private static string? InSlot(int slot) => ArtefactManager.Instance.GetInstalledArtefact(Race, slot, isActive: false);

    /// <summary>
    /// Entry i replaces the figures of level i in the data that ArtefactManager hands out, where
    /// the texts read them. Levels beyond the given entries keep their built-in figures.
    /// </summary>
    private static void SetLevels(string artefact, params (float First, float Second, int Uses)[] levels)
    {
        for (var i = 0; i < levels.Length; i++)
        {
            var data = ArtefactManager.Instance.GetLevelData(artefact, i)!;
            (data.customParam1, data.customParam2, data.numberOfUses) = levels[i];
        }
    }
}
