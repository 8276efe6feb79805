/*
 * Shows one product with its price and passes the person's choice to the callback given to Ask,
 * once the panel has closed and the game goes on.
 */
using Engine;

namespace QModules.Outside;

/// <summary>The counter of the test store.</summary>
public sealed class TestStorePanel : OutsidePanel
{
    public Label m_product = null!;
    public Label m_price = null!;

    private Action<StoreAnswer> m_answered = null!;

    public static void Ask(StoreProduct product, Action<StoreAnswer> answered)
    {
        var panel = Show<TestStorePanel>("Outside/StorePanel");
        panel.m_product.Text = product.metadata?.localizedTitle ?? product.id;
        panel.m_price.Text = product.metadata?.localizedPriceString ?? "";
        panel.m_answered = answered;
    }

    /// <summary>
    /// Close ignores a panel that is already inactive, so a second press can't settle twice.
    /// </summary>
    public void Answer(StoreAnswer answer) => Close(() => m_answered(answer));

    protected override void GoBack() => Answer(new StoreAnswer(PurchaseFailureReason.UserCancelled));
}
