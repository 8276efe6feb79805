namespace Mirelo;

public static partial class GubPassManager
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static bool HaveGubPassPurchased() => Progress.GetGubPassStoredValues()?.hasPremium == true;

    public static void SetPremiumPass(bool hasPremium)
    {
        if (Progress.GetGubPassStoredValues() is not { } values)
            return;
        values.hasPremium = hasPremium;
        Progress.SaveGubPassStoredValues();
        EventManager.Instance.Raise(new GubPassPremiumChanged { hasPremium = hasPremium });
    }
}
