/*
 * Checks that ChooseRows splits a count into nearly even rows, larger ones first: 11 gives 4, 4,
 * 3, not 5, 5, 1.
 */
namespace Mirelo.Tests;

public class EnemiesDisplayTests : GameTest
{
    [Theory]
    [InlineData(1, "1")]
    [InlineData(5, "5")]
    [InlineData(8, "4, 4")]
    [InlineData(9, "5, 4")]
    [InlineData(11, "4, 4, 3")]
    public void EnemiesStandInFewRows(int enemies, string rows) => Assert.Equal(rows, string.Join(", ", PossibleEnemies.ChooseRows(enemies)));
}
