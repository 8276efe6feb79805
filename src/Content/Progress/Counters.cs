/*
 * Adds the plates for currencies and energy to any object. The short AddCurrencyPlate calls the
 * long one with the shop button switched on. The methods only do the layout and hand the labels,
 * rows and templates to CurrencyPlate or EnergyCounter.
 */
namespace Mirelo.Content;

/// <summary>The balances at the top of the menus.</summary>
public static class Counters
{
    private static readonly Template<Label> s_amounts = new("Amounts", text => text.Add<Label>(label =>
    {
        label.Style = TextStyles.Number with { Size = 40 };
        label.FitWidth = label.FitHeight = true;
    }));

    /// <summary>Coins, gems or what else, with a plus that leads to the shop.</summary>
    public static CurrencyPlate AddCurrencyPlate(this EngineObject parent, params CurrencyType[] currencies) =>
        parent.AddCurrencyPlate(opensShop: true, currencies);

    public static CurrencyPlate AddCurrencyPlate(this EngineObject parent, bool opensShop, params CurrencyType[] currencies)
    {
        // The width of 0 is only a start, as the row layout on the same object fits it to the
        // content.
        var pill = parent.AddPlate(PlateStyles.Glass).Size(0, 68).Named("Currencies");
        var row = pill.Object.Add<RowLayout>(layout =>
        {
            layout.FitWidth = true;
            layout.Padding = new Border(22, 0, 6, 0);
        });
        // The amounts get a row of their own inside the pill, so the plus stays to the right of
        // them however many there are.
        var texts = row.AddRow();
        var plate = pill.Object.Add<CurrencyPlate>(made =>
        {
            made.m_shownCurrencies = currencies;
            made.m_currencyTexts = texts.UiRect;
            made.m_currencyTextTemplate = s_amounts;
        });
        // Has to come after the plate component is made, because the button calls a method of it.
        if (opensShop)
            row.AddButton(ButtonStyles.Plus, clicked: plate.OnShopButtonPressed, icon: "Pictures/Icons/Plus").Named("Shop");
        return plate;
    }

    /// <summary>Energy, and below it the time to the next unit.</summary>
    public static EnergyCounter AddEnergyCounter(this EngineObject parent)
    {
        var pill = parent.AddPlate(PlateStyles.Glass).Size(230, 68).Named("Energy");
        var energy = pill.AddLabel("", TextStyles.Number with { Size = 40 });
        var wait = pill.AddPlate(PlateStyles.Glass).Size(150, 44).At(Anchor.Bottom, 0, -50).Named("Wait");
        var timer = wait.AddLabel("", TextStyles.Caption);
        // The timer's label lies inside the wait plate, so switching that object off hides both.
        return pill.Object.Add<EnergyCounter>(counter => (counter.m_energyText, counter.m_energyTimer, counter.m_wait) = (energy, timer, wait.Object));
    }
}
