/*
 * Checks two small lookups on hand-made data: the text that lists a reward pack's items, and the
 * trophies won or lost at a mastery level.
 */
namespace Mirelo.Tests;

public class RewardPackTests : ProgressTest
{
    [Fact]
    public void APackHasALineForEachItem()
    {
        RewardItem coins = new() { rewardType = RewardType.Currency, currencyType = CurrencyType.Hard, currencyAmount = 500 };
        RewardItem chest = new() { rewardType = RewardType.Gacha, gachaId = "Free" };
        // Items are joined by line breaks, and here the third line carries a "+ ". An empty pack
        // gives an empty text, not null.
        Assert.Equal("<sprite=1> 500\nFree\n+ <sprite=1> 500", RewardPack.GetRewardString([coins, chest, coins]));
        Assert.Equal("", new RewardPack().GetRewardString());
    }

    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(1, 30, -5)]
    [InlineData(2, 0, 0)]
    public void TrophiesFollowTheMasteryLevel(int level, int won, int lost)
    {
        // Two entries make 0 and 1 the valid levels, so -1 and 2 fall just outside and must give
        // 0.
        Replace("Settings/RewardsMasterySettigs", new RewardMasterySettings
        {
            m_settings = [new() { winTrophies = 20 }, new() { winTrophies = 30, loseTrophies = -5 }],
        });
        Assert.Equal((won, lost), (RewardMasterySettings.GetResultTrophies(level, true), RewardMasterySettings.GetResultTrophies(level, false)));
    }
}
