/*
 * Loads the built-in configuration and walks through its races, mastery levels, artefacts and
 * currencies, asking the assets for whatever each of them needs. A new entry is therefore covered
 * without a change here and fails until its looks, names, sounds or trophies exist. The classes
 * under test are reached through the hub and Resources, after the constructor has loaded the
 * settings.
 */
namespace Mirelo.Tests;

/// <summary>The built-in assets have to cover what the built-in configuration names.</summary>
public class ProgressContentTests : GameTest
{
    public ProgressContentTests() => Settings.LoadBuiltIn();

    [Fact]
    public void EveryRaceHasItsLooks()
    {
        var gubs = MetagameInfo.Instance.GubsData;
        foreach (var race in gubs.GetGubsIDs())
        {
            Assert.NotNull(gubs.GetUiTemplate(race));
            Assert.NotNull(gubs.GetBattleTemplate(race));
            // A match of four may hold the same race four times, so at least four different
            // presets are needed; repeated ones don't count.
            Assert.True(GubLoadingInfo.GetColorPresets(race).Distinct().Count() >= 4, $"{race} can't be told from itself in a match of four");
        }
    }

    [Fact]
    public void EveryMasteryLevelThatCanBeReachedHasABadgeANameAndTrophies()
    {
        var gubs = MetagameInfo.Instance.GubsData;
        var badges = Resources.Require<MasteryBadges>("Settings/MasteryBadges");
        // Asking with the largest possible number of points gives each race's last level. The
        // highest of these is included in the loop.
        var highest = gubs.GetGubsIDs().Max(race => gubs.GetMasteryInfo(race, int.MaxValue)!.currentLevel);
        for (var level = 0; level <= highest; level++)
        {
            Assert.NotNull(badges.GetSprite(level, veryBig: true));
            Assert.DoesNotContain("MRL_", badges.GetMasteryName(level));
            // The spread may be taken off a win or added to a loss. With a spread of 3, a win has
            // to give at least 4 and a defeat at most -3, so that the sign holds either way.
            Assert.True(RewardMasterySettings.GetResultTrophies(level, won: true) > RewardMasterySettings.GetSpread());
            Assert.True(RewardMasterySettings.GetResultTrophies(level, won: false) + RewardMasterySettings.GetSpread() <= 0, "Who loses wins trophies");
        }
    }

    [Fact]
    public void EveryArtefactHasAPictureAndANameAndIsHeardAndSeenWhenItIsCast()
    {
        var looks = Resources.Require<ArtefactVisualSettings>("Settings/ArtefactVisualSettings");
        Assert.All(ArtefactManager.Instance.GetAllArtefactIDs(), id =>
        {
            var artefact = ArtefactManager.Instance.GetArtefactData(id);
            Assert.NotNull(looks.GetSprite(id));
            Assert.NotNull(looks.GetRaritySettings(artefact.rarity));
            Assert.DoesNotContain("MRL_", Localization.GetTranslation(artefact.nameId));
            // Passive artefacts are not cast, so they need neither a sound nor a status bar.
            if (!artefact.isActive)
                return;
            Assert.NotNull(Resources.Load<AudioClip>($"Sounds/Artefacts/{artefact.effectId}"));
            Assert.NotNull(looks.GetStatusBarSettings(id));
        });
    }

    [Fact]
    public void AllCurrenciesAreInTheWallet()
    {
        var wallet = MetagameInfo.Instance.CurrencyManager;
        // Goes through the enum itself, so a new currency fails here until the wallet can hold it
        // and has a picture for it.
        foreach (var currency in Enum.GetValues<CurrencyType>())
        {
            wallet.IncreaseBalance(currency, 1, "", "", "");
            Assert.Equal(1, wallet.GetStoredAmount(currency));
            Assert.NotNull(wallet.GetCurrencySprite(currency));
        }
    }
}
