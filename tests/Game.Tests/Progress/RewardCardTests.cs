/*
 * Checks how a reward card picks what it shows. Each case makes a fresh card from the offer
 * template, calls Init with a reward and looks at which panels are active, what the value text
 * says and whether the info button belongs to a chest.
 */
namespace Mirelo.Tests;

public class RewardCardTests : ProgressTest
{
    /// <summary>
    /// Each row gives a reward, the panel expected and the text. Rewards with two kinds fix the
    /// order of choice: chests before currencies, a gub before its shards, shards before energy,
    /// energy before artefacts. An amount of 0 still picks the currency panel but leaves the text
    /// alone, and trophies alone pick no panel.
    /// </summary>
    public static TheoryData<Reward, string, string> Cards => new()
    {
        { new() { gachas = { "A" }, currencies = { [CurrencyType.Soft] = 100 } }, "Chest", "" },
        { new() { gubs = { GubRaceID.Frog }, shards = { [GubRaceID.Frog] = 5 } }, "Gub", "Frog" },
        { new() { shards = { [GubRaceID.Frog] = 5 }, energy = 3 }, "Shards", "<sprite=8> 5" },
        { new() { currencies = { [CurrencyType.MagicCurrency] = 12 } }, "Currency", "<sprite=14> 12" },
        { new() { currencies = { [CurrencyType.Soft] = 0 } }, "Currency", "before" },
        { new() { energy = 3, artefactIds = { "A" } }, "Energy", "<sprite=4> 3" },
        { new() { artefactShards = { ["A"] = 6 } }, "ArtefactShards", "<sprite=15> 6" },
        { new() { trophies = 30 }, "", "before" },
    };

    [Theory]
    [MemberData(nameof(Cards))]
    public void ACardShowsTheFirstItem(Reward reward, string panel, string text)
    {
        var card = MakeCard();
        // A known text beforehand shows whether Init has written one or left it as it was.
        card.m_valueText.Text = "before";
        card.Init(reward);

        SceneObject?[] panels =
        [
            card.m_gachaReward, card.m_gubReward, card.m_shardsReward, card.m_currenciesReward, card.m_energyReward, card.m_randomRarityReward,
            card.m_artefactArea, card.m_artefactShardsContainer,
        ];
        // Joining the names also catches a second active panel: two would give a comma, and none
        // gives an empty text.
        Assert.Equal(panel, string.Join(",", panels.Where(shown => shown!.ActiveSelf).Select(shown => shown!.Name)));
        Assert.Equal(text, card.m_valueText.Text);
        // The button is shown for chests alone and has to carry the id of the first; for other
        // rewards it stays hidden with an empty id.
        Assert.Equal(reward.HasGachas() ? (true, "A") : (false, ""), (card.m_gachaInfoButton!.Object.ActiveSelf, card.m_gachaInfoButton.m_gachaId));
        card.ForceHideInfoButton();
        Assert.False(card.m_gachaInfoButton.Object.ActiveSelf);
    }

    /// <summary>
    /// A count appears only when the same chest comes more than once. One chest, or two different
    /// ones, leaves the label empty.
    /// </summary>
    [Theory]
    [InlineData("A", "")]
    [InlineData("A A", "x2")]
    [InlineData("A B", "")]
    public void ACardCountsItsChests(string chests, string count)
    {
        var card = MakeCard();
        card.Init(new Reward { gachas = [.. chests.Split(' ')] });
        Assert.Equal(count, card.m_gachaReward!.GetInChildren<Label>()!.Text);
    }

    private static RewardCommonVisual MakeCard() =>
        Resources.Require<Template<RewardCommonVisual>>("Rewards/OfferCard").Instantiate(new SceneObject("Canvas").Add<Canvas>().Object);
}
