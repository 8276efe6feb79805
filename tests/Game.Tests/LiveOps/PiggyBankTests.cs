/*
 * Checks the piggy bank from filling to sale: progress collects up to the capacity of a tier, a
 * reset can move on to the next tier, and the state outlives a restart. The tiers come from a
 * database that each test registers and loads itself, before it adds progress. Without tiers,
 * progress stays at zero and a purchase fails.
 */
using Mirelo.Content;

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
        // The answer must come before PurchasePiggy returns, since no frame runs in between;
        // isBought would otherwise still be null.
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
        // What went in beyond the first tier's 100 isn't carried over: 500 goes in, yet after the
        // reset and 30 more the progress is 30.
        bank.ResetPiggy(advanceTier: true);
        bank.currentPiggyData.AddProgress(30);
        bank.SavePiggyData();
        Restart();
        // The tiers are loaded again after the restart, before the bank is asked for its capacity.
        PiggyBankDatabase.Load("TestPiggies");
        var data = PiggyBankController.instance.currentPiggyData;
        Assert.Equal((1, 30, 300), (data.tier, data.currencyProgress, data.capacity));
        // Tier 1 is the last of the two, counted from 0, so advancing stays there.
        PiggyBankController.instance.ResetPiggy(advanceTier: true);
        Assert.Equal(1, PiggyBankController.instance.currentPiggyData.tier);
    }

    [Fact]
    public void AFullOneIsSoldInTheShopAndToldOfAfterABattle()
    {
        Resources.Register("TestPiggies", () => new PiggyBankDatabase { tiers = [new() { capacity = 100, gainsPerBattle = 5 }] });
        PiggyBankDatabase.Load("TestPiggies");
        var canvas = new SceneObject("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        var bank = PiggyBankController.instance;
        bank.currentPiggyData.AddProgress(40);
        var button = canvas.AddPiggyBankButton();
        button.Run(button.Animate());
        new ScriptedPlayer().Run(1);
        Assert.Equal(["+5<sprite=1>", "40/100"], canvas.Object.GetAllInChildren<Label>().Select(label => label.Text).Where(text => text != ""));

        // 40 + 60 reaches the capacity of 100 exactly, which already counts as full.
        bank.currentPiggyData.AddProgress(60);
        var card = Resources.Require<Template>("Shop/PiggyBankBlock").Instantiate(canvas.Object).GetInChildren<PiggyBankShopItem>()!;
        Assert.True(card.m_buyButton.Object.Active);
        Assert.Equal("Gems saved: <sprite=1> 100/100", Localization.GetTranslation("MRL_STR_PIGGY_BANK_REWARD"));
    }
}
