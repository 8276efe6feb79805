namespace Mirelo;

/// <summary>The piggy bank. It is switched off.</summary>
public partial class PiggyBankController
{
    private static readonly AppWide<PiggyBankController> s_instance = new(() => new PiggyBankController());

    public static PiggyBankController instance => s_instance.Value;

    public static bool IsActive => false;

    public void ResetPiggy(bool advanceTier) => EventManager.Instance.Raise(new PiggyReset());
}
