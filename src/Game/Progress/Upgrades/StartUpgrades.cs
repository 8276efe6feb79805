/*
 * Gives a player a better start or more slots for artefacts, each kind through a single call on
 * the PlayerConfiguration. Only the additional sizes put a figure into their texts; the others
 * leave them as translated.
 */
namespace Mirelo;

// Upgrades of the start of a match and of the slots for artefacts.

public class AdditionalSizesStartUpgrade : Upgrade
{
    public int m_sizes;

    public override void UpgradeMe(PlayerConfiguration configuration) => configuration.SetAdditionalSizesStart(m_sizes);

    protected override string PrepareStringsVar(string text) => FillValue(text, m_sizes);
}

public class FullManaStartUpgrade : Upgrade
{
    public override void UpgradeMe(PlayerConfiguration configuration) => configuration.FullManaStart();
}

public class UnlockActiveArtefactSlotUpgrade : Upgrade
{
    /// <summary>
    /// The first argument is for active slots, the second for passive ones.
    /// </summary>
    public override void UpgradeMe(PlayerConfiguration configuration) => configuration.AddUnlockedArtefactSlots(1, 0);
}

public class UnlockPassiveArtefactSlotUpgrade : Upgrade
{
    public override void UpgradeMe(PlayerConfiguration configuration) => configuration.AddUnlockedArtefactSlots(0, 1);
}
