/*
 * Keeps the premium flag in the stored pass values. A change is saved first and then announced,
 * and only a purchase goes on to report the paid rewards that it has made collectable.
 */
namespace Mirelo;

// The side of the track that is bought, for one season.
public static partial class GubPassManager
{
    public static bool HaveGubPassPurchased() => GetStoredValues()?.hasPremium == true;

    public static string GetInappId() => GubPassFullConfig.GetInappId();

    public static void SetPremiumPass(bool have)
    {
        if (GetStoredValues() is not { } values)
            return;
        values.hasPremium = have;
        Progress.SaveGubPassStoredValues();
        EventManager.Instance.Announce(new GubPassPremiumChanged { hasPremium = have });
        if (have)
            OnPremiumPurchased();
    }

    public static void ToggleGubPassActivationStatus()
    {
        if (App.IsDevelopmentBuild)
            SetPremiumPass(!HaveGubPassPurchased());
    }

    /// <summary>Reports what it makes collectable at once.</summary>
    private static void OnPremiumPurchased()
    {
        // Checkpoint 0 is left out, as in OnBPsEarned: with three reached, indices 1 and 2 are
        // reported.
        foreach (var (index, points) in Reached().Skip(1))
            ReportRewardAvaliable(index, points, Checkpoints[index].paidReward, premium: true);
    }
}
