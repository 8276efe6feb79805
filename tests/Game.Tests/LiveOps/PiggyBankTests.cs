namespace Mirelo.Tests;

public class PiggyBankTests : LiveOpsTest
{
    [Fact]
    public void WithoutTiersItIsEmptyAndNeverFull()
    {
        var bank = PiggyBankController.instance;
        bank.currentPiggyData.AddProgress(50);
        Assert.Equal((0, false, 0f), (bank.currentPiggyData.currencyProgress, bank.IsPiggyFull(), bank.currentPiggyData.progressPercentage));
        bool? isBought = null;
        bank.PurchasePiggy(result => isBought = result, "");
        Assert.False(isBought);
    }

    [Fact]
    public void AFullOneOpensTheNextAndIsRemembered()
    {
        Resources.Register("TestPiggies", () => new PiggyBankDatabase { tiers = [new() { capacity = 100 }, new() { capacity = 300 }] });
        PiggyBankDatabase.Load("TestPiggies");
        var bank = PiggyBankController.instance;
        bank.currentPiggyData.AddProgress(500);
        Assert.True(bank.IsPiggyFull());
        bank.ResetPiggy(advanceTier: true);
        bank.currentPiggyData.AddProgress(30);
        bank.SavePiggyData();
        Restart();
        PiggyBankDatabase.Load("TestPiggies");
        var data = PiggyBankController.instance.currentPiggyData;
        Assert.Equal((1, 30, 300), (data.tier, data.currencyProgress, data.capacity));
        PiggyBankController.instance.ResetPiggy(advanceTier: true);
        Assert.Equal(1, PiggyBankController.instance.currentPiggyData.tier);
    }
}
