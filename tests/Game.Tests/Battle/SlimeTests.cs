/*
 * Tests how slime turns an enemy into a zombie over time, and how progress that falls back
 * restores the Gub's colour.
 */
namespace Mirelo.Tests;

public class SlimeTests : BattleTest
{
    [Fact]
    public void WhoSitsInAnEnemysSlimeTurnsIntoAZombie()
    {
        Begin(GubRaceID.Frog, GubRaceID.Origin);
        Spawn(Human, 10);
        var friend = Spawn(Human, 10.8f);
        // Friend and victim both sit 0.8 from the frog, one on each side, so the team and not the
        // distance decides who turns. The bystander at 14 is out of reach.
        var victim = Spawn(Enemy, 9.2f);
        var bystander = Spawn(Enemy, 14);

        // The slime has to spread first, and then it takes a second.
        Run(0.9f);
        Assert.InRange(victim.ZombiProgress, 0.1f, 0.99f);
        Run(0.6f);

        Assert.True(victim.IsZombie && victim.isUnteamed);
        Assert.False(friend.IsZombie || bystander.IsZombie);
        Assert.Equal((0, 0), (friend.ZombiProgress, bystander.ZombiProgress));
        // The first one and the bystander.
        Assert.Equal(2, Enemy.gubsCount);
    }

    [Fact]
    public void WhoGetsOutOfTheSlimeInTimeRecoversAndLooksSo()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gub = Spawn(Human, 5);
        Frame();
        gub.ZombiProgress = 0.6f;
        Assert.NotEqual(Human.GetGubColorPreset.bodyColor, gub.GetVisual.colorPreset!.bodyColor);
        // This takes the progress from 0.6 to below 0, and the very preset of the player has to be
        // back, not a mixed colour that looks like it.
        gub.ZombiProgress -= 0.7f;
        Assert.Same(Human.GetGubColorPreset, gub.GetVisual.colorPreset);
    }
}
