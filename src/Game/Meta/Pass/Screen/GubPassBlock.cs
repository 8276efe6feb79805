using QModules.ShopCore;

namespace Mirelo;

/// <summary>The shop's block with the pass. It goes when there is nothing to sell.</summary>
public class GubPassBlock : Component
{
    protected override void OnEnabled() => this.Hear<GubPassPremiumChanged>(OnPremiumChanged);

    protected override void OnStart() => UpdateState();

    private static void UpdateState()
    {
        if (GubPassManager.HaveGubPassPurchased() || ShopModule.verifiedItems is not { Count: > 0 })
            EventManager.Instance.Raise(new ShopBlockRemoved { tab = Shop.Tab.GubPass });
    }

    private void OnPremiumChanged(GubPassPremiumChanged message)
    {
        if (message.hasPremium)
            UpdateState();
    }
}
